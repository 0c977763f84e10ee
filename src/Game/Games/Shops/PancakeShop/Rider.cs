namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>The piglet in a shopping basket, with an umbrella to fly by. On the scale he counts along, full of hope, until something heavier comes down beside him.</summary>
sealed class Rider : Thing
{
    const float Wide = 250, Gravity = 2400;          // units, units a second each second
    // Where he has the things of each list: in his basket, stacked on his hat, and stuck to him, as it is honey, syrup and jam. The last ones he juggles.
    static readonly Vector2[][] seats = [[new(-82, 60), new(80, 60), new(-30, 30)], [], [new(-105, 90), new(105, 90), new(0, 40)]];
    readonly Character piglet;
    readonly List<Article> basket = [];              // what he has caught of this list
    WeighingScale? balance;
    Item? beneath;
    Follower? flight;
    float speed, hope;
    int caught, lists;

    public Rider(Thing parent, Character piglet) : base(parent, order: 2)
    {
        this.piglet = piglet;
        _ = new Image(this, Appliances.ShoppingBasketBack, width: Wide, order: -1);
        _ = new Image(this, Appliances.ShoppingBasketFront, width: Wide, order: 1);
        _ = new Shadow(this) { Foot = (0, -0.37f * Wide, 0.85f * Wide) };
        _ = new Image(this, Sweets.PaperUmbrellaPink, 88, 165, 120, order: 2) { Turn = -14, LetsPressesThrough = true };
        IsVisible = false;
    }

    public override Vector2 Extent => new(Wide / 2, 0.44f * Wide);

    /// <summary>How many kilos a second he counts.</summary>
    public float Pace { private get; init; } = 3;

    bool IsRaised => beneath is { IsOnTop: false } && beneath.Parent == balance;

    /// <summary>How high he sits: on the pan, or on what lies there.</summary>
    float Floor => balance!.Pan + 0.4f * Wide * Scale.Y + (IsRaised ? 0.85f * beneath!.Height : 0);

    public void Sit(Thing on, float x, float y, float scale = 1)
    {
        PutOn(on, x, y);
        (IsVisible, Scale, Turn) = (true, new(scale), 0);
        piglet.PutOn(this, 0, 100);
        (piglet.IsVisible, piglet.Scale, piglet.Turn, piglet.Order) = (true, new(0.62f), 0, 0);
    }

    /// <summary>From now on he flies wherever the finger is.</summary>
    public void TakeOff() => flight = new(this, beside: new(0, 40));

    /// <summary>It hops into his basket, and he sits among it all. Honk! And down he goes, the heavier it is the deeper.</summary>
    public async Task Catch(Article article)
    {
        basket.Add(article);
        await article.JumpTo(flight!.Goal, 60, 0.25f);
        article.PutOn(this);
        article.Order = lists == 0 ? 0 : 3;
        article.ScaleTo(0.55f, 0.2f);
        Scene.PlayNote(Effects.NoseTrumpet, caught++, volume: 0.7f);
        flight.Sag += 30 + 3 * article.Goods.Weight;
        piglet.Smile();
    }

    /// <summary>He lets go of it all, and has a new trick for the next list.</summary>
    public Article[] Unload()
    {
        Article[] all = [.. basket];
        basket.Clear();
        lists++;
        return all;
    }

    Vector2 SeatOf(int number)
    {
        if (lists == 1) return new(0, 222 + 0.47f * (basket.Take(number).Sum(static below => below.Height) + basket[number].Height / 2));
        if (lists < seats.Length) return seats[lists][number];
        var (x, y) = MathF.SinCos(4 * Scene.Clock.Now + number * MathF.PI / 2);
        return new(165 * x, 150 + 150 * y);
    }

    public void FlyAhead()
    {
        flight!.Remove();
        IsOnTop = LetsPressesThrough = false;
        Play(Effects.Whee);
        SlideTo(1300, 0.45f, ease: Ease.In);
    }

    public void SitOn(WeighingScale balance, float size = 1)
    {
        (this.balance, Scale, Order) = (balance, new(size), 2);
        Sit(balance, 0, Floor, size);
    }

    /// <summary>At last! He gets a barcode, like everything here.</summary>
    public async Task GetBarcode()
    {
        await Until(() => hope >= 9);
        var barcode = new Image(this, Interface.Barcode, 0, -20, 130, order: 3) { Scale = new(2.2f), Turn = -6 };
        await barcode.ScaleTo(1, 0.2f, ease: Ease.In);
        Play(Effects.Thwip);
        piglet.Cheer(5);
    }

    /// <summary>Down thumps the flour, up he flies: the heavier it is, the longer he stays up.</summary>
    public void Fly(Item thumped, int weight)
    {
        beneath = thumped;
        (Position, speed, hope) = (new(0, MathF.Max(Position.Y, Floor)), 500 + 28 * weight, 0);
        piglet.OpenMouth(speed / Gravity);
        Play(Effects.Whee, speed: 1.25f - 0.006f * weight);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < basket.Count; i++)
            if (basket[i].Parent == this) basket[i].Position = Vector2.Lerp(basket[i].Position, SeatOf(i), Ease.Follow(14 * seconds));
        if (balance is null || Parent != balance) return;
        var (floor, y) = (Floor, Position.Y + speed * seconds);
        speed -= Gravity * seconds;
        if (y <= floor && speed < -400) Land();
        if (y <= floor) speed = 0;
        Position = new(0, MathF.Max(floor, y));
        Turn = speed > 0 || y > floor + 60 ? 14 * MathF.Sin(9 * Scene.Clock.Now) : 0;
        if (y > floor || IsRaised) return;
        hope += Pace * seconds;
        balance.Weight = (int)hope;
        if (hope >= 10) (speed, hope) = (600, 0);    // nearly! He jumps for joy, and it begins anew
    }

    void Land()
    {
        Play(Effects.Boing);
        Squash(0.2f);
        piglet.Smile();
    }
}
