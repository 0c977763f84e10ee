namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// What falls off the counter lies behind it. Whoever steps on it slides out of the diner, past its window and back in,
/// and on if there is more: faster every time.
/// </summary>
sealed class SlipperyFloor
{
    const float Away = 1250, Foot = -205, Lift = 50, Lean = 14;
    static readonly Vector2 window = new(592, 266);
    readonly MilkshakeGame diner;
    readonly Crop street;
    readonly Hideout ground;
    readonly Queue<Image> lying = [];
    int pieces;                                      // that fly, lie there, or are slid on
    bool isSliding;

    public SlipperyFloor(MilkshakeGame diner)
    {
        this.diner = diner;
        street = new(diner, 0, 332, window.X, window.Y, order: Layers.Backdrop + 1) { LetsPressesThrough = true };
        ground = new(diner) { LetsPressesThrough = true };
    }

    /// <summary>Nobody slides any more.</summary>
    public Task Calm => Until(() => pieces == 0);

    /// <summary>Something falls off the counter, in front of somebody's feet.</summary>
    public async Task Slip(Character who, Picture slippery, Vector2 from)
    {
        if (pieces++ == 0) (ground.Size, ground.Position) = (new(1920, 540 - diner.View.Back), new(0, (540 + diner.View.Back) / 2));
        lying.Enqueue(await Fall(slippery, from, who.Rest.X));
        if (!isSliding) await Slide(who);
    }

    async Task<Image> Fall(Picture slippery, Vector2 from, float x)
    {
        var piece = new Image(diner, slippery, from.X, from.Y, slippery.WidthIn(150, 120), Layers.Friends) { IsOnTop = true, LetsPressesThrough = true };
        diner.Play(Effects.WhooshOut);
        await piece.JumpTo(new(x, diner.View.Back - Tabletop.Back), 60, 0.4f, turn: 450);
        piece.IsOnTop = false;
        await Sink(piece);
        return piece;
    }

    /// <summary>Out of sight.</summary>
    async Task Sink(Image piece)
    {
        piece.PutOn(ground);
        await piece.MoveTo(piece.Position - new Vector2(0, 150), 0.15f, ease: Ease.In);
    }

    async Task Slide(Character who)
    {
        (isSliding, var home) = (true, who.Position);
        var wind = new Image(who, Pictures.SpeedLines, 300, -20, 330, order: -1) { Opacity = 0, LetsPressesThrough = true };
        who.TurnTo(-Lean, 0.2f);
        wind.FadeTo(1, 0.3f);
        var seconds = 0.3f;                          // out of the diner, past its window, and back in
        while (lying.TryDequeue(out var sledge))
        {
            StepOn(who, sledge);
            await who.MoveTo(home.X, home.Y + Lift, 0.1f);
            await GoRound(who, home, seconds);
            seconds *= 0.7f;
            Alongside(Lose(sledge));
        }
        wind.Remove();
        who.TurnTo(0, 0.25f, ease: Ease.Back);
        await who.MoveTo(home, 0.2f);
        who.Smile();
        isSliding = false;
        if (lying.Count > 0) await Slide(who);       // it fell when she was nearly home
    }

    /// <summary>She closes her eyes: all this is just as she meant it. He doesn't.</summary>
    void StepOn(Character who, Image sledge)
    {
        sledge.PutOn(who, 0, Foot);
        (sledge.Turn, sledge.Order, sledge.Scale) = (90, 1, new(75 / sledge.Width, 360 / sledge.Height));
        if (sledge.Picture == Vegetables.ApplePeel)
            (sledge.Picture, sledge.Width, sledge.Turn, sledge.Order, sledge.Scale) = (Pictures.ApplePeelLying, 400, 0, -1, Vector2.One);
        diner.Play(Effects.Squeak);
        if (who == diner.Guest) { who.Sleep(); return; }
        who.OpenMouth(1.6f);
        diner.Play(Effects.Whee);
    }

    async Task GoRound(Character who, Vector2 home, float seconds)
    {
        diner.Play(Effects.WhooshOut);
        var size = who.Scale;
        await who.MoveTo(-Away, home.Y + Lift, seconds, ease: Ease.In);
        if (diner.View == View.Usual)                // else its window isn't seen
        {
            who.PutOn(street, -window.X, -35);
            (who.Scale, who.Turn) = (new(-0.42f, 0.42f), Lean);
            await who.MoveTo(window.X, -35, seconds, ease: Ease.Linear);
        }
        who.PutOn(diner, Away, home.Y + Lift);
        (who.Scale, who.Turn) = (size, -Lean);
        diner.Play(Effects.WhooshIn);
        await who.MoveTo(home.X, home.Y + Lift, seconds, ease: Ease.Out);
    }

    async Task Lose(Image sledge)
    {
        sledge.PutOn(diner);
        await Sink(sledge);
        sledge.Remove();
        pieces--;
    }
}
