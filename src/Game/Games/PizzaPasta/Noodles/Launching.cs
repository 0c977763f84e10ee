namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>The chopper shoots one vegetable after the other into the night, and each bursts in its own colour. One piece always lands in the frog's mouth.</summary>
sealed class Launching : Panel
{
    const int Pieces = 15;
    const float Left = -250;                         // where the launcher stands
    readonly Image Launcher, Fuse;
    readonly Item Plate;
    readonly Tray Tray;
    readonly Image Whole;
    int Loaded;
    readonly Particles[] Bursts;

    public Launching(NoodlesGame game) : base(game)
    {
        _ = new Image(Launcher = new(this, Pictures.Launcher, Left, -220, 370, order: 3), Interface.Shadow, 0, -170, 400, order: -1) { LetsPressesThrough = true };
        Fuse = new(Launcher, Pictures.FuseOff, 0, -155, 110, order: 2);
        Plate = new(this, Vessels.PlateBlue, 330, -330, 640);
        Tray = new(this, [.. Firework.All.Select(static firework => firework.Whole)]) { Key = "vegInd", Goal = Launcher };
        Whole = new(Launcher, Firework.All[0].Whole, width: 190, order: -1) { IsVisible = false };
        Bursts = [.. Firework.All.Select(firework => new Particles(this, firework.Burst, order: -1))];
        Wait(Launcher, Plate);
    }

    Invitation<Image> Lit => OneOf<Image>([Fuse, Launcher]).Pressed();

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -660));
        Alongside(Game.Guest.SlideTo(x: 660));
        await Enter(Launcher, Plate);
        while (Tray.Left.Any())
        {
            await using (await Tray.TryOn(Load)) await Lit.Saying(Voices.PressIt).Quietly();
            Tray.Choices[Loaded].Tick();
            Whole.IsVisible = false;
            await using (Allow(Lit.TakesBack(), () => Rocket(Loaded)))
                await Fire(Firework.All[Loaded], Bursts[Loaded]);
        }
        for (var i = 0; i < 2 * Bursts.Length; i++)
        {
            Alongside(Rocket(i % Bursts.Length));
            await After(0.1f);
        }
        Cheer(Plate);
        await Next();
    }

    /// <summary>It sticks out at the top until it is lit.</summary>
    async Task Load(TrayChoice vegetable)
    {
        Loaded = vegetable.Index;
        Game.Say(Firework.All[Loaded].Name);
        (Whole.Picture, Whole.Position, Whole.IsVisible) = (vegetable.Picture, Launcher.ToLocal(vegetable.Start), true);
        Game.Play(Effects.WhooshOut);
        await Whole.MoveTo(0, 205, 0.4f, ease: Ease.In);
        Game.Play(Effects.DropSoft);
        await Launcher.Squash();
    }

    async Task Fire(Firework firework, Particles burst)
    {
        var flights = new List<Task>();
        for (var i = 0; i < Pieces; i++)
        {
            Game.Play(Effects.Pop);
            Alongside(Launcher.Squash(0.06f, 0.2f));
            flights.Add(Fly(firework.Piece, burst, isLast: i == Pieces - 1, i));
            await After(0.13f);
        }
        await Task.WhenAll(flights);
    }

    /// <summary>Whoever can't get enough of the button gets one more, for nothing.</summary>
    async Task Rocket(int colour)
    {
        var place = Sky();
        Game.Play(Effects.Thwip);
        var rocket = new Image(this, Interface.Sparkle, Left, -40, 70, order: -1);
        await rocket.MoveTo(place, 0.4f);
        rocket.Remove();
        Game.Play(Effects.StarBurst);
        Bursts[colour].Burst(28, place);
    }

    Vector2 Sky() => new(Game.Loop.Random.Next(-620, 860), Game.Loop.Random.Next(310, 480));

    async Task Fly(Picture picture, Particles burst, bool isLast, int number)
    {
        var random = Game.Loop.Random;
        var piece = new Image(this, picture, Left, -40, 84, order: -1);
        Alongside(piece.TurnTo(random.Next(300, 900), 1.3f));
        await piece.MoveTo(Sky(), 0.45f);
        burst.Burst(14, piece.Position);
        if (number % 3 == 0) Game.Play(Effects.StarBurst);
        if (isLast)
        {
            piece.Order = 4;
            Game.Guest.OpenMouth(1.2f);
            await piece.JumpTo(ToLocal(Game.Guest.Mouth), 60, 0.7f);
            Game.Play(Effects.Gulp);
            piece.Remove();
            Game.Guest.Cheer();
            return;
        }
        piece.PutOn(Plate);
        piece.Order = 10 + number;
        await piece.JumpTo(new(random.Next(-170, 170), random.Next(10, 90)), 40, 0.6f);
        Game.Play(Effects.DropSoft);
    }
}
