namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The freezer, and who lives in it.</summary>
sealed class IceHouse
{
    public IceHouse(Game game)
    {
        Freezer = new(game, 0, 0) { IsVisible = false };
        _ = new Skater(Freezer.Inside, new(0, 22), new(88, 18), 158, () => Freezer.Door.IsOpen);
    }

    public Freezer Freezer { get; }

    /// <summary>It stands at the back of this table. Somebody opens its door and is scolded.</summary>
    public void StandBehind(Panel panel)
    {
        Freezer.PutOn(panel, -705, 95);
        (Freezer.Scale, Freezer.IsVisible) = (new(0.72f), true);
        Allow(Freezer.Pressed().TakesBack(), Scold);
    }

    /// <summary>Who was that? The door is shut again at once.</summary>
    public async Task Scold()
    {
        if (Freezer.Door.IsOpen) return;
        await Freezer.Door.Move(isOpen: true);
        await After(1.8f);
        await Freezer.Door.Move(isOpen: false);
    }
}
