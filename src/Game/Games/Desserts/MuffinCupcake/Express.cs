namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>A train without an end drives through the party: now come six muffins, now the great one, and all of them past open mouths.</summary>
sealed class Express : Thing
{
    const float Pace = 300, Round = 2900, Behind = 1330;
    readonly MuffinCupcakeGame game;
    readonly Train train;
    readonly CreamFirst muffin;
    float way = Behind;                              // the great one is where it was

    public Express(MuffinCupcakeGame game) : base(game, order: 3)
    {
        (this.game, train, IsFixed) = (game, game.Train, true);
        game.Dish.PutOn(this);
        train.PutOn(this);
        (train.IsVisible, train.Scale) = (true, new(Train.Near));
        Load();
        muffin = new(game.Dish, mouthful: 78);
    }

    /// <summary>Each wagon has one.</summary>
    void Load()
    {
        foreach (var wagon in train.Wagons) wagon.Garnish();
    }

    protected override void Advance(float seconds)
    {
        way += Pace * seconds;
        train.Position = train.Position with { X = Place(way) };
        game.Dish.Position = game.Dish.Position with { X = Place(way - Behind) };

        static float Place(float way) => MathF.IEEERemainder(way, Round);
    }

    /// <summary>Whatever is touched, or is just riding past.</summary>
    public sealed class Snack(Express express) : Tasting
    {
        readonly HashSet<Wagon> eaten = [];

        IEnumerable<Wagon> Loaded => express.train.Wagons.Where(wagon => !eaten.Contains(wagon));
        public override bool IsOver => express.muffin.IsOver && !Loaded.Any();

        public override async Task Give(Character friend, Vector2? near)
        {
            var place = near ?? friend.Place;
            if (Loaded.MinBy(Distance) is { } wagon && (express.muffin.IsOver || Distance(wagon) < Distance(express.game.Dish)))
            {
                eaten.Add(wagon);
                await friend.Eat(wagon.Cup);
            }
            else await express.muffin.Give(friend, near);

            float Distance(Thing thing) => MathF.Abs(thing.Place.X - place.X);
        }
    }

    /// <summary>There is room for passengers now, and muffins for the journey.</summary>
    public async Task Board(Character[] friends)
    {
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
