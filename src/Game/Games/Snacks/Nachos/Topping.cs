namespace Pipkin.Games.Snacks.Nachos;

/// <summary>
/// The volcano hurls up napkins, sauces, salts and peppers, and a touch on one lets it land on the mountain of chips. The hippo, who bathes
/// in the crater, is hurled along, and comes down.
/// </summary>
sealed class Topping : Panel<NachosGame>
{
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    static readonly (Picture Shaker, Picture Grains, Palette Colour)[] salts =
    [
        (Vessels.SaltShaker, Pantry.SaltGrains, Palette.White), (Pantry.PaprikaShaker, Pantry.RedSpiceGrains, Palette.Red),
        (Pantry.OreganoShaker, Pantry.HerbFlakes, Palette.Leaf),
    ];
    static readonly Picture[] peppery = [Vegetables.JalapenoRing, Vegetables.ChiliRedSlice, Vegetables.CapsicumYellowSlice.Recoloured(Palette.Butter, Palette.Plum)];
    // Of each kind of pepper: all of them have room on the mountain, between the olives.
    static readonly Vector2[][] places =
    [
        [new(-90, -200), new(5, -85), new(-205, -105), new(125, -200), new(75, 55)],
        [new(5, -20), new(-30, -140), new(-130, -5), new(135, -30), new(-45, 115)],
        [new(65, -110), new(-145, -70), new(-15, -200), new(-90, 55), new(30, 120)],
    ];

    static readonly Vector2 foot = new(-525, -215), crater = new(-525, 50);
    // They hang over the dish, and never before a face.
    static readonly Vector2[] sky = [new(-195, 300), new(135, 300), new(520, 300)];

    readonly Layer napkin, salt;
    readonly Image dip;
    readonly Image[][] peppers = [.. places.Select(static _ => Array.Empty<Image>())];
    readonly HashSet<int> kinds = [];
    readonly List<Task> coming = [];
    Bath? bath;
    int called;

    public Topping(NachosGame game) : base(game)
    {
        napkin = new(Dish, 0, -50, 1040, order: -2);
        dip = new(Dish, Pantry.KetchupBowl, 255, 22, 175, order: 7) { IsVisible = false };
        salt = new(Game.Mountain, -5, 20, 330, order: 9);
    }

    /// <summary>Next to a mountain everybody is small.</summary>
    protected internal override View View => NachosGame.Valley;

    protected override async Task Steps()
    {
        Serve(355, -310, scale: 1.1f);
        Stand(pipkin: 785);
        foreach (var (part, order) in new[] { (Pictures.CraterBack, 1), (Pictures.CraterFront, 4) })
            _ = new Image(this, part, crater.X, crater.Y, 640, order) { LetsPressesThrough = true };
        var volcano = NachosGame.AddVolcano(this, foot, 800, order: 3);
        volcano.Scale = new(1, 1.25f);
        bath = new(this, Game.Guest, Game.Umbrella, crater + new Vector2(0, 125)) { Landed = Game.Shudder };
        Alongside(dip.PopUp());
        Allow(Game.Mountain.Pressed().TakesBack(), Game.Volcano.Spit);
        Picture[][] looks =
        [
            [.. cloths.Select(static colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))], [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)],
            [.. salts.Select(static salt => salt.Shaker)], peppery,
        ];
        Gift[] gifts = [.. sky.Select((place, i) => new Gift(this, i, looks, crater, place))];
        await InARow(gifts, 0.15f, static gift => gift.Come());
        var there = gifts.Where(static gift => gift.IsThere).OrderBy(gift => kinds.Contains(gift.Kind));
        Allow(OneOf(there.Where(_ => !IsEnough)).Pressed().Saying(Voices.DecorateIt), Call);
        Allow(Any(OneOf(there).Pressed(), OneOf(there).MeantBy(volcano, Game.Guest)).TakesBack(), Call);
        await Until(() => IsEnough);
        await Next(withCamera: true);
        await Hasten(Task.WhenAll(coming));          // all that was called
    }

    bool IsEnough => kinds.Count > 3;

    protected internal override void TidyUp()
    {
        bath!.GetOut();
        Game.Umbrella.Shut();
        Game.Guest.ComeBack(Game, 480);
    }

    void Call(Gift gift)
    {
        kinds.Add(gift.Kind);
        coming.Add(Land(gift));
        Alongside(coming[^1]);
    }

    async Task Land(Gift gift)
    {
        var (kind, index) = (gift.Kind, gift.Index);
        var load = gift.LetGo(Dish, order: kind == 1 ? 4 : 20, next: sky.Length + called++);
        bath!.Hurl();
        Alongside(gift.Come());
        await (kind switch { 0 => Lay(load), 1 => Feed(load, index), 2 => Shake(load, index), _ => LetHop(load, index) });
    }

    async Task Lay(Image cloth)
    {
        cloth.ScaleTo(2, 0.3f);
        await cloth.MoveTo(0, 60, 0.3f, ease: Ease.In).AndGone();
        await napkin.SlideUnder(cloth.Picture);
        Cheer(Dish);
    }

    /// <summary>Into the crater with it, bottle and all. Gulp... and out comes nothing but sauce.</summary>
    async Task Feed(Image bottle, int index)
    {
        var summit = Game.Mountain.Position + Game.Mountain.Summit;
        await bottle.JumpTo(summit + new Vector2(0, 130), 60, 0.3f);
        Play(Effects.Gulp);
        await bottle.MoveTo(summit - new Vector2(0, 60), 0.2f, ease: Ease.In).AndGone();
        await Game.Volcano.Erupt(Sauce.Savoury[index].Colour);
    }

    async Task Shake(Image shaker, int index)
    {
        var (_, grains, colour) = salts[index];
        salt.Wear(Pantry.SaltStrewn.Recoloured(Palette.White, colour));
        await shaker.Season(salt, grains);
        await shaker.Done();
        shaker.Remove();
    }

    /// <summary>Each kind has its places. Those of the same kind that were there hop on, off the plate.</summary>
    async Task LetHop(Image ring, int index)
    {
        foreach (var pepper in peppers[index]) Alongside(pepper.HopOff());
        var mountain = Game.Mountain;
        peppers[index] = [.. places[index].Select(_ => new Image(mountain, peppery[index], width: 66, order: 7) { Position = mountain.Summit, IsVisible = false })];
        await ring.JumpTo(mountain.Position + mountain.Summit, 60, 0.3f).AndGone();
        foreach (var (pepper, place) in peppers[index].Zip(places[index]))
        {
            pepper.IsVisible = true;
            Alongside(mountain.HopDown(pepper, place));
            await After(0.15f);
        }
    }
}
