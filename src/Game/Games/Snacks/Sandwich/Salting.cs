namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Salt, and pepper that tickles.</summary>
sealed class Salting(SandwichGame game) : Panel<SandwichGame>(game)
{
    protected override async Task Steps()
    {
        var salt = new Item(this, Vessels.SaltShaker, -600, -280, 160);
        var pepper = new Item(this, Pantry.PepperShaker, 600, -280, 160);
        ComeLater(salt, pepper);
        Serve(0, -340);
        await Enter(salt, pepper);
        await Each([salt, pepper], left => OneOf(left).DroppedOn(Game.Sandwich).Saying(left[0] == salt ? Voices.Salt : Voices.Pepper), Season);
        Alongside(Game.Ladybird.LandOn(Game.Guest, -20, 205));
        await Next();

        async Task Season(Item shaker)
        {
            var grains = shaker == salt ? Pantry.SaltGrains : Pantry.PepperGrains;
            var strewn = new Image(Game.Sandwich, grains, 0, Game.Sandwich.High + 4, 0.8f * Game.Sandwich.Width, order: 30) { LetsPressesThrough = true };
            strewn.Scale = new(1, 40 / strewn.Height);
            await shaker.Season(strewn, grains);
            shaker.Leave();
            await shaker.Done();
            Cheer(Game.Sandwich);
            strewn.FadeTo(0);
            if (shaker == salt) return;
            Play(Effects.Sneeze);
            Game.Pipkin.Squash(0.2f);
        }
    }
}
