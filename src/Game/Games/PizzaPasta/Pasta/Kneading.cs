namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>No bowl: a hill of flour to dig in, and a mixer that pushes the dough about. The cat isn't interested, until her nose is white.</summary>
sealed class Kneading : Panel<PastaGame>
{
    static readonly Ware hill = new(Pictures.FlourHill, Pictures.FlourHill), hollow = new(Pictures.FlourHollowBack, Pictures.FlourHollowFront) { Surface = (0, 0.033f, 0.49f) };
    readonly Item Board;
    readonly Vessel Hill;
    readonly Food Flour;
    readonly Portion Salt, Water, Egg;
    readonly Lump Dough;
    readonly Image Nose, PipkinsNose;                // white with flour

    public Kneading(PastaGame game) : base(game)
    {
        Board = new(this, Vessels.CuttingBoard, -170, -262, 880) { IsLoose = false };
        Hill = new(this, hollow, -170, -205, 720, order: 2);
        Flour = new(this, Pantry.FlourBagClosed, 560, -235, 280, order: 3);
        Salt = Portion.Standing(this, Ingredient.Salt, Hill, 410, -330, order: 3);
        Water = Portion.Standing(this, Ingredient.LittleWater, Hill, 740, -450, 230, order: 3);
        Egg = Portion.Standing(this, Ingredient.Egg, Hill, 560, -430, order: 3);
        Dough = new(this, -170, -215);
        (Nose, PipkinsNose) = (Floury(game.Guest), Floury(game.Pipkin));
        ComeLater(Nose, PipkinsNose, Board, Hill, Flour, Salt, Water, Egg, Dough, Dough.Mixer);
    }

    Image Floury(Character friend) => Passing(new Image(friend, Pictures.FlourNose, 0, -46, 84, order: 2) { LetsPressesThrough = true });

    protected override async Task Steps()
    {
        Stand(pipkin: -740);
        Alongside(Game.Guest.Enter());
        await Board.Enter();
        Alongside(Game.Tower.Tempt());
        await Flour.Enter();
        await Flour.DroppedOn(Board).Saying(Voices.Flour);
        Alongside(Enter(Salt, Egg, Water));
        await Burst();
        await FillHole();
        await Dough.Mixed(Hill, Board, each: () => Game.Tower.Wobble(3));
        Cheer(Dough);
        Board.Leave();
        await Board.Done();
    }

    // The machine comes to the same table.
    protected internal override bool EndsBehindCurtain => false;

    /// <summary>The bag lands upside down: where it was, there is a hill, and everybody is white.</summary>
    async Task Burst()
    {
        await Flour.JumpTo(Hill.Position + new Vector2(0, 40), 260, 0.35f, turn: 180);
        Flour.IsVisible = false;
        var (top, size) = (Hill.Position, Hill.Scale);
        (Hill.Ware, Hill.IsVisible, Hill.Scale, Hill.Position) = (hill, true, new(0.5f, 0.2f), top - new Vector2(0, 0.7f * Hill.Extent.Y));
        Puff(14);
        Hill.ScaleTo(size, 0.5f, ease: Ease.Back);
        await Hill.MoveTo(top, 0.5f, ease: Ease.Back);
    }

    /// <summary>A finger goes in, or whatever is thrown in: the flour gives way, and flies up the cat's nose.</summary>
    void Puff(int clouds)
    {
        Game.Play(Effects.FlourPuff);
        Game.Dust(Hill.Place, clouds);
        Hill.Squash(0.2f);
        Game.Guest.ShakeHead();
        if (!Nose.IsVisible) Alongside(Nose.PopUp());
    }

    /// <summary>A finger digs the hole, or whatever is thrown in. Digging is fun afterwards, too.</summary>
    async Task FillHole()
    {
        Portion[] all = [Salt, Water, Egg];
        var first = await Any(OneOf<Thing>([Hill]).Pressed().Saying(Voices.PressIt), OneOf<Thing>(all).DroppedOn(Hill));
        Hill.Ware = hollow;
        Puff(10);
        var thrown = first is Portion portion ? Splash(portion) : Task.CompletedTask;
        using (Allow(Hill.Pressed().TakesBack(), () => Puff(4)))
            await Portion.AreBrought(all.Where(other => other != first), Splash);
        await thrown;
    }

    async Task Splash(Portion portion)
    {
        portion.NameAloud();
        if (portion == Egg) await Crack();
        else await portion.Give();
        if (portion == Salt) await Sneeze();
        if (portion == Water) Game.Guest.Duck();
    }

    /// <summary>Flour and salt are too much for her nose. Pipkin stands just where it goes.</summary>
    async Task Sneeze()
    {
        Game.Play(Effects.Sneeze);
        Game.Guest.OpenMouth(0.5f);
        Game.Guest.Squash(0.15f);
        Game.Dust(Game.Guest.Mouth, 8);
        await After(0.2f);
        Game.Dust(Game.Pipkin.Mouth, 8);
        Game.Pipkin.ShakeHead();
        await PipkinsNose.PopUp();
    }

    /// <summary>It stands in the flour like in an egg cup. Knock, knock: it opens by itself.</summary>
    async Task Crack()
    {
        Egg.Order = 900;
        await Egg.JumpOnto(Hill.Inside, Hill.Middle.X, Hill.Middle.Y + 0.3f * Egg.Height, height: 320);
        Egg.Picture = Pantry.EggWhiteCrack;
        for (var knock = 0; knock < 2; knock++)
        {
            Game.Play(Effects.EggTap);
            await Egg.Squash(0.25f, 0.22f);
        }
        await Cracked.Open(Egg, Hill, Egg.Placed);
    }
}
