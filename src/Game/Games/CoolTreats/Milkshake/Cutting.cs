namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>A fruit is peeled, cut, and goes into its bowl. The peel goes over the counter.</summary>
sealed class Cutting : Panel
{
    const int Strips = 4;                            // of an apple

    static readonly Fruit[] fruits = [Fruit.Apple, Fruit.Banana];
    static readonly Craft peeling = Craft.Peeling with { Width = 180, Distance = 3000, Breadth = 100, Strips = 0, Spray = Sprays.Chips(Vegetables.ApplePeel) };
    /// <summary>A waitress has sent it along the counter on her skates.</summary>
    static readonly TrayLook skates = new(Pictures.Skates, 560, new(0, 225), new(1300, 225), Size: 190, [new(-125, 122), new(125, 105)]) { Gone = new(-1300, 225),
        Noise = Effects.WhooshIn };

    readonly MilkshakeGame Diner;
    readonly Tray Fruits;
    readonly KnifeBoard Board;
    readonly Tool Peeler;
    readonly Vessel Bowl;
    int strips;

    public Cutting(MilkshakeGame game) : base(game)
    {
        Diner = game;
        Fruits = new(game, [.. fruits.Select(static fruit => fruit.Whole)], skates) { Order = Layers.Friends - 1 };     // it passes behind them
        Fruits.Choices[^1].Lock();
        Board = new(this, 0, -300, 720, 660, -250);
        Peeler = new(this, peeling, 560, -250);
        Bowl = new(this, Ware.SmallBowlWhite, -660, -300, 360);
        ComeLater(Board, Board.Knife, Peeler, Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480);
        Alongside(Game.Guest.Enter());
        await Board.Enter();
        var wholes = fruits.ToDictionary(static fruit => fruit, fruit => OnBoard(fruit.Whole, fruit.Peeling));
        foreach (var fruit in wholes.Values) fruit.IsVisible = false;
        await using (await Fruits.TryOn(Put)) await Next();
        var whole = wholes[Diner.Fruit];
        await (Diner.Fruit == Fruit.Apple ? PeelApple(whole) : whole.FoldedUp(Voices.PeelIt, _ => Strip(whole)));
        Cheer(whole);
        whole.Remove();
        await Cut(OnBoard(Diner.Fruit.Peeled, Diner.Fruit.Cutting));
        await Next();
        await Diner.Floor.Calm;

        Task Put(TrayChoice choice)
        {
            Diner.Fruit = fruits[choice.Index];
            if (Diner.Fruit == Fruit.Banana) Game.Stored.Set("r", 1);
            Game.Say(Diner.Fruit.Name);
            foreach (var other in wholes.Values) other.IsVisible = false;
            return wholes[Diner.Fruit].DropIn();
        }
    }

    Food OnBoard(Picture look, Picture[] looks)
    {
        var fruit = new Food(Board, look, 0, 0, 330, order: 2) { Looks = looks };
        fruit.Position = new(0, fruit.Extent.Y - 10);
        return fruit;
    }

    async Task PeelApple(Food apple)
    {
        await Peeler.Enter();
        await Peeler.WorkOn(apple, () =>
        {
            if (apple.Part * Strips >= strips + 1) Strip(apple);
        });
        Alongside(Peeler.Leave());
    }

    void Strip(Food fruit)
    {
        strips++;
        Game.Play(Effects.Peel);
        Alongside(Diner.Floor.Slip(Game.Guest, Diner.Fruit.Peel, fruit.Place));
    }

    async Task Cut(Food fruit)
    {
        Alongside(Bowl.Enter());
        await Board.Knife.Enter();
        await Board.Knife.WorkOn(fruit, () =>
        {
            if (fruit.Picture == Pictures.AppleHalf) Alongside(Share(fruit));
        }, Diner.Fruit.Cuts);
        Alongside(Board.Knife.Leave());
        await Bowl.Takes(fruit, Voices.PutItIn);
        Cheer(Bowl);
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
