namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>The child opens the tunnel, pushes the train in, shuts it and gives green light. Out it steams with a muffin in every wagon.</summary>
sealed class Tunnelling : Panel<MuffinCupcakeGame>
{
    readonly Tunnel Tunnel;

    public Tunnelling(MuffinCupcakeGame game) : base(game)
    {
        Tunnel = new(this, 640, -160);
    }

    protected override async Task Steps()
    {
        var train = Game.Train;
        Stand(pipkin: -560);
        Alongside(Game.Guest.MoveTo(-150, 150));
        train.PutOn(this, -420, 0);
        train.Order = 4;
        var first = await Any(OneOf(Tunnel.Parts).Pressed(), train.DroppedOn(Tunnel).TakesBack()).Saying(Voices.OpenIt);
        await Tunnel.Roll(isOpen: true);
        if (first != train) await train.DroppedOn(Tunnel).Saying(Voices.PutItIn);
        train.IsOnTop = false;
        await train.SlideTo(x: 1500, 0.6f, ease: Ease.In);
        await OneOf(Tunnel.Parts).Pressed().Saying(Voices.CloseIt);
        await Tunnel.Roll(isOpen: false);
        await Tunnel.TurnedOn(Voices.BakeIt);
        foreach (var wagon in train.Wagons) Alongside(wagon.Cup.Rise(Machine.Seconds));
        Alongside(Game.Guest.Jump());
        using (Allow(Tunnel.Front.Pressed().TakesBack(), Tunnel.Toot)) await Tunnel.Work();
        await Tunnel.TurnedOff();
        await Tunnel.Roll(isOpen: true);
        train.Whistle();
        Tunnel.GoAway();
        await train.SlideTo(x: 0, 1.2f, ease: Ease.InOut);
        Cheer(train);
        train.PutOn(Game);
    }

    // The muffins are chosen from where the train stops.
    protected internal override bool EndsBehindCurtain => false;
}
