namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>The spoon brings five dumplings to the board. A tap, and each rolls itself long.</summary>
sealed class Rolling : Panel
{
    readonly KebabBurgerGame game;
    readonly Vessel Bowl;
    readonly Spoon Spoon;
    readonly Item Board;
    readonly Food[] Balls;
    readonly List<Food> Round = [];
    int rolled;

    public Rolling(KebabBurgerGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, Ware.BowlRed, -640, -230, 480);
        Bowl.Holds(Vessels.BowlFillDough.Recoloured(Palette.Cream, Palette.MeatRaw)).Stand();
        Spoon = new(this, Vessels.TableSpoon, Spoon.With(Mains.Meatball), -345, -110, 120) { Sound = Effects.ButterPlop };
        Board = new(this, Vessels.CuttingBoard, 20, -310, 620);
        Balls = [.. new (float X, float Y)[] { (-100, 80), (80, 85), (-180, 15), (0, 10), (175, 20) }
            .Select(place => new Food(Board, Mains.Meatball, place.X, place.Y, 120, order: 2) { IsVisible = false })];
        foreach (var kebab in game.Kebabs) kebab.IsVisible = false;
        Wait(Bowl, Spoon, Board);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -180));
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(300, 150));
        await Enter(Bowl, Board, Spoon);
        await Fetch(640, -320, scale: 0.68f);
        Allow(OneOf(Round).Pressed().Saying(Voices.RollIt), ball => Alongside(Roll(ball)));
        foreach (var ball in Balls)
        {
            await Spoon.Dip(Bowl);
            await Spoon.DroppedOn(Board).Saying(Voices.PutItIn).Quietly(ball != Balls[0]);
            await Spoon.Empty(ball, ball.PopUp);
            Round.Add(ball);
        }
        Alongside(Leave(Bowl, Spoon));
        await Until(() => rolled == Balls.Length);
        await Board.Leave();
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -310);
        Cheer(Dish);
        await Next();
    }

    /// <summary>To and fro, longer and longer, and off to the plate.</summary>
    async Task Roll(Food ball)
    {
        Round.Remove(ball);
        var kebab = game.Kebabs[Array.IndexOf(Balls, ball)];
        Game.Play(Effects.Squeak);
        (ball.Picture, ball.Width, ball.Scale) = (Mains.KebabRoll, 200, new(0.5f, 1.1f));
        Alongside(ball.ScaleTo(1, 0.8f, ease: Ease.Back));
        await ball.MoveAlong([.. new[] { 35, -35, 20, 0 }.Select(x => ball.Position + new Vector2(x, 0))], 0.8f, ease: Ease.InOut);
        await ball.JumpOnto(Dish, kebab.Position.X, kebab.Position.Y, scale: kebab.Width / 200, height: 260);
        (ball.IsVisible, kebab.IsVisible) = (false, true);
        rolled++;
    }
}
