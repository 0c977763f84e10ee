namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>A grab machine that grabs with its lips. The child leads them: what they kiss sticks to them, and with each kiss they are larger.</summary>
sealed class KissingMachine : Image
{
    const float Wide = 780, Rail = 190, Ready = 110;
    Task last = Task.CompletedTask;
    int kisses, waiting;

    public KissingMachine(Thing parent, float x, float y) : base(parent, Pictures.KissingMachine, x, y, Wide, order: 0)
    {
        _ = new Image(parent, Pictures.Pane, x, y - 10, 590, order: 7) { LetsPressesThrough = true };
        Lips = new(parent, Pictures.Kiss.Recoloured(Palette.Pink, Palette.Red), x, Ready, 230, order: 9);
        new Rope(parent, Palette.Steel, 7) { Top = Rail, Glide = 1, Order = 8 }.Hold(Lips);
        Stick = new(this, Pictures.Joystick, -199, -350, 82, order: 1);
        WhenTouched = Smack;
    }

    public Image Stick { get; }
    public Image Lips { get; }

    /// <summary>Who touches the machine gets a kiss in the air.</summary>
    void Smack()
    {
        Stick.Wobble(25, 0.8f);
        Lips.Squash(0.4f, 0.8f);
        if (last.IsCompleted) Lips.Hop(-90, 0.6f);
        Play(Effects.Kiss);
    }

    /// <summary>Smack! One thing after the other, however fast the child points at them.</summary>
    public Task Lift(Article article) => last = Kiss(article, after: last);

    async Task Kiss(Article article, Task after)
    {
        waiting++;
        await after;
        var seconds = --waiting > 0 ? 0.08f : 0.18f;
        Stick.Wobble(25);
        await Lips.MoveTo(article.Position + new Vector2(0, 0.4f * article.Scale.Y * article.Height), seconds);
        if (LipstickShopGame.ColourOf(article.Goods) is { } colour) Lips.Picture = Pictures.Kiss.Recoloured(Palette.Pink, colour);
        _ = new Image(article, Lips.Picture, 0, 0.36f * article.Height, 0.5f * article.Width, order: 2) { Turn = -12, LetsPressesThrough = true };
        Scene.PlayNote(Effects.Kiss, kisses++);
        await Lips.Squash(0.4f, seconds);
        article.PutOn(Lips);
        article.Order = -1;
        if (kisses < 6) Lips.Width *= 1.07f;
        await Lips.MoveTo(Lips.Position.X, Ready, seconds);
        article.PutOn(Parent!);
        if (waiting == 0) Lips.MoveTo(Position.X, Ready, 0.2f);      // between the things, and before none
    }
}
