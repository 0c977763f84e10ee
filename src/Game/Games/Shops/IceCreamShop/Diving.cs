namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// At a market nobody has scales. Fruit dives into a pool from a board that the child pulls down: how high the water rises is what it weighs, and the dustbin
/// holds up its barcode. The elephant sucks it all up with her trunk, and the fruit with it, and spits that into the cart.
/// </summary>
sealed class Diving : Panel<IceCreamShopGame>
{
    const float Wall = -1000, Long = 800, High = 210, Lowest = 260;          // the board
    static readonly (float X, float Foot)[] places = [(-840, High), (-655, High), (-470, High), (-295, High)];
    readonly Pool pool;
    readonly Band board;
    readonly Shortcut shortcut;
    readonly List<Article> divers = [];
    Spring bend = new(0);

    public Diving(IceCreamShopGame game) : base(game)
    {
        (pool, shortcut) = (new(this, 130, -155, game.Dustbin, game.Guest), new(this));
        board = new(this, Palette.Plum, 44, order: 1) { LetsPressesThrough = true };
    }

    /// <summary>The board is over their heads.</summary>
    protected internal override View View { get; } = new(-230, new(1.35f), 0.82f);

    protected override async Task Steps()
    {
        var (trolley, dustbin, guest) = (Game.Trolley, Game.Dustbin, Game.Guest);
        ComeLater(pool);
        Stand(pipkin: -690);
        guest.Faces = IceCreamShopGame.Trunkless;    // it hangs in the pool
        guest.ScaleTo(1.2f, 0);
        guest.MoveTo(768, 30, 0);                    // she sits on the cart
        Alongside(guest.Enter());
        pool.SeatsDustbin();
        Alongside(pool.Enter());
        trolley.Scale = new(0.68f);
        await trolley.RollTo(this, 710, -520);
        var fruit = await trolley.UnloadLoose(this, places, 1);
        divers.AddRange(fruit);
        Article? eager = null;                       // the child can't wait for the next dive
        while (divers.Count > 0)
        {
            var left = OneOf<Thing>(divers, goodMove: divers[^1]);       // where the board bends most
            var diver = eager ?? await shortcut.Or(Any(left.Flung(new(0, -130)), left.Pressed().TakesBack(), left.DroppedOn(pool).TakesBack(), left.MeantBy(pool))
                .Saying(Voices.PullIt).ShownAtOnce(divers.Count == fruit.Length)) as Article ?? divers[^1];
            divers.Remove(diver);
            Play(Effects.Twang);
            await pool.Receive(diver);
            var marks = dustbin.HoldUp();
            eager = await shortcut.Or(Any(dustbin.Pressed(), OneOf<Thing>([diver]).MeantBy(pool), OneOf<Thing>(divers).Pressed().TakesBack()).Saying(Voices.PressIt)) as Article;
            if (eager == diver) eager = null;
            Alongside(Stick(marks, diver));
        }
        var last = Task.CompletedTask;
        foreach (var piece in fruit.OrderBy(static piece => piece.Goods.Weight))
        {
            var part = 0f;
            await shortcut.Or(Any(guest.HeldFor(0.4f, filling: sucked => pool.Suck(piece, part = 0.7f * sucked)), OneOf<Thing>(fruit).Pressed().TakesBack(),
                OneOf<Thing>([piece]).MeantBy(pool, trolley)).Saying(Voices.DrinkIt));
            Play(Effects.Slurp);
            last = Task.WhenAll(last, Spit(piece, part));
        }
        shortcut.Close();
        await last;
        Play(Effects.NoseTrumpet);
        guest.Cheer();
        pool.Squirt(Game.Pipkin);
        await Next(trolley);

        async Task Spit(Article piece, float part)
        {
            await pool.Leave(piece, part);
            await trolley.Load(piece);
            Game.Celebration.Burst(trolley.Place, 8);
        }
    }

    /// <summary>Down from the cart.</summary>
    protected internal override void TidyUp()
    {
        (Game.Trolley.Scale, Game.Guest.Faces) = (Vector2.One, Faces.Elephant);
        Game.Guest.ComeBack(Game, 760);
    }

    static async Task Stick(Image tag, Article piece)
    {
        tag.PutOn(piece);
        await tag.JumpTo(default, 120, 0.3f).AndGone();
        await piece.GetBarcode();
        piece.LoseTag();                             // how high the water stands is enough
    }

    float HeightAt(float x) => High - bend.Value * MathF.Pow((x - Wall) / Long, 2);

    /// <summary>It bends under who is pulled down, and trembles when he is off. All who wait are shaken.</summary>
    protected override void Advance(float seconds)
    {
        if (Scene.Loop.Pointer.Held is Article held && divers.Contains(held))
            bend.Value = Math.Clamp((High - held.Foot) / MathF.Pow(Math.Clamp((held.Position.X - Wall) / Long, 0.3f, 1), 2), 0, Lowest);
        else bend.Pull(stiffness: 500, drag: 7, seconds);
        board.Lie(new(Wall, High - 22), new(Wall + Long / 2, High - 22), new(Wall + Long, HeightAt(Wall + Long) - 22));
        foreach (var diver in divers)
            if (diver.Rest == diver.Position) diver.Position = diver.Position with { Y = HeightAt(diver.Position.X) + diver.Scale.Y * diver.Height / 2 };
    }
}
