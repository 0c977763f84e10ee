namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Four vegetables are cut by hand, and the bun by magic.</summary>
sealed class Sawing : SlicingTable
{
    readonly PattyBurgerGame game;
    readonly Thing Bun;
    readonly Image Whole, Top, Bottom, Wand;

    public Sawing(PattyBurgerGame game) : base(game, Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber)
    {
        this.game = game;
        Bun = new(this, 0, -190, order: 3);
        (Bottom, Top) = (new(Bun, Mains.BunBottom, 0, -50, 420), new(Bun, Mains.BunTop, 0, 40, 420));
        Whole = new(Bun, Mains.Bun, width: 430, order: 1);
        Wand = new(Game.Pipkin, Pictures.Wand, -140, 10, 170, order: 3) { IsVisible = false, Turn = 120 };
        Wait(Bun);
    }

    protected override Task Done(Vessel bowl)
    {
        Alongside(game.Hat.PopUp());
        return Task.CompletedTask;
    }

    /// <summary>The knife hangs in the air and saws by itself. Then the halves float apart, and both take a bow.</summary>
    protected override async Task Finish()
    {
        await Bun.DropIn();
        await Board.Knife.DroppedOn(Bun).Saying(Voices.CutIt);
        Game.App.PlayMusic(null);
        Wand.IsVisible = true;
        Alongside(Game.Pipkin.Wave());
        Game.Play(Effects.DrumRoll);
        for (var i = 0; i < 7; i++)
        {
            await Board.Knife.Reach(Bun.ToScene(220 - 72 * i, i % 2 == 0 ? 130 : 90), new(0, -0.2f * Board.Knife.Height), turn: 12, seconds: 0.32f);
            if (i % 2 == 1) Game.Play(Effects.SawCut);
            Game.Celebration.Burst(Board.Knife.Place, 4);
        }
        Alongside(Board.Knife.Leave());
        Whole.IsVisible = false;
        Game.Play(Effects.Cymbal);
        Game.Celebration.Burst(Bun.Place, 50);
        Alongside(Bottom.MoveTo(-210, 70, 1));
        await Top.MoveTo(210, 130, 1);
        Game.Play(Effects.Clap);
        for (var i = 0; i < 2; i++) await Bow();
        Game.App.PlayMusic(Sounds.Music.Kitchen);
        Wand.IsVisible = false;
    }

    async Task Bow()
    {
        Alongside(Bottom.TurnTo(24, 0.35f));
        await Top.TurnTo(-24, 0.35f);
        Alongside(Bottom.TurnTo(0, 0.3f));
        await Top.TurnTo(0, 0.3f);
    }
}
