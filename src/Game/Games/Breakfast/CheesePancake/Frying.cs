namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>One side is fried. The other one gets its cheese on the moon.</summary>
sealed class Frying : Panel<CheesePancakeGame>
{
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;
    readonly Vessel Bowl;
    readonly Spoon Ladle;
    readonly Food Pancake;
    readonly Image Cheese;
    readonly Turner Turner;

    public Frying(CheesePancakeGame game) : base(game)
    {
        Stove = new(this, -370, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Pancake = new(Pan.Bottom, Sweets.PancakeRaw, 0, 0, 380, order: 4) { IsVisible = false, Looks = [Sweets.PancakeHalf], HasShadow = false };
        Cheese = new(Pancake, Pictures.MoonCheese, 0, -24, 380, order: 2) { IsVisible = false, LetsPressesThrough = true };
        Oil = new(this, Ingredient.Oil, Pan, 770, -250);
        Bowl = new(this, Ware.BowlYellow, 395, -275, 400);
        Bowl.Holds(Vessels.BowlFillBatter).StandAt(1);
        Ladle = new(this, Vessels.Ladle, Vessels.LadleBatter, 700, -370, 150) { From = Bowl, Liquid = Liquid.Thick(Palette.Cream) };
        Turner = new(this, 175, -365);
        ComeLater(Stove, Oil, Bowl, Ladle, Turner);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 270, guest: 585);
        await Enter(Stove, Oil, Bowl);
        await Stove.TurnedOn();
        await Portion.GoIn(Oil);
        await Ladle.Enter();
        await Ladle.EmptiedOn([Pan], _ => Pancake.Spread(), Voices.PourItIn);
        Leave(Bowl, Ladle);
        await Pan.Cook(Pancake);
        Alongside(Turner.Enter());
        await Turner.Flips(Pan, Pancake, Sweets.PancakeBaked, FlyToTheMoon);
        Pancake.Looks = [Sweets.PancakeBaked];
        Alongside(Fetch(600, -290, scale: 0.75f));
        await Pan.Cook(Pancake);
        await Turner.Lifts(Pan, Pancake, Dish, 0, 62);
        await Stove.TurnedOff();
        Leave(Turner, Stove);
        Dish.ScaleTo(1);
        await Dish.MoveTo(0, -270);
        Cheer(Dish);
        await Next();
    }

    /// <summary>Up, smaller and smaller, a bite, and down it comes, covered in cheese.</summary>
    async Task FlyToTheMoon()
    {
        var home = (Parent: Pancake.Parent!, Pancake.Position);
        Pancake.PutOn(this);
        Pancake.IsOnTop = true;
        Game.Play(Effects.Whee);
        Game.Pipkin.Stares = Game.Moon.Place;
        Game.Guest.Stares = Game.Moon.Place;
        Game.Pipkin.OpenMouth(1.2f);
        Game.Scarf.MoveTo(0, 62, 0.3f);
        Pancake.TurnTo(900, 0.9f);
        Pancake.ScaleTo(0.4f, 0.8f);
        await Pancake.JumpTo(ToLocal(Game.Moon.ToScene(-95, 95)), 260, 0.9f);
        Game.Play(Effects.BiteCrunchy);
        Game.Moon.Picture = Pictures.MoonBitten;
        Game.Celebration.Burst(Pancake.Place, 30);
        Game.Moon.Wobble(8, 1);
        await After(0.3f);
        (Cheese.IsVisible, Pancake.Turn) = (true, 180);
        Alongside(ComeBack(home.Parent, home.Position));
    }

    /// <summary>The pan is still hot, and waits for it.</summary>
    async Task ComeBack(Thing pan, Vector2 place)
    {
        Pancake.TurnTo(0, 0.7f);
        Pancake.ScaleTo(1.1f, 0.7f, ease: Ease.In);
        await Pancake.JumpTo(ToLocal(pan.ToScene(place)), 260, 0.7f);
        Pancake.PutOn(pan);
        (Pancake.IsOnTop, Pancake.Order) = (false, 4);
        Game.Play(Effects.ButterPlop);
        (Game.Pipkin.Stares, Game.Guest.Stares) = (null, null);
        Game.Scarf.MoveTo(0, -6, 0.2f);
        Game.Guest.Shake(10, 0.8f);
        Game.Pipkin.Cheer();
        Pan.Squash(0.1f);
    }
}
