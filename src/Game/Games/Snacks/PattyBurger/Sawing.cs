namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Four vegetables are cut by hand, and the bun by magic.</summary>
sealed class Sawing : SlicingTable
{
    static readonly Worktop star = Worktop.Wooden with
    {
        Board = Pictures.StarBoard, Bowl = Ware.Small(Palette.Honey, Pictures.GobletFront), BoardAt = new(120, -310), KnifeAt = new(-405, -345),
    };
    readonly PattyBurgerGame game;
    readonly Thing Bun;
    readonly Image Whole, Top, Bottom, Spotlight;

    public Sawing(PattyBurgerGame game) : base(game, star, Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber)
    {
        this.game = game;
        Bun = new(this, 120, -190, order: 3);
        (Bottom, Top) = (new Item(Bun, Mains.BunBottom, 0, -50, 420), new Item(Bun, Mains.BunTop, 0, 40, 420));
        Whole = new(Bun, Mains.Bun, width: 430, order: 1);
        Spotlight = new(this, Pictures.Spotlight, width: 1920, order: -1) { Opacity = 0, LetsPressesThrough = true };
        ComeLater(Bun);
    }

    protected override Task Steps()
    {
        game.Hat.Listen();
        return base.Steps();
    }

    protected override Task Done(Vessel bowl) => game.Hat.PopUp();

    /// <summary>The knife hangs in the air and saws by itself. Then the halves float apart, and both take a bow.</summary>
    protected override async Task Finish()
    {
        Leave(Bowls);
        Stand(pipkin: -480);
        await Bun.DropIn();
        await Board.Knife.DroppedOn(Bun).Saying(Voices.CutIt);
        await Game.ListenTo(SawByMagic);
    }

    async Task SawByMagic()
    {
        Spotlight.FadeTo(1, 0.5f);
        Alongside(Game.Pipkin.Wave());
        Game.Play(Effects.DrumRoll);
        for (var i = 0; i < 7; i++)
        {
            await Board.Knife.Reach(Bun.ToScene(220 - 72 * i, i % 2 == 0 ? 130 : 90), new(0, -0.2f * Board.Knife.Height), turn: 12, seconds: 0.34f);
            if (i % 2 == 1) Game.Play(Effects.SawCut);
            Game.Celebration.Burst(Board.Knife.Place, 4);
        }
        Board.Knife.Leave();
        Whole.IsVisible = false;
        Game.Play(Effects.Cymbal);
        Game.Celebration.Burst(Bun.Place, 50);
        Bottom.MoveTo(-600, -60, 1);
        await Top.MoveTo(520, -40, 1);
        Spotlight.FadeTo(0, 0.5f);
        Game.Play(Effects.Clap);
        Alongside(Bow());
    }

    async Task Bow()
    {
        foreach (var lean in (int[])[24, 0, 24, 0])
        {
            Bottom.TurnTo(lean, 0.35f);
            await Top.TurnTo(-lean, 0.35f);
        }
    }
}
