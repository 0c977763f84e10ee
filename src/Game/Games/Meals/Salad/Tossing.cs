namespace Pipkin.Games.Meals.Salad;

/// <summary>Seven vegetables fall into the bowl, the dressing follows, and all is tossed, as high as the fox.</summary>
sealed class Tossing(SaladGame game) : Panel<SaladGame>(game)
{
    static readonly Sound[] names = [Voices.Lettuce, Voices.Tomato, Voices.Onion, Voices.Cucumber, Voices.Olives, Voices.Carrot, Voices.Pepper];

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.SaladBowl, -130, -240, 660);
        Choppable[] seven =         [
            Vegetable(0, Vegetables.Lettuce, Vegetables.LettuceLeaf, 300, slices: 185),
            Vegetable(1, Vegetables.Tomato, Vegetables.TomatoSlice, 250),
            Vegetable(2, Vegetables.RedOnion, Vegetables.RedOnionSlice, 230),
            Vegetable(3, Vegetables.Cucumber, Vegetables.CucumberSlice, 330),
            Vegetable(4, Vegetables.OliveBlack, Vegetables.OliveBlackRing, 190, slices: 100),
            Vegetable(5, Vegetables.Carrot, Vegetables.CarrotSlice, 330),
            Vegetable(6, Vegetables.CapsicumYellow, Vegetables.CapsicumYellowSlice, 240),
        ];
        var dressing = new Vessel(this, Ware.BowlGlass, -710, -270, 360);
        dressing.Fill(Palette.Butter).StandAt(1);
        var drizzle = bowl.Piece(Pictures.Dressing, 430, new(0, 62));
        var pepper = new Portion(this, Ingredient.Pepper, bowl, 560, -260);
        var tosses = new Tosses(this, Game, bowl, seven);
        var hat = new Image(Game.Guest, Vegetables.LettuceLeaf, 0, 600, 190, order: 3) { IsVisible = false, LetsPressesThrough = true };
        ComeLater([bowl, dressing, pepper, .. seven]);
        Game.Stored.Set("onetime", 0);
        Stand(pipkin: -690, guest: 480);
        await bowl.Enter();
        await Choppable.OneByOne([.. seven.Zip(names)], ShowOff);
        await dressing.Enter();
        await dressing.DroppedOn(bowl).Saying(Voices.Sauce);
        await dressing.PourInto(bowl, Liquid.Thick(Palette.Butter), drizzle);
        dressing.Leave();
        await pepper.Enter();
        await Portion.GoIn(pepper);
        await bowl.Done();
        await tosses.Run(drizzle, pepper.Placed);
        await Task.WhenAll(tosses.Land(), Crown());
        Cheer(bowl);
        Game.Treat = bowl;
        await Next(withCamera: true);

        // Each time it is something else, and at last everything hops.
        void ShowOff(int cut)
        {
            Game.Guest.Cheer();
            if (cut == 2) Alongside(Game.Pipkin.Duck());
            if (cut == 4) Alongside(Wear(Vegetables.CucumberSlice, 0, 150, 150));
            if (cut == 6) Alongside(Wear(Vegetables.Carrot, 0, -45, 170));
            if (cut < seven.Length) return;
            Play(Effects.Cymbal);
            bowl.Hop(110, 0.5f);
            Game.Guest.Hop(110, 0.5f);
            Game.Pipkin.Hop(110, 0.5f);
        }

        // A hat? A beak? Neither suits a fox, and he sneezes it off.
        async Task Wear(Picture picture, float x, float y, float width)
        {
            var thing = new Image(Game.Guest, picture, x, y, width, order: 3) { LetsPressesThrough = true };
            await thing.PopUp();
            await After(0.9f);
            Play(Effects.Sneeze);
            await thing.JumpTo(thing.Position + new Vector2(-300, -900), 260, 0.7f, turn: 540);
            thing.Remove();
        }

        Choppable Vegetable(int number, Picture whole, Picture slice, float width, float slices = 142) =>
            new(this, whole, slice, bowl, (number, 7), 560, -270, width, slices, heap: 110);

        // One leaf comes down beside the bowl, and the fox bows in his new hat.
        async Task Crown()
        {
            hat.IsVisible = true;
            hat.TurnTo(380, 0.9f);
            await hat.MoveTo(0, 165, 0.9f, ease: Ease.In);
            Play(Effects.DropSoft);
            hat.Squash(0.3f);
            await Game.Guest.Bow();
        }
    }
}
