namespace Pipkin.Games.CoolTreats;

/// <summary>A fruit, and the ice cream that it makes.</summary>
sealed record Flavour(Picture Fruit, Picture Scoop, Palette Colour)
{
    public static readonly Flavour[] All =
    [
        new(Sweets.Strawberry, Sweets.IceCreamScoopStrawberry, Palette.Pink), new(Sweets.Mango, Sweets.IceCreamScoopOrange, Palette.Orange),
        new(Sweets.KiwiHalf, Sweets.IceCreamScoopPistachio, Palette.Lettuce), new(Sweets.BlueberryHeap, Sweets.IceCreamScoopBlueberry, Palette.Plum),
    ];

    /// <summary>A small bowl of it comes to the table, and the child pours it into another.</summary>
    public async Task GoesInto(Vessel bowl)
    {
        var pulp = new Vessel(bowl.Parent!, Ware.SmallBowlWhite, 640, -290, 360) { IsVisible = false };
        pulp.Holds(Colour).Stand();
        pulp.Holds(Fruit, 0.4f).Stand();
        await pulp.Enter();
        await pulp.DroppedOn(bowl).Saying(Voices.PourItIn);
        await pulp.PourInto(bowl, Liquid.Thick(Colour), bowl.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, Colour), 0.85f));
        await pulp.Leave();
    }
}
