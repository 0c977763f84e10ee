namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Milk and eggs, and two packets that want to be snipped open.</summary>
sealed class Collecting : Panel<PancakeMakerGame>
{
    static readonly Equipment<Ware> bowls = new("PanCake", "Bowl", static bowl => bowl.Whole, Ware.BowlRed, Ware.BowlTeal, Ware.BowlYellow);
    readonly Portion Milk, Egg1, Egg2, Sugar, Flour;
    readonly Cap Cap;
    readonly Scissors Scissors;

    public Collecting(PancakeMakerGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, -120, -210, 580, order: 2);
        Milk = new(this, Ingredient.Milk, Bowl, 500, -230);
        Cap = new(Milk, Pantry.MilkBottleCap);
        Egg1 = new(this, Ingredient.Egg, Bowl, 480, -330);
        Egg2 = new(this, Ingredient.Egg, Bowl, 610, -330);
        Sugar = new(this, Ingredient.Sugar, Bowl, 460, -270) { Picture = Pantry.SugarPack };
        Flour = new(this, Ingredient.Flour, Bowl, 460, -250) { Picture = Pantry.FlourBagClosed };
        Scissors = new(this, 780, -300);
        Looks = [Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)];
        ComeLater(Bowl, Milk, Egg1, Egg2, Sugar, Flour, Scissors);
    }

    public Vessel Bowl { get; }
    /// <summary>What becomes of all this once it is mixed.</summary>
    public Content[] Looks { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 690);
        Alongside(Game.Guest.Enter());
        await using (await bowls.TryOn(Bowl, Sail.Of(3), ware => Bowl.Ware = ware)) await Pour();
        await Portion.OneByOne(Egg1, Egg2);
        await Snip(Sugar, Pantry.SugarPackOpen);
        await Snip(Flour, Pantry.FlourBagOpen);
        Scissors.Leave();
        Cheer(Bowl);
        await Next();
    }

    async Task Pour()
    {
        await Milk.Enter();
        await Milk.DroppedOn(Bowl).Saying(Voices.Milk);
        Alongside(Cap.Pop());
        await Milk.Give();
    }

    async Task Snip(Portion packet, Picture open)
    {
        await Enter(packet, Scissors);
        await Scissors.Opens(packet, open);
        Alongside(Game.Patches.Jolt());
        await Portion.GoIn(packet);
    }
}
