namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Each pancake that the child flips lands on the piglet's hat. In the end they lie on a plate.</summary>
sealed class Tower(Character piglet) : Thing(piglet, y: 168, order: 4)
{
    const float Wide = 190, Thick = 0.15f * Wide;
    int count;

    /// <summary>A drop of batter that spreads.</summary>
    public Image Raw(Thing on, Vector2 place, float width)
    {
        var pancake = new Image(on, Pictures.Pancake.Recoloured(Palette.Crust, Palette.Cream), width: width, order: 2) { Position = place, Scale = new(0.3f) };
        pancake.ScaleTo(1, 0.5f);
        return pancake;
    }

    /// <summary>Golden it turns over in the air and lands on his hat, and he is pressed down a little.</summary>
    public async Task Flip(Image pancake)
    {
        Play(Effects.ToasterPop);
        pancake.PutOn(this);
        (pancake.Picture, pancake.Order, pancake.IsOnTop, pancake.LetsPressesThrough) = (Pictures.Pancake, count, true, true);
        pancake.ScaleTo(Wide / pancake.Width, 0.5f);
        await pancake.JumpTo(new(0, Thick * count++), 260, 0.55f, turn: 360);
        pancake.IsOnTop = false;
        Play(Effects.ButterPlop);
        piglet.Resize(new(1, 1 - 0.02f * count));
        await Wobble(4);
    }

    /// <summary>They come down on it, and get butter and syrup.</summary>
    public async Task MoveTo(Item plate)
    {
        const float larger = 2.7f;
        await this.JumpOnto(plate, 0, 0.16f * plate.Width, larger, height: 200);
        var syrup = new Image(this, Pictures.Syrup, 0, Thick * (count - 1) - 0.077f * Wide, Wide, order: count);
        Play(Effects.PourThick);
        await syrup.Squash(0.3f);
    }
}
