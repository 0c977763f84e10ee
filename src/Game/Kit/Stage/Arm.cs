namespace Pipkin.Kit;

/// <summary>The long arm of somebody behind the counter, with one finger that tries things.</summary>
public sealed class Arm : Thing
{
    readonly Character owner;
    readonly Image arm;

    /// <param name="picture">Hangs straight down from the shoulder.</param>
    public Arm(Thing panel, Character owner, Picture picture, float width) : base(panel, order: Layers.Controls - 2)
    {
        (this.owner, Scale) = (owner, Vector2.Zero);
        arm = new(this, picture, width: width) { LetsPressesThrough = true };
        arm.Position = new(0, -arm.Height / 2);
    }

    /// <summary>Reaches out to this place of the scene.</summary>
    public async Task Poke(Vector2 place) => await ScaleTo(Aim(place), 0.4f, ease: Ease.Back);

    /// <summary>Lies this part of the way to a place of the scene.</summary>
    public void Creep(Vector2 place, float part) => Scale = Aim(place) * new Vector2(1, part);

    Vector2 Aim(Vector2 place)
    {
        var side = MathF.Sign(place.X - owner.Place.X);
        Position = Parent!.ToLocal(owner.ToScene(owner.Extent * new Vector2(0.35f * side, -0.55f)));
        var way = Parent.ToLocal(place) - Position;
        if (Scale.Y == 0) Scale = new(1, 0);
        Turn = MathF.Atan2(way.X, -way.Y) * (180 / MathF.PI);
        return new(1, way.Length() / arm.Height);
    }

    public async Task DrawBack() => await ScaleTo(new Vector2(1, 0), 0.3f, delay: 0.25f, ease: Ease.In);
}
