namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>A thick, pale, slow milkshake, and a cat who slips on whatever falls off the counter and would never admit it.</summary>
public sealed class MilkshakeGame : Game
{
    public MilkshakeGame(App app) : base(app, Backgrounds.ChromeDiner, Faces.Cat, Vessels.PlateTeal, 460)
    {
        Floor = new(this);
        Glass = new(Dish, Ware.Glass, 0, 0, 270, order: 2);
        Straw = new(Glass, Vessels.Straw, -45, 150, 100, order: -1) { IsVisible = false };
        Cream = new(Glass, Sweets.CreamSwirlWhite, 0, 150, 215, order: 2) { IsVisible = false };
        _ = new Image(Cream, Sweets.Cherry, 0, 105, 80);
        SetGlass();
    }

    internal SlipperyFloor Floor { get; }
    internal Vessel Glass { get; }
    internal Image Straw { get; }
    /// <summary>With a cherry on it.</summary>
    internal Image Cream { get; }
    /// <summary>What the child chose.</summary>
    internal Fruit Fruit { get; set; } = Fruit.Apple;

    public override string Title => "MilkShake";
    protected override Panel[] Panels => [new Cutting(this), new Blending(this), new Drinking(this)];

    /// <summary>The glass stands on its plate, wherever it has been.</summary>
    internal void SetGlass()
    {
        Glass.PutOn(Dish, 0, 185);
        (Glass.IsVisible, Glass.Scale, Glass.Turn) = (true, Vector2.One, 0);
        Cream.Scale = Vector2.One;
    }

    /// <summary>She has kept a piece of peel, and Pipkin has no dignity at all.</summary>
    protected override async Task Finale()
    {
        await Floor.Slip(Pipkin, Fruit.Peel, from: Guest.Place);
        Guest.Cheer(2);
    }
}
