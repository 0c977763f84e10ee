namespace Pipkin.Kit;

/// <summary>Dough goes in on top, and comes out below piece by piece, while the child turns the crank.</summary>
public sealed class DoughMachine : Machine
{
    const float Wide = 660, Unit = Wide / 880, Each = 0.34f;
    readonly Image dough, crank;

    public DoughMachine(Thing parent, float x, float y) : base(parent, x, y, Loops.Creak, order: 2)
    {
        _ = new Image(this, Interface.Shadow, 0, -330 * Unit, 0.9f * Wide, order: -3) { LetsPressesThrough = true };
        dough = new(this, Appliances.PastaMachineDough, width: Wide, order: -1) { IsVisible = false };
        _ = new Image(this, Appliances.PastaMachine, width: Wide);
        Switch = crank = new(this, Appliances.PastaMachineCrank, 276 * Unit, 10 * Unit, 400 * Unit, order: 2);
    }

    public override Vector2 Extent => new(0.4f * Wide, 330 * Unit);

    /// <summary>The child puts the dough in.</summary>
    public async Task Takes(Item lump)
    {
        await lump.DroppedOn(this).Saying(Voices.Dough);
        await Swallow(lump);
    }

    /// <summary>The dough hops in by itself.</summary>
    public async Task Swallow(Item lump)
    {
        await lump.JumpOnto(this, 0, 300 * Unit, scale: 0.2f * Wide / lump.Width);
        (lump.IsVisible, dough.IsVisible) = (false, true);
    }

    /// <summary>The child turns the crank until all the dough is through: with each turn one more piece comes out, and is told by its number.</summary>
    public async Task Cranked(int pieces, Action<int>? comes = null)
    {
        var done = 0;
        Alongside(Beckon());
        await OneOf<Thing>([crank, this]).HeldFor(Each * pieces, filling: part =>
        {
            crank.Turn = -360 * pieces * part;
            (dough.Position, dough.Scale) = (new(0, -170 * Unit * part), new(1 - 0.1f * part, 1 - 0.8f * part * part));
            for (; done < (int)(pieces * part + 0.01f); done++) comes?.Invoke(done);
        }, doing: isTurned => Alongside(isTurned ? TurnOn() : TurnOff())).Saying(Voices.TurnIt);
    }

    /// <summary>Until somebody turns it, its crank shows how.</summary>
    async Task Beckon()
    {
        for (; !IsOn; await After(1.8f)) Alongside(crank.Wobble(40, 1.2f));
    }

    protected override async Task Show(bool isOn)
    {
        Scene.Speaker.Play(Effects.Lever);
        await crank.Squash();
    }
}
