namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// A star lights the fire. One side is fried. For the other one a balloon lifts the pancake up to the moon, where it bites into the cheese and
/// won't let go, until somebody bursts its balloon.
/// </summary>
sealed class Frying(CheesePancakeGame game) : Panel<CheesePancakeGame>(game)
{
    protected override async Task Steps()
    {
        var stove = new Stove(this, -370, -225) { Scale = new(1.1f) };
        var pan = new FryingPan(stove);
        var pancake = new Food(pan.Bottom, Sweets.PancakeRaw, 0, 0, 380, order: 4) { IsVisible = false, Looks = [Sweets.PancakeHalf], HasShadow = false };
        pancake.AddHerbs();
        var cheese = new Image(pancake, Pictures.MoonCheese, 0, -4, 356, order: 2) { IsVisible = false, LetsPressesThrough = true };
        var oil = new Portion(this, Ingredient.Oil, pan, 770, -250);
        var bowl = new Vessel(this, CheesePancakeGame.Basket, 395, -275, 400);
        bowl.Fill(Vessels.BowlFillBatter).StandAt(1);
        var ladle = new Spoon(this, Vessels.Ladle, Vessels.LadleBatter, 700, -370, 150) { From = bowl, Liquid = Liquid.Thick(Palette.Cream) };
        var balloon = new Item(this, Garden.Balloon, 330, -225, 190) { HasShadow = false };
        var star = stove.Switch;
        var knob = star.Position;
        star.PutOn(this, -560, 330);
        ComeLater(stove, oil, bowl, ladle, balloon, star);
        Stand(pipkin: 270, guest: 585);
        Game.OfferMoon();
        await Enter(stove, oil, bowl);
        Alongside(star.PopUp());
        await Any(star.DroppedOn(stove), stove.Pressed().TakesBack()).Saying(Voices.TurnItOn);
        Alongside(star.JumpOnto(stove, knob.X, knob.Y));
        Alongside(stove.TurnOn());
        await Portion.GoIn(oil);
        await ladle.Enter();
        await ladle.EmptiedOn([pan], _ => pancake.Spread(), Voices.PourItIn);
        Leave(bowl, ladle);
        Alongside(balloon.PopUp());
        await pan.Cook(pancake);
        await balloon.DroppedOn(pan).Saying(Voices.FlipIt);
        Alongside(Fetch(600, -290, scale: 0.75f));
        await FlyToTheMoon();
        await Any(OneOf<Thing>([balloon, pancake]).Pressed(), pancake.DroppedOn(Dish)).Saying(Voices.OnThePlate);
        Alongside(LetGo());
        await pancake.JumpOnto(Dish, 0, 62, scale: 1.45f);
        await Any(OneOf([star, stove]).Pressed(), star.PulledOut()).Saying(Voices.TurnItOff);
        Alongside(stove.TurnOff());
        star.PutOn(this);
        star.MoveTo(-560, 700, 0.6f, ease: Ease.In);                  // back into the sky
        stove.Leave();
        await Dish.MoveTo(0, -270, scale: 1);
        await Next(Dish);

        // Up, smaller and smaller, and snap!
        async Task FlyToTheMoon()
        {
            pancake.PutOn(this);
            balloon.PutOn(pancake);
            (pancake.IsOnTop, balloon.Position) = (true, new(0, 0.5f * balloon.Height));
            Play(Effects.Whee);
            (Game.Pipkin.Stares, Game.Guest.Stares) = (Game.Moon.Place, Game.Moon.Place);
            Game.Pipkin.OpenMouth(1.2f);
            Game.Scarf.MoveTo(0, 62, 0.3f);
            pancake.ScaleTo(0.5f, 1);
            pancake.Wobble(14, 1);
            await pancake.MoveToPlace(Game.Moon.ToScene(-95, 95), 1, ease: Ease.InOut);
            Play(Effects.BiteCrunchy);
            Game.Moon.Picture = Pictures.MoonBitten;
            cheese.IsVisible = true;
            Game.Celebration.Burst(pancake.Place, 30);
            Game.Moon.Wobble(8, 1);
        }

        async Task LetGo()
        {
            Play(Effects.Pop);
            balloon.Remove();
            pancake.IsOnTop = false;
            Game.Moon.Wobble(12, 1);
            (Game.Pipkin.Stares, Game.Guest.Stares) = (null, null);
            Game.Pipkin.Cheer();
            Game.Scarf.MoveTo(0, -6, 0.2f);
            await Game.Guest.Shake(10, 0.8f);
        }
    }
}
