namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Each pancake that is flipped lands on somebody's head. In the end they all fly off.</summary>
sealed class Tower(Character friend, float hat = 168) : Thing(friend, y: hat, order: 4)
{
    const float Wide = 190, Thick = 0.15f * Wide;
    /// <summary>With butter on it nobody takes it for a coin.</summary>
    static readonly Picture raw = Pictures.Pancake.Recoloured(Palette.Crust, Palette.Cream);
    static readonly Picture frying = new Collage("frying pancake", raw.Size, (raw, 0, 0, raw.Size.X), (Pantry.ButterPat, 0, 0.08f * raw.Size.X, 0.36f * raw.Size.X));
    int count;

    /// <summary>A drop of batter that spreads.</summary>
    public static Image Raw(Thing on, Vector2 place, float width)
    {
        var pancake = new Image(on, frying, width: width, order: 3) { Position = place, Scale = new(0.3f) };
        pancake.ScaleTo(1, 0.5f);
        return pancake;
    }

    /// <summary>It turns over in the air and lands on the hat, and who wears that is pressed down a little.</summary>
    public async Task Flip(Image pancake)
    {
        Play(Effects.ToasterPop);
        pancake.PutOn(this);
        (pancake.Order, pancake.IsOnTop, pancake.LetsPressesThrough) = (count, true, true);
        pancake.ScaleTo(Wide / pancake.Width, 0.5f);
        await pancake.JumpTo(new(0, Thick * count++), 420, 0.55f, turn: 360);
        pancake.IsOnTop = false;
        Play(Effects.ButterPlop);
        friend.Resize(new(1, 1 - 0.02f * count));
        await Wobble(4);
    }

    /// <summary>Those from another head hop over, the uppermost first.</summary>
    public async Task Gather(Tower other)
    {
        await InARow(other.Children.OfType<Image>().OrderByDescending(static pancake => pancake.Order).ToArray(), 0.12f, Flip);
        other.GiveUp();
    }

    /// <summary>The uppermost.</summary>
    public Image? Take() => Children.OfType<Image>().MaxBy(static pancake => pancake.Order);

    void GiveUp()
    {
        friend.Resize(Vector2.One);
        Remove();
    }
}
