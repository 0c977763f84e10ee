namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Salt, and pepper that tickles.</summary>
sealed class Salting : Panel<SandwichGame>
{
    readonly Item Salt, Pepper;

    public Salting(SandwichGame game) : base(game)
    {
        Salt = new(this, Vessels.SaltShaker, -600, -280, 160);
        Pepper = new(this, Pantry.PepperShaker, 600, -280, 160);
        ComeLater(Salt, Pepper);
    }

    protected override async Task Steps()
    {
        Serve(0, -340);
        await Enter(Salt, Pepper);
        await Each([Salt, Pepper], left => OneOf(left).DroppedOn(Game.Sandwich).Saying(left[0] == Salt ? Voices.Salt : Voices.Pepper), Season);
        Alongside(Game.Ladybird.LandOn(Game.Guest, -20, 205));
        await Next();
    }

    async Task Season(Item shaker)
    {
        var grains = shaker == Salt ? Pantry.SaltGrains : Pantry.PepperGrains;
        var strewn = new Image(Game.Sandwich, grains, 0, Game.Sandwich.High + 4, 0.8f * Game.Sandwich.Width, order: 30) { LetsPressesThrough = true };
        strewn.Scale = new(1, 40 / strewn.Height);
        await shaker.Season(strewn, grains);
        Alongside(shaker.Leave());
        await shaker.Done();
        Cheer(Game.Sandwich);
        Alongside(strewn.FadeTo(0));
        if (shaker == Salt) return;
        Game.Play(Effects.Sneeze);
        Alongside(Game.Pipkin.Squash(0.2f));
    }
}
