namespace Pipkin.Games.Desserts.Churros;

/// <summary>The big wheel itself has come to the party, and its gondolas are churros. Wherever somebody has bitten into one, it rides on like that.</summary>
sealed class Ride : Thing
{
    const int Seats = 5;
    public const int Mouthfuls = 2 * Seats;          // then they still hang there
    const float Radius = 290, Leisure = 25, Swift = 260, Churro = 345, Hanging = 135, Mouthful = 55;
    readonly Image rim;
    readonly Bites[] churros;
    readonly Image[] sauces;
    readonly ChurroShape shape;
    readonly int[] bites = new int[Seats];
    float speed = Swift;

    public Ride(Game game, ChurroShape shape, Picture sauced) : base(game, 0, 112, order: 1)
    {
        (this.shape, IsFixed) = (shape, true);
        _ = new Image(this, Pictures.WheelStand, 0, -20, 1020) { LetsPressesThrough = true };
        rim = new(this, Pictures.Wheel, width: Radius * 2.5f, order: 1);
        Thing[] gondolas = [.. Enumerable.Range(0, Seats).Select(_ => new Thing(this, order: 3))];
        churros = [.. gondolas.Select(static gondola => new Bites(gondola, 0, -Hanging, Mouthful) { Crumb = Palette.Butter, Turn = 180 })];      // they hang, and don't stand
        sauces = [.. churros.Select(churro => new Image(new Image(churro, shape.Sugared, width: Churro) { Turn = shape.Upright + 180 }, sauced, width: Churro)
        {
            Fill = 0.55f, FillFrom = shape.Upright == 0 ? FillFrom.Bottom : FillFrom.Top, LetsPressesThrough = true,      // dipped
        })];
        foreach (var gondola in gondolas) _ = new Image(gondola, Pictures.Bow, 0, 0, 92, order: 2) { LetsPressesThrough = true };
        foreach (var side in new[] { -590, 590 })    // chocolate for everybody
            _ = new Image(new Image(this, Pictures.ChocolateCup, side, -445, 260), Pictures.ChocolateDip, width: 260, order: 1) { LetsPressesThrough = true };
        Advance(0);
    }

    /// <summary>From the one with most left that rides past nearest to him, and from below, as it hangs. The touch pushes the wheel.</summary>
    public Task Feed(Character friend)
    {
        Push();
        var next = Enumerable.Range(0, Seats).OrderBy(i => bites[i]).ThenBy(i => Vector2.Distance(churros[i].Place, friend.Mouth)).First();
        bites[next]++;
        var below = churros[next].Place + new Vector2(friend.Place.X > 0 ? 200 : -200, -400);
        return churros[next].Nearest(below) is { } place ? friend.Taste(churros[next].BiteOff(place, isHeld: true)) : Task.CompletedTask;
    }

    /// <summary>Fresh ones, each with another sauce.</summary>
    public Task Refill(IReadOnlyList<Sauce> others) => InARow(churros.Index(), 0.12f, churro =>
    {
        churro.Item.Heal();
        sauces[churro.Index].Picture = shape.Sauced(others[churro.Index]);
        Play(Effects.Pop, speed: 1 + 0.1f * churro.Index);
        return churro.Item.PopUp();
    });

    /// <summary>Whee! It slows down by itself.</summary>
    public void Push()
    {
        Play(Effects.Whee, volume: 0.5f);
        speed = Swift;
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Leisure, Ease.Follow(seconds));
        rim.Turn -= speed * seconds;
        for (var i = 0; i < Seats; i++)
        {
            var (up, side) = MathF.SinCos(float.DegreesToRadians(rim.Turn + 360f / Seats * i));
            churros[i].Parent!.Position = Radius * new Vector2(side, up);
        }
    }
}
