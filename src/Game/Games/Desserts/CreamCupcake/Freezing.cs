namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>The tray goes into the freezer. Five cupcakes hop out of it with chattering teeth, onto a dry tray, and one of them is chosen.</summary>
sealed class Freezing : Panel<CreamCupcakeGame>
{
    const float Small = 0.46f;
    readonly Freezer freezer;
    readonly Item tin, last;
    readonly Client[] clients;

    public Freezing(CreamCupcakeGame game) : base(game)
    {
        freezer = new(this, 520, -40) { Meanwhile = Rise };
        tin = new(this, Vessels.BakingTray, -330, -262, 840);
        last = new(this, Vessels.TrayTeal, -330, -290, 980);
        clients = [.. CreamCupcakeGame.Papers.Select((paper, i) => new Client(tin, paper, PlaceOf(i).X, PlaceOf(i).Y) { Scale = new(Small) })];
        ComeLater(freezer, last);
    }

    static Vector2 PlaceOf(int number) => new((number - 2) * 135, 40 + 36 * (number % 2));

    protected override async Task Steps()
    {
        foreach (var client in clients) client.Flavour = Game.Flavour;
        Stand(pipkin: -560, guest: -120);
        await freezer.Enter();
        await freezer.Takes([tin], isOpened: false);
        await freezer.Door.Closed();
        Alongside(last.Enter());
        await freezer.TurnedOn();
        await freezer.Work();
        foreach (var client in clients) client.Shivers = true;
        Play(Effects.Squeak);
        Alongside(freezer.TurnOff());
        await freezer.Door.Move(isOpen: true);
        await HopOut();
        freezer.Leave();
        last.SlideTo(x: 0);
        var chosen = await OneOf(clients).Pressed().Saying(Voices.ChooseOne);
        Call(chosen);
        await using (Allow(OneOf(clients).Pressed(), client => Call(chosen = client))) await Next();
        Game.Client = new(Dish, chosen.Paper, 0, 230) { Flavour = Game.Flavour, Shivers = true };
        Alongside(Game.Client.Rise(0));
    }

    /// <summary>Next, please! This one steps forward, and the others wait.</summary>
    void Call(Client chosen)
    {
        Game.Stored.Set("cup", Array.IndexOf(clients, chosen));
        foreach (var client in clients) client.ScaleTo(client == chosen ? 1.25f * Small : Small, 0.3f, ease: Ease.Back);
        chosen.Hop(120);
        Game.Pipkin.Cheer();
        Game.Celebration.Burst(chosen.Place);
    }

    Task Rise() => InARow(clients, 0.3f, static client => client.Rise(1.2f));

    /// <summary>One by one: this tray isn't as cold.</summary>
    Task HopOut() => InARow(clients.Index(), 0.1f, client =>
        client.Item.JumpOnto(last, PlaceOf(client.Index).X, PlaceOf(client.Index).Y, scale: Small, height: 200));
}
