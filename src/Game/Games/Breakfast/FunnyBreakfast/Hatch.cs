namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Pipkin looks out of a door of the clock, like a cuckoo. Who touches it sees him dive, and never knows how he comes up again.</summary>
sealed class Hatch : Thing
{
    const float Wide = 330, Small = 0.82f, Seat = 40, Deep = -330;
    readonly Character pipkin;
    int dives;

    public Hatch(Panel panel, Character pipkin) : base(panel, -765, -262, order: -1)
    {
        this.pipkin = pipkin;
        Scale = new(1.32f);
        _ = new Image(this, Pictures.DoorBack, width: Wide, order: -1);
        _ = new Image(this, Pictures.DoorFront, width: Wide, order: 2);
        pipkin.PutOn(this, 0, Seat);
        (pipkin.IsVisible, pipkin.Turn, pipkin.Order) = (true, 0, 0);
        pipkin.ScaleTo(Small, 0);
        WhenTouched = () => Alongside(Dive());
    }

    async Task Dive()
    {
        var dive = ++dives;
        Play(Effects.WhooshIn, speed: 1.4f);
        await pipkin.MoveTo(0, Deep, 0.15f).Yields();
        if (dive != dives) return;
        Wobble(5, 0.5f);
        await After(0.4f);
        if (dive != dives) return;
        Play(dive % 3 == 2 ? Effects.Yawn : Effects.Giggle);
        (pipkin.Turn, pipkin.IsOnItsFeet) = dive % 3 == 0 ? (180, false) : (0, true);        // feet first, he thought
        await pipkin.MoveTo(0, Seat, 0.3f, ease: Ease.Back).Yields();
        if (dive != dives) return;
        await pipkin.TurnTo(0, 0.4f);
        pipkin.IsOnItsFeet = true;
    }
}
