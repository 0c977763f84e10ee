namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The mixture freezes, and so does the fox's tail: he paints the freezer with it, until it is stiff and somebody rubs it warm.</summary>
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
        var freezer = new Freezer(this, 480, -130) { IsVisible = false, CountsFrom = 10, Stops = _ => Game.Tail.RubbedWarm() };
        freezer.Meanwhile = Freeze;
        Stand(guest: -60);
        await bowl.Enter();
        Alongside((await freezers.TryOn(freezer, Game.Tail.Brush.Pressed(), Paint)).EndsOnce(() => freezer.Door.IsOpen));
        Alongside(FreezeOver());
        await freezer.Bakes(bowl, ByHand.Opened | ByHand.TurnedOn | ByHand.TurnedOff);
        freezer.Leave();
        await Next();

        void Paint(Palette colour)
        {
            Game.Tail.Dip(colour);
            freezer.Colour = colour;
        }

        // So cold is it in there.
        async Task FreezeOver()
        {
            await Until(() => freezer.Door.IsOpen);
            Game.Freeze(true);
        }

        async Task Freeze()
        {
            ice.Stand(0.01f);
            ice.FadeTo(1, Machine.Seconds);
            await Game.Tail.FluffUp(Machine.Seconds);
            await Until(() => !freezer.IsOn);
            Game.Freeze(false);
            await Game.Tail.Thaw();
        }
    }
}
