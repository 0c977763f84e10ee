namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>A cream perm, candy curlers and a toffee clip. After each, a look in the mirror: left, and right.</summary>
sealed class Hairdressing : Panel
{
    static readonly Palette[] creams = [Palette.White, Palette.Pink, Palette.Butter];
    static readonly Picture[] looks = [Sweets.CupcakeCreamWhite, Sweets.CupcakeCreamPink, Sweets.CupcakeCreamYellow];
    readonly CreamCupcakeGame game;
    readonly Dispenser Dryer;
    readonly Tray Machines, Curlers, Clips;
    readonly Image Mirror, Reflection;

    public Hairdressing(CreamCupcakeGame game) : base(game)
    {
        this.game = game;
        Dryer = new(this, 0, 700, Layers.Controls - 2);
        Machines = new(this, [.. creams.Select(Dispenser.Tank)], size: 170) { Goal = game.Client, StepsAside = true };
        Curlers = new(this, [Sweets.CandyGumdropRed, Sweets.CandyHeartPurple, Sweets.CandyStarYellow, Sweets.CandyButtonGreen]) { Goal = game.Client };
        Clips = new(this, [Sweets.CandyLollipop, Sweets.WaferRoll, Sweets.CandyCane, Sweets.Cherry]) { Goal = game.Client };
        foreach (var tray in (Tray[])[Machines, Curlers, Clips]) tray.Lock(last: 1);
        Mirror = new(this, Pictures.Mirror, 330, -60, 230, order: 6);
        Reflection = new(Mirror, Sweets.CupcakeCreamPink, 0, 62, 118, order: 1);
        Wait(Mirror);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(Game.Guest.SlideTo(x: 480));
        await Fetch(0, -349, scale: 0.9f);
        var client = game.Client;
        await After(0.8f);
        client.Shivers = false;
        var cream = new Image(client, looks[0], width: Client.Wide, order: 6) { Fill = 0, FillFrom = FillFrom.Bottom, LetsPressesThrough = true };
        Layer[] curlers = [.. new[] { (-78, 42), (80, 36), (-44, 108), (50, 104), (0, 60) }.Select(place => new Layer(client, place.Item1, place.Item2, 62, order: 8))];
        var clip = new Layer(client, 52, 176, 130, order: 9);

        await using (await Machines.TryOn(choice => Perm(cream, choice.Index))) await Tick();
        await using (await Curlers.TryOn(choice => choice.FlyTo(curlers))) await Tick();
        await using (await Clips.TryOn(choice => choice.FlyTo(clip))) await Tick();
        await ShowMirror(cream.Picture);
        await Next(withCamera: true);
    }

    /// <summary>The machine comes down like a hair dryer, hums, and leaves a perfect curl.</summary>
    async Task Perm(Image cream, int index)
    {
        (cream.Picture, Dryer.Colour) = (looks[index], creams[index]);
        Game.Play(Effects.WhooshIn);
        await Dryer.MoveTo(0, 270, 0.5f, ease: Ease.Back);
        await Dryer.Pipe(cream);
        Alongside(Dryer.MoveTo(0, 800, 0.4f, ease: Ease.In));
        Alongside(game.Client.Smile());
    }

    async Task ShowMirror(Picture hairdo)
    {
        Reflection.Picture = hairdo;
        Mirror.Position = new(360, -80);
        await Mirror.PopUp();
        foreach (var x in new[] { 330, -330 })
        {
            await Mirror.MoveTo(x, -80, 0.45f, ease: Ease.InOut);
            await game.Client.TurnTo(x > 0 ? -9 : 9, 0.25f);
            Game.Play(Effects.Sparkle);
            await After(0.35f);
        }
        Alongside(game.Client.TurnTo(0, 0.2f));
        Alongside(game.Client.Smile());
        await Mirror.ScaleTo(0, 0.2f);
        (Mirror.IsVisible, Mirror.Scale) = (false, Vector2.One);
    }
}
