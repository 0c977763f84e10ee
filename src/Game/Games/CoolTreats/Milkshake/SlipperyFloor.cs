namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>What falls off the counter lies behind it. Whoever steps on it slides out of the diner at one side, and back in at the other.</summary>
sealed class SlipperyFloor
{
    const float Away = 1250, Foot = -205, Lift = 50, Lean = 14, Seconds = 0.3f;
    readonly MilkshakeGame diner;
    readonly Hideout ground;
    bool isSliding;

    public SlipperyFloor(MilkshakeGame diner) => (this.diner, ground) = (diner, new(diner) { LetsPressesThrough = true });

    /// <summary>Nobody slides any more.</summary>
    public Task Calm => Until(() => !isSliding);

    /// <summary>Something falls off the counter, in front of somebody's feet.</summary>
    public async Task Slip(Character who, Picture slippery, Vector2 from)
    {
        isSliding = true;
        (ground.Size, ground.Position) = (new(1920, 540 - diner.View.Back), new(0, (540 + diner.View.Back) / 2));
        var sledge = await Fall(slippery, from, who.Rest.X);
        var home = who.Position;
        var wind = new Image(who, Pictures.SpeedLines, 300, -20, 330, order: -1) { Opacity = 0, LetsPressesThrough = true };
        who.TurnTo(-Lean, 0.2f);
        wind.FadeTo(1, 0.3f);
        StepOn(who, sledge);
        await who.MoveTo(home.X, home.Y + Lift, 0.1f);
        diner.Play(Effects.WhooshOut);
        await who.MoveTo(-Away, home.Y + Lift, Seconds, ease: Ease.In);
        who.PutOn(diner, Away, home.Y + Lift);
        diner.Play(Effects.WhooshIn);
        await who.MoveTo(home.X, home.Y + Lift, Seconds, ease: Ease.Out);
        sledge.PutOn(diner);
        await Sink(sledge);
        sledge.Remove();
        wind.Remove();
        who.TurnTo(0, 0.25f, ease: Ease.Back);
        await who.MoveTo(home, 0.2f);
        who.Smile();
        isSliding = false;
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

    /// <summary>She closes her eyes: all this is just as she meant it.</summary>
    void StepOn(Character who, Image sledge)
    {
        sledge.PutOn(who, 0, Foot);
        (sledge.Turn, sledge.Order, sledge.Scale) = (90, 1, new(75 / sledge.Width, 360 / sledge.Height));
        diner.Play(Effects.Squeak);
        who.Sleep();
    }
}
