namespace Pipkin.Kit;

/// <summary>Dough goes in on top and comes out below: as a sheet, or as noodles. Its crank is the switch.</summary>
public sealed class DoughMachine : Machine
{
    const float Wide = 660, Unit = Wide / 880, Turns = 1.6f;
    readonly Image dough, crank;
    readonly Noise creak;

    DoughMachine(Thing parent, float x, float y, Picture body, Picture dough, Picture result, Picture crank) : base(parent, x, y, Loops.Machine, order: 2)
    {
        _ = new Image(this, Interface.Shadow, 0, -330 * Unit, 0.9f * Wide, order: -3) { LetsPressesThrough = true };
        this.dough = new(this, dough, width: Wide, order: -1) { IsVisible = false };
        _ = new Image(this, body, width: Wide);
        Result = new(this, result, width: Wide, order: 1) { Fill = 0, FillFrom = FillFrom.Top, IsSoft = true, LetsPressesThrough = true };
        Switch = this.crank = new(this, crank, 276 * Unit, 10 * Unit, 400 * Unit, order: 2);
        creak = new(this, Loops.Creak);
    }

    public static DoughMachine ForPasta(Thing parent, float x, float y) =>
        new(parent, x, y, Appliances.PastaMachine, Appliances.PastaMachineDough, Appliances.PastaMachineSheet, Appliances.PastaMachineCrank);
    public static DoughMachine ForNoodles(Thing parent, float x, float y) =>
        new(parent, x, y, Appliances.NoodleCutter, Appliances.NoodleCutterDough, Appliances.NoodleCutterNoodles, Appliances.NoodleCutterCrank);

    /// <summary>What comes out of it.</summary>
    public Image Result { get; }
    public override Vector2 Extent => new(0.4f * Wide, 330 * Unit);

    /// <summary>The child puts the dough in.</summary>
    public async Task Takes(Item lump)
    {
        await lump.DroppedOn(this).Saying(Voices.Dough);
        await lump.JumpOnto(this, 0, 300 * Unit, scale: 0.5f);
        (lump.IsVisible, dough.IsVisible) = (false, true);
    }

    /// <summary>The child turns the crank itself: at each turn one piece comes out, and is told by its number.</summary>
    public async Task Cranked(int pieces, Action<int> comes)
    {
        const float secondsEach = 0.8f;
        var done = 0;
        await OneOf<Thing>([crank, this]).HeldFor(pieces * secondsEach, filling: part =>
        {
            crank.Turn = -360 * pieces * part;
            dough.Position = new(0, -110 * Unit * part);
            for (; done < (int)(pieces * part + 0.01f); done++) comes(done);
        }, doing: isTurned => creak.IsOn = isTurned).Saying(Voices.TurnIt);
    }

    protected override async Task Show(bool isOn)
    {
        Scene.Speaker.Play(Effects.Lever);
        await crank.Squash();
    }

    protected override void Working(float seconds)
    {
        dough.MoveTo(0, -170 * Unit, seconds, ease: Ease.Linear);
        dough.ScaleTo(new Vector2(0.9f, 0.2f), seconds, ease: Ease.In);
        Result.FillTo(1, seconds, ease: Ease.Linear);
    }

    protected override void Advance(float seconds)
    {
        if (IsOn) crank.Turn -= Turns * 360 * seconds;
    }
}
