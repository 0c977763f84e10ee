namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>A lake that turns slowly round a fruit, with every boat on it.</summary>
sealed class Whirlpool : Thing
{
    const float Speed = 0.16f;                       // radians a second
    static readonly Vector2 middle = new(0, -275), half = new(420, 115);

    /// <summary>At last everybody stays where he is.</summary>
    public bool IsCalm { private get; set; }

    public Whirlpool(Game game) : base(game, order: 3) => IsFixed = true;

    /// <param name="part">Of the way round.</param>
    public static Vector2 PlaceAt(float part) => middle + half * new Vector2(MathF.Cos(MathF.Tau * part), MathF.Sin(MathF.Tau * part));

    protected override void Advance(float seconds)
    {
        var turn = Matrix3x2.CreateRotation(Speed * seconds);
        for (var i = 0; i < Children.Count && !IsCalm; i++)
        {
            var boat = Children[i];
            if (boat is not (Item or Bites) || boat.IsOnTop || boat.Rest != boat.Position) continue;
            boat.Position = middle + half * Vector2.Transform((boat.Position - middle) / half, turn);
            boat.Order = 8 - (int)boat.Position.Y / 10;
        }
    }
}
