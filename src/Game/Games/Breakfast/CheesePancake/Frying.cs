namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>One side is fried. The other one gets its cheese on the moon.</summary>
sealed class Frying : Panel<CheesePancakeGame>
{
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Portion oil;
    readonly Vessel bowl;
    readonly Spoon ladle;
    readonly Food pancake;
    readonly Image cheese;
    readonly Turner turner;

    public Frying(CheesePancakeGame game) : base(game)
    {
        stove = new(this, -370, -225) { Scale = new(1.1f) };
        pan = new(stove);
        pancake = new(pan.Bottom, Sweets.PancakeRaw, 0, 0, 380, order: 4) { IsVisible = false, Looks = [Sweets.PancakeHalf], HasShadow = false };
        cheese = new(pancake, Pictures.MoonCheese, 0, -24, 380, order: 2) { IsVisible = false, LetsPressesThrough = true };
        oil = new(this, Ingredient.Oil, pan, 770, -250);
        bowl = new(this, Ware.BowlYellow, 395, -275, 400);
        bowl.Fill(Vessels.BowlFillBatter).StandAt(1);
        ladle = new(this, Vessels.Ladle, Vessels.LadleBatter, 700, -370, 150) { From = bowl, Liquid = Liquid.Thick(Palette.Cream) };
        turner = new(this, 175, -365);
        ComeLater(stove, oil, bowl, ladle, turner);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 270, guest: 585);
        await Enter(stove, oil, bowl);
        await stove.TurnedOn();
        await Portion.GoIn(oil);
        await ladle.Enter();
        await ladle.EmptiedOn([pan], _ => pancake.Spread(), Voices.PourItIn);
        Leave(bowl, ladle);
        await pan.Cook(pancake);
        Alongside(turner.Enter());
        await turner.Flips(pan, pancake, Sweets.PancakeBaked, FlyToTheMoon);
        pancake.Looks = [Sweets.PancakeBaked];
        Alongside(Fetch(600, -290, scale: 0.75f));
        await pan.Cook(pancake);
        await turner.Lifts(pan, pancake, Dish, 0, 62);
        await stove.TurnedOff();
        Leave(turner, stove);
        Dish.ScaleTo(1);
        await Dish.MoveTo(0, -270);
        Cheer(Dish);
        await Next();
    }

    /// <summary>Up, smaller and smaller, a bite, and down it comes, covered in cheese.</summary>
    async Task FlyToTheMoon()
    {
        var home = (Parent: pancake.Parent!, pancake.Position);
        pancake.PutOn(this);
        pancake.IsOnTop = true;
        Play(Effects.Whee);
        Game.Pipkin.Stares = Game.Moon.Place;
        Game.Guest.Stares = Game.Moon.Place;
        Game.Pipkin.OpenMouth(1.2f);
        Game.Scarf.MoveTo(0, 62, 0.3f);
        pancake.TurnTo(900, 0.9f);
        pancake.ScaleTo(0.4f, 0.8f);
        await pancake.JumpTo(ToLocal(Game.Moon.ToScene(-95, 95)), 260, 0.9f);
        Play(Effects.BiteCrunchy);
        Game.Moon.Picture = Pictures.MoonBitten;
        Game.Celebration.Burst(pancake.Place, 30);
        Game.Moon.Wobble(8, 1);
        await After(0.3f);
        (cheese.IsVisible, pancake.Turn) = (true, 180);
        Alongside(ComeBack(home.Parent, home.Position));
    }

    /// <summary>The pan is still hot, and waits for it.</summary>
    async Task ComeBack(Thing pan, Vector2 place)
    {
        pancake.TurnTo(0, 0.7f);
        pancake.ScaleTo(1.1f, 0.7f, ease: Ease.In);
        await pancake.JumpTo(ToLocal(pan.ToScene(place)), 260, 0.7f);
        pancake.PutOn(pan);
        (pancake.IsOnTop, pancake.Order) = (false, 4);
        Play(Effects.ButterPlop);
        (Game.Pipkin.Stares, Game.Guest.Stares) = (null, null);
        Game.Scarf.MoveTo(0, -6, 0.2f);
        Game.Guest.Shake(10, 0.8f);
        Game.Pipkin.Cheer();
        this.pan.Squash(0.1f);
    }
}
