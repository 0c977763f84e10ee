namespace Pipkin.Games.Desserts.Cake;

/// <summary>
/// The lights are out until the great surprise, and the child has a torch. Sheets and sheets of stickers. Each sticker stretches, snaps free, and smacks onto the icing.
/// </summary>
sealed class Decorating(CakeGame game) : Panel<CakeGame>(game, Pictures.LightsOff)
{
    static readonly Picture[] flowers =
        [Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue, Sweets.SugarFlowerPurple, Sweets.SugarFlowerWhite, Flower(Palette.Butter), Flower(Palette.Red)];
    // Four kinds, and three sheets of each.
    static readonly Picture[][][] kinds =
    [
        [
            [.. IcedCake.Candles, Sweets.CakeTopperStar, Sweets.CakeTopperHeart],
            [Sweets.FlagRed, Sweets.FlagBlue, Sweets.FlagYellow, Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange],
            [Sweets.CandyLollipop, Sweets.CandyCane, Sweets.WaferRoll, Sweets.WaferStick, Sweets.PopsicleRed, Sweets.PopsicleGreen],
        ],
        [
            flowers,
            [Sweets.Strawberry, Sweets.Cherry, Sweets.Raspberry, Sweets.Blueberry, Sweets.Blackberry, Sweets.MintLeaf],
            [Sweets.KiwiSlice, Sweets.OrangeSlice, Sweets.LemonSlice, Sweets.LimeSlice, Sweets.BananaSlice, Sweets.PineappleSlice],
        ],
        [
            [Sweets.CandyBearRed, Sweets.CandyBearGreen, Sweets.CandyBearYellow, Sweets.CandyBearPurple, Sweets.CandyStarYellow, Sweets.CandyHeartRed],
            [Sweets.CandyStarRed, Sweets.CandyStarGreen, Sweets.CandyStarPurple, Sweets.CandyHeartGreen, Sweets.CandyHeartYellow, Sweets.CandyHeartPurple],
            [Sweets.CandyGumdropRed, Sweets.CandyGumdropGreen, Sweets.CandyGumdropYellow, Sweets.CandyGumdropPurple, Sweets.CandyButtonRed, Sweets.MarshmallowPink],
        ],
        [
            [Sweets.MacaronPink, Sweets.MacaronGreen, Sweets.MacaronYellow, Sweets.MacaronPurple, Sweets.CookieRound, Sweets.CookieHeartIcingPink],
            [Sweets.CreamSwirlPink, Sweets.CreamSwirlWhite, Sweets.CreamSwirlYellow, Sweets.CreamSwirlBlue, Sweets.CreamSwirlChocolate, Sweets.CreamRosettePink],
            [Sweets.GingerbreadDecorated, Sweets.CookieStarIcingBlue, Sweets.CookieStarIcingWhite, Sweets.DonutRingPink, Sweets.DonutRingBlue, Sweets.DonutRingChocolate],
        ],
    ];
    // Each sheet lies in the album, and its dog-eared corner leads to the next one.
    static readonly Vector2 album = new(-625, -270), closed = album - new Vector2(1200, 0);
    static readonly TabsLook bookmarks = new(Pictures.Bookmark, 118, album, closed, [new(352, 162), new(352, 60), new(352, -42), new(352, -160)], static _ =>
        new(Pictures.AlbumPage, 575, album + new Vector2(12, 0), closed, 128,
            [new(-117, 103), new(41, 103), new(196, 103), new(-117, -65), new(41, -65), new(196, -65)]) { Corner = new(245, -163), Noise = Effects.Page })
    {
        Arrow = Pictures.DogEar,
    };

    static Picture Flower(Palette colour) => Sweets.SugarFlowerPink.Recoloured(Palette.Pink, colour);

    protected override async Task Steps()
    {
        // Candles stand in a ring on top, all else sticks anywhere.
        var candles = new Garnish(Game.Cake, 125,
            (-60, 190), (60, 190), (-145, 168), (145, 168), (-180, 128), (180, 128), (-125, 92), (125, 92), (-44, 78), (44, 78))
            { Ground = (new(0, 137), new(190, 60)), Lands = Stand };
        var stickers = new Garnish(Game.Cake, 120) { Lands = Smack };
        var tabs = new Tabs(this, bookmarks) { Goal = Game.Cake };
        var cover = new Image(tabs, Pictures.Album, width: 640, order: -1) { IsFixed = true };
        _ = new Image(cover, Sweets.CakeTopperStar, 20, 0, 230) { LetsPressesThrough = true, Turn = -12 };
        var album = kinds.Select(sheets => tabs.Add(sheets[0][0], sheets, sheets == kinds[0] ? candles.Lay : stickers.Lay)).ToArray();
        album[^1].Lock();
        TrayChoice[] all = [.. album.SelectMany(static tab => tab.Trays).SelectMany(static sheet => sheet.Choices)];
        foreach (var sticker in all) _ = new Glue(sticker);
        (Game.Pipkin.Position, Game.Guest.Position) = (new(-470, 150), new(640, 150));      // he holds the album
        Serve(205, -302, scale: 1.15f);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) StickTo(friend, all);
        Allow(OneOf(all).PulledOut(), sticker =>
        {
            sticker.Refill();
            if (!cover.Covers(sticker.Start)) Alongside(Fall(new(this, sticker.Picture, sticker.Start.X, sticker.Start.Y, sticker.Width)));
        });
        foreach (var stuck in (Garnish[])[candles, stickers])
            Allow(OneOf(stuck.Bits.OfType<Bit>()).PulledOut(), bit =>
            {
                stuck.Forget(bit);
                Alongside(Fall(bit));
            });
        Allow(OneOf<Thing>([Game.Blindfold, Game.Guest]).Pressed().TakesBack(), Game.Blindfold.SnapUp);
        var torch = new Torch(this, Game.Cake);
        await tabs.Browse();
        torch.GoOut();
        await Next(withCamera: true);
    }

    /// <summary>What is let go where nothing sticks falls off the table.</summary>
    async Task Fall(Image sticker)
    {
        sticker.PutOn(this);
        (sticker.IsOnTop, sticker.LetsPressesThrough) = (true, true);
        Play(Effects.WhooshOut);
        sticker.TurnTo(200, 0.8f);
        await sticker.MoveTo(sticker.Position.X, -700, 0.8f, ease: Ease.In).AndGone();
    }

    /// <summary>Before those that stand farther back.</summary>
    void Stand(Bit candle)
    {
        Land();
        candle.Order = 300 - (int)candle.Rest.Y;
    }

    /// <summary>On those that stick there already, and behind all that stands.</summary>
    void Smack(Bit sticker)
    {
        Land();
        sticker.Order = 1 + Game.Cake.Children.OfType<Bit>().Count();
        Game.Cake.Hold(sticker);
    }

    /// <summary>The frog hears each of them, and is the more curious. Who catches him peeping ties the blindfold again.</summary>
    void Land()
    {
        Play(Effects.ButterPlop);
        Game.Blindfold.Loosen();
    }

    /// <summary>A nose, a hat and a blindfold are good places, too. Whoever gets one keeps it on.</summary>
    void StickTo(Character friend, TrayChoice[] all)
    {
        var worn = new Garnish(friend, 110)
        {
            Lands = _ =>
            {
                Play(Effects.ButterPlop);
                friend.Cheer();
            },
        };
        Allow(OneOf(all).LetGoOn(friend).TakesBack(), sticker =>
        {
            sticker.Refill();
            return worn.Lay(sticker);
        });
    }
}
