namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>The child opens the tunnel, pushes the train in, shuts it and turns the signal red. At green out it steams with a muffin in every wagon.</summary>
sealed class Tunnelling(MuffinCupcakeGame game) : Panel<MuffinCupcakeGame>(game)
{
    const float Way = 1300, Inside = 125;             // so far they follow the train, until each wagon stands behind a window

    protected override async Task Steps()
    {
        var tunnel = new Tunnel(this, 1117, -174);
        var train = Game.Train;
        Stand(pipkin: -420);
        Game.Guest.MoveTo(0, 150);
        train.PutOn(this, -290, 0);
        train.Order = 4;
        var first = await Any(OneOf(tunnel.Parts).Pressed(), train.DroppedOn(tunnel).TakesBack()).Saying(Voices.OpenIt);
        await tunnel.Roll(isOpen: true);
        if (first != train) await train.DroppedOn(tunnel).Saying(Voices.PutItIn);
        tunnel.Pass(-Way, 0.6f);
        Game.Guest.SlideTo(x: 330, 0.6f);
        await train.SlideTo(x: Inside, 0.6f, ease: Ease.In);
        await OneOf(tunnel.Parts).Pressed().Saying(Voices.CloseIt);
        await tunnel.Roll(isOpen: false);
        await tunnel.TurnedOn(Voices.BakeIt);
        foreach (var wagon in train.Wagons) Alongside(wagon.Cup.Rise(Machine.Seconds));
        Alongside(Game.Guest.Jump());
        train.Rattle();
        using (Allow(tunnel.Front.Pressed().TakesBack(), train.Rattle)) await tunnel.Work();
        await tunnel.TurnedOff();
        await tunnel.Roll(isOpen: true);
        train.Whistle();
        tunnel.Pass(2 * Way, 1.2f);
        await train.SlideTo(x: 0, 1.2f, ease: Ease.InOut);
        Cheer(train);
        train.PutOn(Game);
    }

    // The muffins are chosen from where the train stops.
    protected internal override bool EndsBehindCurtain => false;
}
