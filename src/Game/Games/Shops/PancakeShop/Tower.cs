namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Each pancake that is flipped lands on somebody's head. In the end they all fly off.</summary>
sealed class Tower(Character friend, float hat = 168) : Thing(friend, y: hat, order: 4)
{
    const float Wide = 190, Thick = 0.15f * Wide;
    int count;
    float top;                                       // of the uppermost

    /// <summary>A drop of batter that spreads. With butter on it nobody takes it for a coin.</summary>
    public static Image Raw(Thing on, Vector2 place, float width)
    {
        var pancake = new Image(on, Pictures.Frying, width: width, order: 3) { Position = place, Scale = new(0.3f) };
        pancake.ScaleTo(1, 0.5f);
        return pancake;
    }

    /// <summary>It turns over in the air and lands on the hat, and who wears that is pressed down a little.</summary>
    public async Task Flip(Image pancake, float size = 1, Vector2 aside = default)
    {
        Play(Effects.ToasterPop);
        pancake.PutOn(this);
        (pancake.Order, pancake.IsOnTop, pancake.LetsPressesThrough) = (count++, true, true);
        pancake.ScaleTo(size * Wide / pancake.Width, 0.5f);
        var foot = top;
        top += size * Thick;
        await pancake.JumpTo(aside + new Vector2(0, foot), 420, 0.55f, turn: 360);
        pancake.IsOnTop = false;
        Play(Effects.ButterPlop);
        friend.Resize(new(1, 1 - 0.02f * count));
        await Wobble(4);
    }

    /// <summary>Those from another head hop over, the uppermost first.</summary>
    public async Task Gather(Tower other)
    {
        await InARow(other.Children.OfType<Image>().OrderByDescending(static pancake => pancake.Order).ToArray(), 0.12f, pancake => Flip(pancake));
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
