namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Two kebabs and two eggs go into the pan, and all of them fry together.</summary>
sealed class Frying(BreakfastGame game) : Panel<BreakfastGame>(game)
{
    static readonly Ingredient egg = Ingredient.Egg with { Heap = (Pantry.EggYolk, 0.2f) };

    protected override async Task Steps()
    {
        var stove = new Stove(this, -330, -225) { Scale = new(1.2f) };
        var pan = new FryingPan(stove);
        var kebabPlate = new Item(this, Vessels.PlateYellow, 530, -290, 520);
        Food[] kebabs = [Kebab(Pictures.KebabLeft, Pictures.KebabFriedLeft, -100), Kebab(Pictures.Kebab, Pictures.KebabFried, 100)];
        var eggPlate = new Item(this, Vessels.PlateCoral, 530, -300, 480);
        Portion[] eggs = [new(eggPlate, egg, pan, -75, 85, 135), new(eggPlate, egg, pan, 75, 75, 135)];
        EggWhite[] whites = [new(pan, -78, -14), new(pan, 78, -14)];
        ComeLater(stove, kebabPlate, eggPlate);
        (Game.Guest.IsVisible, Game.Guest.Position, Game.Pipkin.Position) = (true, new(350, 150), new(700, 150));
        Allow(Game.Guest.Pressed().TakesBack(), Game.Nap.Burst);
        await Enter(stove, kebabPlate);
        await new Places(pan.Bottom, (-70, 38), (70, 38)).Take(kebabs, Voices.Kebab, onto: pan, scale: 0.7f);
        kebabPlate.Leave();
        await eggPlate.Enter();
        await Portion.GoIn(eggs, async egg => Alongside(whites[Array.IndexOf(eggs, egg)].Spread(egg.Placed)));      // the stove may be turned on meanwhile
        eggPlate.Leave();
        await stove.TurnedOn();
        Alongside(Game.Nap.Sniff());
        foreach (var white in whites) Alongside(white.Sizzle());
        await pan.Cook([.. kebabs, .. whites.Select(static white => white.Skirt)]);
        Alongside(Game.Nap.Sniff());
        await stove.TurnedOff();
        await Next();

        Food Kebab(Picture raw, Picture fried, float x) => new(kebabPlate, raw, x, 40, 200) { Looks = [fried] };
    }
}
