namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Sugar, flour, oil and an egg; salt, milk and butter; and a flavour.</summary>
sealed class Stirring : MixingTable
{
    readonly Tray Flavours;

    public Stirring(CreamCupcakeGame game) : base(game, Ware.BowlRed, Batter,
        Ingredient.Sugar, Ingredient.Flour, Ingredient.Oil, Ingredient.Egg, Ingredient.Salt, Ingredient.LittleMilk, Ingredient.Butter)
    {
        Flavours = new(this, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)]);
        foreach (var bottle in Flavours.Choices.TakeLast(2)) bottle.Lock();
    }

    protected override MixingTool Only => MixingTool.HandMixer;

    protected override async Task BeforeMixing()
    {
        var choice = await Flavours.ChooseOpen(Game.App, Voices.Syrup);
        var sauce = Sauce.Sweet[choice.Index];
        var bottle = new Item(this, sauce.Bottle, 0, 0, choice.Width, order: 5) { Position = ToLocal(choice.Place) };
        choice.IsVisible = false;
        await bottle.PourInto(Bowl, sauce.Liquid, Bowl.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, sauce.Colour), 0.7f));
        await bottle.Leave();
    }
}
