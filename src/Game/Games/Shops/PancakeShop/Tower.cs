namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Each pancake that is flipped lands on somebody's head. In the end they all lie on a plate.</summary>
sealed class Tower(Character friend, float hat = 168) : Thing(friend, y: hat, order: 4)
{
    const float Wide = 190, Thick = 0.15f * Wide;
    const int Enough = 8;                            // to fill a piglet
    int count;

    /// <summary>A drop of batter that spreads.</summary>
    public static Image Raw(Thing on, Vector2 place, float width)
    {
        var pancake = new Image(on, Pictures.Pancake.Recoloured(Palette.Crust, Palette.Cream), width: width, order: 3) { Position = place, Scale = new(0.3f) };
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
        await pancake.JumpTo(new(0, Thick * count++), 260, 0.55f, turn: 360);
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

    public bool IsEmpty => Children.Count == 0;

    /// <summary>The uppermost, with the syrup that is on it.</summary>
    public Thing? Take()
    {
        if (Children.MaxBy(static pancake => pancake.Order) is not { } top) return null;
        if (top is Image { Picture: var look } && look == Pictures.Syrup && Children.Where(other => other != top).MaxBy(static pancake => pancake.Order) is { } pancake)
        {
            top.PutOn(pancake);
            return pancake;
        }
        return top;
    }

    void GiveUp()
    {
        friend.Resize(Vector2.One);
        Remove();
    }

    /// <summary>They come down on it, and get butter and syrup.</summary>
    public async Task MoveTo(Item plate)
    {
        const float larger = 2.7f;
        await this.JumpOnto(plate, 0, 0.16f * plate.Width, larger, height: 200);
        while (count < Enough)                       // batter was left
        {
            new Image(this, Pictures.Pancake, 0, 900, Wide, count).MoveTo(0, Thick * count++, 0.15f, ease: Ease.In);
            Play(Effects.ButterPlop, speed: 1 + 0.06f * count);
            await After(0.08f);
        }
        var syrup = new Image(this, Pictures.Syrup, 0, Thick * (count - 1) - 0.077f * Wide, Wide, order: count);
        Play(Effects.PourThick);
        await syrup.Squash(0.3f);
    }
}
