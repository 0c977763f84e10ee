namespace Pipkin.Games.Meals.Sushi;

/// <summary>The child chooses the plate, which changes under the sushi. The panda wears his toppings, too: each plate comes under his chin, and he looks nobler.</summary>
sealed class PlateChoice : LookChoice
{
    static readonly Palette[] colours = [Palette.Teal, Palette.Coral, Palette.Steel, Palette.Butter, Palette.Lettuce, Palette.Plum];

    readonly Character panda;
    readonly List<Image> pile = [];

    // Seen from the side they would all be thin strips.
    public PlateChoice(SushiGame game) : base(game, [.. colours.Select(static colour => Pictures.PlateAbove.Recoloured(Palette.Teal, colour))], "plateId",
        Boats.For(colours.Length, size: 130, above: 42))
    {
        panda = game.Guest;
        Lay(game.Stored.Choice("plateId", colours.Length));
    }

    protected override Image Wearer => Dish;
    protected override bool HasCamera => true;

    protected override async Task Steps()
    {
        Serve(0, -305, scale: 1.15f);
        Stand(pipkin: -480, guest: 480);
        await base.Steps();
    }

    protected override void Wear(TrayChoice choice)
    {
        Lay(choice.Index);
        if (pile.Count < colours.Length) Alongside(Pile());
        else pile[^1].Picture = Dish.Picture;
    }

    async Task Pile()
    {
        const float chin = -112, thick = 20;
        var plate = Passing(new Image(panda, Dish.Picture, 400, chin, 190, order: 6 + pile.Count) { LetsPressesThrough = true });
        pile.Add(plate);
        foreach (var (i, other) in pile.Index()) other.MoveTo(0, chin - thick * (pile.Count - 1 - i), 0.3f);
        await After(0.3f);
        Play(Effects.GlassRing);
        panda.Resize(new(1, 1 + 0.035f * pile.Count));
        await panda.Squash(0.06f);
    }

    protected internal override void TidyUp() => panda.Resize(Vector2.One);

    void Lay(int plate) => Dish.Picture = Vessels.PlateLongTeal.Recoloured(Palette.Teal, colours[plate]);
}
