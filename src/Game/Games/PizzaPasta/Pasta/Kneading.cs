namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// No bowl: a hill of flour to dig in, and a mixer that pushes the dough about. All that belongs into it stands in a row of lasagne, which falls like dominoes. The cat
/// isn't interested, until her nose is white.
/// </summary>
sealed class Kneading : Panel<PastaGame>
{
    /// <summary>Where the dough lies when it is done.</summary>
    internal static readonly Vector2 Middle = new(-120, -110);
    const float Foot = -505, Left = -905, Long = 455;          // of the rows
    static readonly Ware hill = new(Pictures.FlourHill, Pictures.FlourHill), hollow = new(Pictures.FlourHollowBack, Pictures.FlourHollowFront) { Surface = (0, 0.033f, 0.49f) };
    readonly Item board;
    readonly Vessel heap;
    readonly Food flour;
    readonly Portion salt, water, egg;
    readonly Dominoes[] rows;
    readonly Lump dough;
    readonly Image nose, pipkinsNose;                // white with flour

    public Kneading(PastaGame game) : base(game)
    {
        board = new(this, Vessels.CuttingBoard, Middle.X, Middle.Y - 25, 900) { IsLoose = false };
        heap = new(this, hollow, Middle.X, Middle.Y + 30, 840, order: 2);
        flour = new(this, Pantry.FlourBagClosed, 0, 0, 270);
        salt = new(this, Ingredient.Salt, heap, 0, 0, 165);
        water = new(this, Ingredient.LittleWater, heap, 0, 0, 255);
        egg = new(this, Ingredient.Egg, heap, 0, 0, 175);
        rows = [.. new Item[] { flour, salt, water, egg }.Select((load, i) => new Dominoes(this, i, Left + Long * i, Foot, load))];
        dough = new(this, Middle.X, Middle.Y);
        (nose, pipkinsNose) = (Floury(game.Guest), Floury(game.Pipkin));
        ComeLater(nose, pipkinsNose, heap, dough, dough.Mixer);
    }

    /// <summary>From a little above: there is room for a row as long as the table.</summary>
    protected internal override View View { get; } = new(15, new(1.08f, 1.3f), 1.15f);

    Image Floury(Character friend) => Passing(new Image(friend, Pictures.FlourNose, 0, -46, 84, order: 2) { LetsPressesThrough = true });

    protected override async Task Steps()
    {
        Stand(pipkin: -480);
        Alongside(Game.Guest.Enter());
        Alongside(Game.Tower.Tempt());
        await OneOf(rows, goodMove: rows[0]).Played().Saying(Voices.Flour);           // whichever it is, all begins with flour
        await rows[0].Fall();
        await Burst();
        await FillHole();
        Leave(rows);
        await dough.Mixed(heap, each: () => Game.Tower.Wobble(3));
        Cheer(dough);
        board.Leave();
        await board.Done();
    }

    // The machine comes to the same table.
    protected internal override bool EndsBehindCurtain => false;

    /// <summary>The bag lands upside down: where it was, there is a hill, and everybody is white.</summary>
    async Task Burst()
    {
        await flour.JumpTo(heap.Position + new Vector2(0, 40), 260, 0.35f, turn: 180);
        flour.IsVisible = false;
        var (top, size) = (heap.Position, heap.Scale);
        (heap.Ware, heap.IsVisible, heap.Scale, heap.Position) = (hill, true, new(0.5f, 0.2f), top - new Vector2(0, 0.7f * heap.Extent.Y));
        Puff(14);
        heap.ScaleTo(size, 0.5f, ease: Ease.Back);
        await heap.MoveTo(top, 0.5f, ease: Ease.Back);
    }

    /// <summary>A finger goes in, or whatever is thrown in: the flour gives way, and flies up the cat's nose.</summary>
    void Puff(int clouds)
    {
        Play(Effects.FlourPuff);
        Game.Dust(heap.Place, clouds);
        heap.Squash(0.2f);
        Game.Guest.ShakeHead();
        if (!nose.IsVisible) Alongside(nose.PopUp());
    }

    /// <summary>A finger digs the hole, or whatever is thrown in. Digging is fun afterwards, too.</summary>
    async Task FillHole()
    {
        var left = rows[1..].ToList();
        var first = await Any(heap.Pressed().Saying(Voices.PressIt), OneOf<Thing>(left).Played());
        heap.Ware = hollow;
        Puff(10);
        using (Allow(heap.Pressed().TakesBack(), () => Puff(4)))
        {
            List<Task> falling = [];
            for (var next = first as Dominoes; left.Count > 0; next = null)
            {
                next ??= await OneOf(left).Played().Saying(((Portion)left[0].Load).Kind.Name);
                left.Remove(next);
                falling.Add(Push(next));
            }
            await Task.WhenAll(falling);
        }

        async Task Push(Dominoes row)
        {
            await row.Fall();
            await Splash((Portion)row.Load);
        }
    }

    async Task Splash(Portion portion)
    {
        portion.NameAloud();
        if (portion == egg) await Crack();
        else await portion.Give();
        if (portion == salt) await Sneeze();
        if (portion == water) Game.Guest.Duck();
    }

    /// <summary>Flour and salt are too much for her nose. Pipkin stands just where it goes.</summary>
    async Task Sneeze()
    {
        Play(Effects.Sneeze);
        Game.Guest.OpenMouth(0.5f);
        Game.Guest.Squash(0.15f);
        Game.Dust(Game.Guest.Mouth, 8);
        await After(0.2f);
        Game.Dust(Game.Pipkin.Mouth, 8);
        Game.Pipkin.ShakeHead();
        await pipkinsNose.PopUp();
    }

    /// <summary>It stands in the flour like in an egg cup. Knock, knock: it opens by itself.</summary>
    async Task Crack()
    {
        egg.Order = Layers.Surface;
        await egg.JumpOnto(heap.Inside, heap.Middle.X, heap.Middle.Y + 0.3f * egg.Height, height: 320);
        egg.Picture = Pantry.EggWhiteCrack;
        for (var knock = 0; knock < 2; knock++)
        {
            Play(Effects.EggTap);
            await egg.Squash(0.25f, 0.22f);
        }
        await Cracked.Open(egg, heap, egg.Placed);
    }
}
