namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Milk and eggs, and two packets that want to be snipped open.</summary>
sealed class Collecting : Panel<PancakeMakerGame>
{
    static readonly Equipment<Ware> bowls = new("PanCake", "Bowl", static bowl => bowl.Whole, Ware.BowlRed, Ware.BowlTeal, Ware.BowlYellow);
    readonly Portion milk, egg1, egg2, sugar, flour;
    readonly Cap cap;
    readonly Scissors scissors;

    public Collecting(PancakeMakerGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, -120, -210, 580, order: 2);
        milk = new(this, Ingredient.Milk, Bowl, 500, -230);
        cap = new(milk, Pantry.MilkBottleCap);
        egg1 = new(this, Ingredient.Egg, Bowl, 480, -330);
        egg2 = new(this, Ingredient.Egg, Bowl, 610, -330);
        sugar = new(this, Ingredient.Sugar, Bowl, 460, -270) { Picture = Pantry.SugarPack };
        flour = new(this, Ingredient.Flour, Bowl, 460, -250) { Picture = Pantry.FlourBagClosed };
        scissors = new(this, 780, -300);
        Looks = [Bowl.Fill(Vessels.BowlFillHalfMixed), Bowl.Fill(Vessels.BowlFillBatter)];
        ComeLater(Bowl, milk, egg1, egg2, sugar, flour, scissors);
    }

    public Vessel Bowl { get; }
    /// <summary>What becomes of all this once it is mixed.</summary>
    public Content[] Looks { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 690);
        Alongside(Game.Guest.Enter());
        await using (await bowls.TryOn(Bowl, Sail.Of(3), ware => Bowl.Ware = ware)) await Pour();
        await Portion.OneByOne(egg1, egg2);
        await Snip(sugar, Pantry.SugarPackOpen, Game.Patches.Jolt);
        await Snip(flour, Pantry.FlourBagOpen, Game.Patches.Whiten);
        scissors.Leave();
        Cheer(Bowl);
        await Next();
    }

    async Task Pour()
    {
        await milk.Enter();
        await milk.DroppedOn(Bowl).Saying(Voices.Milk);
        Alongside(cap.Pop());
        await milk.Give();
    }

    async Task Snip(Portion packet, Picture open, Func<Task> sigh)
    {
        await Enter(packet, scissors);
        await scissors.Opens(packet, open);
        Alongside(sigh());
        await Portion.GoIn(packet);
    }
}
