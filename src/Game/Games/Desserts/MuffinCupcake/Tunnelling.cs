namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>The child opens the tunnel, pushes the train in, shuts it and turns the signal red. At green out it steams with a muffin in every wagon.</summary>
sealed class Tunnelling(MuffinCupcakeGame game) : Panel<MuffinCupcakeGame>(game)
{
    const float Inside = 1295;                       // two wagons stand behind the tunnel's windows

    protected override async Task Steps()
    {
        var tunnel = new Tunnel(this, 640, -174);
        var train = Game.Train;
        Stand(pipkin: -560);
        Game.Guest.MoveTo(-150, 150);
        train.PutOn(this, -420, 0);
        train.Order = 4;
        var first = await Any(OneOf(tunnel.Parts).Pressed(), train.DroppedOn(tunnel).TakesBack()).Saying(Voices.OpenIt);
        await tunnel.Roll(isOpen: true);
        if (first != train) await train.DroppedOn(tunnel).Saying(Voices.PutItIn);
        await train.SlideTo(x: Inside, 0.6f, ease: Ease.In);
        await OneOf(tunnel.Parts).Pressed().Saying(Voices.CloseIt);
        await tunnel.Roll(isOpen: false);
        await tunnel.TurnedOn(Voices.BakeIt);
        foreach (var wagon in train.Wagons) Alongside(wagon.Cup.Rise(Machine.Seconds));
        Alongside(Game.Guest.Jump());
        using (Allow(tunnel.Front.Pressed().TakesBack(), tunnel.Toot)) await tunnel.Work();
        await tunnel.TurnedOff();
        await tunnel.Roll(isOpen: true);
        train.Whistle();
        tunnel.GoAway();
        await train.SlideTo(x: 0, 1.2f, ease: Ease.InOut);
        Cheer(train);
        train.PutOn(Game);
    }

    // The muffins are chosen from where the train stops.
    protected internal override bool EndsBehindCurtain => false;
}
