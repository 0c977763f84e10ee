namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>
/// The galley is full of tears, and all of it is under water. The whale carries the dish wherever the finger leads it, and bumps into whoever floats there: he comes away
/// with his mouth full. Whoever is hungry also swims head first to where the child has touched it.
/// </summary>
sealed class Deep(MacaroniGame game, Nibbling food) : Leading
{
    const float Aside = 330, Low = -330, High = -60, Bump = 190, Fin = 9;       // how far the whale is led
    const float Steep = 125, Size = 0.96f, Near = 205;          // Steep: how far head down they swim
    static readonly Vector2 home = new(655, 175);
    readonly HashSet<Character> swimming = [];
    readonly float begun = game.Clock.Now + 1;       // both have to be there first

    public override bool IsOver => food.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => food.Nearest(place);
    protected override float Pause => 0.4f;
    protected override Vector2[] Way => [game.Dish.Place, new(Aside + 100, 0), new(-Aside - 100, 0), game.Dish.Place];

    protected override bool Lead(Vector2 finger)
    {
        var whale = game.Dish;
        var goal = Vector2.Clamp(finger + new Vector2(0, -150), new(-Aside, Low), new(Aside, High));
        whale.TurnTo(Math.Clamp(0.06f * (goal.X - whale.Position.X), -Fin, Fin), 0.2f);
        whale.MoveTo(goal, 0.25f, ease: Ease.Out);
        if (IsTooSoon || game.Clock.Now < begun || MathF.Abs(whale.Position.X) < Bump) return false;
        game.Play(Effects.Boing, speed: 0.8f);
        return true;
    }

    protected override Character Next(Game party) => game.Dish.Position.X < 0 ? game.Pipkin : game.Guest;

    /// <summary>Where each of them floats.</summary>
    public static Spot Place(int friend) => new((2 * friend - 1) * home.X, home.Y, Size, (2 * friend - 1) * Steep);

    /// <summary>The plate has gone down, and up comes the whale with all that was on it. Who swims has flippers on.</summary>
    public static async Task Dive(MacaroniGame game)
    {
        const float back = 95, wide = 1030, much = 1.4f;         // back: of the whale
        var dish = game.Dish;
        foreach (var part in dish.Children.ToArray()) (part.Position, part.Scale) = (much * part.Position + new Vector2(-40, back), much * part.Scale);
        (dish.Picture, dish.Width, dish.HasShadow, game.Plant.IsVisible) = (Pictures.Whale, wide, false, false);
        dish.Position = new(0, -1100);
        foreach (var (i, diver) in new[] { game.Pipkin, game.Guest }.Index())
        {
            _ = new Image(diver, Pictures.Flippers, 0, -360, 285, order: 1) { LetsPressesThrough = true };
            (diver.IsOnItsFeet, diver.IsVisible, diver.Turn) = (false, true, Place(i).Turn);
            diver.Position = new(Place(i).X, 900);
        }
        game.Play(Effects.Splash);
        game.Play(Effects.Bubble);
        await dish.MoveTo(0, -200, 0.7f, ease: Ease.Back);
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        var place = food.Nearest(near ?? friend.Place);
        if (!swimming.Add(friend))                   // a large mouth takes several pieces
        {
            await After(0.3f);
            if (food.Take(place) is { } more) await friend.Taste(more);
            return;
        }
        const float seconds = 0.35f;
        var (x, y, _, turn) = Place(friend == game.Pipkin ? 0 : 1);
        var way = Vector2.Normalize(new Vector2(x, y ?? 0) - place);
        friend.Play(Effects.Bubble);
        friend.OpenMouth(seconds);
        friend.TurnTo(float.RadiansToDegrees(MathF.Atan2(-way.Y, -way.X)) - 90 + (x < 0 ? 0 : way.X > 0 && way.Y > 0 ? 360 : 0), seconds);
        await friend.MoveTo(place + Near * way, seconds, ease: Ease.InOut);
        if (food.Take(place) is { } piece) await friend.Taste(piece);
        friend.TurnTo(turn, seconds);
        await friend.MoveTo(x, y ?? 0, seconds, ease: Ease.InOut);
        swimming.Remove(friend);
    }

    /// <summary>Who is still hungry is the whale. It swallows both of them, and gives them back, for there is no room left in it: it is as round as a ball.</summary>
    public async Task<WhaleBall> Blow()
    {
        const float aside = 580, low = -170, size = 1.2f;
        var dish = game.Dish;
        await Until(() => swimming.Count == 0);      // whom a finger has fed may still be on his way back
        var mouth = dish.ToScene(0.36f * dish.Width, -0.06f * dish.Width);
        await InARow(new[] { game.Guest, game.Pipkin }, 0.2f, async friend =>
        {
            friend.OpenMouth(0.5f);
            friend.ScaleTo(0.1f, 0.4f, ease: Ease.In);
            await friend.MoveTo(mouth, 0.4f, ease: Ease.In);
            friend.IsVisible = false;
            game.Play(Effects.Gulp);
            dish.Squash(0.12f, 0.3f);
        });
        foreach (var part in dish.Children) part.IsVisible = false;
        dish.IsVisible = false;
        var ball = new WhaleBall(game, dish.Position);
        game.Play(Effects.Burp);
        await InARow(new[] { game.Guest, game.Pipkin }, 0.12f, async friend =>
        {
            var side = friend == game.Pipkin ? -1 : 1;
            (friend.IsVisible, friend.Turn, friend.Position) = (true, 0, ball.Position);
            friend.ScaleTo(size, 0.4f);
            await friend.JumpTo(new(side * aside, low), 250, 0.5f);
            friend.Cheer(3);
        });
        await ball.IsHeadedBy(game.Guest, game.Pipkin);
        return ball;
    }
}
