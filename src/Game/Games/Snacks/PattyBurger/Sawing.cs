namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Four vegetables are cut by hand, and the bun by magic.</summary>
sealed class Sawing : SlicingTable
{
    static readonly Worktop star = Worktop.Wooden with
    {
        Board = Pictures.StarBoard, Bowl = Ware.Small(Palette.Honey, Pictures.GobletFront), BoardAt = new(120, -310), KnifeAt = new(-405, -345),
    };
    readonly PattyBurgerGame game;
    readonly Thing bun;
    readonly Image whole, top, bottom, spotlight;
    readonly Noise drum;
    float sawn;

    public Sawing(PattyBurgerGame game) : base(game, star, Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber)
    {
        this.game = game;
        bun = new(this, 120, -190, order: 3);
        (bottom, top) = (new Item(bun, Mains.BunBottom, 0, -50, 420), new Item(bun, Mains.BunTop, 0, 40, 420));
        whole = new(bun, Mains.Bun, width: 430, order: 1);
        spotlight = new(this, Pictures.Spotlight, width: 1920, order: -1) { Opacity = 0, LetsPressesThrough = true };
        drum = new(this, Loops.DrumRoll);
        ComeLater(bun);
    }

    protected override Task Steps()
    {
        game.Hat.Listen();
        return base.Steps();
    }

    protected override Task Done(Vessel bowl) => game.Hat.PopUp();

    /// <summary>The knife hangs in the air and saws as a finger goes to and fro, or by itself at a tap. Then the halves float apart, and both take a bow.</summary>
    protected override async Task Finish()
    {
        Leave(Bowls);
        Stand(pipkin: -480);
        await bun.DropIn();
        await Game.ListenTo(SawByMagic);
    }

    async Task SawByMagic()
    {
        spotlight.FadeTo(1, 0.5f);
        Alongside(Game.Pipkin.Wave());
        Board.Knife.IsOnTop = true;
        Board.Knife.TurnTo(12);
        Saw(0);
        await Any(bun.RubbedOn(bun, 1100, filling: Saw, doing: isSawing => drum.IsOn = isSawing), OneOf<Thing>([bun, Board.Knife]).Pressed().TakesBack())
            .Saying(Voices.CutIt);
        for (drum.IsOn = true; sawn < 1; await After(0.1f)) Saw(MathF.Min(1, sawn + 0.06f));
        drum.IsOn = false;
        Board.Knife.Leave();
        whole.IsVisible = false;
        Play(Effects.Cymbal);
        Game.Celebration.Burst(bun.Place, 50);
        bottom.MoveTo(-600, -60, 1);
        await top.MoveTo(520, -40, 1);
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
            Game.Celebration.Burst(Board.Knife.Place, 4);
        }
        sawn = part;
        Board.Knife.MoveToPlace(bun.ToScene(180 - 360 * part + 70 * MathF.Sin(strokes * MathF.Tau * part), 110 + 0.2f * Board.Knife.Height), 0.1f);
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
