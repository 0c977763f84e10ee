namespace Pipkin.Kit;

/// <summary>A silver cover over a second helping, until somebody wants it.</summary>
sealed class Cover : Image
{
    readonly Thing dish;
    readonly Vector2 place, size;
    bool isLifted;

    public Cover(Game game, Thing dish) : base(game, Vessels.Cloche, order: Layers.Controls - 3)
    {
        this.dish = dish;
        var (low, high) = dish.Outline();
        var room = high - low;
        (LetsPressesThrough, Width) = (true, 1.04f * room.X);
        size = new(1, MathF.Max(0.75f, 1.15f * room.Y / Height));
        place = new((low.X + high.X) / 2, low.Y + 0.1f * room.Y + size.Y * Height / 2);
        Advance(0);
    }

    /// <summary>Ta-da!</summary>
    public async Task Lift()
    {
        var game = (Game)Scene;
        isLifted = true;
        game.Play(Effects.GlassRing);
        game.Say(Voices.Wow);
        game.Celebration.Burst(Place, 24);
        Alongside(TurnTo(25, 0.5f));
        await MoveTo(Position + new Vector2(300, 1200), 0.6f, ease: Ease.In);
        Remove();
    }

    protected override void Advance(float seconds)
    {
        if (!isLifted) (Position, Scale) = (dish.ToScene(place), size * dish.ScaleInScene);
    }
}
