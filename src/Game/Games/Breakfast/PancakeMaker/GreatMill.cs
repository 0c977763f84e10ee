namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Whoever wants to may ride round on its sails, in a basket. With everybody who has been on it, it goes faster.</summary>
sealed class GreatMill : Thing
{
    const float Tips = 285, Small = 0.62f, Calm = -25;
    static readonly Vector2 inBasket = new(0, -228);
    readonly Image sails;
    readonly Dictionary<Character, Vector2> riders = [];      // and on which sail
    float pace = Calm;
    int rides;

    public GreatMill(Game game) : base(game)
    {
        IsVisible = false;
        _ = new Item(this, Pictures.MillTower, 0, 0, 640) { IsLoose = false };
        sails = new(this, Pictures.MillSails, 0, 132, 660, order: 1);
        var plate = new Image(this, Vessels.PlateBlue, 0, -245, 560, order: 2);          // it is known by what comes out of it
        for (var i = 0; i < 4; i++) _ = new Image(plate, Sweets.PancakeBaked, 0, 45 + 38 * i, 390 - 25 * i, order: 1 + i);
        _ = new Image(plate, Sauce.Sweet[2].Puddle, 0, 150, 270, order: 5);
        _ = new Image(plate, Sweets.CreamSwirlPink, 0, 225, 130, order: 6);
        _ = new Image(plate, Sweets.Strawberry, 0, 290, 68, order: 7);
    }

    /// <summary>These two have sat in one before.</summary>
    public static void SitDown(Character friend)
    {
        foreach (var (part, order) in new[] { (Ware.Basket.Back, -5), (Ware.Basket.Front, 3) }) Alongside(new Image(friend, part, inBasket.X, inBasket.Y, 390, order).PopUp());
    }

    /// <summary>Up, over the top with a shout, and down again.</summary>
    public async Task Ride(Character friend)
    {
        var (home, size, from) = (friend.Position, friend.Scale, sails.Turn);
        Play(Effects.Lever);
        pace = MathF.Min(pace, -230 - 25 * ++rides);
        riders[friend] = Enumerable.Range(0, 4).Select(Tip).Except(riders.Values).MinBy(tip => Vector2.Distance(sails.ToScene(tip), friend.Place));
        (friend.Order, friend.IsOnItsFeet) = (Layers.Controls, false);
        friend.ScaleTo(Small, 0.3f);
        friend.OpenMouth(1.4f);
        Play(Effects.Whee, speed: 0.9f + 0.05f * rides);
        await Until(() => sails.Turn < from - 360);
        riders.Remove(friend);
        if (riders.Count == 0) pace = Calm;
        friend.ScaleTo(size, 0.4f);
        await friend.JumpTo(home, 150, 0.4f);
        (friend.Order, friend.IsOnItsFeet) = (Layers.Friends, true);
        friend.Squash(0.15f);
    }

    /// <summary>So fast that it takes off.</summary>
    public async Task FlyAway()
    {
        pace = -900;
        Play(Effects.WhooshIn);
        await this.Shake(4, 0.7f);
        Play(Effects.Whistle);
        await MoveTo(Position.X, 1300, 0.7f, ease: Ease.In);
        IsVisible = false;
    }

    static Vector2 Tip(int sail)
    {
        var (sine, cosine) = MathF.SinCos((30 + 90 * sail) * MathF.PI / 180);
        return Tips * new Vector2(sine, cosine);
    }

    protected override void Advance(float seconds)
    {
        sails.Turn += pace * seconds;
        foreach (var (friend, tip) in riders) friend.Position = Vector2.Lerp(friend.Position, friend.Parent!.ToLocal(sails.ToScene(tip)), Ease.Follow(14 * seconds));
    }
}
