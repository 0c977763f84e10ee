namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>The piglet in a shopping basket, with an umbrella to fly by.</summary>
sealed class Rider : Thing
{
    const float Wide = 250;
    // Where he has the things of each list: in his basket, stacked on his hat, and stuck to him, as it is honey, syrup and jam. The last ones he juggles.
    static readonly Vector2[][] seats = [[new(-82, 60), new(80, 60), new(-30, 30)], [], [new(-105, 90), new(105, 90), new(0, 40)]];
    readonly Character piglet;
    readonly List<Article> basket = [];              // what he has caught of this list
    Follower? flight;
    int caught, lists;

    public Rider(Thing parent, Character piglet) : base(parent)
    {
        this.piglet = piglet;
        _ = new Image(this, Appliances.ShoppingBasketBack, width: Wide, order: -1);
        _ = new Image(this, Appliances.ShoppingBasketFront, width: Wide, order: 1);
        _ = new Shadow(this) { Foot = (0, -0.37f * Wide, 0.85f * Wide) };
        _ = new Image(this, Sweets.PaperUmbrellaPink, 88, 165, 120, order: 2) { Turn = -14, LetsPressesThrough = true };
        IsVisible = false;
    }

    public override Vector2 Extent => new(Wide / 2, 0.44f * Wide);

    public void Sit(Thing on, float x, float y, float scale = 1)
    {
        PutOn(on, x, y);
        (IsVisible, Scale, Turn, Order) = (true, new(scale), 0, 2);
        piglet.PutOn(this, 0, 100);
        (piglet.IsVisible, piglet.Scale, piglet.Turn, piglet.Order) = (true, new(0.62f), 0, 0);
    }

    /// <summary>From now on he flies wherever the finger is, and hides neither what that touches nor the list.</summary>
    public void TakeOff() => flight = new(this, beside: new(125, -150)) { Stays = true, Furthest = 165 };

    /// <summary>It hops into his basket, and he sits among it all. Honk! And down he goes, the heavier it is the deeper.</summary>
    public void Catch(Article article)
    {
        basket.Add(article);
        article.PutOn(this);
        article.Order = lists == 0 ? 0 : lists < seats.Length ? 3 : -2;          // what he juggles is never before his face
        article.ScaleTo(0.55f, 0.2f);
        Scene.PlayNote(Effects.NoseTrumpet, caught++, volume: 0.7f);
        flight!.Sag += 30 + 3 * article.Goods.Weight;
        piglet.Smile();
    }

    /// <summary>He lets go of it all, and has a new trick for the next list.</summary>
    public Article[] Unload()
    {
        Article[] all = [.. basket];
        basket.Clear();
        lists++;
        flight!.GoHome();
        return all;
    }

    /// <summary>Once round in his basket, head first.</summary>
    public async Task Whirl()
    {
        Play(Effects.Whee, speed: 1.2f);
        piglet.IsOnItsFeet = false;                  // or he would only lean, further and further
        await piglet.TurnTo(360, 0.6f);
        piglet.IsOnItsFeet = true;
    }

    /// <summary>Down out of sight he goes, and up again, blowing his nose for help.</summary>
    public void Drop()
    {
        Play(Effects.Whistle);
        Play(Effects.NoseTrumpet, delay: 0.7f);
        flight!.Sag += 900;
        piglet.OpenMouth(0.9f);
    }

    Vector2 SeatOf(int number)
    {
        if (lists == 1) return new(0, 222 + 0.47f * (basket.Take(number).Sum(static below => below.Height) + basket[number].Height / 2));
        if (lists < seats.Length) return seats[lists][number];
        var (x, y) = MathF.SinCos(4 * Scene.Clock.Now + number * MathF.PI / 2);
        return new(190 * x, 205 + 130 * MathF.Abs(y));
    }

    public void FlyAhead()
    {
        flight!.Remove();
        IsOnTop = LetsPressesThrough = false;
        Play(Effects.Whee);
        SlideTo(1300, 0.45f, ease: Ease.In);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < basket.Count; i++) basket[i].Position = Vector2.Lerp(basket[i].Position, SeatOf(i), Ease.Follow(14 * seconds));
    }
}
