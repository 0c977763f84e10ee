namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>The tray goes into the freezer. Five cupcakes come out with chattering teeth, and one of them is chosen.</summary>
sealed class Freezing : Panel
{
    static readonly Palette[] colours = [Palette.Pink, Palette.Sky, Palette.Butter, Palette.Plum, Palette.Leaf];
    readonly CreamCupcakeGame game;
    readonly Freezer Freezer;
    readonly Item Tin;
    readonly Client[] Clients;

    public Freezing(CreamCupcakeGame game) : base(game)
    {
        this.game = game;
        Freezer = new(this, 520, -40);
        Tin = new(this, Vessels.BakingTray, -330, -262, 840);
        Clients = [.. colours.Select((colour, i) => new Client(Tin, colour, -270 + 135 * i, 40 + 36 * (i % 2)) { Scale = new(0.46f), Shivers = false })];
        Wait(Freezer);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(Game.Guest.SlideTo(x: -120));
        await Freezer.Enter();
        await Freezer.Bakes(Tin, ByHand.Shut | ByHand.TurnedOn);
        foreach (var client in Clients) client.Shivers = true;
        Game.Play(Effects.Squeak);
        Alongside(Freezer.Leave());
        Alongside(Tin.SlideTo(x: 0));
        var chosen = await OneOf(Clients).Pressed().Saying(Voices.ChooseOne);
        await chosen.Hop(120);
        game.Client = new(Dish, chosen.Colour, 0, 230) { Shivers = true };
        Cheer(chosen);
        await Next();
    }
}
