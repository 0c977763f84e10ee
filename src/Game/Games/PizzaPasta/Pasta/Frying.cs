namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// From above, a flat tin as wide as the table: three things beside it are shoved in over its rim, as cats do it, and three more later. The cat can't wait for the next.
/// Along the vegetables between them runs a finger, and they go head over heels. The tin's own key stirs all of it.
/// </summary>
sealed class Frying : Panel<PastaGame>
{
    const float Beside = 785;                        // the tin
    static readonly Picture[] plates = [Vessels.PlateBlue, Vessels.PlateYellow, Vessels.PlateCoral, Vessels.PlateGreen, Vessels.PlatePink, Vessels.PlateDots];
    static readonly Ingredient sauce = new(Pantry.TomatoPasteBowl, 300, Voices.Sauce, Liquid.Thick(Palette.Red))
    {
        Heap = (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0.8f), Emptied = Pantry.BowlSmallEmpty,
    };
    static readonly TrayLook board = new(Pictures.Shelf, 940, new(60, 330), new(60, 700), 122,
        [.. Enumerable.Range(0, plates.Length).Select(static i => new Vector2(146 * (i - 2.5f), 82))]);
    static readonly Ware tin = new(Pictures.FlatTinBack, Pictures.FlatTinFront) { Surface = (0, 0.04f, 0.78f) };
    static readonly MixingTool key = new(Pictures.TinKey, 150, Loops.Stir);
    static readonly Vector2[] finery = [new(-132, 92), new(132, 92), new(0, -172), new(0, 205)];      // two ears, a collar and a hat
    readonly List<Image> worn = [];
    readonly Stove ring;
    readonly FryingPan pan;
    readonly Thermometer thermometer;
    readonly Portion[] first, vegetables, last;
    readonly List<Portion> waiting = [];
    readonly Vessel colander;
    readonly Tray plateTray;

    public Frying(PastaGame game) : base(game)
    {
        ring = new(this, 0, -125, game.Hearth with
        {
            Cold = Pictures.RingStove, Glowing = Pictures.RingStoveGlowing, Seat = (-475, -120, 112),
            Flames = (Pictures.RingFlamesBack, Pictures.RingFlamesFront), Fire = Palette.Orange,
        }) { Scale = new(2.2f), HasShadow = false };
        pan = new(ring, this, tin, 0, -120, 1060) { HasShadow = false, IsLoose = false };
        thermometer = new(this, -Beside, 10, 40, 100);
        first = [Stand(Ingredient.Oil, 60, 140), Stand(sauce, -170, 250), Stand(Ingredient.Salt, -420, 130)];
        last = [Stand(Ingredient.Chili, 60, 230), Stand(Ingredient.Paprika, -180, 130), Stand(Ingredient.Herbs, -420, 130)];
        vegetables = [.. Cutting.Kinds.Select((kind, i) =>
            new Portion(this, Ingredient.InBowl(kind.Heap, kind.Name, 0.45f, PastaGame.Tin), pan, Beside, 150 - 175 * i, 230))];
        colander = new(this, Ware.Colander, Beside - 20, -260, 330);
        plateTray = new(this, plates, board) { Key = "Plate" };
        plateTray.Lock(last: 2);
        ComeLater([ring, pan, thermometer, .. first, .. vegetables, .. last, colander]);
    }

    protected internal override View View => View.Over;

    Portion Stand(Ingredient kind, float foot, float width) => Portion.Standing(this, kind, pan, Beside, foot, width);

    protected override async Task Steps()
    {
        var (piece, heap) = (Game.Shape.Piece, Game.Shape.Heap);
        Stand(pipkin: -560, guest: -150);            // nothing flies past her face
        colander.Heap(heap, 0.95f).Stand();
        await Enter([ring, pan, thermometer, .. first]);
        await ring.TurnedOn();
        ring.StaysInReach();
        thermometer.Goal = thermometer.Hottest;
        pan.IsHot = true;
        await ShoveIn(first);
        Alongside(Enter(vegetables));
        await Each(vegetables, left => OneOf(left).Played().Saying(left[0].Kind.Name), Fry);
        Alongside(Enter(last));
        await ShoveIn(last);
        await colander.Enter();
        await colander.DroppedOn(pan).Saying(Voices.Pasta);
        await colander.TipOnto(pan.Heap(heap, 0.9f), piece);
        colander.Leave();
        var mixing = new Mixing(this, key, pan, Beside, -200, pan.Heap(Game.Shape.Served, 1.1f)) { Bar = new(0, 440) };
        await mixing.Run(2, Voices.StirIt);
        Alongside(ring.TurnOff());
        Leave(ring, thermometer);
        Stand(pipkin: -560, guest: 720);             // plates come between them
        pan.ScaleTo(0.72f);
        pan.MoveTo(-450, -190);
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

    async Task Fry(Portion bowl)
    {
        await Tip(bowl, 0.45f);
        Alongside(Adorn(Array.IndexOf(vegetables, bowl)));
    }

    /// <summary>In hot oil they jump. One slice of each jumps as far as Pipkin, who is soon as elegant as the cat.</summary>
    async Task Adorn(int kind)
    {
        var pipkin = Game.Pipkin;
        var slice = new Image(pipkin, Cutting.Kinds[kind].Slice, width: 96, order: 3) { Position = pipkin.ToLocal(pan.Place), LetsPressesThrough = true };
        worn.Add(slice);
        await slice.JumpTo(finery[kind], 220, 0.6f, turn: 360);
        Play(Effects.Boing, speed: 0.9f + 0.12f * worn.Count);
        pipkin.Squash(0.04f * worn.Count);
        await slice.Squash(0.3f);
    }

    protected internal override void TidyUp() => worn.ForEach(static slice => slice.Remove());

    /// <summary>A push, and it tips, whichever way that goes.</summary>
    async Task ShoveIn(Portion[] things)
    {
        const float push = 25, tilt = 25;             // who carries it to the tin is right, too
        waiting.AddRange(things);
        await Each(things, left => Any([.. left.Select(Pushed), OneOf(left).DroppedOn(pan).TakesBack()])
            .Saying(left[0].Kind.Name).ShownAtOnce().Quietly(left.Count < things.Length), Fall);

        static Invitation<Portion> Pushed(Portion thing) => OneOf([thing]).RubbedOn(thing, push, part => thing.Turn = tilt * part);
    }

    /// <summary>Over the rim, and upside down into the tin.</summary>
    Task Fall(Portion thing)
    {
        waiting.Remove(thing);
        Alongside(Nudge());
        Play(Effects.WhooshOut);
        return Tip(thing, 0.35f);
    }

    /// <summary>Low over the rim, and past the cat's face.</summary>
    async Task Tip(Portion thing, float seconds)
    {
        const float bounce = 600;
        using var errand = new Errand(thing, pan);
        thing.IsOnTop = true;
        thing.NameAloud();
        thing.TurnTo(180, seconds, ease: Ease.Linear);
        await thing.JumpTo(pan.Position + new Vector2(0.44f * pan.Width, 130), 30, seconds);
        await thing.Spill(bounce);
    }

    /// <summary>No cat can leave anything where it stands. She looks at the ceiling.</summary>
    async Task Nudge()
    {
        var cat = Game.Guest;
        cat.Glance(new(480, 900));
        if (waiting.FirstOrDefault() is not { } next) return;
        await cat.Right.Poke(next.ToScene(0, next.Extent.Y));
        next.Wobble(14);
        Alongside(cat.Right.DrawBack());
    }
}
