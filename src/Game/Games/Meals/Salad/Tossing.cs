namespace Pipkin.Games.Meals.Salad;

/// <summary>Seven vegetables fall into the bowl, the dressing follows, and all is tossed, as high as the fox.</summary>
sealed class Tossing(SaladGame game) : Panel<SaladGame>(game)
{
    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.SaladBowl, -130, -240, 660) { IsLoose = false };
        var lettuce = Vegetable(0, Vegetables.Lettuce, Vegetables.LettuceLeaf, 300, slices: 185);
        var tomato = Vegetable(1, Vegetables.Tomato, Vegetables.TomatoSlice, 250);
        var onion = Vegetable(2, Vegetables.RedOnion, Vegetables.RedOnionSlice, 230);
        var cucumber = Vegetable(3, Vegetables.Cucumber, Vegetables.CucumberSlice, 330);
        var olive = Vegetable(4, Vegetables.OliveBlack, Vegetables.OliveBlackRing, 190, slices: 100);
        var carrot = Vegetable(5, Vegetables.Carrot, Vegetables.CarrotSlice, 330);
        var capsicum = Vegetable(6, Vegetables.CapsicumYellow, Vegetables.CapsicumYellowSlice, 240);
        Choppable[] seven = [lettuce, tomato, onion, cucumber, olive, carrot, capsicum];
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
        await lettuce.Enter();
        await lettuce.HeldFor(0.5f, filling: part => lettuce.Scale = new(1 + 0.5f * part, 1 - 0.15f * part)).Saying(Voices.Lettuce);
        FallIn(lettuce, Effects.Peel);
        await tomato.Enter();
        Alongside(RollAbout(tomato));
        await tomato.Pressed().Saying(Voices.Tomato);
        FallIn(tomato, Effects.Squeak);
        await onion.Enter();
        await Any(onion.RubbedOn(onion, 120), onion.Pressed().TakesBack()).Saying(Voices.Onion);
        Alongside(Spin(onion));
        await Game.Guest.Right.Bring(cucumber);      // he would rather keep it
        await cucumber.DroppedOn(bowl).Saying(Voices.Cucumber);
        FallIn(cucumber, Effects.Pop);
        Alongside(Wear(Vegetables.CucumberSlice, 0, 150, 150));
        await olive.Enter();
        olive.PutOn(Game.Guest);                     // a fox's nose is black and round, too
        olive.Order = 3;
        olive.ScaleTo(0.6f, 0.3f);
        olive.JumpTo(new(0, -45), 60, 0.3f);
        await olive.Pressed().Saying(Voices.Olives);
        FallIn(olive, Effects.Boing);
        await carrot.Enter();
        await carrot.Pressed().Saying(Voices.Carrot);
        Alongside(Launch(carrot));
        await capsicum.Enter();
        await capsicum.Pressed().Saying(Voices.Pepper);
        FallIn(capsicum, Effects.Cymbal);
        foreach (var thing in new Thing[] { bowl, Game.Guest, Game.Pipkin }) thing.Hop(110, 0.5f);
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

        void FallIn(Choppable vegetable, Sound sound)
        {
            Play(sound);
            Game.Guest.Cheer();
            Alongside(vegetable.FallApart());
        }

        // A hat? It doesn't suit a fox, and he sneezes it off.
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

    /// <summary>It has to be caught.</summary>
    async Task RollAbout(Choppable tomato)
    {
        const float seconds = 0.7f;
        for (var side = 1; tomato.Parent == this; side = -side)
        {
            tomato.TurnTo(-150 * side, seconds);
            tomato.SlideTo(560 + 190 * side, seconds: seconds);
            await After(seconds);
        }
    }

    /// <summary>Like a top, and everybody weeps.</summary>
    async Task Spin(Choppable onion)
    {
        Play(Effects.Whistle);
        foreach (var friend in new[] { Game.Guest, Game.Pipkin }) new Particles(friend, Sprays.Spatter(Interface.WaterDrop), 0, 20, order: 4).Burst(14);
        onion.MoveTo(onion.Position + new Vector2(-200, 330), 0.5f);      // out of the way of the next
        for (var half = 0; half < 6; half++) await onion.ScaleTo(new Vector2(half % 2 == 0 ? -1 : 1, 1), 0.08f);
        await onion.FallApart();
    }

    /// <summary>A rocket, and it comes down in slices.</summary>
    async Task Launch(Choppable carrot)
    {
        Play(Effects.Whee);
        carrot.TurnTo(90, 0.15f);
        await carrot.MoveTo(carrot.Position + new Vector2(0, 1000), 0.5f, ease: Ease.In);
        await carrot.FallApart();
    }
}
