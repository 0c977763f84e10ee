namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// One small cloud has stayed with the rabbit. It gets frights under the knife, and is so glad of the warm oven that it bursts. A tuft is left of it.
/// </summary>
sealed class Pet : Image
{
    const float Small = 150, Tuft = 76;
    static readonly Vector2 besideEars = new(250, 195), hat = new(0, 175);
    readonly CheesePizzaGame game;
    int hailed;
    Image? ball;

    public Pet(CheesePizzaGame game) : base(game.Guest, Look(Palette.White), besideEars.X, besideEars.Y, Small, order: 3) =>
        (this.game, LetsPressesThrough, IsVisible) = (game, true, false);

    static Picture Look(Palette colour) => Pictures.Cloud.Recoloured(Palette.Sky, colour);

    /// <summary>Chop! Out falls a hailstone, on one head or the other, larger each time.</summary>
    public async Task Start()
    {
        (IsVisible, Picture, Width, Position) = (true, Look(Palette.White), Small, besideEars);
        var (friend, head) = hailed++ % 2 == 0 ? (game.Guest, new Vector2(10, 95)) : (game.Pipkin, hat);
        Squash(0.3f, 0.3f);
        await Drop(Pictures.Hail, 30 + 7 * hailed, friend, head);
        game.Play(friend == game.Pipkin ? Effects.Knock : Effects.Tick);
        friend.Squash(0.08f, 0.3f);
    }

    /// <summary>The last one is a snowball. She hugs it until it is a snowman, and that stays with her.</summary>
    public async Task GiveSnowball()
    {
        const float reach = 62, high = -150;
        var rabbit = game.Guest;
        ball = new(rabbit, Pictures.Snowball, Position.X, Position.Y, 130, order: 2) { LetsPressesThrough = true };
        Alongside(rabbit.Left.Raise(-reach, high));
        Alongside(rabbit.Right.Raise(reach, high));
        await ball.JumpTo(new(0, high), 60, 0.45f);
        rabbit.Cheer(2);
        await After(0.4f);
        await ball.Squash(0.35f);
        TakeSnowball();
    }

    public void TakeSnowball()
    {
        ball?.Remove();
        if (!game.Snowman.IsVisible) Alongside(game.Snowman.PopUp());
        foreach (var arm in (Arm[])[game.Guest.Left, game.Guest.Right]) Alongside(arm.DrawBack());
    }

    /// <summary>It lies down on the warm oven like a cat, and swells.</summary>
    public async Task WarmItself(Oven oven)
    {
        const float corner = 240;
        IsVisible = true;
        PutOn(oven);
        Order = 5;
        await JumpTo(new(corner, oven.Extent.Y + 15), 120, 0.5f);
        game.Play(Effects.Sigh);
        Picture = Look(Palette.Pink);
        ScaleTo(1.8f, Machine.Seconds);
        await MoveTo(corner, oven.Extent.Y + 55, Machine.Seconds);
    }

    /// <summary>Pfff! Once round the mountains, and she catches what is left of it.</summary>
    public async Task Burst()
    {
        Vector2[] way = [new(-300, 430), new(-760, 330), new(-420, 470), new(300, 440), new(760, 360), game.ToLocal(game.Guest.ToScene(besideEars))];
        PutOn(game);
        (Order, Picture) = (Layers.Friends + 1, Look(Palette.White));
        game.Play(Effects.RudeLong);
        foreach (var friend in (Character[])[game.Guest, game.Pipkin]) friend.Glance(way[1]);
        TurnTo(-1080, 1.4f, ease: Ease.Linear);
        ScaleTo(Tuft / Width, 1.4f);
        await MoveAlong(way, 1.4f, ease: Ease.Linear);
        SettleDown();
        game.Guest.Cheer();
    }

    /// <summary>It is hers again, wherever it was.</summary>
    public void SettleDown()
    {
        PutOn(game.Guest, besideEars.X, besideEars.Y);
        (Order, Turn, Scale) = (3, 0, new(Tuft / Width));
    }

    async Task Drop(Picture picture, float width, Thing onto, Vector2 place)
    {
        var drop = new Image(game, picture, width: width, order: Layers.Friends + 2) { Position = game.ToLocal(Place), LetsPressesThrough = true };
        await drop.MoveToPlace(onto.ToScene(place), 0.35f, ease: Ease.In);
        game.Play(Effects.Tick);
        drop.FadeTo(0, 0.25f);
        await drop.JumpTo(drop.Position + new Vector2(60, -30), 50, 0.25f).AndGone();
    }
}
