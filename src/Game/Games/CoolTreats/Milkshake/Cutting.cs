namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>A fruit is peeled, cut, and goes into its bowl. The peel goes over the counter.</summary>
sealed class Cutting(MilkshakeGame game) : Panel<MilkshakeGame>(game)
{
    static readonly Fruit[] fruits = [Fruit.Apple, Fruit.Banana];
    static readonly Craft peeling = Craft.Peeling with { Width = 180, Distance = 0, Breadth = 0, Strips = 0, Spray = Sprays.Chips(Vegetables.ApplePeel) };
    /// <summary>A waitress has sent it along the counter on her skates, and it takes off over everybody's heads.</summary>
    static readonly TrayLook skates = new(Pictures.Skates, 560, new(0, 225), new(1300, 225), Size: 190, [new(-125, 122), new(125, 105)]) { Gone = new(0, 900),
        Noise = Effects.WhooshIn };

    protected override async Task Steps()
    {
        var tray = new Tray(Game, [.. fruits.Select(static fruit => fruit.Whole)], skates) { Order = Layers.Friends - 1 };     // it passes behind them
        tray.Choices[^1].Lock();
        var board = new KnifeBoard(this, 0, -300, 840, 660, -250);
        var peeler = new Tool(this, peeling, 560, -250);
        var bowl = new Vessel(this, Ware.SmallBowlWhite, -660, -300, 360);
        var wholes = fruits.ToDictionary(static fruit => fruit, fruit => OnBoard(fruit.Whole, fruit.Peeling, 500));
        ComeLater([board, board.Knife, peeler, bowl, .. wholes.Values]);
        Stand(pipkin: -480, guest: 620);             // the skates pass between them
        Alongside(Game.Guest.Enter());
        await board.Enter();
        await using (await tray.TryOn(Put)) await Next();
        var whole = wholes[Game.Fruit];
        await (Game.Fruit == Fruit.Apple ? PeelApple(whole) : whole.FoldedUp(Voices.PeelIt, _ => Strip(whole)));
        Cheer(whole);
        whole.Remove();
        await Cut(OnBoard(Game.Fruit.Peeled, Game.Fruit.Cutting, 620));           // so near that one hears the juice
        await Next();
        await Hasten(Game.Floor.Calm);

        Food OnBoard(Picture look, Picture[] looks, float width)
        {
            var fruit = new Food(board, look, 0, 0, width, order: 2) { Looks = looks };
            fruit.Position = new(0, fruit.Extent.Y - 10);
            return fruit;
        }

        Task Put(TrayChoice choice)
        {
            Game.Fruit = fruits[choice.Index];
            if (Game.Fruit == Fruit.Banana) Game.Stored.Set("r", 1);
            ComeLater([.. wholes.Values]);
            return wholes[Game.Fruit].DropIn();
        }

        async Task PeelApple(Food apple)
        {
            await peeler.Enter();
            await peeler.WorkOn(apple, () => Strip(apple), [0.74f, 0.58f, 0.42f, 0.26f]);
            peeler.Leave();
        }

        async Task Cut(Food fruit)
        {
            Alongside(bowl.Enter());
            await board.Knife.Enter();
            await board.Knife.WorkOn(fruit, () =>
            {
                Game.PlayOn();
                if (fruit.Picture == Pictures.AppleHalf) Alongside(Share(fruit));
            }, Game.Fruit.Cuts);
            board.Knife.Leave();
            await bowl.Takes(fruit, Voices.PutItIn);
            Cheer(bowl);
        }
    }

    void Strip(Food fruit)
    {
        Play(Effects.Peel);
        Alongside(Game.Floor.Slip(Game.Guest, Game.Fruit.Peel, fruit.Place));
    }

    /// <summary>Half an apple is enough for a milkshake, and the cook is hungry.</summary>
    async Task Share(Food half)
    {
        var other = new Image(this, half.Picture, width: 260, order: 6) { Position = ToLocal(half.Place) };
        Game.Pipkin.OpenMouth(0.6f);
        await other.JumpTo(ToLocal(Game.Pipkin.Mouth), 200, 0.5f);
        await Game.Pipkin.Eat(other);
    }
}
