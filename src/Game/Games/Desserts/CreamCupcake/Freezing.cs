namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>The tray goes into the freezer. Five cupcakes hop out of it with chattering teeth, onto a dry tray, and one of them is chosen.</summary>
sealed class Freezing : Panel<CreamCupcakeGame>
{
    const float Small = 0.46f;
    readonly Freezer Freezer;
    readonly Item Tin, Last;
    readonly Client[] Clients;

    public Freezing(CreamCupcakeGame game) : base(game)
    {
        Freezer = new(this, 520, -40) { Meanwhile = Rise };
        Tin = new(this, Vessels.BakingTray, -330, -262, 840);
        Last = new(this, Vessels.TrayTeal, -330, -290, 820);
        Clients = [.. CreamCupcakeGame.Papers.Select((paper, i) => new Client(Tin, paper, PlaceOf(i).X, PlaceOf(i).Y) { Scale = new(Small) })];
        ComeLater(Freezer, Last);
    }

    static Vector2 PlaceOf(int number, float apart = 135) => new((number - 2) * apart, 40 + 36 * (number % 2));

    protected override async Task Steps()
    {
        foreach (var client in Clients) client.Flavour = Game.Flavour;
        Stand(pipkin: -560, guest: -120);
        await Freezer.Enter();
        await Freezer.Takes([Tin], isOpened: false);
        await Freezer.Door.Closed();
        Alongside(Last.Enter());
        await Freezer.TurnedOn();
        await Freezer.Work();
        foreach (var client in Clients) client.Shivers = true;
        Game.Play(Effects.Squeak);
        Alongside(Freezer.TurnOff());
        await Freezer.Door.Move(isOpen: true);
        await HopOut();
        Freezer.Leave();
        Last.SlideTo(x: 0);
        var chosen = await OneOf(Clients).Pressed().Saying(Voices.ChooseOne);
        Call(chosen);
        await using (Allow(OneOf(Clients).Pressed(), client => Call(chosen = client))) await Next();
        Game.Client = new(Dish, chosen.Paper, 0, 230) { Flavour = Game.Flavour, Shivers = true };
        Alongside(Game.Client.Rise(0));
    }

    /// <summary>Next, please! This one steps forward, and the others wait.</summary>
    void Call(Client chosen)
    {
        Game.Stored.Set("cup", Array.IndexOf(Clients, chosen));
        foreach (var client in Clients) client.ScaleTo(client == chosen ? 1.25f * Small : Small, 0.3f, ease: Ease.Back);
        chosen.Hop(120);
        Game.Pipkin.Cheer();
        Game.Celebration.Burst(chosen.Place);
    }

    Task Rise() => InARow(Clients, 0.3f, static client => client.Rise(1.2f));

    /// <summary>One by one: this tray isn't as cold.</summary>
    Task HopOut() => InARow(Clients.Index(), 0.1f, client =>
        client.Item.JumpOnto(Last, PlaceOf(client.Index, apart: 115).X, PlaceOf(client.Index).Y + 25, scale: Small, height: 200));
}
