namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Something for the pizza, on its way through the sky, and burning.</summary>
sealed class Meteor : Image
{
    const float Wide = 110;
    readonly Image tail;

    public Meteor(Panel panel, Picture slice, Vector2 start) : base(panel, slice, start.X, start.Y, Wide, order: 9)
    {
        Scale = new(1.5f);
        tail = new(this, Interface.Flame, width: 1.6f * Wide, order: -1);
    }

    public async Task Fall(Thing pizza, Vector2 place)
    {
        var way = Vector2.Normalize(Place - pizza.ToScene(place));
        (tail.Position, tail.Turn) = (0.65f * Wide * way, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90);
        await MoveToPlace(pizza.ToScene(place), 0.75f, ease: Ease.In);
        tail.Remove();
        PutOn(pizza);
        (Position, Scale, Order) = (place, Vector2.One, 10);
        PizzaPie.Roll(this);
    }

    /// <summary>Whoever catches it with a finger is a fast one.</summary>
    public void Crackle()
    {
        Play(Effects.StarBurst);
        (Scene as Game)!.Celebration.Burst(Place, 12);
    }
}
