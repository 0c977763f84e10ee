/*
 * Plays one table of the game in two acts, both run in order by Steps. First each vegetable is
 * dropped on the turning wheel, hit by two cards, taken off as a slice and set back on the table.
 * Once none is left, the wheel rolls out, the bun drops in, and SawByMagic hands over to Saw,
 * which moves the knife. The field sawn carries the progress between those two, whether a finger
 * or the loop drives it.
 */
namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// Pipkin is strapped to a wheel as high as the stage, among the vegetables, and the child throws cards that cut them: they fall off as stars and hearts. Then a bun is
/// sawn by magic.
/// </summary>
sealed class Sawing : Panel<PattyBurgerGame>
{
    /// <summary>
    /// In the order of Trick.All: the constructor pairs both by index, and Steps uses the same
    /// index to put a slice back where its vegetable stood.
    /// </summary>
    static readonly Vector2[] places = [new(-800, -140), new(-585, -285), new(-780, -425), new(560, -435)];
    static readonly Vector2 deck = new(505, -225);
    readonly Dictionary<Item, Trick> vegetables;
    readonly Thing bun;
    readonly Image whole, top, bottom, spotlight;
    readonly Tool knife;
    readonly Noise drum;
    float sawn;

    public Sawing(PattyBurgerGame game) : base(game)
    {
        vegetables = Trick.All.Zip(places).ToDictionary(one => new Item(this, one.First.Kind.Whole, one.Second.X, one.Second.Y, 1.2f * one.First.Kind.Width, order: 3),
            static one => one.First);
        knife = new(this, game.Blade, -405, -345);
        bun = new(this, 60, -195, order: 3) { Scale = new(1.35f) };
        _ = new Item(bun, Vessels.CuttingBoard, 0, -95, 620, order: -1);
        (bottom, top) = (new Item(bun, Mains.BunBottom, 0, -50, 420), new Item(bun, Mains.BunTop, 0, 40, 420));
        whole = new(bun, Mains.Bun, width: 430, order: 1);
        spotlight = new(this, Pictures.Spotlight, width: 1920, order: -1) { Opacity = 0, LetsPressesThrough = true };
        drum = new(this, Loops.DrumRoll);
        ComeLater([bun, knife, .. vegetables.Keys]);
    }

    protected override async Task Steps()
    {
        // Its constructor straps Pipkin to the disc at once, and LayTables makes all tables
        // together, so made any earlier it would take him from the table before.
        var wheel = new TargetWheel(this, Game.Pipkin, -30, 40);
        Game.Hat.Listen();
        Game.Hat.StandOn(this, new(745, -245), 1.25f);
        await Enter([.. vegetables.Keys]);
        List<Image> slices = [];
        for (var left = vegetables.Keys.ToList(); left.Count > 0;)
        {
            var food = await OneOf(left, goodMove: left[0]).DroppedOn(wheel).Saying(vegetables[left[0]].Kind.Name);
            var trick = vegetables[food];
            left.Remove(food);
            await wheel.Hang(food);
            // Exactly two throws for each vegetable: Hit counts cards, lets the odd one stick and
            // fades both at the even one. One more or less would shift that for all that follow.
            await Throw(food);
            food.Picture = trick.Kind.Cuts[^1];
            await Throw(food);
            (food.Picture, food.Width) = (trick.Slice.Heaped(), 190);
            // The food has left the list already, so this counts from 1. At Trick.All.Length,
            // Scatter turns the wheel into a burger.
            wheel.Scatter(trick.Slice, vegetables.Count - left.Count);
            Game.Celebration.Burst(food.Place, 4);
            Alongside(Game.Hat.PopUp());
            await OneOf<Thing>([food, wheel]).Pressed().Saying(Voices.TakeItOut).Quietly(slices.Count > 0);
            slices.Add(food);
            // Off the disc first, or it would go on turning, and its place would be measured from
            // the wheel.
            food.PutOn(this);
            food.ScaleTo(1.55f, 0.5f);
            food.TurnTo(0, 0.5f);
            food.JumpTo(places[Array.IndexOf(Trick.All, trick)], 200, 0.5f);
            Game.Pipkin.Cheer();

            async Task Throw(Item food)
            {
                var card = new Item(this, Pictures.PlayingCard, deck.X, deck.Y, 185, order: 6) { HasShadow = false, Turn = -12 };
                Alongside(card.PopUp());
                await card.Flung(new(-230, 160)).OrPressed(card, food, wheel).Saying(Voices.CutIt).Quietly(slices.Count > 0).ShownAtOnce(slices.Count == 0);
                await wheel.Hit(card, food);
            }
        }
        Game.Hat.StandAside();
        Alongside(RollAway());
        Leave([.. slices]);
        Alongside(knife.Enter());
        await bun.DropIn();
        await Game.ListenTo(SawByMagic);
        await Next();

        // He comes back on foot, and everything still goes round.
        async Task RollAway()
        {
            await wheel.RollOut();
            Game.Pipkin.ComeBack(Game, -660);
            Game.Pipkin.Wobble(14, 2.5f);
            // Only after ComeBack, since Pipkin hung on the disc until then.
            wheel.Remove();
        }
    }

    /// <summary>The knife hangs in the air and saws as a finger goes to and fro, or by itself at a tap. Then the halves float apart, and both take a bow.</summary>
    async Task SawByMagic()
    {
        spotlight.FadeTo(1, 0.5f);
        Alongside(Game.Pipkin.Wave());
        knife.IsOnTop = true;
        knife.TurnTo(12);
        Saw(0);
        await bun.RubbedOn(bun, 1100, filling: Saw, doing: isSawing => drum.IsOn = isSawing).OrPressed(bun, knife).Saying(Voices.CutIt);
        // Finishes what the finger left: after a tap at 0, 17 steps of 0.06, the last cut short at
        // 1. After a full rub it does nothing.
        for (drum.IsOn = true; sawn < 1; await After(0.1f)) Saw(MathF.Min(1, sawn + 0.06f));
        drum.IsOn = false;
        knife.Leave();
        whole.IsVisible = false;
        Play(Effects.Cymbal);
        Game.Celebration.Burst(bun.Place, 50);
        bottom.MoveTo(-250, -60, 1);
        await top.MoveTo(250, -40, 1);
        spotlight.FadeTo(0, 0.5f);
        Play(Effects.Clap);
        Alongside(Bow());
    }

    /// <summary>
    /// Sounds a cut whenever part passes another sixth: from 0.30 to 0.36, 6 * part goes from 1.8
    /// to 2.16, so one is heard. The old sawn is needed for that, so it is set afterwards. Saw(0)
    /// only brings the knife to its start.
    /// </summary>
    void Saw(float part)
    {
        const int strokes = 6;
        if ((int)(strokes * part) > (int)(strokes * sawn))
        {
            Play(Effects.SawCut);
            Game.Celebration.Burst(knife.Place, 4);
        }
        sawn = part;
        // In the bun's own measure, it drifts from 180 to -180 while swinging 70 to either side,
        // once per stroke.
        knife.MoveToPlace(bun.ToScene(180 - 360 * part + 70 * MathF.Sin(strokes * MathF.Tau * part), 110 + 0.2f * knife.Height), 0.1f);
    }

    async Task Bow()
    {
        foreach (var lean in (int[])[24, 0, 24, 0])
        {
            // Not awaited, so that both halves lean at the same time.
            bottom.TurnTo(lean, 0.35f);
            await top.TurnTo(-lean, 0.35f);
        }
    }
}
