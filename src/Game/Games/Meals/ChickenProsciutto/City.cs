namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>The kitchen is a carpet, and it flies: a town goes by below it.</summary>
sealed class City : Thing
{
    const float Wide = 1920, High = 360, Speed = 45, Deep = 50;
    readonly Image[] roofs;

    public City(Thing sky) : base(sky, 0, Tabletop.Back + High / 2, order: 1)
    {
        IsFixed = true;
        var window = new Crop(this, 0, 0, Wide, High) { IsFixed = true };
        roofs = [.. Enumerable.Range(0, 2).Select(_ => new Image(window, Pictures.Roofs, width: Wide) { IsFixed = true })];
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < roofs.Length; i++) roofs[i].Position = new(i * Wide - Speed * Scene.Clock.Now % Wide, -Deep);
    }
}
