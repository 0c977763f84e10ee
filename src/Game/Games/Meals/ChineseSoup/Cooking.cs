namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>All of it goes into the wok, plate by plate, and with every plate the steam grows. At last it follows the soup into its bowl.</summary>
sealed class Cooking : Panel<ChineseSoupGame>
{
    readonly Stove Stove;
    readonly FryingPan Wok;
    readonly Item ButterPlate, FlourBag;
    readonly Food Butter;
    readonly Portion Garlic, Onion, Tomato, Salt, Pepper, Water, Milk;
    readonly Spoon FlourSpoon, Ladle;
    readonly Content Flour, PasteInWok, Creamy;
    readonly Vessel Paste;
    readonly SoupGarnish Garnish;
    readonly Mixing Mixing;

    public Cooking(ChineseSoupGame game) : base(game)
    {
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Stove.Measure(40, 230, pace: 60);
        Wok = new(Stove, ware: Ware.Wok with { Fill = Pictures.Soup });
        ButterPlate = new(this, Vessels.PlateDots, 330, -250, 380);
        Butter = new(ButterPlate, Pantry.ButterPat, 0, 65, 130) { Scale = new(1.4f) };
        Garlic = new(this, Ingredient.Garlic, Wok, 560, -150);
        Onion = new(this, Ingredient.OnPlate(Vegetables.OnionChopped, Voices.Onion), Wok, 330, -370);
        Tomato = new(this, Ingredient.OnPlate(Vegetables.TomatoChopped, Voices.Tomato), Wok, 620, -350);
        Salt = new(this, Ingredient.Salt, Wok, 260, -200);
        Pepper = new(this, Ingredient.Pepper, Wok, 430, -200);
        FlourBag = new(this, Pantry.FlourBagOpen, 720, -240, 270);
        FlourSpoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, 470, -380, 110) { From = FlourBag, Powder = new(Pantry.FlourGrains), Sound = Effects.Sprinkle };
        Flour = Wok.Holds(Pantry.FlourHeap, 0.7f);
        Paste = new(this, Ware.SmallBowlTeal, 380, -260, 330);
        Paste.Holds(Palette.Red).StandAt(1);
        PasteInWok = Wok.Holds(Ingredient.TomatoPaste);
        Water = new(this, Ingredient.WaterForSauce, Wok, 720, -250);
        Mixing = new(this, MixingTool.Whisk, Wok, 420, -200, Wok.Holds(Palette.Red)) { Filling = _ => game.Dragon.Whirl() };
        Milk = new(this, Ingredient.LittleMilk, Wok, 700, -230);
        Creamy = Wok.Holds(Palette.Coral);
        Garnish = ChineseSoupGame.GarnishOn(Wok);
        Ladle = new(this, Vessels.Ladle, Vessels.LadleSoupTomato, 90, -260, 190) { From = Wok, Liquid = Liquid.Thick(Palette.Coral), Above = 220 };
        ComeLater(Stove, ButterPlate, Garlic, Onion, Tomato, Salt, Pepper, FlourBag, FlourSpoon, Paste, Water, Milk, Ladle);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 115);
        await Stove.Enter();
        await Stove.TurnedOn();
        var knob = Stove.StaysInReach();
        await ButterPlate.Enter();
        await Butter.DroppedOn(Wok).Saying(Voices.Butter);
        Alongside(ButterPlate.Leave());
        Game.Dragon.RiseFrom(Wok);
        await Wok.Melt(Butter);
        Wok.Bottom.Order = 0;                        // all else lies on it
        await Portion.OneByOne([Garlic, Onion, Tomato], _ => Feed());
        await Portion.OneByOne(Salt, Pepper);
        Alongside(Game.Dragon.Sneeze(Game.Bamboo, Game.Pipkin, Game.Guest));
        await Enter(FlourBag, FlourSpoon);
        await FlourSpoon.Fills(Wok, Flour, Voices.Flour, spoonfuls: 1);
        Feed();
        Alongside(Leave(FlourSpoon, FlourBag));
        await Enter(Paste, Water);
        await Paste.DroppedOn(Wok).Saying(Voices.Sauce);
        await Paste.PourInto(Wok, Liquid.Thick(Palette.Red), PasteInWok);
        Alongside(Paste.Leave());
        Feed();
        await Portion.GoIn(Water);
        Alongside(Butter.FadeTo(0));
        Game.Dragon.Grow();
        await Mixing.Run(4);
        await Portion.OneByOne(Milk);
        Feed();
        Alongside(Milk.Placed.FadeTo(0, 1.5f));
        Creamy.Stand(0.05f);
        Alongside(Creamy.FadeTo(1, 1));
        Alongside(Garnish.Float());
        await knob.DisposeAsync();
        await Fetch(500, -330, scale: 0.85f);
        await Ladle.Enter();
        await Ladle.EmptiedOn([Game.Bowl], _ => Game.Serve(1.2f));
        Alongside(Ladle.Leave());
        Game.Dragon.CurlRound(Game.Bowl);
        await After(1.2f);
        await Stove.Leave();
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(-250, -290);
        Cheer(Dish);
        await Next(withCamera: true);
    }

    /// <summary>One more thing is in, and the dragon has grown. The panda can't only watch.</summary>
    void Feed()
    {
        Game.Dragon.Grow();
        Game.Bamboo.Snack();
    }
}
