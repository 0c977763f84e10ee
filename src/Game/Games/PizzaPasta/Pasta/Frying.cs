namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// A tin as wide as a pool, and the cat is the springboard over it. Oil, sauce, spices and vegetables stand on her back, and dive in head first. Then the tin's own key stirs
/// all of it.
/// </summary>
sealed class Frying : Panel<PastaGame>
{
    const float Fire = 1.7f;                         // how large the stove is
    const float Tipped = 1.35f;                      // towards the child: all that is in it is seen
    static readonly Picture[] plates = [Vessels.PlateBlue, Vessels.PlateYellow, Vessels.PlateCoral, Vessels.PlateGreen, Vessels.PlatePink, Vessels.PlateDots];
    static readonly Ingredient sauce = new(Pantry.TomatoPasteBowl, 300, Voices.Sauce, Liquid.Thick(Palette.Red))
    {
        Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.8f), Emptied = Pantry.BowlSmallEmpty,
    };
    static readonly TrayLook shelf = new(Pictures.Shelf, 940, new(160, 350), new(160, 720), 122,
        [.. Enumerable.Range(0, plates.Length).Select(static i => new Vector2(146 * (i - 2.5f), 82))]);
    static readonly Ware tin = new(Pictures.FlatTinBack, Pictures.FlatTinFront) { Surface = (0, 0.055f, 0.78f) };
    static readonly MixingTool key = new(Pictures.TinKey, 130, Loops.Stir);
    readonly Stove ring;
    readonly FryingPan pan;
    readonly Thermometer thermometer;
    readonly Portion[][] divers;
    readonly Vessel colander;
    readonly Tray plateTray;
    readonly Particles drops;
    Springboard? board;
    int dives;

    public Frying(PastaGame game) : base(game)
    {
        ring = new(this, 330, -345, game.Hearth with
        {
            Cold = Pictures.RingStove, Glowing = Pictures.RingStoveGlowing, Seat = (-480, -45, 120),
            Flames = (Pictures.RingFlamesBack, Pictures.RingFlamesFront), Fire = Palette.Orange,
        }) { Scale = new(Fire), HasShadow = false };
        pan = new(ring, ring.Top, tin, 0, -6, 860 / Fire) { HasShadow = false, IsLoose = false, Scale = new(1, Tipped), SteamsAside = 190 };
        thermometer = new(this, -868, -90, 40, 100);
        divers =
        [
            [Diver(Ingredient.Oil, 112), Diver(sauce, 190), Diver(Ingredient.Salt, 100)],
            [.. Cutting.Kinds.Select(kind => Diver(Ingredient.InBowl(kind.Heap, kind.Name, 0.45f, PastaGame.Tin), 165))],
            [Diver(Ingredient.Chili, 190), Diver(Ingredient.Paprika, 100), Diver(Ingredient.Herbs, 100)],
        ];
        colander = new(this, Ware.Colander, -640, -370, 330);
        plateTray = new(this, plates, shelf) { Key = "Plate" };
        plateTray.Lock(last: 2);
        drops = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Red)) with { Width = (44, 24), Speed = (500, 900) }, order: 4);
        ComeLater([ring, thermometer, colander, .. divers.SelectMany(static group => group)]);
    }

    /// <summary>There is a lot of air above the table.</summary>
    protected internal override View View { get; } = new(-260, new(1.35f), 1.05f);

    Portion Diver(Ingredient kind, float width) => new(this, kind, pan, 0, 0, width, order: 2) { HasShadow = false };

    protected override async Task Steps()
    {
        var (piece, heap) = (Game.Shape.Piece, Game.Shape.Heap);
        Stand(pipkin: -635);
        Game.Tower.Tin.IsVisible = false;
        board = new(this, Game.Guest, Game.Pipkin);
        colander.Heap(heap, 0.95f).Stand();
        await Enter(ring, thermometer);
        Alongside(board.Take(divers[0]));
        await ring.TurnedOn();
        ring.StaysInReach();
        thermometer.Goal = thermometer.Hottest;
        pan.IsHot = true;
        foreach (var group in divers)
        {
            if (group != divers[0]) Alongside(board.Take(group));
            await Each(group, left => Any(OneOf(left).Played(), OneOf(left).DroppedOn(pan).TakesBack(), OneOf(left).MeantBy(Game.Guest, pan))
                .Saying(left[0].Kind.Name).Quietly(left.Count < group.Length), Dive);
        }
        Alongside(board.Snap());
        await colander.Enter();
        await colander.DroppedOn(pan).Saying(Voices.Pasta);
        await colander.TipOnto(pan.Heap(heap, 0.8f), piece);
        colander.Leave();
        var mixing = new Mixing(this, key, pan, -600, -350, pan.Heap(Game.Shape.Served, 0.9f)) { Bar = new(420, 440) };
        await mixing.Run(2, Voices.StirIt);
        pan.PutOn(this);
        Leave(ring, thermometer);
        pan.ScaleTo(0.7f * pan.Scale);
        pan.MoveTo(-240, -330);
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
        await Fetch(500, -320, scale: 0.9f);
        Play(Effects.DropPlate);
        await Dish.Hop();
    }

    /// <summary>High over her head, and head first into the tin. The splash is larger each time.</summary>
    async Task Dive(Portion diver)
    {
        const float seconds = 0.65f;
        using var errand = new Errand(diver, pan);
        diver.NameAloud();
        await diver.Landed();
        diver.IsLoose = false;
        await board!.Fling(diver);
        var (turns, aside) = (1 + dives / 4, 75 * (dives++ % 4 - 1.5f));
        diver.PutOn(this);                           // whoever holds it
        diver.IsOnTop = true;
        diver.TurnTo(-180 - 360 * turns, seconds, ease: Ease.Linear);
        await diver.JumpTo(ToLocal(pan.ToScene(pan.Middle)) + new Vector2(aside + 60, 110), 400, seconds);
        Play(Effects.Splash, speed: 1.3f - 0.05f * dives);
        drops.Burst(8 + 3 * dives, drops.ToLocal(pan.ToScene(pan.Middle)));
        pan.Squash(0.01f * dives);
        await diver.Spill(bounce: 500);
    }

    protected internal override void TidyUp()
    {
        Game.Tower.Tin.IsVisible = true;
        board!.LetGo();
        Game.Guest.ComeBack(Game, x: 430);
    }
}
