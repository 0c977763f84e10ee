namespace Pipkin.Games.Desserts.Cake;

/// <summary>A hat box, and guests in party hats who dance into it: no frog would think of a cake.</summary>
sealed class Stirring : Panel<CakeGame>
{
    static readonly Ingredient salt = Ingredient.Salt with { Flow = new Shaken(Pantry.SaltGrains, Times: 2) };
    static readonly Ingredient vanilla = Ingredient.Vanilla with { Heap = (Pantry.OilPuddle, 0.3f), Flow = new Dripping() };
    static readonly MixingTool whisk = new(Pictures.BalloonWhisk, 175, Loops.Whisk, Pictures.BalloonWhiskSpin) { Lies = 0 };
    readonly Vessel Box;
    readonly Item FlourBag;
    readonly Spoon Spoon;
    readonly Content Flour;
    readonly Conga Guests;
    readonly Mixing Mixing;

    public Stirring(CakeGame game) : base(game)
    {
        Box = new(this, CakeGame.HatBox, 260, -215, 520);
        FlourBag = new(this, Pantry.FlourBagOpen, 790, -275, 230);
        new Hat(FlourBag, Pictures.PartyHat).Position += new Vector2(68, -34);       // beside its spoon
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, 600, -390, 110)
        {
            From = FlourBag,
            Powder = new(Pantry.FlourGrains),
            Sound = Effects.Sprinkle,
        };
        Flour = Box.Holds(Ingredient.Flour);
        Guests = new(Game, this, Box, Stand(Ingredient.LittleMilk, -100, 150), Stand(Ingredient.Butter, -300, 200),
            Stand(salt, -490, 125), Stand(Ingredient.Egg, -650, 105), Stand(vanilla, -820, 150));
        Mixing = new(this, whisk, Box, -300, -200, Box.Holds(Vessels.BowlFillHalfMixed), Box.Holds(Vessels.BowlFillBatter));
        ComeLater(Box, FlourBag, Spoon);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, Box, x, -425, width);

    protected override async Task Steps()
    {
        Alongside(TieOn());
        await Enter(Box, FlourBag, Spoon);
        await Spoon.Fills(Box, Flour, Voices.Flour);
        Alongside(Leave(Spoon, FlourBag));
        await Guests.Come();
        await Mixing.Run(seconds: 2.4f);
        await Next(Box);
    }

    /// <summary>Psst! It is a surprise.</summary>
    async Task TieOn()
    {
        await Game.Guest.Enter();
        await Game.Pipkin.PointAt(Game.Guest.Place);
        Game.Blindfold.Tie();
    }
}
