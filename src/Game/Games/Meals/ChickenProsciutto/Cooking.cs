namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Oil, salt, pepper and garlic thicken to a sauce, and the chicken takes it up.</summary>
sealed class Cooking(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    static readonly Ingredient[] recipe = [Ingredient.Oil, Ingredient.Salt, Ingredient.Pepper, Ingredient.Garlic];

    protected override async Task Steps()
    {
        var stove = new Stove(this, -320, -240);
        var pan = new FryingPan(stove);
        Portion[] portions = [.. recipe.Select(kind => new Portion(this, kind, pan, 520, -290))];
        var sauce = pan.Holds(Palette.Honey);
        var plate = new Item(this, Vessels.PlatePink, 520, -320, 560);
        ComeLater([stove, .. portions, plate]);
        foreach (var (i, piece) in Game.Chicken.Index()) piece.PutOn(plate, 20 - 40 * i, 115 - 60 * i);
        Stand(pipkin: 180, guest: 640);
        await stove.Enter();
        await stove.TurnedOn();
        await Portion.OneByOne(portions, _ => pan.IsHot = true);
        Alongside(sauce.Rise(Machine.Seconds));
        foreach (var portion in portions[..^1]) Alongside(portion.Placed.FadeTo(0, Machine.Seconds));
        Alongside(plate.Enter());
        await pan.Cook();
        await new Places(pan.Bottom, (-45, 55), (50, 10)).Take(Game.Chicken.Reverse(), Voices.Chicken, pan, scale: 0.85f);
        foreach (var piece in Game.Chicken) piece.Looks = [Pictures.ChickenBreastFried];
        foreach (var thing in new[] { sauce, portions[^1].Placed }) Alongside(thing.FadeTo(0, Machine.Seconds));
        Alongside(plate.Leave());
        await pan.Cook(Game.Chicken);
        var settled = Game.Settle(new(0, 640), pace: 1.4f);
        await stove.TurnedOff();
        await settled;
        await Next();
    }
}
