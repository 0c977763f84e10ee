namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Green light! The child pushes the train into the tunnel, and out it steams with a muffin in every wagon.</summary>
sealed class Tunnelling : Panel
{
    const float Inside = 1500;
    readonly MuffinCupcakeGame game;
    readonly Tunnel Tunnel;

    public Tunnelling(MuffinCupcakeGame game) : base(game)
    {
        this.game = game;
        Tunnel = new(this, 640, -160);
    }

    protected override async Task Steps()
    {
        var train = game.Train;
        Stand(pipkin: -560);
        Alongside(Game.Guest.MoveTo(-150, 150));
        train.PutOn(this, -420, 0);
        train.Order = 4;
        // Who pushes at once has green light at once.
        var first = await Any(Tunnel.Switch.Pressed(), train.DroppedOn(Tunnel)).Saying(Voices.BakeIt);
        Alongside(Tunnel.TurnOn());
        if (first != train) await train.DroppedOn(Tunnel).Saying(Voices.PutItIn);
        train.IsOnTop = false;
        await train.SlideTo(x: Inside, 0.7f, ease: Ease.In);
        foreach (var wagon in train.Wagons) Alongside(wagon.Bake(Machine.Seconds));
        Alongside(Game.Guest.Jump());
        using (Allow(Tunnel.Front.Pressed().TakesBack(), Tunnel.Toot)) await Tunnel.Work();
        Alongside(Tunnel.TurnOff());
        train.Whistle();
        await train.SlideTo(x: -360, 1.1f, ease: Ease.InOut);
        Cheer(train);
        await Next();
        train.PutOn(Game);
    }
}
