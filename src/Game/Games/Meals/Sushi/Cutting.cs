namespace Pipkin.Games.Meals.Sushi;

/// <summary>Onion, chili, carrot and cucumber are cut, each into its own bowl.</summary>
sealed class Cutting : Panel
{
    readonly PandaRoll PandaRoll;
    readonly KnifeBoard Board;
    readonly (Filling Kind, Food Food, Vessel Bowl)[] Vegetables;

    public Cutting(SushiGame game) : base(game)
    {
        PandaRoll = game.PandaRoll;
        Board = new(this, -150, -295, 640, knifeX: 355, knifeY: -290);
        Vegetables = [.. Filling.All.Select(kind => (kind,
            new Food(this, kind.Vegetable.Whole, -690, -250, kind.Vegetable.Width, order: 2) { Looks = kind.Vegetable.Looks }, new Vessel(this, kind.Ware, 700, -230, 350)))];
        foreach (var (_, food, bowl) in Vegetables) ComeLater(food, bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -300, guest: 300);
        foreach (var (kind, food, bowl) in Vegetables)
        {
            await Enter(food, bowl);
            await Board.Cuts(food, bowl, kind.Name);
            Cheer(bowl);
            Alongside(PandaRoll.Collect(kind.Slice, bowl.Place));
            await bowl.Leave();
        }
        Vessel[] bowls = [.. Vegetables.Select(static vegetable => vegetable.Bowl)];
        await Enter(bowls);
        await Board.MakeRoomFor(bowls);
        await Next();
    }
}
