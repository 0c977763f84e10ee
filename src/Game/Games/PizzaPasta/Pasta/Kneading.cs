namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>No bowl: a hill of flour to dig in, and a mixer that pushes the dough about. The cat isn't interested, until her nose is white.</summary>
sealed class Kneading : Panel<PastaGame>
{
    static readonly Ware hill = new(Pictures.FlourHill, Pictures.FlourHill), hollow = new(Pictures.FlourHollowBack, Pictures.FlourHollowFront) { Surface = (0, 0.033f, 0.49f) };
    readonly Item board;
    readonly Vessel heap;
    readonly Food flour;
    readonly Portion salt, water, egg;
    readonly Lump dough;
    readonly Image nose, pipkinsNose;                // white with flour

    public Kneading(PastaGame game) : base(game)
    {
        board = new(this, Vessels.CuttingBoard, -190, -262, 1000) { IsLoose = false };
        heap = new(this, hollow, -190, -195, 840, order: 2);
        flour = new(this, Pantry.FlourBagClosed, 600, -235, 340, order: 3);
        salt = Portion.Standing(this, Ingredient.Salt, heap, 440, -330, 170, order: 3);
        water = Portion.Standing(this, Ingredient.LittleWater, heap, 800, -450, 300, order: 3);
        egg = Portion.Standing(this, Ingredient.Egg, heap, 600, -440, 170, order: 3);
        dough = new(this, -190, -215);
        (nose, pipkinsNose) = (Floury(game.Guest), Floury(game.Pipkin));
        ComeLater(nose, pipkinsNose, board, heap, flour, salt, water, egg, dough, dough.Mixer);
    }

    Image Floury(Character friend) => Passing(new Image(friend, Pictures.FlourNose, 0, -46, 84, order: 2) { LetsPressesThrough = true });

    protected override async Task Steps()
    {
        Stand(pipkin: -480);
        Alongside(Game.Guest.Enter());
        await board.Enter();
        Alongside(Game.Tower.Tempt());
        await flour.Enter();
        await flour.DroppedOn(board).Saying(Voices.Flour);
        Alongside(Enter(salt, egg, water));
        await Burst();
        await FillHole();
        await dough.Mixed(heap, board, each: () => Game.Tower.Wobble(3));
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
        Portion[] all = [salt, water, egg];
        var first = await Any(OneOf<Thing>([heap]).Pressed().Saying(Voices.PressIt), OneOf<Thing>(all).DroppedOn(heap));
        heap.Ware = hollow;
        Puff(10);
        var thrown = first is Portion portion ? Splash(portion) : Task.CompletedTask;
        using (Allow(heap.Pressed().TakesBack(), () => Puff(4)))
            await Portion.AreBrought(all.Where(other => other != first), Splash);
        await thrown;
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
