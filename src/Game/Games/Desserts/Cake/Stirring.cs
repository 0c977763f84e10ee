namespace Pipkin.Games.Desserts.Cake;

/// <summary>A hat box, and guests in party hats who dance into it: no frog would think of a cake.</summary>
sealed class Stirring : Panel
{
    const float Foot = -425;
    static readonly Ingredient flour = Ingredient.Flour with { Flow = new Shaken(Pantry.FlourGrains, Times: 2) };
    static readonly Ingredient salt = Ingredient.Salt with { Flow = new Shaken(Pantry.SaltGrains, Times: 2) };
    static readonly Ingredient vanilla = Ingredient.Vanilla with { Heap = (Pantry.OilPuddle, 0.3f), Flow = new Dripping() };
    static readonly MixingTool whisk = new(Pictures.BalloonWhisk, 175, Loops.Whisk, Pictures.BalloonWhiskSpin) { Lies = 0 };
    readonly CakeGame game;
    readonly Vessel Box;
    readonly Portion[] First, Second;
    readonly Conga Guests;
    readonly Mixing Mixing;

    public Stirring(CakeGame game) : base(game)
    {
        this.game = game;
        Box = new(this, CakeGame.HatBox, 290, -215, 520);
        First = [Stand(flour, -330, 215), Stand(Ingredient.LittleMilk, -540, 150), Stand(Ingredient.Butter, -770, 215)];
        Second = [Stand(salt, -330, 125), Stand(Ingredient.Egg, -540, 105), Stand(vanilla, -770, 150)];
        Guests = new(game, this, Box, [.. First, .. Second]);
        Mixing = new(this, whisk, Box, -300, -200, Box.Holds(Vessels.BowlFillHalfMixed), Box.Holds(Vessels.BowlFillBatter));
        ComeLater(Box);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, Box, x, Foot, width);

    protected override async Task Steps()
    {
        Alongside(TieOn());
        await Box.Enter();
        await Guests.Come(First);
        await Guests.Sneak();
        await Guests.Come(Second);
        await Guests.Follow();
        Alongside(Mixing.Tool.Enter());
        await Guests.AllIn();
        await Mixing.Run(seconds: 2.4f);
        Cheer(Box);
        await Next();
    }

    /// <summary>Psst! It is a surprise.</summary>
    async Task TieOn()
    {
        await Game.Guest.Enter();
        await Game.Pipkin.PointAt(Game.Guest.Place);
        game.Blindfold.Tie();
    }
}
