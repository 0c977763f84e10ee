namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>
/// The child opens the tunnel, pushes the train in, shuts it and turns the signal red. At green out it steams with a muffin in every wagon. Meanwhile friends sit on the
/// roof, and that gets hot.
/// </summary>
sealed class Tunnelling(MuffinCupcakeGame game) : Panel<MuffinCupcakeGame>(game)
{
    const float Way = 1225, Inside = 200;             // so far they follow the train, until each wagon stands behind a window
    const float Roof = 255;                          // where somebody is who sits there
    bool isHot = true;

    protected override async Task Steps()
    {
        var tunnel = new Tunnel(this, 1117, -174);
        var train = Game.Train;
        Stand(pipkin: -420);
        Game.Guest.MoveTo(0, 150);
        train.PutOn(this, -290, 0);
        train.Order = 4;
        var first = await Any(OneOf(tunnel.Parts).Pressed(), train.DroppedOn(tunnel).TakesBack()).Saying(Voices.OpenIt).ShownAtOnce();
        Alongside(Game.WaveThrough());
        await tunnel.Roll(isOpen: true);
        if (first != train) await train.DroppedOn(tunnel).Saying(Voices.PutItIn);
        Alongside(InARow(train.Wagons, 0.12f, wagon => Game.Punch(wagon.Place)));
        tunnel.Pass(-Way, 0.6f);
        Alongside(Game.Pipkin.GetOn(tunnel.Front, new(-240, Roof), 0.75f, order: -2));
        Alongside(Game.Guest.GetOn(tunnel.Front, new(470, Roof), 0.75f, order: -2));
        await train.SlideTo(x: Inside, 0.6f, ease: Ease.In);
        await OneOf(tunnel.Parts).Pressed().Saying(Voices.CloseIt);
        await tunnel.Roll(isOpen: false);
        await tunnel.TurnedOn(Voices.BakeIt);
        foreach (var wagon in train.Wagons) Alongside(wagon.Cup.Rise(Machine.Seconds));
        train.Rattle();
        Alongside(Dance());
        using (Allow(tunnel.Front.Pressed().TakesBack(), train.Rattle)) await tunnel.Work();
        isHot = false;
        await tunnel.TurnedOff();
        await tunnel.Roll(isOpen: true);
        train.Whistle();
        foreach (var (friend, x) in new[] { (Game.Pipkin, -420), (Game.Guest, 330) }) Alongside(friend.GetOn(Game, new(x, 150), 1, Layers.Friends));
        tunnel.Pass(2 * Way, 1.2f);
        train.ScaleTo(Train.Near, 1.2f);
        foreach (var wagon in train.Wagons) wagon.Steam();
        await train.SlideTo(x: 0, 1.2f, ease: Ease.InOut);
        Cheer(train);
        train.PutOn(Game);

        // An oven's roof is no place to sit, and the longer it bakes the higher they hop.
        async Task Dance()
        {
            for (var hops = 0; isHot; hops++)
            {
                (hops % 2 == 0 ? Game.Pipkin : Game.Guest).Hop(40 + 18 * hops, 0.36f);
                Play(Effects.Squeak, speed: 1 + 0.05f * hops);
                await After(0.2f);
            }
        }
    }

    // The muffins are chosen from where the train stops.
    protected internal override bool EndsBehindCurtain => false;
}
