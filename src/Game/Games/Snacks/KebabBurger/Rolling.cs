namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Portion by portion onto the board: each rolls itself long, and goes to its plate.</summary>
sealed class Rolling : Panel<KebabBurgerGame>
{
    readonly Item Portions, Board;
    readonly Food[] Balls;

    public Rolling(KebabBurgerGame game) : base(game)
    {
        Portions = new(this, Vessels.PlateYellow, -660, -330, 460);
        Balls = [.. new (float X, float Y)[] { (-80, 85), (80, 85), (-130, 30), (10, 25), (135, 30) }
            .Select(place => new Food(Portions, Mains.Meatball, place.X, place.Y, 130, order: place.Y > 50 ? 2 : 3))];
        Board = new(this, Vessels.CuttingBoard.Recoloured(Palette.Crust, Palette.Coral), -40, -310, 560);
        ComeLater([Portions, Board, .. game.Kebabs]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -180);
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(300, 150));
        await Enter(Portions, Board);
        await Fetch(600, -330, scale: 0.85f);
        var left = Balls.Reverse().ToList();
        foreach (var kebab in Game.Kebabs)
        {
            var ball = await OneOf(left).DroppedOn(Board).Saying(Voices.RollIt).Quietly(kebab != Game.Kebabs[0]);
            left.Remove(ball);
            await Roll(ball);
            await ball.DroppedOn(Dish).Saying(Voices.OnThePlate).Quietly(kebab != Game.Kebabs[0]);
            await ball.JumpOnto(Dish, kebab.Position.X, kebab.Position.Y, scale: kebab.Width / ball.Width, height: 200);
            (ball.IsVisible, kebab.IsVisible) = (false, true);
        }
        await Leave(Portions, Board);
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -310);
        Cheer(Dish);
        await Next();
    }

    /// <summary>To and fro, longer and longer, and at last a stick goes through it.</summary>
    async Task Roll(Food ball)
    {
        await ball.JumpOnto(Board, 0, 50, height: 60);
        Game.Play(Effects.Squeak);
        Alongside(ball.ScaleTo(new Vector2(1.85f, 0.55f), 0.55f));
        await ball.MoveAlong([.. new[] { 45, -45, 0 }.Select(x => ball.Position + new Vector2(x, 0))], 0.55f, ease: Ease.InOut);
        (ball.Picture, ball.Width, ball.Scale) = (Mains.KebabRoll, 300, Vector2.One);
        Game.Play(Effects.Pop);
        Alongside(ball.Squash());
    }
}
