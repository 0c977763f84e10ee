namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// All the fruit is heaped up on one end of a seesaw, and with each piece the dustbin flies higher, the last time out of sight. It has swallowed
/// the tags on its way, and burps them up again when the child makes it dizzy. Then the child lifts it and lets it go: that flings the fruit into the cart.
/// </summary>
sealed class Tossing : Panel<IceCreamShopGame>
{
    static readonly (float X, float Foot)[] places = [(-830, -470), (-590, -475), (-345, -480), (-90, -475)];
    readonly Seesaw seesaw;
    readonly Shortcut shortcut;

    public Tossing(IceCreamShopGame game) : base(game) => (seesaw, shortcut) = (new(this, -255, -150, game.Dustbin), new(this));

    /// <summary>There is room for whoever flies, and hosts are large enough to be looked at.</summary>
    protected internal override View View { get; } = new(200, new(1, 1.7f), 0.74f);

    protected override async Task Steps()
    {
        var (trolley, dustbin) = (Game.Trolley, Game.Dustbin);
        ComeLater(seesaw);
        Stand(pipkin: 405, guest: 665);
        Alongside(Game.Guest.Enter());
        seesaw.SeatsDustbin();
        Alongside(seesaw.Enter());
        await trolley.RollTo(this, 560, -440);
        var fruit = await trolley.UnloadLoose(this, places, Seesaw.Large);
        foreach (var piece in fruit) piece.Order = 2;               // before the seesaw
        await Take(left => Any(left.DroppedOn(seesaw.Pan), left.DroppedOn(seesaw).TakesBack()).Saying(Voices.WeighIt), seesaw.Receive);
        foreach (var piece in fruit)
        {
            dustbin.BringUp(piece.Goods.Weight);
            await shortcut.Or(dustbin.Spun.Saying(Voices.TurnIt).ShownAtOnce(piece == fruit[0]));
            Alongside(Stick(await dustbin.Spit(), piece));
        }
        _ = new Around(seesaw.Pan, -110, new(190, 190), order: -1);         // it rises away from the finger
        await Take(left => Any(dustbin.Flung(new(0, 130)), seesaw.Pan.Pressed().TakesBack(), left.DroppedOn(trolley).TakesBack(), left.Pressed().TakesBack(),
            left.MeantBy(seesaw)).Saying(Voices.PullIt), async piece =>
        {
            await dustbin.Thump();
            seesaw.Fling(piece);
            await trolley.Load(piece);
            Game.Celebration.Burst(trolley.Place, 8);
        });
        shortcut.Close();
        await Next(trolley);

        async Task Take(Func<Choice<Thing>, Invitation<Thing>> how, Func<Article, Task> then)
        {
            for (var left = fruit.ToList(); left.Count > 0;)
            {
                var piece = await shortcut.Or(how(OneOf<Thing>(left))) as Article ?? left.MaxBy(static piece => piece.Place.Y)!;
                left.Remove(piece);
                await then(piece);
            }
        }
    }

    static async Task Stick(Image tag, Article piece)
    {
        tag.PutOn(piece);
        await tag.JumpTo(default, 120, 0.3f).AndGone();
        await piece.GetBarcode();
    }
}
