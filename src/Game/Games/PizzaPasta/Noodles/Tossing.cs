namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Everything into the wok, three sauces, and two great tosses.</summary>
sealed class Tossing : Panel
{
    static readonly (Picture Bottle, Palette Colour)[] sauces =
        [(Pantry.KetchupBottle, Palette.Red), (Pantry.SoySauceBottle, Palette.Chocolate), (Pantry.GreenSauceBottle, Palette.Lettuce)];
    readonly Stove Stove;
    readonly FryingPan Wok;
    readonly Portion Oil;
    readonly Portion[] Vegetables, Sauces;

    public Tossing(NoodlesGame game) : base(game)
    {
        Stove = new(this, -400, -225) { Scale = new(1.1f) };
        Wok = new(Stove, ware: Ware.Wok);
        Oil = new(this, Ingredient.Oil, Wok, 300, -200);
        Vegetables = [.. Firework.All.Select((firework, i) => new Portion(this, Plated(firework), Wok, 330 + 235 * (i % 3), i < 3 ? -150 : -370, 250))];
        Sauces = [.. sauces.Select((sauce, i) => new Portion(this, Poured(sauce), Wok, 330 + 220 * i, -230, 150))];
        Wait([Stove, Oil, .. Vegetables, .. Sauces]);
    }

    static Ingredient Plated(Firework firework) => Ingredient.OnPlate(firework.Heap, firework.Name, firework.Piece) with { Width = 230 };
    static Ingredient Poured((Picture Bottle, Palette Colour) sauce) => new(sauce.Bottle, 150, Voices.Sauce, Liquid.Thick(sauce.Colour))
    {
        Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, sauce.Colour), 0.5f),
    };

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 200));
        await Enter(Stove, Oil);
        await Oil.GoesIn();
        await Stove.TurnedOn();
        Wok.IsHot = true;
        await Enter(Vegetables);
        await Portion.GoIn(Vegetables);
        await Fetch(560, -310, scale: 0.9f);
        var noodles = Dish.Children.OfType<Food>().Single();
        await Wok.Takes(noodles, Voices.Noodles);
        noodles.Looks = [Pictures.Feast];
        await Dish.Leave();
        await Enter(Sauces);
        await Portion.GoIn(Sauces);
        for (var i = 0; i < 2; i++)
        {
            await Wok.Pressed().Saying(Voices.FlipIt).Quietly(i > 0);
            await Toss(noodles);
        }
        await Stove.TurnedOff();
        await Serve(noodles);
        await Next(withCamera: true);
    }

    /// <summary>All of it flies up into the night and comes down again, all but what the frog has caught.</summary>
    async Task Toss(Food noodles)
    {
        Game.Play(Effects.WhooshIn);
        Game.Guest.OpenMouth(1.2f);
        foreach (var firework in Firework.All) Alongside(Fling(firework.Piece));
        Alongside(Fling(Firework.All[1].Piece));
        Alongside(Wok.Squash(0.06f));
        foreach (var sauce in Sauces) Alongside(sauce.Placed.FadeTo(0, 0.3f));
        Alongside(noodles.Become(0.9f));
        Alongside(noodles.TurnTo(noodles.Turn + 360, 0.9f));
        await noodles.Hop(480, 0.95f);
        Game.Play(Effects.ButterPlop);
        await Wok.Jiggle();
    }

    async Task Fling(Picture picture)
    {
        var random = Game.Loop.Random;
        var piece = new Image(this, picture, -450, 60, 70, order: 9);
        Alongside(piece.TurnTo(random.Next(-500, 500), 1));
        await piece.JumpTo(new(-450 + random.Next(-110, 110), 40), random.Next(330, 520), 0.9f);
        piece.Remove();
    }

    async Task Serve(Food noodles)
    {
        await Dish.Enter();
        await Wok.DroppedOn(Dish).Saying(Voices.OnThePlate);
        Wok.PutOn(this);
        var heap = new Image(Dish, Pictures.Feast, 0, 108, 480, order: 5) { IsVisible = false };
        Alongside(noodles.FadeTo(0, 1));
        await Wok.TipOnto(heap, [.. Firework.All.Select(static firework => firework.Piece)]);
        await Leave(Wok, Stove);
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -300);
        Cheer(Dish);
    }
}
