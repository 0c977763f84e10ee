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
        Skater = new(Freezer.Inside, new(0, -18), new(62, 12), 186, () => Freezer.Door.IsOpen);
    }

    public Freezer Freezer { get; }
    public Skater Skater { get; }

    /// <summary>It stands at the back of this table. Somebody opens its door and is scolded.</summary>
    public void StandBehind(Panel panel, float x = -660, float y = 64)
    {
        Freezer.PutOn(panel, x, y);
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
        var diver = ComeOut(ice);
        Alongside(OpenFor(0.9f));
        await diver.JumpTo(new(0, 130), 160, 0.35f, turn: 80);
        ice.Play(Effects.ButterPlop);
        snow.Burst(14, diver.Place);
        Alongside(HopHome(diver));
    }

    /// <summary>He rides on what moves, until it stops. If he is still away, it is one of his family.</summary>
    public async Task RideOn(Thing sledge, Vector2 seat, Func<bool> isOver)
    {
        var rider = ComeOut(sledge);
        await rider.JumpTo(seat, 60, 0.15f);
        await Until(isOver);
        rider.PutOn(Freezer.Parent!);
        await HopHome(rider);
    }

    /// <summary>Head over heels, with him on top of it.</summary>
    public async Task ThrowIn(Portion portion)
    {
        var plunge = portion.Plunge(height: 220, seconds: 0.48f);
        Alongside(RideOn(portion, new(0, 0.8f * portion.Extent.Y), () => plunge.IsCompleted));
        await plunge;
    }

    Image ComeOut(Thing onto)
    {
        Skater.IsVisible = false;
        onto.Play(Effects.Whee);
        const float near = 1.35f;                    // he is larger than behind his window
        var size = near * Skater.Width * Freezer.ScaleInScene.X / onto.ScaleInScene.X;
        return new(onto, Pictures.Skater, width: size, order: 5) { Position = onto.ToLocal(Skater.Place), LetsPressesThrough = true };
    }

    async Task HopHome(Image skater)
    {
        await After(0.2f);
        await skater.JumpTo(skater.Parent!.ToLocal(Skater.Place), 160, 0.4f, turn: 0).AndGone();
        Skater.IsVisible = true;
    }

    async Task OpenFor(float seconds)
    {
        if (Freezer.Door.IsOpen) return;
        await Freezer.Door.Move(isOpen: true);
        await After(seconds);
        await Freezer.Door.Move(isOpen: false);
    }
}
