namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>What falls off the counter lies there. Whoever steps on it slides out of the diner, past its window and back in, faster every time.</summary>
sealed class SlipperyFloor
{
    const float Away = 1250, Foot = -205, Lift = 50, Lean = 14;
    static readonly Vector2 window = new(592, 266);
    readonly MilkshakeGame diner;
    readonly Crop street;
    Vector2 feet;
    float seconds = 0.6f;
    Task slide = Task.CompletedTask;

    public SlipperyFloor(MilkshakeGame diner) =>
        (this.diner, street) = (diner, new(diner, 0, 332, window.X, window.Y, order: Layers.Backdrop + 1) { LetsPressesThrough = true });

    /// <summary>Nobody slides just now.</summary>
    public Task Calm => slide;

    /// <summary>Something falls off the counter, in front of somebody's feet.</summary>
    public Task Slip(Character who, Picture slippery, Vector2 from) => slide = Slip(slide, who, slippery, from);

    async Task Slip(Task before, Character who, Picture slippery, Vector2 from)
    {
        if (before.IsCompleted) feet = who.Rest + new Vector2(0, Foot);
        var width = slippery.WidthIn(150, 200);
        var sledge = new Image(diner, slippery, from.X, from.Y, width, Layers.Friends) { IsOnTop = true, LetsPressesThrough = true };
        diner.Play(Effects.WhooshOut);
        Alongside(sledge.TurnTo(450, 0.6f));
        await sledge.JumpTo(feet, 300, 0.6f);
        sledge.IsOnTop = false;
        await before;
        await Slide(who, sledge);
        await Throw(sledge);
    }

    async Task Slide(Character who, Image sledge)
    {
        var home = who.Position;
        var wind = new Image(who, Pictures.SpeedLines, 300, -20, 330, order: -1) { Opacity = 0, LetsPressesThrough = true };
        sledge.PutOn(who, 0, Foot);
        (sledge.Turn, sledge.Order) = (90, 1);
        Alongside(sledge.ScaleTo(new Vector2(75 / sledge.Width, 360 / sledge.Height), 0.15f));
        diner.Play(Effects.Squeak);
        Bear(who);
        Alongside(who.TurnTo(-Lean, 0.2f));
        Alongside(wind.FadeTo(1, 0.3f));
        await who.MoveTo(home.X, home.Y + Lift, 0.15f);
        diner.Play(Effects.WhooshOut);
        await who.MoveTo(-Away, home.Y + Lift, seconds, ease: Ease.In);
        await PassWindow(who);
        who.PutOn(diner, Away, home.Y + Lift);
        (who.Scale, who.Turn) = (Vector2.One, -Lean);
        diner.Play(Effects.WhooshIn);
        await who.MoveTo(home.X, home.Y + Lift, seconds, ease: Ease.Out);
        seconds = MathF.Max(0.3f, 0.8f * seconds);
        wind.Remove();
        sledge.PutOn(diner);
        Alongside(who.TurnTo(0, 0.25f, ease: Ease.Back));
        await who.MoveTo(home, 0.2f);
        who.Smile();
    }

    async Task PassWindow(Character who)
    {
        who.PutOn(street, -window.X, -35);
        (who.Scale, who.Turn) = (new(-0.42f, 0.42f), Lean);
        await who.MoveTo(window.X, -35, seconds, ease: Ease.Linear);
    }

    /// <summary>She closes her eyes: all this is just as she meant it. He doesn't.</summary>
    void Bear(Character who)
    {
        if (who == diner.Guest) { who.Sleep(); return; }
        who.OpenMouth(4 * seconds);
        diner.Play(Effects.Whee);
    }

    async Task Throw(Image sledge)
    {
        Alongside(sledge.FadeTo(0, 0.3f, delay: 0.2f));
        await sledge.JumpTo(sledge.Position + new Vector2(200, -60), 160, 0.5f);
        sledge.Remove();
    }
}
