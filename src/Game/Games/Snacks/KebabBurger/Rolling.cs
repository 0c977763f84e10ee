namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>
/// In a circus one stands on balls: Pipkin runs on a meatball that the finger rolls, until it is long. On the next one a lion stands on his hat, and on the third somebody
/// who looks much like him.
/// </summary>
sealed class Rolling(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    const float Distance = 500;                      // round and round

    /// <summary>A tower needs more tent than ring.</summary>
    protected internal override View View => new(-250, new(1.4f), 0.9f);

    protected override async Task Steps()
    {
        var portions = new Item(this, Vessels.PlateYellow, -680, -375, 470);
        Food[] balls = [.. new (float X, float Y)[] { (-80, 82), (80, 82), (-130, 28), (0, 20), (130, 28) }
            .Select(place => new Food(portions, Mains.Meatball, place.X, place.Y, 190, order: place.Y > 50 ? 2 : 3))];
        var ball = new CircusBall(this, -40, -455);
        var noise = new Noise(ball, Loops.Roll);
        ComeLater([portions, .. Game.Kebabs]);
        Stand(pipkin: -420, guest: 420);
        Alongside(Fetch(620, -370, scale: 0.85f));
        await portions.Enter();
        var beside = new List<Task>();
        Thing[] acrobats = [Game.Pipkin, Game.Guest, Game.StandIn, Game.Guest, Game.StandIn];
        foreach (var (i, kebab) in Game.Kebabs.Index())
        {
            beside.Add(ball.Take(balls[^(i + 1)]));
            beside.Add(ball.Bear(acrobats[i]));
            await ball.RubbedOn(ball, Distance, ball.Roll, isRolling => noise.IsOn = isRolling, round: new(110)).OrPressed(OneOf(ball.Troupe)).Saying(Voices.RollIt).Quietly(i > 0);
            await ball.RollOut();
            await OneOf(ball.Troupe).Pressed().Saying(Voices.OnThePlate).Quietly(i > 0);
            beside.Add(ball.Fling(kebab));
        }
        await Task.WhenAll(beside);
        portions.Leave();
        ball.Order = -1;                             // whoever stood on it stands behind the plate
        await Dish.MoveTo(0, -385, scale: 1);
        await Next(Dish);
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, -180);
        Game.Guest.ComeBack(Game, 300);
        (Game.StandIn.IsVisible, Game.StandIn.Scale) = (false, Vector2.One);
    }
}
