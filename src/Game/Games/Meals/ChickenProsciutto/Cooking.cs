namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Oil, salt, pepper and garlic thicken to a sauce, and the chicken takes it up.</summary>
sealed class Cooking : Panel<ChickenProsciuttoGame>
{
    static readonly Ingredient[] recipe = [Ingredient.Oil, Ingredient.Salt, Ingredient.Pepper, Ingredient.Garlic];
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion[] Portions;
    readonly Content Sauce;
    readonly Item Plate;

    public Cooking(ChickenProsciuttoGame game) : base(game)
    {
        Stove = new(this, -320, -240);
        Pan = new(Stove);
        Portions = [.. recipe.Select(kind => new Portion(this, kind, Pan, 520, -290))];
        Sauce = Pan.Holds(Palette.Honey);
        Plate = new(this, Vessels.PlatePink, 520, -320, 560);
        ComeLater([Stove, .. Portions, Plate]);
    }

    protected override async Task Steps()
    {
        foreach (var (i, piece) in Game.Chicken.Index()) piece.PutOn(Plate, 20 - 40 * i, 115 - 60 * i);
        Stand(pipkin: 180, guest: 640);
        await Stove.Enter();
        await Stove.TurnedOn();
        await Portion.OneByOne(Portions, _ => Pan.IsHot = true);
        Alongside(Sauce.Rise(Machine.Seconds));
        foreach (var portion in Portions[..^1]) Alongside(portion.Placed.FadeTo(0, Machine.Seconds));
        Alongside(Plate.Enter());
        await Pan.Cook();
        await new Places(Pan.Bottom, (-45, 55), (50, 10)).Take(Game.Chicken.Reverse(), Voices.Chicken, Pan, scale: 0.85f);
        foreach (var piece in Game.Chicken) piece.Looks = [Pictures.ChickenBreastFried];
        foreach (var thing in new[] { Sauce, Portions[^1].Placed }) Alongside(thing.FadeTo(0, Machine.Seconds));
        Alongside(Plate.Leave());
        await Pan.Cook(Game.Chicken);
        var settled = Game.Settle(new(0, 640), pace: 1.4f);
        await Stove.TurnedOff();
        await settled;
        await Next();
    }
}
