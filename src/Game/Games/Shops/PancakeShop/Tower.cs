namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Whatever is pressed or paid bakes a pancake, and that flips onto the piglet's hat. In the end they lie on a plate.</summary>
sealed class Tower(Character piglet) : Thing(piglet, y: 168, order: 4)
{
    const float Wide = 190, Thick = 0.15f * Wide;
    int count;

    /// <summary>Hop, and he is pressed down a little.</summary>
    public async Task Bake(Vector2 from)
    {
        var pancake = new Image(this, Pictures.Pancake, width: Wide, order: count) { LetsPressesThrough = true };
        pancake.Position = ToLocal(from);
        Play(Effects.ToasterPop);
        await pancake.JumpTo(new(0, Thick * count++), 260, 0.55f, turn: 360);
        Play(Effects.ButterPlop);
        piglet.Resize(new(1, 1 - 0.02f * count));
        await this.Wobble(4);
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
