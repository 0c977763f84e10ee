namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Stands on a bar of the xylophone. When that is struck it jumps head over heels into the drum, which throws it out again, empty.</summary>
sealed class Jumper : Item
{
    const float Flight = 0.55f, High = 290;
    readonly Ingredient kind;
    readonly Vessel drum;
    readonly Content content;
    readonly Sound landing;
    readonly Particles splash;

    public Jumper(Bar bar, Ingredient kind, float width, Vessel drum, Sound landing, Spray splash) : base(bar, kind.Packet, 0, 0, width)
    {
        (this.kind, this.drum, this.landing, content, IsVisible) = (kind, drum, landing, drum.Holds(kind), false);
        content.IsCovered = kind.Flow is Liquid;
        this.splash = new(drum, splash, drum.Middle.X, drum.Extent.Y * 0.5f, order: 3);
        Position = new(0, bar.Top + Height / 2);
    }

    /// <summary>What the strike does to it: it falls back on its bar, which throws it up again, and in the drum it goes to pieces.</summary>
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
        if (Cracked is { } look)
        {
            Picture = look;
            Scene.Speaker.Play(Effects.EggTap);
            await this.Hop(160, 0.45f);
            ((Bar)Parent!).Ring();
        }
        Scene.Speaker.Play(Effects.Boing);
        PutOn(drum.Inside);
        Order = 900;
        Alongside(TurnTo(200, Flight, ease: Ease.Linear));
        await JumpTo(content.Position + new Vector2(0, 0.3f * Height), High, Flight);
        Scene.Speaker.Play(landing);
        splash.Burst(Cracked is null ? 9 : 2);
        Alongside(drum.Squash(0.1f));
        Alongside(content.Rise(0.4f));
        if (kind.Emptied is { } empty) Picture = empty;
        if (Cracked is not null) Opacity = 0;
        Alongside(TurnTo(560, 0.7f, ease: Ease.Linear));
        await JumpTo(Position + new Vector2(-700, 100), High, 0.7f);
        IsVisible = false;
    }
}
