namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>The great muffin waits for the first bite. From then on a train without an end drives through the party, past open mouths, and is always full.</summary>
sealed class Express : Thing
{
    const float Slow = 300, Fast = 2200, Round = 2900, Behind = 1330;
    readonly MuffinCupcakeGame game;
    readonly Train train;
    readonly CreamFirst muffin;
    float way = Behind, pace;                        // the great one is where it was

    public Express(MuffinCupcakeGame game) : base(game, order: 3)
    {
        (this.game, train, IsFixed) = (game, game.Train, true);
        game.Dish.PutOn(this);
        train.PutOn(this);
        (train.IsVisible, train.Scale) = (true, new(Train.Near));
        Load();
        muffin = new(game.Dish, mouthful: 125);
    }

    /// <summary>Each wagon has one.</summary>
    void Load()
    {
        foreach (var wagon in train.Wagons) wagon.Garnish();
    }

    protected override void Advance(float seconds)
    {
        way += pace * seconds;
        if (pace == Fast && train.Position.X < 0 && Place(way) >= 0) way = pace = 0;         // it stops in the middle
        train.Position = train.Position with { X = Place(way) };
        game.Dish.Position = game.Dish.Position with { X = Place(way - Behind) };

        static float Place(float way) => MathF.IEEERemainder(way, Round);
    }

    /// <summary>Whatever is touched, or is just riding past.</summary>
    public sealed class Snack(Express express) : Tasting
    {
        public override bool IsOver => express.muffin.IsOver;

        public override async Task Give(Character friend, Vector2? near)
        {
            const float nearer = 400;                // has a wagon to be than the great muffin, which tempts more
            var place = near ?? friend.Place;
            express.pace = Slow;
            if (express.train.Wagons.MinBy(Distance) is { } wagon && (express.muffin.IsOver || Distance(wagon) + nearer < Distance(express.game.Dish)))
            {
                var eaten = friend.Eat(wagon.Cup);
                wagon.Garnish();                     // the next one jumps up
                Alongside(wagon.Cup.PopUp());
                await eaten;
            }
            else await express.muffin.Give(friend, near);

            float Distance(Thing thing) => MathF.Abs(thing.Place.X - place.X);
        }
    }

    /// <summary>It stops for passengers, and has muffins for the journey.</summary>
    public async Task Board(Character[] friends)
    {
        pace = Fast;
        game.Dish.FadeTo(0, 0.3f);
        await Until(() => pace == 0);
        Load();
        train.Whistle();
        foreach (var (number, friend) in friends.Index())
        {
            var wagon = train.Wagons[1 + 3 * number];
            wagon.Cup.IsVisible = false;
            friend.PutOn(wagon);
            (friend.Order, friend.IsOnItsFeet) = (2, false);
            friend.ScaleTo(0.55f, 0.6f);
            await friend.JumpTo(new(0, 90), 260, 0.6f);
            friend.Cheer(3);
        }
        train.Rattle();
    }
}
