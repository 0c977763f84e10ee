namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// In the cupboard where all the tins are, with a friend in each corner: three things are shoved off a shelf, as cats do it, and three more later. Where the child leaves
/// a gap, the cat pushes up the rest. Along the vegetables between them runs a finger, and they go head over heels.
/// </summary>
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
    readonly Portion[] first, vegetables, last;
    readonly List<Portion> onShelf = [];
    readonly Vessel colander;
    readonly Tray plateTray;

    public Frying(PastaGame game) : base(game, Pictures.Cupboard)
    {
        stove = new(this, -150, -215) { Scale = new(1.1f) };
        stove.Measure(40, 100);
        pan = new(stove, x: 92, ware: fish);
        shelf = new(this, Pictures.Shelf, -100, 270, 890);
        first = [Stand(Ingredient.Oil, -300, 140), Stand(sauce, -20, 260), Stand(Ingredient.Salt, 260, 130)];
        last = [Stand(Ingredient.Chili, -270, 240), Stand(Ingredient.Paprika, 0, 130), Stand(Ingredient.Herbs, 260, 130)];
        vegetables = [.. Cutting.Kinds.Select((kind, i) =>
            new Portion(this, Ingredient.InBowl(kind.Heap, kind.Name, 0.45f, PastaGame.Tin), pan, 430 + 280 * (i % 2), i < 2 ? -170 : -390, 250))];
        colander = new(this, Ware.Colander, 560, -260, 400);
        plateTray = new(this, plates, board) { Key = "Plate" };
        plateTray.Lock(last: 2);
        ComeLater([stove, shelf, .. vegetables, .. last, colander]);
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
        Stand(pipkin: -770, guest: 700);
        colander.Heap(heap, 0.95f).Stand();
        await Enter(stove, shelf);
        await stove.TurnedOn();
        stove.StaysInReach();
        pan.IsHot = true;
        await ShoveOff(first);
        Alongside(Enter([.. vegetables, .. last]));
        await Each(vegetables, left => OneOf(left).Played().Saying(left[0].Kind.Name), static bowl => bowl.Plunge(200, 0.45f, bounce: 600));
        await ShoveOff(last);
        shelf.MoveTo(shelf.Position.X, 700, ease: Ease.In);       // nobody gets it in the face
        await colander.Enter();
        await colander.DroppedOn(pan).Saying(Voices.Pasta);
        await colander.TipOnto(pan.Heap(heap, 0.9f), piece);
        colander.Leave();
        var mixing = new Mixing(this, MixingTool.Spoon, pan, 420, -200, pan.Heap(Game.Shape.Served, 1.1f)) { Bar = new(-150, 320) };
        await mixing.Run(2, Voices.StirIt);
        Alongside(stove.TurnOff());
        stove.SlideTo(x: -410);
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

    /// <summary>A push, and it tips, whichever way that goes.</summary>
    async Task ShoveOff(Portion[] things)
    {
        const float push = 25, tilt = 25;             // so little that who drags it down to the pan has pushed, too
        onShelf.AddRange(things);
        await Each(things, left => Any([.. left.Select(thing => OneOf([thing]).RubbedOn(thing, push, part => thing.Turn = tilt * part))])
            .Saying(left[0].Kind.Name).ShownAtOnce().Quietly(left.Count < things.Length), Fall);
    }

    /// <summary>Over the edge, and upside down into the pan.</summary>
    Task Fall(Portion thing)
    {
        onShelf.Remove(thing);
        Alongside(PushUp(thing));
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
