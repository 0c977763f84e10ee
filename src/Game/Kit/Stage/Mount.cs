namespace Pipkin.Kit;

/// <summary>Bears a friend about at the party, as a plane, an arm or a sledge does, and brings him to every bite.</summary>
public abstract class Mount : Thing
{
    const float Calmly = 5, Greedily = 14;           // how fast it is where it should be
    Vector2? bite;

    /// <param name="size">Of the rider.</param>
    protected Mount(Game game, Character rider, float size, int order) : base(game, order: order)
    {
        (Rider, Position, Scale) = (rider, rider.Position, rider.Scale);
        rider.PutOn(this);
        (rider.Order, rider.Turn) = (0, 0);
        ScaleTo(size, 0.8f);
    }

    public Character Rider { get; }

    /// <summary>Where it would be by now if there were nothing to eat, and how it is turned.</summary>
    protected abstract (Vector2 Place, float Turn) Go(float seconds);

    /// <summary>There, mouth first, and off with it.</summary>
    public virtual async Task Snatch(Thing mouthful)
    {
        mouthful.PutOn(Parent!);
        bite = mouthful.Place;
        await After(0.3f);
        bite = null;
        mouthful.PutOn(Rider);
    }

    protected override void Advance(float seconds)
    {
        var (place, turn) = Go(seconds);
        Position = Vector2.Lerp(Position, bite is { } there ? there + Position - Rider.Mouth : place, Ease.Follow((bite is null ? Calmly : Greedily) * seconds));
        Turn = float.Lerp(Turn, turn, Ease.Follow(Calmly * seconds));
    }
}
