namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The freezer, and who lives in it.</summary>
sealed class IceHouse
{
    static readonly Spray puff = new(Appliances.IceFlower) { Width = (24, 60), Life = (0.5f, 1), Speed = (150, 420), Spread = 160, Gravity = 200, Spin = 60 };
    readonly Particles snow;

    public IceHouse(Game game)
    {
        Freezer = new(game, 0, 0) { Colour = Palette.Sky, IsVisible = false };
        snow = new(game, puff, order: Layers.Controls - 2);
        Skater = new(Freezer.Inside, new(0, 22), new(88, 18), 158, () => Freezer.Door.IsOpen);
    }

    public Freezer Freezer { get; }
    public Skater Skater { get; }

    /// <summary>It stands at the back of this table. Somebody opens its door and is scolded.</summary>
    public void StandBehind(Panel panel)
    {
        Freezer.PutOn(panel, -705, 95);
        (Freezer.Scale, Freezer.IsVisible) = (new(0.72f), true);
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

    async Task OpenFor(float seconds)
    {
        if (Freezer.Door.IsOpen) return;
        await Freezer.Door.Move(isOpen: true);
        await After(seconds);
        await Freezer.Door.Move(isOpen: false);
    }
}
