namespace Pipkin.Games.Desserts.Churros;

/// <summary>Three churros are squeezed into hot oil, and the castanets fetch them out.</summary>
sealed class Frying : Panel<ChurrosGame>
{
    const float Wide = 152, Flat = 0.62f, Squeezed = 1.5f;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Item Bag, Sugar;
    readonly Tongs Tongs;
    Food[] Churros = [];

    public Frying(ChurrosGame game) : base(game)
    {
        Stove = new(this, -400, -275);
        Pan = new(Stove, 0, 140, Ware.PaellaPan) { Scale = new(1.35f) };
        Pan.Holds(Pictures.Oil).Stand();
        Bag = new(this, Vessels.PipingBag.Recoloured(Palette.White, Palette.Cream), 420, -190, 230, order: 6) { Lies = Item.Lying };
        Tongs = new(this, Game.Dancer, 70, -235);
        Sugar = new(this, Pantry.CinnamonShaker, 690, -250, 190, order: 6);
        ComeLater(Stove, Bag, Tongs, Sugar);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 740, guest: 330);
        await Stove.Enter();
        await Stove.TurnedOn();
        Pan.IsHot = true;
        await Bag.Enter();
        await Bag.DroppedOn(Pan).Saying(Voices.FryIt);
        Game.Churros = Churros = [.. new[] { -156, 0, 156 }.Select(Lay)];
        foreach (var churro in Churros) await Squeeze(churro);
        Bag.Leave();
        Alongside(Game.Dancer.TakeRose());
        Alongside(Fetch(560, -330, scale: 0.75f));
        await Pan.Cook(Churros[^1]);
        await Tongs.Enter();
        for (var left = Churros.ToList(); left.Count > 0;) await TakeOutOneOf(left);
        Alongside(Game.Dancer.Twirl());
        Leave(Tongs, Stove);
        Stand(pipkin: -640, guest: 600);                      // the shaker comes between them
        Dish.ScaleTo(1);
        await Dish.MoveTo(0, -300);
        await Strew();
        await Next();
    }

    Food Lay(int x) => new(Pan.Bottom, Game.Shape.Raw, x, 0, Wide, order: 3)
    {
        Looks = [Game.Shape.Golden], Scale = new(1, Flat), IsVisible = false,
    };

    /// <summary>As long as the child holds it, the bag draws the shape, and the dough comes out of it.</summary>
    async Task Squeeze(Food churro)
    {
        var trail = new Smear(Pan.Bottom, churro.Position.X, churro.Position.Y, 0.44f * Wide, order: 3) { Scale = churro.Scale };
        _ = new Image(trail, churro.Picture, width: churro.Width);
        var tip = new Vector2(0, -0.46f * Bag.Height);
        await Bag.MoveToPlace(At(0) - tip, 0.25f);
        await OneOf<Thing>([Bag, Pan]).HeldFor(Squeezed, filling: part =>
        {
            trail.Touch(At(part));
            Bag.Position = At(part) - tip;
        }, doing: isHeld => { if (isHeld) Game.Play(Effects.SqueezeBottle); }).Saying(Voices.SqueezeIt).Quietly(churro != Churros[0]);
        trail.Remove();
        churro.IsVisible = true;
        Game.Dancer.Clack();
        Alongside(Pan.Jiggle());
        if (churro != Churros[^1]) Alongside(churro.Become(Machine.Seconds));

        Vector2 At(float part) => trail.ToScene(churro.Width * Game.Shape.At(part));
    }

    async Task TakeOutOneOf(List<Food> left)
    {
        var churro = await Tongs.Catch(left, Pan);
        left.Remove(churro);
        var place = Churros.Length - left.Count - 1;
        await Any(Tongs.DroppedOn(Dish), OneOf<Thing>([Dish, Pan]).Pressed().TakesBack()).Saying(Voices.OnThePlate).Quietly(left.Count < 2);
        Alongside(churro.JumpOnto(Dish, ChurrosGame.Places[place].X, ChurrosGame.Places[place].Y, scale: 2, flat: Flat));
        churro.Order = ChurrosGame.Crust + place;
        Tongs.LetGo();
    }

    /// <summary>They grow white with sugar while it still falls.</summary>
    async Task Strew()
    {
        await Sugar.Enter();
        await Sugar.DroppedOn(Dish).Saying(Voices.Sugar);
        var strewn = new Image(Dish, Pictures.SugarStrewn, 0, 5, 560, order: 0) { LetsPressesThrough = true };
        await Sugar.Season(strewn, Pantry.SugarGrains, _ => Game.Dancer.Clack());
        foreach (var churro in Churros) Alongside(churro.Become(Game.Shape.Sugared, 0.8f));
        Sugar.Leave();
    }
}
