namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Four vegetables are cut by hand, and the bun by magic.</summary>
sealed class Sawing : Panel
{
    readonly PattyBurgerGame game;
    readonly KnifeBoard Board;
    readonly (Food Food, Vessel Bowl, Sound Name)[] Vegetables;
    readonly Thing Bun;
    readonly Image Whole, Top, Bottom, Wand;

    public Sawing(PattyBurgerGame game) : base(game)
    {
        this.game = game;
        Board = new(this, 0, -310, 620, 430, -290);
        Vegetables =
        [
            Lay(-790, -130, 210, Voices.Tomato, Art.Vegetables.Tomato, Art.Vegetables.TomatoCut1, Art.Vegetables.TomatoCut2, Art.Vegetables.TomatoChopped),
            Lay(-790, -370, 230, Voices.Chili, Art.Vegetables.ChiliRed, Art.Vegetables.ChiliRedCut1, Art.Vegetables.ChiliRedCut2, Art.Vegetables.ChiliRedChopped),
            Lay(790, -130, 200, Voices.Onion, Art.Vegetables.Onion, Art.Vegetables.OnionCut1, Art.Vegetables.OnionCut2, Art.Vegetables.OnionChopped),
            Lay(790, -370, 280, Voices.Cucumber, Art.Vegetables.Cucumber, Art.Vegetables.CucumberCut1, Art.Vegetables.CucumberCut2, Art.Vegetables.CucumberChopped),
        ];
        Bun = new(this, 0, -190, order: 3);
        (Bottom, Top) = (new(Bun, Mains.BunBottom, 0, -50, 420), new(Bun, Mains.BunTop, 0, 40, 420));
        Whole = new(Bun, Mains.Bun, width: 430, order: 1);
        Wand = new(Game.Pipkin, Pictures.Wand, -140, 10, 170, order: 3) { IsVisible = false, Turn = 120 };
        Wait(Board, Board.Knife, Bun);
        foreach (var (_, bowl, _) in Vegetables) Wait(bowl);
    }

    (Food, Vessel, Sound) Lay(float x, float y, float width, Sound name, Picture whole, params Picture[] looks)
    {
        var bowl = new Vessel(this, Ware.SmallBowlWhite, x, y, 290);
        return (new(bowl.Inside, whole, 0, 70, width) { Looks = looks }, bowl, name);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -250));
        await Enter([Board, Board.Knife, .. Vegetables.Select(static vegetable => vegetable.Bowl)]);
        foreach (var (food, bowl, name) in Vegetables)
        {
            await Board.Cuts(food, bowl, name);
            Cheer(bowl);
            Alongside(game.Hat.PopUp());
        }
        await Leave([.. Vegetables.Select(static vegetable => vegetable.Bowl)]);
        await Bun.DropIn();
        await Board.Knife.DroppedOn(Bun).Saying(Voices.CutIt);
        await Saw();
        await Next();
    }

    /// <summary>The knife hangs in the air and saws by itself. Then the halves float apart, and both take a bow.</summary>
    async Task Saw()
    {
        Game.App.PlayMusic(null);
        (Wand.IsVisible, Wand.Opacity) = (true, 1);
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
        for (var i = 0; i < 2; i++)
        {
            Alongside(Bottom.TurnTo(24, 0.35f));
            await Top.TurnTo(-24, 0.35f);
            Alongside(Bottom.TurnTo(0, 0.3f));
            await Top.TurnTo(0, 0.3f);
        }
        Game.App.PlayMusic(Sounds.Music.Kitchen);
        Alongside(Wand.FadeTo(0));
    }
}
