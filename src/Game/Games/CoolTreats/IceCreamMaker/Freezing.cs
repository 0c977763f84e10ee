namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The mixture freezes, and so does the fox: his tail fluffs up.</summary>
sealed class Freezing(IceCreamMakerGame game, Stirring stirring) : Panel<IceCreamMakerGame>(game)
{
    static readonly Equipment<Palette> freezers = new("IceCream", "Freezer", Freezer.Look, Palette.Sky, Palette.Pink, Palette.Teal);

    protected override async Task Steps()
    {
        var bowl = stirring.Bowl;
        var ice = bowl.Fill(Vessels.BowlFillIce.Recoloured(Palette.Cream, Game.Flavour.Colour));
        bowl.IsVisible = false;
        bowl.PutOn(this, -480, -238);
        Stand(pipkin: -640);
        var freezer = new Freezer(this, 480, -130) { IsVisible = false, Meanwhile = Freeze, CountsFrom = 10 };
        Stand(guest: -60);
        await bowl.Enter();
        Alongside((await freezers.TryOn(freezer, Display.Shelf(x: 480), colour => freezer.Colour = colour)).EndsOnce(() => freezer.Door.IsOpen));
        await freezer.Bakes(bowl, ByHand.Opened | ByHand.TurnedOn | ByHand.TurnedOff);
        freezer.Leave();
        await Next();

        Task Freeze()
        {
            ice.Stand(0.01f);
            ice.FadeTo(1, Machine.Seconds);
            return Game.Tail.FluffUp(Machine.Seconds);
        }
    }
}
