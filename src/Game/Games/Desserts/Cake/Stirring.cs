namespace Pipkin.Games.Desserts.Cake;

/// <summary>
/// A hat box on a dance floor, and guests in party hats who dance into it: no frog would think of a cake. A balloon mixes them, as soon as somebody lets its air out.
/// </summary>
sealed class Stirring(CakeGame game) : Panel<CakeGame>(game, Pictures.DanceFloor)
{
    static readonly Ingredient salt = Ingredient.Salt with { Flow = new Shaken(Pantry.SaltGrains, Times: 2) };
    static readonly Ingredient vanilla = Ingredient.Vanilla with { Heap = (Pantry.OilPuddle, 0.3f), Flow = new Dripping() };
    static readonly MixingTool whisk = new(Pictures.BalloonWhisk, 175, Loops.Whisk, Pictures.BalloonWhiskSpin) { Lies = 0 };

    protected override async Task Steps()
    {
        var box = new Vessel(this, CakeGame.HatBox, 110, -190, 600);
        var flourBag = new Item(this, Pantry.FlourBagOpen, 790, -275, 230);
        new Hat(flourBag, Pictures.PartyHat).Position += new Vector2(68, -34);       // beside its spoon
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, 600, -390, 110)
            { From = flourBag, Powder = new(Pantry.FlourGrains), Sound = Effects.Sprinkle };
        var flour = box.Holds(Ingredient.Flour);
        var guests = new Conga(Game, this, box, Stand(Ingredient.LittleMilk, -285, 150), Stand(Ingredient.Butter, -445, 200),
            Stand(salt, -600, 125), Stand(Ingredient.Egg, -725, 105), Stand(vanilla, -850, 150));
        var mixing = new Mixing(this, whisk, box, -420, -200, box.Fill(Vessels.BowlFillHalfMixed), box.Fill(Vessels.BowlFillBatter)) { Drive = Whiz };
        ComeLater(box, flourBag, spoon);
        Alongside(TieOn());
        await Enter(box, flourBag, spoon);
        await spoon.Fills(box, flour, Voices.Flour);
        Leave(spoon, flourBag);
        await guests.Come();
        await mixing.Run();
        Game.Blindfold.GiveUp();
        await Next(box);

        Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, box, x, -425, width);

        async Task Whiz(Action<float> show)
        {
            await box.Pressed().Saying(Voices.MixIt).ShownAtOnce();
            Play(Effects.RudeLong);
            await Mixing.ByItself(show, 1.8f);
        }
    }

    /// <summary>Psst! It is a surprise.</summary>
    async Task TieOn()
    {
        await Game.Guest.Enter();
        await Game.Pipkin.PointAt(Game.Guest.Place);
        Game.Blindfold.Tie();
    }
}
