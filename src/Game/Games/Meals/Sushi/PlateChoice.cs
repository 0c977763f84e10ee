namespace Pipkin.Games.Meals.Sushi;

/// <summary>The child chooses the plate, which changes under the sushi.</summary>
sealed class PlateChoice : LookChoice
{
    static readonly Palette[] colours = [Palette.Teal, Palette.Coral, Palette.Steel, Palette.Butter, Palette.Lettuce, Palette.Plum];

    // Seen from the side they would all be thin strips.
    public PlateChoice(SushiGame game) : base(game, [.. colours.Select(static colour => Pictures.PlateAbove.Recoloured(Palette.Teal, colour))], "plateId",
        Boats.For(colours.Length, size: 130, above: 42)) => Lay(game.Stored.Choice("plateId", colours.Length));

    protected override Image Wearer => Dish;
    protected override bool HasCamera => true;

    protected override async Task Steps()
    {
        Serve(0, -305, scale: 1.15f);
        Stand(pipkin: -480, guest: 480);
        await base.Steps();
    }

    protected override void Wear(TrayChoice choice) => Lay(choice.Index);

    void Lay(int plate) => Dish.Picture = Vessels.PlateLongTeal.Recoloured(Palette.Teal, colours[plate]);
}
