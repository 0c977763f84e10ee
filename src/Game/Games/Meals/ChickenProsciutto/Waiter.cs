namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>The genie is as large as he likes, and holds the dish high over the roofs. Friends fly round him on their carpets, and dive for a bite.</summary>
sealed class Waiter : Thing
{
    const float Wide = 1010;
    static readonly Vector2 middle = new(0, -95), roof = new(0, 262);
    readonly Image genie;
    Vector2 place = middle;

    public Waiter(ChickenProsciuttoGame game) : base(game)
    {
        IsFixed = true;
        genie = new(this, Pictures.Genie, middle.X, middle.Y, Wide);
        game.Dish.PutOn(this);
        game.Dish.Order = 1;
        game.Dish.ScaleTo(1.05f, 0.4f);
        game.Dish.MoveTo(0, -345, 0.4f);
        Flyers = [TakeOff(game.Pipkin, game.PipkinCarpet, -1), TakeOff(game.Guest, game.GuestCarpet, 1)];

        Flyer TakeOff(Character friend, Carpet carpet, int side)
        {
            (carpet.IsVisible, carpet.Lift) = (true, 0);
            (friend.Position, friend.Aloft) = (friend.Position + new Vector2(0, friend.Aloft), 0);       // from here on it isn't the table that he is above
            return new(game, friend, side);
        }
    }

    public Flyer[] Flyers { get; }

    /// <summary>A wish!</summary>
    public async Task Conjure()
    {
        Play(Effects.DeepBreath);
        await genie.Grow(0.05f, 0.7f);
        Play(Effects.FlourPuff);
        new Particles(this, Sprays.Cloud(Interface.SteamPuff), 0, -230, order: 2).Burst(26);
        genie.Squash(0.05f);
    }

    /// <summary>He lives there now, and looks out at the top.</summary>
    public void MoveIn()
    {
        place = roof;
        genie.ScaleTo(0.45f, 0.5f);
    }

    protected override void Advance(float seconds) =>
        genie.Position = Vector2.Lerp(genie.Position, place + new Vector2(0, 8 * MathF.Sin(1.4f * Scene.Clock.Now)), Ease.Follow(8 * seconds));

    /// <summary>One is high up while the other is low. A monkey hangs from his carpet, head down.</summary>
    public sealed class Flyer(Game game, Character rider, int side) : Mount(game, rider, 0.84f, order: 2)
    {
        const float Beside = 660;                    // clear of the dish and of his face

        /// <summary>Where a finger leads it.</summary>
        public Vector2? Goal { private get; set; }

        protected override (Vector2 Place, float Turn) Go(float seconds)
        {
            var (sin, cos) = MathF.SinCos(1.1f * Scene.Clock.Now);
            var goal = Goal is { } led ? new Vector2(side * MathF.Max(Beside, MathF.Abs(led.X)), led.Y) : new(side * (705 + 30 * cos), 60 + 165 * side * sin);
            return (goal, 12 * cos + (side > 0 ? 180 : 0));
        }
    }
}
