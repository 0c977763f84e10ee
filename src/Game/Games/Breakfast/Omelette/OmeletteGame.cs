namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Two eggs with milk, salt and herbs, beaten, fried and tossed.</summary>
public sealed class OmeletteGame(App app) : Game(app, Backgrounds.Kitchen, Faces.Rabbit, Vessels.PlateWhite, 640)
{
    /// <summary>What the rabbit sits on isn't eaten.</summary>
    protected override IEnumerable<Thing> Food => Dish.Children.OfType<Image>().Where(thing => thing.Order > Guest.Order);
    public override string EventName => "Omlete";
    protected override Panel[] LayTables() => [new OmeletteMixing(this), new OmeletteBaking(this)];

    /// <summary>An egg cracks, and out hatches whatever is needed.</summary>
    protected override async Task Bring(Thing thing)
    {
        var nest = thing.Place - new Vector2(0, 0.5f * thing.Extent.Y);
        Play(Effects.EggCrack);
        Alongside(Fall(Pantry.EggWhiteShellLeft, -1));
        Alongside(Fall(Pantry.EggWhiteShellRight, 1));
        await thing.JumpOut(nest, height: 170);

        async Task Fall(Picture half, int side)
        {
            var shell = new Image(this, half, nest.X + 45 * side, nest.Y, 130, order: 1) { LetsPressesThrough = true };
            Alongside(shell.TurnTo(-70 * side, 0.5f));
            await shell.JumpTo(nest + new Vector2(130 * side, -20), 60, 0.5f);
            await shell.FadeTo(0);
            shell.Remove();
        }
    }

    /// <summary>A last bit of shell ticks down.</summary>
    protected override void Taken(Thing thing) => Play(Effects.EggTap);

    /// <summary>Last of all comes a very small egg. The rabbit knows all about eggs: she sits down on it, behind the omelette, and waits.</summary>
    protected override async Task Finale()
    {
        var egg = new Image(Dish, Pantry.EggWhite, 0, 60, 62, order: 1);
        Play(Effects.Pop);
        await egg.JumpTo(new(0, 165), 130, 0.6f);
        Play(Effects.EggTap);
        Guest.PutOn(Dish);
        Guest.Order = 2;
        Alongside(Guest.ScaleTo(0.62f, 0.7f));
        await Guest.JumpTo(new(0, 225), 160, 0.7f);
        Play(Effects.Squeak);
        await Guest.Wobble(6, 0.8f);
    }
}
