namespace Pipkin.Kit;

/// <summary>Hides a second helping until somebody wants it.</summary>
sealed class Cover : Image
{
    readonly Thing dish;
    readonly Vector2 place, size;
    Thing[] food = [];
    bool isLifted;

    public Cover(Game game, Thing dish, Picture picture) : base(game, picture, order: Layers.Controls - 3)
    {
        this.dish = dish;
        (LetsPressesThrough, Width) = (true, 1.75f * dish.Extent.X);
        var (low, high) = dish.Outline();
        size = new(1, Math.Clamp(1.15f * (high.Y - low.Y) / Height, 0.75f, 1));
        place = new(0, size.Y * Height / 2 - 0.55f * dish.Extent.Y);
        Close();
        Advance(0);
    }

    /// <summary>However high or wide it is, nothing of the food peeps out.</summary>
    public void Close()
    {
        food = [.. dish.Children.Where(static part => part is { Opacity: 1 } and not (Shadow or Item { Order: < 0 }))];
        foreach (var part in food) part.Opacity = 0;
    }

    /// <summary>Before anybody bites into it.</summary>
    public void Show()
    {
        foreach (var part in food) part.Opacity = 1;
    }

    /// <summary>Ta-da!</summary>
    public async Task Lift()
    {
        var game = (Game)Scene;
        isLifted = true;
        game.Play(Effects.GlassRing);
        game.Say(Voices.Wow);
        game.Celebration.Burst(Place, 24);
        var away = game.Uncover(this);
        await After(0.1f);                           // then it no longer lies on its plate
        Show();
        await away;
        Remove();
    }

    protected override void Advance(float seconds)
    {
        if (!isLifted) (Position, Scale) = (dish.ToScene(place), size * dish.ScaleInScene);
    }
}
