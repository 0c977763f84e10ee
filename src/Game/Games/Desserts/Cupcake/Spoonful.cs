namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>A spoon that sticks in flour or sugar, and brings some of it to the drum.</summary>
sealed class Spoonful(Portion from, Picture full, float x) : Image(from, full, x, 0.42f * from.Height, 60, order: -1)
{
    /// <summary>In it jumps, and out again, empty.</summary>
    public async Task JumpInto(Vessel drum)
    {
        const float high = 290;
        using var errand = new Errand(this, drum);
        from.NameAloud();
        Play(Effects.Boing);
        PutOn(drum.Inside);
        Order = Layers.Surface;
        var left = from.Children.OfType<Spoonful>().Count();
        if (left == 0) Alongside(from.HopOff());
        await JumpTo(from.Placed.Position + new Vector2(0, 0.3f * Height), high, 0.5f, turn: 200);
        Play(Effects.ButterPlop);
        Picture = Vessels.TableSpoon;
        from.Placed.Stand();
        from.Placed.Scale = new(1f / (1 + left));
        drum.Squash(0.06f);
        await JumpTo(Position + new Vector2(-700, 100), high, 0.7f).AndGone();
    }
}
