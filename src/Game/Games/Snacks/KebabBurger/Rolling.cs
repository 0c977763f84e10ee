namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Portion by portion onto the board: there the finger rolls it long. Then the board is tipped, and down it rolls to its plate.</summary>
sealed class Rolling(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    const float Distance = 650;                      // to and fro
    static readonly Vector2 sausage = new(1.85f, 0.55f);

    /// <summary>Near enough to see who is candy floss.</summary>
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var portions = new Item(this, Vessels.PlateYellow, -655, -320, 560);
        Food[] balls = [.. new (float X, float Y)[] { (-95, 95), (95, 95), (-155, 32), (0, 22), (155, 32) }
            .Select(place => new Food(portions, Mains.Meatball, place.X, place.Y, 225, order: place.Y > 50 ? 2 : 3))];
        var board = new Item(this, Vessels.CuttingBoard, -20, -310, 660);
        var (noise, rolled) = (new Noise(board, Loops.Roll), 0f);
        ComeLater([portions, board, .. Game.Kebabs]);
        Stand(pipkin: -180);
        await Enter(portions, board);
        await Fetch(620, -330, scale: 0.92f);
        var left = balls.Reverse().ToList();
        var flights = new List<Task>();
        // The last one goes over two heads, and out of the tent.
        Vector2[][] tricks = [[Hat(Game.Pipkin), Hat(Game.Guest), new(300, 900)], [Hat(Game.Guest), Hat(Game.Pipkin)], [Hat(Game.Guest)], [Hat(Game.Pipkin)], []];
        foreach (var kebab in Game.Kebabs)
        {
            rolled = 0;
            var ball = await Any(OneOf(left).RubbedOn(board, Distance, Stretch, Sound),
                OneOf(left).LetGoOn(board).TakesBack(), OneOf(left).Pressed().TakesBack()).Saying(Voices.RollIt).Quietly(kebab != Game.Kebabs[0]);
            left.Remove(ball);
            if (rolled < 1) await RollOnBoard(ball);
            Skewer(ball);
            await Any(OneOf<Thing>([board, ball]).Pressed(), ball.DroppedOn(Dish).TakesBack()).Saying(Voices.OnThePlate).Quietly(kebab != Game.Kebabs[0]);
            Play(Effects.Whee, speed: 1.5f - 0.1f * left.Count);
            board.Wobble(14, 0.5f);
            flights.Add(Perform(ball, kebab, tricks[left.Count]));
            Alongside(Swap());
        }
        await Task.WhenAll(flights);
        Leave(portions, board);
        await Dish.MoveTo(0, -310, scale: 1);
        await Next(Dish);

        static Vector2 Hat(Character friend) => friend.Rest + new Vector2(0, 1.5f * friend.Extent.Y);

        // In a circus nothing only rolls onto a plate.
        async Task Perform(Food ball, Food kebab, Vector2[] stops)
        {
            ball.PutOn(this);
            ball.IsOnTop = true;
            foreach (var (i, stop) in stops.Index())
            {
                await ball.JumpTo(stop, 130, 0.35f, turn: ball.Turn + 360);
                Play(Effects.Boing, speed: 1 + 0.15f * i);
                foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) if (Hat(friend) == stop) friend.Squash(0.15f);
            }
            await ball.JumpOnto(Dish, kebab.Position.X, kebab.Position.Y, scale: kebab.Width / ball.Width, height: 90, turn: 720);
            (ball.IsVisible, kebab.IsVisible) = (false, true);
        }

        // Candy floss, fox, candy floss, fox. The fifth time he is in a hurry.
        async Task Swap()
        {
            Game.Pipkin.Glance(Game.Guest.Place);
            if (left.Count % 2 == 0) await Game.StandIn.TakeOver(isHasty: left.Count == 0);
            else await Task.WhenAll(Game.StandIn.GoDown(), Game.StandIn.GiveBack());
        }

        void Sound(bool isRolling) => noise.IsOn = isRolling;

        // Longer and longer.
        void Stretch(float part)
        {
            rolled = part;
            Game.Loop.Pointer.Held?.Scale = Vector2.Lerp(Vector2.One, sausage, part);
        }

        // Who only taps or lets go has brought it, and rolls it there.
        async Task RollOnBoard(Food ball)
        {
            await ball.JumpOnto(board, 0, 25, height: 60);
            var before = rolled;
            await ball.RubbedOn(board, Distance * (1 - before), part => Stretch(float.Lerp(before, 1, part)), Sound).Saying(Voices.RollIt).ShownAtOnce();
        }

        void Skewer(Food ball)
        {
            ball.PutOn(board);
            (ball.Picture, ball.Width, ball.Scale) = (Mains.KebabRoll, 520, Vector2.One);
            Play(Effects.Pop);
            ball.Squash();
        }
    }

    protected internal override void TidyUp()
    {
        Game.Guest.ComeBack(Game, 300);
        Game.Guest.Right.Lift(0, 0, 0);              // it holds nothing up now
        Game.StandIn.IsVisible = false;
    }
}
