namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Two kebabs and two eggs go into the pan, and all of them fry together.</summary>
sealed class Frying : Panel<BreakfastGame>
{
    static readonly Ingredient egg = Ingredient.Egg with { Heap = (Pantry.EggYolk, 0.2f) };

    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Item KebabPlate, EggPlate;
    readonly Food[] Kebabs;
    readonly Portion[] Eggs;
    readonly EggWhite[] Whites;

    public Frying(BreakfastGame game) : base(game)
    {
        Stove = new(this, -330, -225) { Scale = new(1.2f) };
        Pan = new(Stove);
        KebabPlate = new(this, Vessels.PlateYellow, 530, -290, 520);
        Kebabs = [Kebab(Pictures.KebabLeft, Pictures.KebabFriedLeft, -100), Kebab(Pictures.Kebab, Pictures.KebabFried, 100)];
        EggPlate = new(this, Vessels.PlateCoral, 530, -300, 480);
        Eggs = [new(EggPlate, egg, Pan, -75, 85, 135), new(EggPlate, egg, Pan, 75, 75, 135)];
        Whites = [new(Pan, -78, -14), new(Pan, 78, -14)];
        ComeLater(Stove, KebabPlate, EggPlate);
    }

    protected override async Task Steps()
    {
        (Game.Guest.IsVisible, Game.Guest.Position, Game.Pipkin.Position) = (true, new(350, 150), new(700, 150));
        Allow(Game.Guest.Pressed().TakesBack(), Game.Nap.Burst);
        await Enter(Stove, KebabPlate);
        await new Places(Pan.Bottom, (-70, 38), (70, 38)).Take(Kebabs, Voices.Kebab, onto: Pan, scale: 0.7f);
        await KebabPlate.Leave();
        await EggPlate.Enter();
        await Portion.GoIn(Eggs, Spread);
        await EggPlate.Leave();
        await Stove.TurnedOn();
        Alongside(Game.Nap.Sniff());
        foreach (var white in Whites) Alongside(white.Sizzle());
        await Pan.Cook([.. Kebabs, .. Whites.Select(static white => white.Skirt)]);
        Alongside(Game.Nap.Sniff());
        await Stove.TurnedOff();
        await Next();
    }

    /// <summary>The stove may be turned on meanwhile.</summary>
    Task Spread(Portion egg)
    {
        Alongside(Whites[Array.IndexOf(Eggs, egg)].Spread(egg.Placed));
        return Task.CompletedTask;
    }

    Food Kebab(Picture raw, Picture fried, float x) => new(KebabPlate, raw, x, 40, 200) { Looks = [fried] };
}
