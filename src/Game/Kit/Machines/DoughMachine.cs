namespace Pipkin.Kit;

/// <summary>Dough goes in on top, and comes out below piece by piece, while the child turns the crank.</summary>
public sealed class DoughMachine : Machine
{
    const float Wide = 660, Unit = Wide / 880, Each = 0.34f, Above = 104 * Unit;      // so much of the dough looks out
    readonly Image dough, crank;
    readonly bool isTurned;

    /// <param name="enamel">Its colour, if it isn't bare steel.</param>
    /// <param name="crank">What turns, if not a crank. Only then it has to be turned round: else a finger that stays on it is enough.</param>
    public DoughMachine(Thing parent, float x, float y, Palette? enamel = null, Picture? crank = null) : base(parent, x, y, Loops.Creak, order: 2)
    {
        isTurned = crank is not null;
        _ = new Image(this, Interface.Shadow, 0, -330 * Unit, 0.9f * Wide, order: -3) { LetsPressesThrough = true };
        dough = new(this, Appliances.PastaMachineDough, width: Wide, order: -1) { IsVisible = false };
        _ = new Image(this, Appliances.PastaMachine.Recoloured(Palette.Steel, enamel ?? Palette.Steel), width: Wide);
        Switch = this.crank = new(this, crank ?? Appliances.PastaMachineCrank, 276 * Unit, 10 * Unit, 400 * Unit, order: 2);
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

    /// <summary>
    /// The child turns the crank until all the dough is through, held or tapped: with each turn one more piece comes out, and is told by its number.
    /// </summary>
    public async Task Cranked(int pieces, Action<int>? comes = null)
    {
        var (last, begun) = (pieces - 1, 0f);        // how many turns are begun, as far as the child is concerned
        Alongside(Beckon());
        var turning = Turn();
        await (isTurned ? RubbedOn(this, 170 * last, Begin) : OneOf<Thing>([crank, this]).HeldFor(Each * last, filling: Begin, round: new(70, 70))).Saying(Voices.TurnIt);
        await turning;

        void Begin(float part) => begun = last * part + 0.01f;

        async Task Turn()
        {
            for (var piece = 0; piece < pieces; piece++)
            {
                if (begun <= piece)
                {
                    if (IsOn) Alongside(TurnOff());
                    await Until(() => begun > piece);
                }
                if (!IsOn) Alongside(TurnOn());
                var seconds = Each / Math.Clamp(begun - piece, 1, 3);      // who is quick doesn't wait long
                dough.MoveTo(0, -Above * (piece + 1) / pieces, seconds, ease: Ease.Linear);
                await crank.TurnTo(-360, seconds, ease: Ease.Linear);
                comes?.Invoke(piece);
            }
            await TurnOff();
        }
    }

    /// <summary>Until somebody turns it, its crank shows how.</summary>
    async Task Beckon()
    {
        for (; !IsOn; await After(1.8f)) crank.Wobble(40, 1.2f);
    }

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Lever);
        await crank.Squash();
    }
}
