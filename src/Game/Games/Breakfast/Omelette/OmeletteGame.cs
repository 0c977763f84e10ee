namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Two eggs with milk, salt and herbs, beaten, fried and tossed.</summary>
public sealed class OmeletteGame(App app) : Game(app, Backgrounds.Kitchen, Faces.Rabbit, Vessels.PlateWhite, 640)
{
    public override string Title => "Omlete";
    protected override Panel[] Panels => [new OmeletteMixing(this), new OmeletteBaking(this)];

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
}
