namespace Pipkin.Kit;

/// <summary>A frame with a grid of blades: its lever presses something through, and sticks come out below.</summary>
public sealed class ChipCutter : Machine
{
    const float Wide = 500, Unit = Wide / 760;
    static readonly Vector2 grip = new Vector2(205, 405) * Unit;       // there the hint hand shows the child where to pull
    readonly Image handle, sticks;
    readonly Thing grid;
    Food? food;
    bool isKnown;

    /// <param name="falling">What comes out below.</param>
    public ChipCutter(Thing parent, float x, float y, Picture falling, Palette colour) : base(parent, x, y, Loops.Grate)
    {
        _ = new Image(this, Interface.Shadow, -40 * Unit, -415 * Unit, 0.9f * Wide, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.ChipCutter.Recoloured(Palette.Butter, colour), width: Wide, order: -2);
        sticks = new(this, falling, width: Wide, order: -1) { Fill = 0, FillFrom = FillFrom.Top };
        grid = new(this, -40 * Unit, -100 * Unit);
        Switch = new(this, grip.X, grip.Y, order: 2);
        handle = new(Switch, Appliances.ChipCutterHandleUp, -grip.X, -grip.Y, Wide);
    }

    public override Vector2 Extent => new(380 * Unit, 440 * Unit);

    /// <summary>What the child has brought comes to lie on the grid.</summary>
    public async Task Takes(Food taken)
    {
        food = taken;
        food.PutOn(grid);
        food.TurnTo(0, 0.2f);
        food.ScaleTo(230 * Unit / food.Height, 0.3f);
        await food.MoveTo(0, 115 * Unit, 0.3f, ease: Ease.In);
        Play(Effects.DropPlate);
        food.Squash();
    }

    /// <summary>The child hits the lever with this hammer, or just pulls it: what lies on the grid is pressed through, and falls out in sticks.</summary>
    public async Task Cuts(Item hammer)
    {
        var by = await Any(hammer.DroppedOn(this), Switch.Pressed().TakesBack()).Saying(Voices.PressIt).Quietly(isKnown);
        isKnown = true;
        if (by is Item item) await Hit(item);
        await TurnOn();
        await After(0.1f);
        await TurnOff();
    }

    async Task Hit(Item hammer)
    {
        var (lever, head) = (ToScene(grip), new Vector2(0, 0.3f * hammer.Height));
        await hammer.Reach(lever + new Vector2(120, 190), head, turn: 0, seconds: 0.12f);
        await hammer.Reach(lever + new Vector2(20, 20), head, turn: 65, seconds: 0.09f);
        hammer.TurnTo(0);
        hammer.GoHome();
    }

    /// <summary>What has come out lies here now.</summary>
    public async Task DropOnto(Thing heap)
    {
        var place = sticks.Position;
        await sticks.JumpTo(ToLocal(heap.Place) + new Vector2(40, 245) * Unit, 120, 0.4f);
        (sticks.Fill, sticks.Position) = (0, place);
    }

    protected override async Task Show(bool isOn)
    {
        handle.Picture = isOn ? Appliances.ChipCutterHandleDown : Appliances.ChipCutterHandleUp;
        Play(isOn ? Effects.Lever : Effects.Switch);
        if (!isOn || food is null) return;
        Play(Effects.Chop);
        Squash(0.07f);
        food.MoveTo(0, 10 * Unit, 0.2f);
        food.ScaleTo(food.Scale * new Vector2(1.1f, 0.1f), 0.2f);
        await sticks.FillTo(1, 0.3f);
        food.IsVisible = false;
        food = null;
    }
}
