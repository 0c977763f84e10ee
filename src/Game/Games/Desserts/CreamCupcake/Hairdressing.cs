namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>A cream perm, candy curlers and a toffee clip. After each, a look in the mirror: left, and right.</summary>
sealed class Hairdressing : Panel<CreamCupcakeGame>
{
    static readonly Palette[] creams = [Palette.White, Palette.Pink, Palette.Butter];
    static readonly Picture[] looks = [Sweets.CupcakeCreamWhite, Sweets.CupcakeCreamPink, Sweets.CupcakeCreamYellow];
    readonly Dispenser dryer;
    readonly Tray machines, curlers, clips;

    public Hairdressing(CreamCupcakeGame game) : base(game)
    {
        dryer = new(this, 0, 700, Layers.Controls - 2);
        machines = new(this, [.. creams.Select(Dispenser.Tank)], Comb.With(creams.Length, size: 134)) { Goal = Game.Client };
        curlers = new(this, [Sweets.CandyGumdropRed, Sweets.CandyHeartPurple, Sweets.CandyStarYellow, Sweets.CandyButtonGreen], Comb.With(4)) { Goal = Game.Client };
        clips = new(this, [Sweets.CandyLollipop, Sweets.WaferRoll, Sweets.CandyCane, Sweets.Cherry], Comb.With(4)) { Goal = Game.Client };
        foreach (var tray in (Tray[])[machines, curlers, clips]) tray.Lock(last: 1);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560, guest: 480);
        await Fetch(0, -349, scale: 0.9f);
        var client = Game.Client;
        client.Shivers = false;
        var cream = new Image(client, looks[0], width: Client.Wide, order: 6) { Fill = 0, FillFrom = FillFrom.Bottom };
        var curlers = new Garnish(cream, 62, (-78, 42), (80, 36), (-44, 108), (50, 104), (0, 60)) { ComesTogether = true };
        var clip = new Layer(client, 6, 236, 130, order: 5);

        await using (await machines.TryOn(choice => Perm(cream, choice.Index))) await Tick();
        Game.App.ShowInterstitial();
        Alongside(client.LookInMirror(Game.Guest));
        await using (await this.curlers.TryOn(curlers.Lay)) await Tick();
        Alongside(client.LookInMirror(Game.Pipkin));
        await using (await clips.TryOn(choice => choice.FlyTo(clip))) await Tick();
        await Task.WhenAll(client.LookInMirror(Game.Guest), client.LookInMirror(Game.Pipkin));
        await Next(withCamera: true);
    }

    /// <summary>The machine comes down like a hair dryer, hums, and leaves a perfect curl.</summary>
    async Task Perm(Image cream, int index)
    {
        (cream.Picture, dryer.Colour) = (looks[index], creams[index]);
        Play(Effects.WhooshIn);
        machines.StepAside();
        await dryer.MoveTo(0, 270, 0.35f, ease: Ease.Back);
        await dryer.Pipe(cream, seconds: 1.6f);
        dryer.MoveTo(0, 800, 0.4f, ease: Ease.In);
        machines.ComeBack();
        Alongside(Game.Client.Smile());
    }
}
