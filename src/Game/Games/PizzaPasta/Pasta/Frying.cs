namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>All that belongs into the pan stands on a shelf beside it. The child takes some of it down, and no cat can leave the others standing there.</summary>
sealed class Frying : Panel
{
    const int ByHand = 3;
    const float Pause = 0.4f;
    static readonly Picture[] plates = [Vessels.PlateBlue, Vessels.PlateYellow, Vessels.PlateCoral, Vessels.PlateGreen, Vessels.PlatePink, Vessels.PlateDots];
    static readonly Ingredient sauce = new(Pantry.TomatoPasteBowl, 300, Voices.Sauce, Liquid.Thick(Palette.Red))
    {
        Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.8f), Emptied = Pantry.BowlSmallEmpty,
    };
    static readonly Ingredient vegetables = Ingredient.InBowl(new Collage("vegetables from the cat", new(460, 200), (Vegetables.CapsicumYellowSlice, 120, 24, 170),
        (Vegetables.OnionSlice, -20, 30, 170), (Vegetables.TomatoSlice, -124, -6, 180), (Vegetables.CucumberSlice, 36, -34, 160)), Voices.PutItIn, 0.9f, Ware.SmallBowlTeal);
    static readonly TrayLook board = new(Pictures.Shelf, 940, new(60, 330), new(60, 700), 122, [.. Enumerable.Range(0, plates.Length).Select(static i => new Vector2(146 * (i - 2.5f), 82))]);
    static readonly Ware fish = new(Pictures.FishPanBack, Pictures.FishPanFront) { Surface = (-0.128f, 0.03f, 0.48f) };
    readonly PastaGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Image Shelf;
    readonly List<Portion> Row;
    readonly Vessel Colander;
    readonly Tray Plates;

    public Frying(PastaGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -420, -215, PastaGame.Hearth);
        Stove.Measure(40, 100);
        Pan = new(Stove, x: 92, ware: fish);
        Shelf = new(this, Pictures.Shelf, 75, 236, 890);
        Row =
        [
            Stand(Ingredient.Oil, -350, 125), Stand(sauce, -210, 175), Stand(vegetables, -42, 195), Stand(Ingredient.Salt, 92, 98),
            Stand(Ingredient.Chili, 212, 165), Stand(Ingredient.Paprika, 322, 98), Stand(Ingredient.Herbs, 392, 98),
        ];
        Colander = new(this, Ware.Colander, 330, -260, 400);
        Plates = new(this, plates, board) { Key = "Plate" };
        Plates.Lock(last: 2);
        ComeLater(Stove, Shelf, Colander);
    }

    Portion Stand(Ingredient kind, float x, float width)
    {
        var portion = Portion.Standing(Shelf, kind, Pan, x, 36, width);
        portion.HasShadow = false;
        return portion;
    }

    protected override async Task Steps()
    {
        var (piece, heap) = (game.Shape.Piece, game.Shape.Heap);
        Stand(pipkin: -770, guest: 690);
        Alongside(Stove.TurnOn());
        Colander.Holds(heap, 0.95f).Stand();
        await Enter(Stove, Shelf);
        Pan.IsHot = true;
        await ClearShelf();
        Alongside(Shelf.MoveTo(Shelf.Position.X, 700, ease: Ease.In));       // nobody gets it in the face
        await Colander.Enter();
        await Colander.DroppedOn(Pan).Saying(Voices.Pasta);
        await Colander.TipOnto(Pan.Holds(heap, 0.9f), piece);
        await Colander.Leave();
        Dish.Picture = plates[Game.Stored.Choice("Plate", plates.Length)];
        Alongside(Fetch(420, -320));
        await using (Plates.Propose(Lay))
        {
            await Stir();
            Alongside(Stove.TurnOff());
            await Pan.DroppedOn(Dish).Saying(Voices.OnThePlate);
        }
        Pan.PutOn(this);
        game.Meal.Picture = game.Shape.Served;
        await Pan.TipOnto(game.Meal, piece);
        Alongside(Leave(Pan, Stove));
        await Dish.Done();
        Alongside(Dish.SlideTo(x: 0));
        await Next(withCamera: true);
    }

    /// <summary>While it cooks, the child looks for a plate.</summary>
    async Task Lay(TrayChoice plate)
    {
        Dish.Picture = plate.Picture;
        Game.Play(Effects.DropPlate);
        await Dish.Hop();
    }

    /// <summary>The spoon goes into the pan by itself: whoever touches the food stirs it.</summary>
    async Task Stir()
    {
        var mixing = new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(game.Shape.Served, 1.1f)) { Bar = new(-420, 300) };
        await mixing.Tool.Enter();
        await mixing.Mix(2, Voices.StirIt);
        Alongside(mixing.Tool.Leave());
    }

    /// <summary>What the child leaves there goes with one long push, while the cat looks at the ceiling.</summary>
    async Task ClearShelf()
    {
        var cat = Game.Guest;
        List<Task> falls = [];
        while (falls.Count < ByHand)
        {
            var taken = Any(OneOf(Row).DroppedOn(Pan), cat.PressedFor(Next), Shelf.PressedFor(Next), Stove.PressedFor(Next));
            falls.Add(Fall(await taken.Saying(Row[0].Kind.Name).Quietly(falls.Count > 0)));
        }
        while (Row.Count > 0)
        {
            var (next, last) = (Row[0], Row[^1]);
            cat.Glance(new(480, 900));
            Alongside(cat.Left.Poke(last.ToScene(last.Extent.X, 0)));
            await After(Pause);
            falls.Add(Fall(next));
            foreach (var thing in Row) Alongside(thing.SlideTo(thing.Rest.X - 2 * next.Extent.X, Pause));
        }
        Alongside(cat.Left.DrawBack());
        await Task.WhenAll(falls);

        Portion Next() => Row[0];
    }

    /// <summary>Over the edge, and upside down into the pan.</summary>
    async Task Fall(Portion thing)
    {
        Row.Remove(thing);
        thing.NameAloud();
        Game.Play(Effects.WhooshOut);
        Alongside(thing.TurnTo(-170, 0.4f));
        await thing.JumpTo(Shelf.ToLocal(Pan.ToScene(Pan.Middle + new Vector2(0, 170))), 60, 0.4f);
        await thing.Spill(bounce: 600);             // over the cat
    }
}
