namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>
/// One burger, one gulp, as a penguin sees it, from behind his tongue: down the lane comes a burger on a skateboard, and Pipkin can't let go of it. Dark. Then everybody
/// sees what shape the penguin is, and hears him hiccup.
/// </summary>
sealed class Feeding(CheeseBurgerGame game) : Panel<CheeseBurgerGame>(game)
{
    const float Open = 470, Shut = 40;              // how far from the middle each half of his beak is

    protected override async Task Steps()
    {
        var (penguin, pipkin) = (Game.Guest, Game.Pipkin);
        var above = new Image(this, Pictures.BeakAbove, 0, Open, 1960, order: 20) { LetsPressesThrough = true };
        var below = new Item(this, Pictures.BeakBelow, 0, -Open, 1960, order: 21) { HasShadow = false, IsLoose = false };
        var skates = new Image(this, Pictures.Skateboard, 0, -232, 470) { LetsPressesThrough = true };
        (Game.HasCherries, penguin.IsVisible) = (false, false);
        Stand(pipkin: -310);
        Serve(0, -165, scale: 0.8f);
        Alongside(Drool());
        await Any(Dish.DroppedOn(below), OneOf<Thing>([pipkin, below]).Pressed().TakesBack()).Saying(Voices.TimeToEat).ShownAtOnce();
        await RollIn();
        skates.IsVisible = pipkin.IsVisible = Game.Burger.IsVisible = false;
        Look(View.Near);
        (penguin.IsVisible, penguin.Position) = (true, penguin.Position with { X = 330 });
        Serve(-240, -350, scale: 1.1f);
        await After(0.3f);
        foreach (var half in (Image[])[above, below]) Alongside(half.FadeTo(0, 0.3f).AndGone());
        var gulp = Game.Gullet.Swallow();
        await After(0.7f);
        await SpitOut();
        await gulp;
        Game.Say(Voices.Yummy);
        await using (Allow(penguin.Pressed().TakesBack(), Game.Gullet.Bounce)) await Next();
        Game.Stored.Set("Level", 1);

        // His mouth waters.
        async Task Drool()
        {
            while (!penguin.IsVisible && IsShown) await below.Hop(30, 1.2f);
        }

        // Nearer and nearer.
        async Task RollIn()
        {
            const float seconds = 0.55f, large = 2.6f;
            Play(Effects.Whee);
            pipkin.OpenMouth(2);
            pipkin.PutOn(this);
            pipkin.IsOnItsFeet = false;
            Dish.StayHere();
            (pipkin.Order, skates.Order, Dish.Order) = (5, 6, 7);
            pipkin.ScaleTo(1.8f, seconds, ease: Ease.In);
            pipkin.MoveTo(0, 60, seconds, ease: Ease.In);
            skates.ScaleTo(large, seconds, ease: Ease.In);
            skates.MoveTo(0, -640, seconds, ease: Ease.In);
            Dish.ScaleTo(large, seconds, ease: Ease.In);
            await Dish.MoveTo(0, -430, seconds, ease: Ease.In);
            Play(Effects.Gulp, speed: 0.7f);
            above.MoveTo(0, Shut, 0.15f, ease: Ease.In);
            await below.MoveTo(0, -Shut, 0.15f, ease: Ease.In);
        }

        // That was more than a burger.
        async Task SpitOut()
        {
            Play(Effects.Hiccup);
            penguin.OpenMouth(0.6f);
            pipkin.PutOn(Game);
            (pipkin.Position, pipkin.Scale, pipkin.IsVisible, pipkin.IsOnTop, pipkin.Order) = (penguin.Mouth, new(0.15f), true, true, Layers.Friends);
            pipkin.ScaleTo(Game.View.Friend, 0.5f);
            await pipkin.JumpTo(new(-640, pipkin.HeightAt(Game.View, Game.View.Friend)), 200, 0.5f, turn: 360);
            (pipkin.Turn, pipkin.IsOnItsFeet, pipkin.IsOnTop) = (0, true, false);
            Play(Effects.DropSoft);
            pipkin.Squash(0.2f);
        }
    }
}
