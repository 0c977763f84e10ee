namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Four vegetables go into a hat, and come out as stars and hearts on a string, with something that nobody has put in. Then a bun is sawn by magic.</summary>
sealed class Sawing : Panel<PattyBurgerGame>
{
    static readonly Ware goblet = Ware.Small(Palette.Honey, Pictures.GobletFront);
    static readonly (Cuttable Kind, Picture Slice, Picture Oddment)[] tricks =
    [
        (Cuttable.Chili, Pictures.ChiliMoon, Sweets.CandyLollipop), (Cuttable.Cucumber, Pictures.CucumberStar, Pictures.Sock),
        (Cuttable.Tomato, Pictures.TomatoHeart, Pictures.Sock), (Cuttable.Onion, Pictures.OnionFlower, Vegetables.Carrot),
    ];
    readonly (Item Food, Vessel Bowl, Sound Name, Picture Slice, Picture Oddment)[] vegetables;
    readonly Thing bun;
    readonly Image whole, top, bottom, spotlight;
    readonly Tool knife;
    readonly Noise drum;
    float sawn;

    public Sawing(PattyBurgerGame game) : base(game)
    {
        vegetables = [.. tricks.Select((trick, i) =>
        {
            var bowl = new Vessel(this, goblet, -735 + 490 * i, i is 0 or 3 ? -235 : -345, 340);
            return (trick.Kind.LieIn(bowl), bowl, trick.Kind.Name, trick.Slice, trick.Oddment);
        })];
        knife = new(this, game.Blade, -405, -345);
        bun = new(this, 60, -230, order: 3);
        _ = new Item(bun, Vessels.CuttingBoard, 0, -95, 620, order: -1);
        (bottom, top) = (new Item(bun, Mains.BunBottom, 0, -50, 420), new Item(bun, Mains.BunTop, 0, 40, 420));
        whole = new(bun, Mains.Bun, width: 430, order: 1);
        spotlight = new(this, Pictures.Spotlight, width: 1920, order: -1) { Opacity = 0, LetsPressesThrough = true };
        drum = new(this, Loops.DrumRoll);
        ComeLater([bun, knife, .. Bowls]);
    }

    Vessel[] Bowls => [.. vegetables.Select(static vegetable => vegetable.Bowl)];

    protected override async Task Steps()
    {
        var running = Task.CompletedTask;
        Game.Hat.Listen();
        Stand(pipkin: -480);
        await Enter(Bowls);
        for (var left = vegetables.ToList(); left.Count > 0;)
        {
            var food = await OneOf([.. left.Select(static vegetable => vegetable.Food)], goodMove: left[0].Food).DroppedOn(Game.Hat).Saying(left[0].Name);
            var taken = left.Find(vegetable => vegetable.Food == food);
            left.Remove(taken);
            var (_, bowl, _, slice, oddment) = taken;
            Alongside(Vanish(food));
            var garland = new Garland(this, Game.Hat.WayIn, slice, oddment);
            await Any(garland.End.DroppedOn(Game.Pipkin), garland.End.PulledOut()).Saying(Voices.PullIt);
            garland.ComeOut();
            Alongside(Game.Hat.PopUp());
            await garland.End.DroppedOn(bowl).Saying(Voices.PutItIn);
            running = garland.RunInto(bowl, bowl.Heap(slice.Heaped(), 1.1f));
            Cheer(bowl);
        }
        await running;
        Leave(Bowls);
        Alongside(knife.Enter());
        await bun.DropIn();
        await Game.ListenTo(SawByMagic);
        await Next();
    }

    async Task Vanish(Item food)
    {
        food.PutOn(this);
        food.ScaleTo(0.2f, 0.3f);
        await food.JumpTo(Game.Hat.WayIn, 120, 0.3f).AndGone();
        Game.Celebration.Burst(Game.Hat.WayIn, 10);
        Play(Effects.Sparkle);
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
