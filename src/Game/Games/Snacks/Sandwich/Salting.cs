namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Salt, and pepper that tickles.</summary>
sealed class Salting(SandwichGame game) : Panel<SandwichGame>(game)
{
    static Collage Strewn(string name, Palette colour)
    {
        var some = Pantry.SaltStrewn.Recoloured(Palette.White, colour);
        return new($"{name} on a sandwich", new(1080, 300), (some, -350, 0, 360), (some, 0, 0, 360), (some, 350, 0, 360));
    }

    protected override async Task Steps()
    {
        var salt = new Item(this, Vessels.SaltShaker, -600, -280, 160);
        var pepper = new Item(this, Pantry.PepperShaker, 600, -280, 160);
        ComeLater(salt, pepper);
        Serve(0, -340);
        await Enter(salt, pepper);
        await Each([salt, pepper], left => OneOf(left).DroppedOn(Game.Sandwich).Saying(left[0] == salt ? Voices.Salt : Voices.Pepper), Season);
        Alongside(Game.Ladybird.LandOn(Game.Guest, -20, 145));
        await Next();

        async Task Season(Item shaker)
        {
            var grains = shaker == salt ? Pantry.SaltGrains : Pantry.PepperGrains;
            var look = shaker == salt ? Strewn("salt", Palette.White) : Strewn("pepper", Palette.Iron);
            var strewn = new Image(Game.Sandwich, look, 0, Game.Sandwich.High - 8, 0.9f * Game.Sandwich.Width, order: 30) { LetsPressesThrough = true };
            strewn.Scale = new(shaker == salt ? 1 : -1, 60 / strewn.Height);
            await shaker.Season(strewn, grains);
            shaker.Leave();
            await shaker.Done();
            Cheer(Game.Sandwich);
            strewn.Order = Game.Sandwich.Layers.Count - 1;               // under all that comes later
            if (shaker == salt) return;
            Play(Effects.Sneeze);
            Game.Pipkin.Squash(0.2f);
        }
    }
}
