namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Stands on a bar of the xylophone. When that is struck it jumps head over heels into the drum, which throws it out again, empty.</summary>
sealed class Jumper : Item
{
    const float Flight = 0.55f, High = 290;
    readonly Ingredient kind;
    readonly Vessel drum;
    readonly Content content;

    public Jumper(Bar bar, Ingredient kind, float width, Vessel drum) : base(bar, kind.Packet, 0, 0, width)
    {
        (this.kind, this.drum, content, IsVisible) = (kind, drum, drum.Holds(kind), false);
        Position = new(0, bar.Top + Height / 2);
    }

    public Sound Landing { get; init; } = Effects.ButterPlop;
    /// <summary>The first strike only does this to it.</summary>
    public Picture? Cracked { get; init; }

    /// <summary>Falls onto its bar.</summary>
    public async Task Land(float delay)
    {
        await After(delay);
        var place = Position;
        (IsVisible, Position) = (true, place + new Vector2(0, 900));
        await MoveTo(place, 0.35f, ease: Ease.In);
        ((Bar)Parent!).Ring();
        Alongside(this.Squash(0.2f));
    }

    public async Task Jump()
    {
        Scene.Speaker.Say(kind.Name, isWanted: () => IsShown);
        if (Cracked is { } look && Picture != look)
        {
            Picture = look;
            Scene.Speaker.Play(Effects.EggTap);
            await this.Hop(160, 0.45f);
            return;
        }
        Scene.Speaker.Play(Effects.Boing);
        PutOn(drum.Inside);
        Order = 900;
        Alongside(TurnTo(200, Flight, ease: Ease.Linear));
        await JumpTo(content.Position + new Vector2(0, 0.3f * Height), High, Flight);
        Scene.Speaker.Play(Landing);
        Alongside(drum.Squash(0.1f));
        Alongside(content.Rise(0.4f));
        if (kind.Emptied is { } empty) Picture = empty;
        Alongside(TurnTo(560, 0.7f, ease: Ease.Linear));
        await JumpTo(Position + new Vector2(-700, 100), High, 0.7f);
        IsVisible = false;
    }
}
