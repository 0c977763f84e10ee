namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>What the parlour shows on its counter: a rack of cones with something in each, and a tower of scoops, one for each kind.</summary>
static class Display
{
    const float Wide = 660, Cone = 130, Size = 116;

    public static TabsLook Scoops { get; } = new(Sweets.IceCreamScoopVanilla, 186, new(835, 0), new(1150, 0),
        [.. Enumerable.Range(0, 4).Select(static i => new Vector2(0, 352 - 124 * i))], Rack) { Icon = 124 };
    /// <summary>On which the scoops are piled up.</summary>
    public static Picture Stand { get; } = new Collage("stand for scoops", new(290, 560), (Interface.Shadow, 0, -262, 210), (Vessels.EggCupBack, 0, -160, 220),
        (Sweets.ConeWaffle, 0, 0, 290), (Vessels.EggCupFront, 0, -160, 220));

    /// <summary>Three things to work with, under an awning.</summary>
    public static TrayLook Shelf { get; } = new(Pictures.Shelf, 690, new(0, 408), new(0, 900), 156, TrayLook.Row(3, 195, y: -8)) { Noise = Effects.DropSoft };

    public static TrayLook Rack(int count)
    {
        var things = TrayLook.Row(count, MathF.Min(180, 640f / count), y: 88);
        var picture = new Collage($"rack for {count}", new(Wide, 360), [.. things.Select(static thing => ((Picture)Sweets.ConeWaffle, thing.X, 0, Cone)),
            (Pictures.ConeRack, 0, -85, Wide)]);
        return new(picture, Wide, new(-600, -318), new(-1500, -318), Size, things) { Noise = Effects.GlassRing };
    }
}
