namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The freezer, and who lives in it.</summary>
sealed class IceHouse
{
    static readonly Spray puff = new(Appliances.IceFlower) { Width = (24, 60), Life = (0.5f, 1), Speed = (150, 420), Spread = 160, Gravity = 200, Spin = 60 };
    readonly Particles snow;

    public IceHouse(Game game)
    {
        Freezer = new(game, 0, 0, Masonry.Icy(Pictures.Igloo)) { IsVisible = false };
        snow = new(game, puff, order: Layers.Controls - 2);
        Skater = new(Freezer.Inside, new(0, 22), new(80, 18), 172, () => Freezer.Door.IsOpen);
    }

    public Freezer Freezer { get; }
    public Skater Skater { get; }

    /// <summary>It stands at the back of this table. Somebody opens its door and is scolded.</summary>
    public void StandBehind(Panel panel)
    {
        Freezer.PutOn(panel, -660, 64);
        (Freezer.Scale, Freezer.IsVisible) = (new(0.85f), true);
        Allow(Freezer.Pressed().TakesBack(), Scold);
    }

    /// <summary>Who was that? The door is shut again at once.</summary>
    public Task Scold() => OpenFor(1.8f);

    /// <summary>Out it goes, in a puff of snow, and bang, the door is shut.</summary>
    public async Task ThrowOut(Thing thing)
    {
        Alongside(OpenFor(0.4f));
        snow.Burst(14, Freezer.Place);
        await thing.JumpOut(Freezer.Place);
    }

    /// <summary>Out he comes, and throws himself onto this ice, belly first.</summary>
    public async Task DiveOnto(Thing ice)
    {
        var diver = new Image(ice, Pictures.Skater, width: 172, order: 5) { LetsPressesThrough = true };
        var home = diver.Position = ice.ToLocal(Skater.Place);
        Skater.IsVisible = false;
        Alongside(OpenFor(0.9f));
        ice.Play(Effects.Whee);
        await diver.JumpTo(new(0, 130), 160, 0.35f, turn: 80);
        ice.Play(Effects.ButterPlop);
        snow.Burst(14, diver.Place);
        Alongside(HopHome());

        async Task HopHome()
        {
            await After(0.2f);
            await diver.JumpTo(home, 160, 0.4f, turn: 0).AndGone();
            Skater.IsVisible = true;
        }
    }

    async Task OpenFor(float seconds)
    {
        if (Freezer.Door.IsOpen) return;
        await Freezer.Door.Move(isOpen: true);
        await After(seconds);
        await Freezer.Door.Move(isOpen: false);
    }
}
