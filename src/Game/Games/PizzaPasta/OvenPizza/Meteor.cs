namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Something for the pizza, on its way through the sky, and burning.</summary>
sealed class Meteor : Image
{
    public const float Wide = 110;
    const float Seconds = 0.75f;
    readonly Image tail;

    public Meteor(Panel panel, Picture slice, Vector2 start) : base(panel, slice, start.X, start.Y, 1.5f * Wide, order: 9) =>
        tail = new(this, Interface.Flame, width: 1.6f * Wide, order: -1);

    public async Task Fall(Vector2 place)
    {
        var way = Vector2.Normalize(Position - place);
        (tail.Position, tail.Turn) = (0.95f * Wide * way, MathF.Atan2(way.Y, way.X) * (180 / MathF.PI) - 90);
        await MoveTo(place, Seconds, ease: Ease.In);
        Remove();
    }

    /// <summary>Whoever catches it with a finger is a fast one.</summary>
    public void Crackle()
    {
        Scene.Speaker.Play(Effects.StarBurst);
        (Scene as Game)!.Celebration.Burst(Place, 12);
    }
}
