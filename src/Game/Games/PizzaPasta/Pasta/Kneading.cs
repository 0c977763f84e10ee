namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>No bowl: a hill of flour on a board, a hollow for salt, water and an egg, and a mixer. The cat isn't interested.</summary>
sealed class Kneading : Panel
{
    static readonly Ware hill = new(Pictures.FlourHill, Pictures.FlourHill), hollow = new(Pictures.FlourHollowBack, Pictures.FlourHollowFront) { Surface = (0, 0.033f, 0.49f) };
    readonly PastaGame game;
    readonly Item Board;
    readonly Vessel Hill;
    readonly Portion Flour, Salt, Water, Egg;
    readonly Lump Dough;

    public Kneading(PastaGame game) : base(game)
    {
        this.game = game;
        Board = new(this, Vessels.CuttingBoard, -80, -275, 940) { IsLoose = false };
        Hill = new(this, hollow, -80, -205, 720, order: 2);
        Flour = new(this, Ingredient.Flour, Hill, 560, -235, order: 3);
        Salt = new(this, Ingredient.Salt, Hill, 560, -280, order: 3);
        Water = new(this, Ingredient.LittleWater, Hill, 600, -290, order: 3);
        Egg = new(this, Ingredient.Egg, Hill, 540, -340, order: 3);
        Dough = new(this, -80, -200);
        Wait(Board, Hill, Flour, Salt, Water, Egg, Dough, Dough.Mixer);
    }

    protected override async Task Steps()
    {
        Alongside(ComeIn());
        Alongside(Game.Pipkin.SlideTo(x: -640));
        await Board.Enter();
        await Flour.Enter();
        await Flour.DroppedOn(Board).Saying(Voices.Flour);
        await PileUp();
        await Hill.Pressed().Saying(Voices.PressIt);
        MakeHollow();
        await Portion.OneByOne(Salt, Water);
        await Egg.Enter();
        await Hill.Takes(Egg, Voices.Egg);
        await Crack();
        await Dough.Mixed(Hill, Board, each: () => Alongside(game.Tower.Wobble(3)));
        Cheer(Dough);
        await Next();
    }

    async Task ComeIn()
    {
        await Game.Guest.Enter();
        await game.Tower.Tempt();
    }

    /// <summary>Where the bag is emptied, a hill grows.</summary>
    async Task PileUp()
    {
        Alongside(Salt.Enter());
        Alongside(Flour.Give());
        await After(0.6f);
        var (top, size) = (Hill.Position, Hill.Scale);
        (Hill.Ware, Hill.IsVisible, Hill.Scale, Hill.Position) = (hill, true, new(0.4f, 0.1f), top - new Vector2(0, 0.8f * Hill.Extent.Y));
        Alongside(Hill.ScaleTo(size, 1.1f));
        await Hill.MoveTo(top, 1.1f);
    }

    /// <summary>A finger goes in, and the flour goes up the cat's nose.</summary>
    void MakeHollow()
    {
        (Hill.Ware, Flour.Placed.IsVisible) = (hollow, false);
        Game.Play(Effects.FlourPuff);
        game.Dust(Hill.Place, 9);
        Alongside(Hill.Squash(0.2f));
        Game.Guest.ShakeHead();
    }

    /// <summary>Knock, knock: it stands in the flour like in an egg cup, and opens by itself.</summary>
    async Task Crack()
    {
        await OneOf<Thing>([Egg, Hill]).Pressed().Saying(Voices.KnockKnock);
        Game.Play(Effects.EggTap);
        Egg.Picture = Pantry.EggWhiteCrack;
        await Egg.Squash(0.2f, 0.3f);
        await Cracked.Open(Egg, Hill, Egg.Placed);
    }
}
