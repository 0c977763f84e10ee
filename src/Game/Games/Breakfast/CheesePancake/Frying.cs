namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// So high up nobody needs a stove: a star is pulled down from the sky, and glows. One side is fried on it. For the other one a balloon lifts the
/// pancake up to the moon, where it bites into the cheese and won't let go, until somebody bursts its balloon.
/// </summary>
sealed class Frying(CheesePancakeGame game) : Panel<CheesePancakeGame>(game)
{
    const float Wide = 640;                          // a pancake as large as the star
    static readonly Ware star = new(Pictures.HotStar, Pictures.HotStarFront) { Surface = (0, 0.015f, 0.48f), Floor = 0.035f };
    static readonly Vector2 aloft = new(765, 420), near = new(690, -10);       // the moon
    static readonly Vector2 sky = new(-140, 330), table = new(-190, -170), far = new(0.5f, 0.83f);        // it stands upright up there

    /// <summary>On the clouds there is room for a whole star.</summary>
    protected internal override View View { get; } = View.Down with { Friend = 0.9f };

    protected override async Task Steps()
    {
        Passing(Game.LayValley(-415));
        Image[] clouds = [Cloud(-290, -385, 1160), Cloud(650, -415, 800)];
        var pan = new Vessel(this, star, table.X, table.Y, 960) { HasShadow = false };
        var pancake = new Food(pan.Inside, Sweets.PancakeRaw.Recoloured(Palette.Cream, Palette.Butter), pan.Middle.X, pan.Middle.Y, Wide, order: 40)
            { IsVisible = false, Looks = [Pictures.CheesePancake], HasShadow = false };
        pancake.AddHerbs();
        var cheese = new Image(pancake, Pictures.MoonCheese, 0, -4, 0.936f * Wide, order: 2) { IsVisible = false, LetsPressesThrough = true };
        var steam = new Particles(pan, Sprays.Steam, y: 60, order: 2);
        var sizzle = new Noise(pan, Loops.Sizzle);
        var oil = new Portion(this, Ingredient.Oil, pan, 810, -250) { Asks = static choice => choice.HeldFor(0.5f).OrPressed(choice) };
        var bowl = new Vessel(this, CheesePancakeGame.Hollow, 480, -275, 400);
        bowl.Fill(Vessels.BowlFillBatter).StandAt(1);
        _ = new Grimace(bowl);
        var ladle = new Item(this, Vessels.LadleBatter, 790, -330, 190, order: 4);
        var balloon = new Item(this, Garden.Balloon, 480, -200, 210) { HasShadow = false };
        ComeLater(oil, bowl, ladle, balloon);
        var gap = new Image(this, Pictures.StarGap, sky.X, sky.Y, 380, order: -4) { IsVisible = false, LetsPressesThrough = true };
        (pan.Position, pan.Scale) = (sky, far);
        Stand(pipkin: -640, guest: 450);
        Game.Fly(-215);
        Game.OfferMoon();
        await Enter(oil, bowl);
        await Any(pan.Pressed(), pan.PulledOut()).Saying(Voices.TurnItOn);
        await FallDown();
        await Portion.GoIn(oil);
        await pan.Done();
        await ladle.Enter();
        await ladle.RubbedOn(pan, 900, filling: Draw).Saying(Voices.PourItIn).ShownAtOnce();
        ladle.Leave();
        Alongside(PutOnHat());
        Alongside(balloon.PopUp());
        await pancake.Become(1.5f);
        await balloon.DroppedOn(pan).Saying(Voices.FlipIt);
        Alongside(Fetch(600, -290, scale: 0.75f));
        await FlyToTheMoon();
        await Any(OneOf<Thing>([balloon, pancake]).Pressed(), pancake.DroppedOn(Dish)).Saying(Voices.OnThePlate);
        LetGo();
        await pancake.JumpOnto(Dish, 0, 62, scale: 611 / Wide);
        Alongside(CallHome());
        await Any(pan.Pressed(), pan.PulledOut()).Saying(Voices.TurnItOff).ShownAtOnce();
        gap.IsVisible = sizzle.IsOn = steam.Flows = false;
        pan.ScaleTo(far, 0.6f);
        pan.MoveTo(sky, 0.6f);                                        // and cold again
        await Dish.MoveTo(0, -270, scale: 1);
        await Next(Dish);

        Image Cloud(float x, float y, float width) => new(this, Pictures.Cloud, x, y, width, order: -5) { LetsPressesThrough = true };

        // The further the ladle goes round, the larger it is.
        void Draw(float part) => (pancake.IsVisible, pancake.Scale) = (true, new(0.2f + 0.8f * part));

        // That was all it had, and up it goes again.
        async Task PutOnHat()
        {
            Play(Effects.Clap);
            (Game.Moon.Position, Game.Moon.Scale, Game.Moon.IsVisible, bowl.IsVisible) = (bowl.Position, new(1.2f), true, false);
            Game.Moon.ScaleTo(0.75f, 0.8f);
            await Game.Moon.JumpTo(aloft, 60, 0.8f);
        }

        // Everybody bounces.
        async Task FallDown()
        {
            Play(Effects.Whistle);
            gap.IsVisible = true;
            pan.ScaleTo(1.25f, 0.45f, ease: Ease.In);
            await pan.JumpTo(table, 120, 0.45f, turn: -360);
            (pan.Turn, sizzle.IsOn, steam.Flows) = (0, true, true);
            Play(Effects.StoveOn);
            foreach (var shaken in new Thing[] { pan, clouds[0], Game.Pipkin, Game.Guest }) shaken.Squash(0.12f);
        }

        // Up, the moon comes to meet it, and snap!
        async Task FlyToTheMoon()
        {
            pancake.PutOn(this);
            balloon.PutOn(pancake);
            (pancake.IsOnTop, balloon.Position) = (true, new(0, 0.5f * balloon.Height));
            Play(Effects.Whee);
            (Game.Pipkin.Stares, Game.Guest.Stares) = (Game.Moon.Place, Game.Moon.Place);
            Game.Pipkin.OpenMouth(1.2f);
            Game.Moon.ScaleTo(1.4f, 0.9f, ease: Ease.Back);           // it is curious, too
            Game.Moon.MoveTo(near, 0.9f);
            pancake.ScaleTo(0.52f, 1);
            pancake.Wobble(14, 1);
            await pancake.MoveToPlace(near + new Vector2(0, 190), 1, ease: Ease.InOut);
            Play(Effects.BiteCrunchy);
            Game.Moon.Picture = Pictures.HungryMoon;
            cheese.IsVisible = true;
            Alongside(Game.Guest.SniffAt(Game.Moon));
            Game.Moon.Wobble(8, 1);
        }

        // The sky misses its star.
        async Task CallHome()
        {
            while (gap.IsVisible)
            {
                Play(Effects.Sparkle, 0.5f);
                gap.Punch(0.25f, 0.6f);
                await After(1);
            }
        }

        void LetGo()
        {
            Play(Effects.Pop);
            balloon.Remove();
            _ = new Thread(this, Game.Moon, pancake);
            pancake.IsOnTop = false;
            Game.Moon.ScaleTo(0.75f, 0.8f);
            Game.Moon.MoveTo(aloft, 0.8f);
            (Game.Pipkin.Stares, Game.Guest.Stares) = (null, null);
            Game.Pipkin.Cheer();
        }
    }
}
