namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>A seesaw as long as the playground. On its ends sit friends, and between them the donut stands on it like a wheel.</summary>
sealed class Balance : Thing
{
    /// <summary>How large what stands there is, and how high its middle is above that of the plank: a star on two of its corners doesn't reach as low as a ring.</summary>
    public const float Great = 700, Middle = 318;
    const float Wide = 1760, Seat = 715, Size = 0.86f;
    readonly Dictionary<Character, Image> legs = [];
    readonly Image wood;

    public Balance(Game game) : base(game, 0, -310, order: 1)
    {
        IsFixed = true;
        _ = new Item(this, Pictures.Stand, 0, -100, 210);
        Plank = new(this, order: 2);
        wood = new(Plank, Pictures.Plank, width: Wide) { Scale = new(1, 0.55f) };
    }

    public Thing Plank { get; }
    public Image? Donut { get; private set; }

    /// <summary>Up it jumps, and there it stands.</summary>
    public Task Catch(Image donut)
    {
        Donut = donut;
        donut.PutOn(Plank);
        donut.Order = 3;
        donut.ScaleTo(Great / donut.Width, 0.5f);
        return donut.JumpTo(new(0, Middle), 300, 0.5f, turn: 360);
    }

    /// <summary>Down he comes on his end, and the other one flies up.</summary>
    public async Task TakeOn(Character friend, int number)
    {
        var side = 2 * number - 1;
        legs[friend] = new(friend, number == 0 ? Pictures.Legs.Recoloured(Palette.Sky, Palette.White) : Pictures.Legs, 0, -260, 2 * friend.Extent.X, order: -2);
        friend.PutOn(Plank);
        (friend.Order, friend.IsOnItsFeet) = (1, false);
        friend.ScaleTo(Size, 0.5f);
        await friend.JumpTo(new(side * Seat, Seesaw.Standing(Size * (friend.Extent.X * 1.29f + 68))), 260, 0.5f);
        Tip(side);
    }

    /// <summary>Up, and away.</summary>
    public void LetGo(Character friend)
    {
        if (legs.Remove(friend, out var own)) own.Remove();
    }

    /// <summary>It was never of wood, and somebody has known that for long: both ends are bitten.</summary>
    public void TurnOutToBeChocolate()
    {
        Play(Effects.BiteCrunchy);
        wood.Picture = Pictures.PlankChocolate;
        Plank.Hop(30, 0.4f);
    }

    /// <summary>Chocolate doesn't bear one more of those: down come both ends, with all that is on them.</summary>
    public void Snap()
    {
        const float slope = 8;
        Play(Effects.BiteCrunchy, speed: 0.7f);
        wood.IsVisible = false;
        foreach (var side in (int[])[-1, 1])
        {
            var half = new Thing(this, order: 2);
            _ = new Image(half, Pictures.PlankHalf, side * Wide / 4, 0, Wide / 2) { Scale = new(-side, wood.Scale.Y) };
            foreach (var part in Plank.Children.Where(part => part != wood && part.Position.X * side > 0).ToArray())
            {
                part.PutOn(half);
                part.Hop(120, 0.5f);
            }
            half.TurnTo(-side * slope, 0.25f, ease: Ease.In);
        }
    }

    /// <param name="side">Who is down: -1 is on the left.</param>
    public void Tip(int side)
    {
        const float slope = 9;
        Play(Effects.Whee, volume: 0.6f);
        Plank.TurnTo(-slope * side, 0.2f);
        foreach (var friend in legs.Keys.Where(friend => friend.Position.X * side < 0)) friend.Hop(130, 0.5f);
    }
}
