namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// Four vegetables go into a hat, and come out as stars and hearts on a string, with something that nobody has put in. All that is hung up beside the stage.
/// Then a bun is sawn by magic.
/// </summary>
sealed class Sawing : Panel<PattyBurgerGame>
{
    readonly Dictionary<Item, Trick> vegetables;
    readonly Thing bun;
    readonly Image whole, top, bottom, spotlight;
    readonly Tool knife;
    readonly Noise drum;
    float sawn;

    public Sawing(PattyBurgerGame game) : base(game)
    {
        vegetables = Trick.All.Index().ToDictionary(trick =>
            new Item(this, trick.Item.Kind.Whole, 330 * trick.Index - 560, trick.Index % 2 == 0 ? -230 : -320, 1.35f * trick.Item.Kind.Width), static trick => trick.Item);
        knife = new(this, game.Blade, -405, -345);
        bun = new(this, 60, -230, order: 3);
        _ = new Item(bun, Vessels.CuttingBoard, 0, -95, 620, order: -1);
        (bottom, top) = (new Item(bun, Mains.BunBottom, 0, -50, 420), new Item(bun, Mains.BunTop, 0, 40, 420));
        whole = new(bun, Mains.Bun, width: 430, order: 1);
        spotlight = new(this, Pictures.Spotlight, width: 1920, order: -1) { Opacity = 0, LetsPressesThrough = true };
        drum = new(this, Loops.DrumRoll);
        ComeLater([bun, knife, .. vegetables.Keys]);
    }

    protected override async Task Steps()
    {
        Game.Hat.Listen();
        Stand(pipkin: -620);
        await Enter([.. vegetables.Keys]);
        for (var left = vegetables.Keys.ToList(); left.Count > 0;)
        {
            var food = await OneOf(left, goodMove: left[0]).DroppedOn(Game.Hat).Saying(vegetables[left[0]].Kind.Name);
            var trick = vegetables[food];
            left.Remove(food);
            Alongside(Vanish(food));
            var garland = new Garland(this, Game.Hat.WayIn, trick);
            garland.LookOut();
            await Any(garland.End.DroppedOn(Game.Pipkin), garland.End.PulledOut(), OneOf(garland.Others).Pressed().TakesBack()).Saying(Voices.PullIt);
            garland.ComeOut();
            Alongside(Game.Hat.PopUp());
            await Any(garland.End.DroppedOn(Game.FreeStars), OneOf(garland.Others).Pressed().TakesBack()).Saying(Voices.PutItIn);
            var star = Game.FreeStars.MinBy(star => Vector2.Distance(star.Place, garland.End.Place))!;
            Game.Hooks[trick] = star.Place;
            garland.HangOn(star.Place);
            Cheer(star);
        }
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
