namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>All that belongs into the pan is shoved off a shelf or the table, as cats do it. Where the child leaves a gap, the cat pushes up the rest.</summary>
sealed class Frying : Panel<PastaGame>
{
    static readonly Picture[] plates = [Vessels.PlateBlue, Vessels.PlateYellow, Vessels.PlateCoral, Vessels.PlateGreen, Vessels.PlatePink, Vessels.PlateDots];
    static readonly Ingredient sauce = new(Pantry.TomatoPasteBowl, 300, Voices.Sauce, Liquid.Thick(Palette.Red))
    {
        Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.8f), Emptied = Pantry.BowlSmallEmpty,
    };
    static readonly TrayLook board = new(Pictures.Shelf, 940, new(60, 330), new(60, 700), 122,
        [.. Enumerable.Range(0, plates.Length).Select(static i => new Vector2(146 * (i - 2.5f), 82))]);
    static readonly Ware fish = new(Pictures.FishPanBack, Pictures.FishPanFront) { Surface = (-0.128f, 0.03f, 0.48f) };
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Image shelf;
    readonly List<Portion> onShelf;
    readonly Portion[] vegetables, recipe;
    readonly Vessel colander;
    readonly Tray plateTray;

    public Frying(PastaGame game) : base(game)
    {
        stove = new(this, -390, -215);
        stove.Measure(40, 100);
        pan = new(stove, x: 92, ware: fish);
        shelf = new(this, Pictures.Shelf, 75, 236, 890);
        onShelf =
        [
            Stand(Ingredient.Oil, -340, 125), Stand(sauce, -170, 190), Stand(Ingredient.Salt, -10, 98),
            Stand(Ingredient.Chili, 140, 175), Stand(Ingredient.Paprika, 275, 98), Stand(Ingredient.Herbs, 375, 98),
        ];
        vegetables = [.. Cutting.Kinds.Select((kind, i) =>
            new Portion(this, Ingredient.InBowl(kind.Heap, kind.Name, 0.45f), pan, 205 + 280 * (i % 2) + 70 * (i / 2), i < 2 ? -130 : -385, 250))];
        recipe = [.. onShelf[..3], .. vegetables, .. onShelf[3..]];
        colander = new(this, Ware.Colander, 330, -260, 400);
        plateTray = new(this, plates, board) { Key = "Plate" };
        plateTray.Lock(last: 2);
        ComeLater([stove, shelf, .. vegetables, colander]);
    }

    Portion Stand(Ingredient kind, float x, float width)
    {
        var portion = Portion.Standing(shelf, kind, pan, x, 36, width);
        portion.HasShadow = false;
        return portion;
    }

    protected override async Task Steps()
    {
        var (piece, heap) = (Game.Shape.Piece, Game.Shape.Heap);
        Stand(pipkin: -790, guest: 690);
        colander.Heap(heap, 0.95f).Stand();
        Alongside(Enter(vegetables));
        await Enter(stove, shelf);
        await stove.TurnedOn();
        stove.StaysInReach();
        pan.IsHot = true;
        await Each(recipe, left => OneOf(left).Flung(new(-170, 0)).Saying(left[0].Kind.Name).Quietly(left.Count < recipe.Length), Fall);
        shelf.MoveTo(shelf.Position.X, 700, ease: Ease.In);       // nobody gets it in the face
        await colander.Enter();
        await colander.DroppedOn(pan).Saying(Voices.Pasta);
        await colander.TipOnto(pan.Heap(heap, 0.9f), piece);
        colander.Leave();
        var mixing = new Mixing(this, MixingTool.Spoon, pan, 420, -200, pan.Heap(Game.Shape.Served, 1.1f)) { Bar = new(-420, 300) };
        await mixing.Run(2, Voices.StirIt);
        Alongside(stove.TurnOff());
        Game.Meal.Picture = Game.Shape.Served;
        await using (await plateTray.TryOn(Lay))
        {
            await pan.EmptiedOnto(Dish, Game.Meal, piece);
            await Next(withCamera: true);
        }
    }

    async Task Lay(TrayChoice plate)
    {
        Dish.Picture = plate.Picture;
        await Fetch(420, -320);
        Play(Effects.DropPlate);
        await Dish.Hop();
    }

    /// <summary>Over the edge, and upside down into the pan.</summary>
    Task Fall(Portion thing)
    {
        if (onShelf.Remove(thing)) Alongside(PushUp(thing));
        Play(Effects.WhooshOut);
        return thing.Plunge(60, 0.4f, turns: 0, bounce: 600);        // over the cat
    }

    /// <summary>No cat can leave a gap on a shelf, or anything at all. She looks at the ceiling.</summary>
    async Task PushUp(Portion gone)
    {
        const float seconds = 0.4f;
        var (cat, place) = (Game.Guest, gone.Home?.Position.X ?? gone.Rest.X);
        cat.Glance(new(480, 900));
        foreach (var thing in onShelf.Where(thing => thing.Home is null && thing.Rest.X > place))
            thing.SlideTo(thing.Rest.X - 2 * gone.Extent.X, seconds);
        if (onShelf.Count > 0) await cat.Left.Poke(onShelf[^1].ToScene(onShelf[^1].Extent.X, 0));
        Alongside(cat.Left.DrawBack());
    }
}
