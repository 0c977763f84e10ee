namespace Pipkin.Games.Meals.Salad;

/// <summary>Seven vegetables fall into the bowl, the dressing follows, and all is tossed, as high as the fox.</summary>
sealed class Tossing : Panel
{
    static readonly Sound[] names = [Voices.Lettuce, Voices.Tomato, Voices.Onion, Voices.Cucumber, Voices.Olives, Voices.Carrot, Voices.Pepper];

    readonly Vessel Bowl, Dressing;
    readonly Choppable[] Seven;
    readonly Content Drizzle;
    readonly Portion Pepper;
    readonly Tosses Tosses;
    readonly Image Hat;

    public Tossing(SaladGame game) : base(game)
    {
        Bowl = new(this, Ware.SaladBowl, -130, -240, 660);
        Seven =
        [
            Vegetable(0, Vegetables.Lettuce, Vegetables.LettuceLeaf, 300, slices: 185),
            Vegetable(1, Vegetables.Tomato, Vegetables.TomatoSlice, 250),
            Vegetable(2, Vegetables.RedOnion, Vegetables.RedOnionSlice, 230),
            Vegetable(3, Vegetables.Cucumber, Vegetables.CucumberSlice, 330),
            Vegetable(4, Vegetables.OliveBlack, Vegetables.OliveBlackRing, 190, slices: 100),
            Vegetable(5, Vegetables.Carrot, Vegetables.CarrotSlice, 330),
            Vegetable(6, Vegetables.CapsicumYellow, Vegetables.CapsicumYellowSlice, 240),
        ];
        Dressing = new(this, Ware.BowlGlass, -710, -270, 360);
        Dressing.Holds(Palette.Butter).StandAt(1);
        Drizzle = Bowl.Holds(Pictures.Dressing, 430, new(0, 62));
        Pepper = new(this, Ingredient.Pepper, Bowl, 560, -260);
        Tosses = new(this, game, Bowl, Seven);
        Hat = new(game.Guest, Vegetables.LettuceLeaf, 0, 600, 190, order: 3) { IsVisible = false, LetsPressesThrough = true };
        ComeLater([Bowl, Dressing, Pepper, .. Seven]);
    }

    Choppable Vegetable(int number, Picture whole, Picture slice, float width, float slices = 142) =>
        new(this, whole, slice, Bowl, (number, 7), 560, -270, width, slices, heap: 110);

    protected override async Task Steps()
    {
        Game.Stored.Set("onetime", 0);
        Stand(pipkin: -690, guest: 480);
        await Bowl.Enter();
        await Choppable.OneByOne([.. Seven.Zip(names)], _ => Game.Guest.Cheer());
        await Dressing.Enter();
        await Dressing.DroppedOn(Bowl).Saying(Voices.Sauce);
        await Dressing.PourInto(Bowl, Liquid.Thick(Palette.Butter), Drizzle);
        Alongside(Dressing.Leave());
        await Pepper.Enter();
        await Portion.GoIn(Pepper);
        await Bowl.Done();
        await Tosses.Run(Drizzle, Pepper.Placed);
        await Task.WhenAll(Tosses.Land(), Crown());
        Cheer(Bowl);
        Game.Treat = Bowl;
        await Next(withCamera: true);
    }

    /// <summary>One leaf comes down beside the bowl, and the fox bows in his new hat.</summary>
    async Task Crown()
    {
        Hat.IsVisible = true;
        Alongside(Hat.TurnTo(380, 0.9f));
        await Hat.MoveTo(0, 165, 0.9f, ease: Ease.In);
        Game.Play(Effects.DropSoft);
        Alongside(Hat.Squash(0.3f));
        await Game.Guest.Bow();
    }
}
