namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Somebody lives in this fruit. One only has to knock.</summary>
public sealed class FruitCreaturesGame(App app) : Game(app, Backgrounds.PicnicMeadow, Faces.Rabbit)
{
    static readonly (Picture Food, float X, float Size)[] picnic =
        [(Sweets.Pineapple, -430, 300), (Sweets.GrapesPurple, 500, 260), (Sweets.Strawberry, -300, 100), (Sweets.Banana, 310, 230)];

    public override string EventName => "Fruit Creature";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Panel[] LayTables() => [new Knocking(this)];
    protected override Tasting Taste(Thing treat) => new Peekaboo((Fruit)treat);

    /// <summary>Nobody eats who lives there: it has laid the table for its guests, in front of its house.</summary>
    protected override Task Finale()
    {
        var house = Treat!;
        var ground = house.Outline().Low.Y - 30;
        foreach (var (picture, x, size) in picnic)
        {
            var food = new Item(house, picture, x, 0, picture.WidthIn(size), order: 7);
            food.Position += new Vector2(0, ground - food.Outline().Low.Y);
        }
        return Task.CompletedTask;
    }

    /// <summary>There were more at home: where the picnic stood, its brothers and sisters look out, in hats of peel.</summary>
    protected internal override Task LastBite()
    {
        var house = (Fruit)Treat!;
        var ground = house.Outline().Low.Y - 30;
        return InARow([.. Shell.All.Where(shell => shell != house.Shell).Zip(picnic)], 0.3f, async guest =>
        {
            var baby = new Item(house, guest.First.Baby, guest.Second.X, ground + 130, 170, order: 7) { IsVisible = false };
            await baby.PopUp();
            Play(Effects.Giggle, speed: 1.5f);
            await baby.Hop();
        });
    }

    /// <summary>At each bite it is gone for a moment, and they laugh.</summary>
    sealed class Peekaboo(Fruit fruit) : Tasting
    {
        readonly Nibbling meal = new(fruit, fruit.Children.OfType<Item>(), crumb: null);
        bool isGone;

        public override bool IsOver => meal.IsOver;

        public override async Task Give(Character friend, Vector2? near)
        {
            Alongside(Play());
            friend.Cheer();
            await meal.Give(friend, near);
        }

        async Task Play()
        {
            if (isGone) return;
            isGone = true;
            await fruit.Hide();
            await fruit.LookOut();
            await fruit.Laugh();
            isGone = false;
        }
    }
}
