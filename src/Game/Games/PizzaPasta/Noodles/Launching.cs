namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>The chopper shoots one vegetable after the other into the night. One piece always lands in the frog's mouth.</summary>
sealed class Launching : Panel
{
    const int Pieces = 15;
    static readonly Spray sparks = Sprays.Stars with { Width = (44, 14), Speed = (160, 520), Gravity = 420 };
    readonly Image Launcher, Fuse;
    readonly Item Plate;
    readonly Tray Tray;
    readonly Particles Sparks;
    readonly StoredValues Stored;

    public Launching(NoodlesGame game) : base(game)
    {
        Launcher = new(this, Pictures.Launcher, -430, -220, 370, order: 3);
        Fuse = new(Launcher, Pictures.FuseOff, 0, -155, 110, order: 2);
        Plate = new(this, Vessels.PlateBlue, 330, -330, 640);
        Tray = new(this, [.. Firework.All.Select(static firework => firework.Whole)]);
        Sparks = new(this, sparks, order: Layers.Controls - 1);
        Stored = game.App.Backstage.Stored;
        Wait(Launcher, Plate);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -120));
        Alongside(Game.Guest.SlideTo(x: 640));
        await Enter(Launcher, Plate);
        while (Tray.Left.Any())
        {
            var choice = await Tray.Choose();
            choice.Tick();
            Stored.Ints.Set("vegInd", choice.Index);
            var firework = Firework.All[choice.Index];
            Game.Say(firework.Name);
            await Load(firework);
            await Fuse.Pressed().Saying(Voices.PressIt).Quietly();
            await Fire(firework);
        }
        Cheer(Plate);
        await Next();
    }

    async Task Load(Firework firework)
    {
        var whole = new Image(this, firework.Whole, -430, 300, 190, order: 2);
        Game.Play(Effects.WhooshOut);
        await whole.MoveTo(-430, -120, 0.5f, ease: Ease.In);
        Game.Play(Effects.DropSoft);
        whole.Remove();
        await Launcher.Squash();
    }

    async Task Fire(Firework firework)
    {
        var flights = new List<Task>();
        for (var i = 0; i < Pieces; i++)
        {
            Game.Play(Effects.Pop);
            Alongside(Launcher.Squash(0.06f, 0.2f));
            flights.Add(Fly(firework.Piece, isLast: i == Pieces - 1, i));
            await After(0.16f);
        }
        await Task.WhenAll(flights);
    }

    async Task Fly(Picture picture, bool isLast, int number)
    {
        var random = Game.Loop.Random;
        var piece = new Image(this, picture, -430, -40, 74, order: 4);
        Alongside(piece.TurnTo(random.Next(300, 900), 1.3f));
        await piece.MoveTo(random.Next(-420, 560), random.Next(330, 480), 0.45f);
        Sparks.Burst(7, piece.Position);
        if (number % 4 == 0) Game.Play(Effects.StarBurst);
        if (isLast)
        {
            Game.Guest.OpenMouth(1.2f);
            await piece.JumpTo(ToLocal(Game.Guest.Mouth), 60, 0.7f);
            Game.Play(Effects.Gulp);
            piece.Remove();
            Game.Guest.Cheer();
            return;
        }
        piece.PutOn(Plate);
        piece.Order = 10 + number;
        await piece.JumpTo(new(random.Next(-200, 200), random.Next(30, 110)), 40, 0.6f);
        Game.Play(Effects.DropSoft);
    }
}
