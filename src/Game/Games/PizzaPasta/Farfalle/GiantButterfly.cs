namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>
/// All the pasta is one butterfly, as wide as the picture, with Pipkin in the middle. The cat leaps for whatever the child touches, and he is hungry himself: wing by wing
/// they are eaten.
/// </summary>
sealed class GiantButterfly : Thing
{
    const float Large = 1.32f, Bow = 250, Pilot = 1.22f, Hunter = 0.98f, Low = -330;
    static readonly Vector2 shoulder = new(30, -75), seat = new(0, 70);
    // Seen from its shoulder: the upper ones, and the lower ones.
    static readonly Vector2[][] bows =
    [
        [new(-600, 400), new(-360, 395), new(-655, 235), new(-430, 235), new(-205, 215), new(-560, 75), new(-330, 75)],
        [new(-170, -100), new(-400, -130), new(-250, -245), new(-450, -285), new(-330, -370)],
    ];
    static readonly Picture[] wings = [Pictures.UpperWing, Pictures.LowerWing];
    readonly FarfalleGame game;
    readonly Thing body;
    readonly List<Image> pasta = [];
    readonly List<Thing> sides = [];
    int side = -1;                                   // of the cat
    bool leaps;

    public GiantButterfly(FarfalleGame game) : base(game, order: 2)
    {
        (this.game, IsFixed) = (game, true);
        body = new(this, order: 1);
        _ = new Image(body, Pictures.ButterflyBody, 0, -330, 335, order: 8);
        Grow();
    }

    void Grow()
    {
        for (var i = 0; i < 4; i++)
        {
            var (mirrored, part) = (i % 2 == 1, 1 - i / 2);
            var half = new Thing(body, mirrored ? shoulder.X : -shoulder.X, shoulder.Y, order: 1 - part) { Scale = new(mirrored ? -1 : 1, 1) };
            sides.Add(half);
            var wide = Large * wings[part].Size.X;
            // Their viewboxes end just beyond the shoulder, at (596, 430).
            var place = Large * (part == 0 ? new Vector2(302 - 596, 430 - 243) : new Vector2(390 - 596, 430 - 578));
            var wing = new Image(half, wings[part], place.X, place.Y, wide);
            foreach (var (number, bow) in bows[part].Index())
                pasta.Add(new(wing, Mains.PastaBow, bow.X - place.X, bow.Y - place.Y, Bow, order: number) { Turn = 34 * (number % 3 - 1) });
        }
    }

    /// <summary>Pipkin has feelers, and the cat is below.</summary>
    public async Task TakeWing()
    {
        var (pipkin, cat) = (game.Pipkin, game.Guest);
        pipkin.Sit(body, seat, Pilot, order: 6);
        _ = new Image(pipkin, Pictures.Feelers, 0, 235, 210, order: -1) { LetsPressesThrough = true };
        _ = new Image(cat, Pictures.HindLegs, 22, -342, 300, order: 1) { LetsPressesThrough = true };
        cat.Sit(this, new(side * 620, -900), Hunter, order: 5);
        body.Position = new(0, -1100);
        Play(Effects.Whee);
        await body.MoveTo(0, 0, 0.8f, ease: Ease.Back);
        await cat.MoveTo(side * 620, Low, 0.25f, ease: Ease.Back);
    }

    /// <summary>One leap, and she is on the other side.</summary>
    async Task Catch(Image bow)
    {
        const float up = 0.3f;
        var cat = game.Guest;
        if (leaps)                                   // what else is in reach goes along
        {
            await After(up);
            await cat.Taste(bow);
            return;
        }
        (leaps, side) = (true, -side);
        Play(Effects.Boing);
        cat.OpenMouth(up);
        var place = bow.Place;
        await cat.MoveTo(0.7f * place.X, MathF.Max(Low + 120, place.Y - 170), up, ease: Ease.Out);
        Alongside(cat.Taste(bow));
        await cat.MoveTo(side * 620, Low, 0.4f, ease: Ease.In);
        leaps = false;
        await cat.Squash(0.1f, 0.3f);
    }

    /// <summary>With no wings he falls. But both have swallowed so many butterflies that they burp, and have some of their own.</summary>
    public async Task Hatch()
    {
        var (pipkin, cat) = (game.Pipkin, game.Guest);
        Play(Effects.Whistle);
        pipkin.TurnTo(360, 0.4f);
        await body.MoveTo(0, -1200, 0.4f, ease: Ease.In);
        Play(Effects.Burp);
        await cat.Squash(0.25f, 0.3f);
        foreach (var legs in cat.Children.Where(static part => part.Name == Pictures.HindLegs.Name).ToArray()) legs.Remove();
        Play(Effects.StarBurst);
        _ = new Image(cat, Pictures.Feelers, 0, 195, 210, order: -1) { LetsPressesThrough = true };
        var left = new Winged(game, pipkin, new(-650, 205), Palette.Orange).Rise();
        await new Winged(game, cat, new(650, 205), Palette.Pink).Rise();
        await left;
    }

    // Its wings beat, and it is lighter with each of them.
    protected override void Advance(float seconds)
    {
        var beat = 0.5f + 0.5f * MathF.Sin(4.5f * Scene.Clock.Now);
        foreach (var half in sides) half.Scale = half.Scale with { X = MathF.Sign(half.Scale.X) * (1 - 0.09f * beat) };
        body.Turn = 1.6f * MathF.Sin(1.7f * Scene.Clock.Now);
    }

    /// <summary>The finger dangles a feather over the wings, and the cat leaps after it: whatever hangs there is hers. A touch is a bow, too.</summary>
    public sealed class Hunt(GiantButterfly butterfly) : Leading
    {
        const float Near = 260;
        readonly Image feather = new(butterfly.game, Pictures.Feather, width: 190, order: Layers.Controls - 2) { LetsPressesThrough = true, IsVisible = false };

        protected override Vector2[] Way => [new(600, -100), new(500, 250), new(-200, 250), new(-600, 250)];
        protected override Character Next(Game party) => butterfly.game.Guest;
        protected override void Rest() => feather.IsVisible = false;

        protected override bool Lead(Vector2 finger)
        {
            (feather.IsVisible, feather.Position, feather.Turn) = (true, finger - new Vector2(0, 0.7f * feather.Extent.Y), 20 * MathF.Sin(9 * butterfly.game.Clock.Now));
            butterfly.game.Guest.Glance(finger);
            return !butterfly.leaps && Vector2.Distance(Nearest(finger), finger) < Near;
        }

        public override bool IsOver => butterfly.pasta.Count == 0;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => Next(place)?.Place ?? place;

        /// <summary>With its last one goes the whole wing.</summary>
        Image? Pick(Vector2 touched)
        {
            if (Next(touched) is not { } bow) return null;
            butterfly.pasta.Remove(bow);
            if (!butterfly.pasta.Exists(other => other.Parent == bow.Parent)) Alongside(Crumble(bow.Parent!));
            return bow;
        }

        static async Task Crumble(Thing wing)
        {
            await After(0.1f);
            wing.Play(Effects.BiteCrunchy);
            await wing.ScaleTo(0, 0.35f, ease: Ease.In);
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (Pick(near ?? friend.Place) is not { } bow) return;
            if (friend == butterfly.game.Guest) await butterfly.Catch(bow);
            else await friend.Taste(bow);
        }

        // A wing that is begun is eaten up first, unless a bow of another one is touched.
        Image? Next(Vector2 place) => butterfly.pasta.MinBy(bow => Vector2.Distance(bow.Place, place) + 60 * butterfly.pasta.Count(other => other.Parent == bow.Parent));
    }
}
