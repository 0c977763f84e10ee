namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>
/// Pipkin gets his hair washed, from so near that he fills the room: seven things are pumped into the wash basin, a syrup gives them its colour, and the child
/// shampoos them until they are batter, and nothing else is to be seen but foam.
/// </summary>
sealed class Shampooing : Panel<CreamCupcakeGame>
{
    const float Front = -490, Back = -340, Raised = 50;              // Pipkin, so that his smile is over the basin's rim
    // He tries all of it on: curls, a moustache, a flower, eyebrows, a beard, a crown and a quiff.
    static readonly (Picture Look, float X, float Y, float Width)[] hair =
    [
        (Pictures.HairFlour, 0, -6, 420), (Pictures.HairOil, 0, -58, 230), (Pictures.HairEgg, -108, 128, 140), (Pictures.HairSalt, 0, 54, 215),
        (Pictures.HairMilk, 0, -134, 210), (Pictures.HairSugar, 0, 148, 190), (Pictures.HairButter, 112, 138, 140),
    ];
    static readonly float[] foams = [-0.05f, -1.95f];                // his hair and his beard
    static readonly Drawing[] mixtures = [Vessels.BowlFillHalfMixed, Vessels.BowlFillBatter];
    readonly Vessel basin;
    readonly Pump[] pumps;
    readonly Tray flavours;
    readonly Content[] looks;
    readonly Mixing mixing;
    readonly Image lather;
    readonly List<Hat> hairdos = [];
    Content? syrup;

    public Shampooing(CreamCupcakeGame game) : base(game)
    {
        foreach (var side in new[] { -1, 1 })        // they giggle when they are touched
            _ = new Image(this, Pictures.Wigs, 500 * side, 235, 345, order: -1) { Scale = new(side, 1), WhenTouched = () => Play(Effects.Giggle) };
        basin = new(this, CreamCupcakeGame.Basin, 0, -280, 600) { IsLoose = false };
        pumps =
        [
            Stand(Ingredient.Flour, -790, 290, Back), Stand(Ingredient.Oil, -500, 185, Back), Stand(Ingredient.Egg, -640, 165), Stand(Ingredient.Salt, -425, 135),
            Stand(Ingredient.LittleMilk, 450, 190, Back, isClosed: true), Stand(Ingredient.Sugar, 690, 240, Back, isClosed: true), Stand(Ingredient.Butter, 800, 300),
        ];
        flavours = new(this, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)], Comb.Parted(Sauce.Sweet.Length, size: 120)) { Goal = basin };
        flavours.Lock(last: 2);
        lather = new(basin, Pictures.Lather, 0, 0, 1.1f * basin.Surface, order: 3) { Scale = Vector2.Zero };
        looks = [.. mixtures.Select(mixture => basin.Fill(mixture))];
        mixing = new(this, MixingTool.Whisk, basin, 600, -250, looks) { Splash = Pictures.Lather, Filling = Foam, Drive = Rub, Bar = new(0, 1000) };         // the foam shows it
        ComeLater([basin, .. pumps]);
    }

    Pump Stand(Ingredient kind, float x, float width, float foot = Front, bool isClosed = false) =>
        new(this, kind, basin, x, foot, width) { IsClosed = isClosed, Order = foot == Front ? 2 : 1 };

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Game.Pipkin.PutOn(this, 0, Game.Pipkin.Position.Y + Raised);
        Game.Pipkin.Order = 0;                       // behind the basin
        Alongside(basin.PopUp());                    // not past his face
        var arrival = Enter(pumps);
        var pushes = pumps.SelectMany(static pump => Enumerable.Repeat(pump, pump.IsClosed ? 2 : 1)).ToArray();
        var high = 60;                               // each squirts higher than the one before
        await Each(pushes, Asked, pump => Alongside(Push(pump)));
        var rinsing = Rinse();
        await using (await flavours.TryOn(Pour, Voices.Syrup)) using (Allow(basin.Pressed().TakesBack(), Froth)) await Next();
        await rinsing;
        await Shampoo();
        await Next(basin);

        Invitation<Pump> Asked(IReadOnlyList<Pump> left) =>
            OneOf(left).Played().Saying(left[0].IsClosed ? Voices.OpenIt : Voices.PressIt).Quietly(left.Count < pushes.Length);

        async Task Push(Pump pump)
        {
            await pump.Push(high += 30, Game.Pipkin, hair[Array.IndexOf(pumps, pump)]);
            Game.Pipkin.Glance(new(0, high), 0.5f);
            await arrival;
            if (pump.IsEmpty) pump.Leave();
        }
    }

    protected internal override void TidyUp() =>
        (Game.Pipkin.Order, Game.Pipkin.Position) = (Layers.Friends, Game.Pipkin.Position - new Vector2(0, Raised));

    /// <summary>Who can't wait gets a handful of foam.</summary>
    async Task Froth()
    {
        var finger = Game.Loop.Pointer.Place;
        var foam = new Image(this, Pictures.Lather, finger.X, finger.Y, 210, order: 9) { LetsPressesThrough = true };
        Play(Effects.RudeSqueaky);
        basin.Squash(0.05f);
        foam.MoveTo(finger + new Vector2(0, 190), 1.1f);
        await foam.PopUp();
        await foam.FadeTo(0, 0.4f).AndGone();
    }

    /// <summary>He looks like a lord, for a moment. Then all that is on his head goes down into the basin.</summary>
    async Task Rinse()
    {
        const float low = 470, pose = 1.1f;          // above his hat
        Game.Pipkin.Cheer(pose);
        await After(pose);
        var shower = new Image(this, Pictures.Shower, 0, 1100, 480, order: 8) { LetsPressesThrough = true };
        var jets = new Image(this, Pictures.Jets, 0, 10, 400, order: 7) { LetsPressesThrough = true, FillFrom = FillFrom.Top, Fill = 0 };
        await shower.MoveTo(0, low + 0.25f * shower.Height, 0.25f, ease: Ease.Back);
        Play(Effects.Splash);
        jets.FillTo(1, 0.15f);
        Alongside(Game.Pipkin.Shake(10, 0.7f));
        await After(0.2f);
        foreach (var splash in pumps.SelectMany(static pump => pump.Splashes)) Alongside(splash.MoveTo(splash.Position with { Y = -260 }, 0.4f, ease: Ease.In).AndGone());
        await After(0.5f);
        Alongside(jets.FadeTo(0, 0.15f).AndGone());
        Alongside(shower.MoveTo(0, 1100, 0.3f, ease: Ease.In).AndGone());
        basin.Squash(0.05f);
        Play(Effects.RudeSqueaky);
    }

    async Task Pour(TrayChoice bottle)
    {
        var (sauce, old) = (Sauce.Sweet[bottle.Index], syrup);
        Game.Flavour = sauce.Colour == Palette.Berry ? Palette.Pink : sauce.Colour;         // there is a lot of milk in it
        syrup = basin.Heap(Pictures.Syrup.Recoloured(Palette.Butter, sauce.Colour), 0.7f);
        await bottle.PourInto(basin, sauce.Liquid, syrup);
        if (old is not null) old.FadeTo(0);
    }

    /// <summary>It foams up to a hairdo and a beard, and at last over everything. Then all of it bursts.</summary>
    async Task Shampoo()
    {
        foreach (var (look, mixture) in looks.Zip(mixtures)) look.Picture = mixture.Recoloured(Palette.Cream, Game.Flavour);
        await mixing.Run();
        foreach (var hairdo in hairdos) hairdo.PopOff();
        Play(Effects.Pop);
        await lather.ScaleTo(0, 0.25f, ease: Ease.In);
    }

    /// <summary>Like a head: to and fro.</summary>
    async Task Rub(Action<float> mix)
    {
        mixing.Tool.LetsPressesThrough = true;
        mixing.Tool.FadeTo(0, 0.3f);                 // it is lost in the foam
        await basin.RubbedOn(basin, 2800, filling: mix).Saying(Voices.MixIt).ShownAtOnce();
    }

    void Foam(float part)
    {
        const float whole = 3.7f;                    // then it hides the room
        lather.Scale = new(0.7f * MathF.Sqrt(part) + (whole - 0.7f) * MathF.Pow(part, 5));
        lather.Position = basin.Middle + new Vector2(0, 0.4f * lather.Height * MathF.Min(1, lather.Scale.Y));
        lather.Turn = 5 * MathF.Sin(40 * part);
        if (hairdos.Count < foams.Length && part > 0.25f * (hairdos.Count + 1)) Splash(foams[hairdos.Count]);
    }

    void Splash(float above)
    {
        var hairdo = new Hat(Game.Pipkin, Pictures.Lather, 250, above);
        hairdos.Add(hairdo);
        Alongside(hairdo.PopUp());
    }
}
