namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// Four vegetables go into a cabinet as high as the stage, one by one, and a blade goes right through it. They come out as stars and hearts, with something that
/// nobody has put in. Then a bun is sawn by magic.
/// </summary>
sealed class Sawing : Panel<PattyBurgerGame>
{
    static readonly Vector2[] places = [new(-785, -215), new(-520, -385), new(545, -405), new(775, -265)];
    readonly Dictionary<Item, Trick> vegetables;
    readonly MagicBox box;
    readonly Item blade;
    readonly Thing bun;
    readonly Image whole, top, bottom, spotlight;
    readonly Tool knife;
    readonly Noise drum;
    float sawn;

    public Sawing(PattyBurgerGame game) : base(game)
    {
        vegetables = Trick.All.Zip(places).ToDictionary(one => new Item(this, one.First.Kind.Whole, one.Second.X, one.Second.Y, 1.5f * one.First.Kind.Width),
            static one => one.First);
        (box, blade) = (new(this, game, 0, -180), new(this, Pictures.Blade, MagicBox.BesideIt.X, MagicBox.BesideIt.Y, 430, order: 5));
        knife = new(this, game.Blade, -405, -345);
        bun = new(this, 60, -230, order: 3);
        _ = new Item(bun, Vessels.CuttingBoard, 0, -95, 620, order: -1);
        (bottom, top) = (new Item(bun, Mains.BunBottom, 0, -50, 420), new Item(bun, Mains.BunTop, 0, 40, 420));
        whole = new(bun, Mains.Bun, width: 430, order: 1);
        spotlight = new(this, Pictures.Spotlight, width: 1920, order: -1) { Opacity = 0, LetsPressesThrough = true };
        drum = new(this, Loops.DrumRoll);
        ComeLater([bun, knife, box, blade, .. vegetables.Keys]);
    }

    protected override async Task Steps()
    {
        Game.Hat.Listen();
        box.Carry(Game.Hat);
        Stand(pipkin: -660);
        await box.DropIn();
        await Enter([blade, .. vegetables.Keys]);
        List<Image> slices = [];
        for (var left = vegetables.Keys.ToList(); left.Count > 0;)
        {
            var food = await OneOf(left, goodMove: left[0]).DroppedOn(box).Saying(vegetables[left[0]].Kind.Name);
            var trick = vegetables[food];
            left.Remove(food);
            box.Take(food);
            await blade.DroppedOn(box).Saying(Voices.CutIt).Quietly(slices.Count > 0);
            await box.Begin(blade);
            await OneOf<Thing>([blade, .. box.Halves]).Pressed().Saying(Voices.CutIt).Quietly(slices.Count > 0);
            await box.Saw(blade);
            var cut = ComeOut(trick);
            await OneOf<Thing>([cut, .. box.Halves]).Pressed().Saying(Voices.CloseIt).Quietly(slices.Count > 0);
            slices.Add(cut);
            cut.JumpTo(PlaceOf(trick), 200, 0.5f);
            box.Join();
            Game.Pipkin.Cheer();
        }
        Game.Hat.StandAside();
        Leave([box, blade, .. slices]);
        Alongside(knife.Enter());
        await bun.DropIn();
        await Game.ListenTo(SawByMagic);
        await Next();
    }

    static Vector2 PlaceOf(Trick trick) => places[Array.IndexOf(Trick.All, trick)];

    /// <summary>The vegetable's slices lie in there now, and go where it has lain. What else was in there nobody wants.</summary>
    Item ComeOut(Trick trick)
    {
        var slices = new Item(this, trick.Slice.Heaped(), box.Position.X, box.Position.Y, 330, order: 6);
        Alongside(slices.PopUp());
        var oddment = new Image(this, trick.Oddment, 0, 0, 130, order: 7) { Position = box.Position };
        Alongside(Fly());
        return slices;

        async Task Fly()
        {
            Play(Effects.Whee, speed: 1.3f);
            await oddment.JumpTo(new(PlaceOf(trick).X < 0 ? 420 : -420, -700), 620, 1.1f, turn: 720).AndGone();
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
        await Any(bun.RubbedOn(bun, 1100, filling: Saw, doing: isSawing => drum.IsOn = isSawing), OneOf<Thing>([bun, knife]).Pressed().TakesBack())
            .Saying(Voices.CutIt);
        for (drum.IsOn = true; sawn < 1; await After(0.1f)) Saw(MathF.Min(1, sawn + 0.06f));
        drum.IsOn = false;
        knife.Leave();
        whole.IsVisible = false;
        Play(Effects.Cymbal);
        Game.Celebration.Burst(bun.Place, 50);
        bottom.MoveTo(-430, -60, 1);
        await top.MoveTo(320, -40, 1);
        spotlight.FadeTo(0, 0.5f);
        Play(Effects.Clap);
        Alongside(Bow());
    }

    void Saw(float part)
    {
        const int strokes = 6;
        if ((int)(strokes * part) > (int)(strokes * sawn))
        {
            Play(Effects.SawCut);
            Game.Celebration.Burst(knife.Place, 4);
        }
        sawn = part;
        knife.MoveToPlace(bun.ToScene(180 - 360 * part + 70 * MathF.Sin(strokes * MathF.Tau * part), 110 + 0.2f * knife.Height), 0.1f);
    }

    async Task Bow()
    {
        foreach (var lean in (int[])[24, 0, 24, 0])
        {
            bottom.TurnTo(lean, 0.35f);
            await top.TurnTo(-lean, 0.35f);
        }
    }
}
