namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>What goes by behind the windows of the dining car: another country after each tunnel. A sheep keeps up with the train, on whatever is used there.</summary>
sealed class Journey : Thing
{
    const float Wide = 1920, Pace = 210, Road = 212;
    static readonly (Picture Land, Picture Sheep)[] countries =
    [
        (Pictures.Fields, Pictures.Racer), (Pictures.Sea, Pictures.RacerSurfing), (Pictures.SnowMountains, Pictures.RacerSkiing), (Pictures.Desert, Pictures.RacerOnCarpet),
        (Pictures.EveningTown, Pictures.Racer),
    ];
    readonly Image[] lands;
    readonly Onlooker sheep;

    /// <param name="wall">Of the car. It has holes where its windows are.</param>
    public Journey(Thing wall) : base(wall, order: -1)
    {
        lands = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Pictures.Fields, width: Wide, order: -1) { IsFixed = true })];
        sheep = new(this, Pictures.Racer, 0, Road, 190, Effects.Whee);
    }

    /// <summary>One for each. At the party they are back where they began.</summary>
    public Panel[] Tables { private get; set; } = [];

    /// <summary>Seen from outside it would run through the air, and where others come aboard it is one too many.</summary>
    public void HideSheep(bool isHidden = true) => sheep.IsVisible = !isHidden;

    protected override void Advance(float seconds)
    {
        var (now, stop) = (Scene.Clock.Now, Math.Max(0, Array.FindIndex(Tables, static table => table.IsVisible)));
        Position = new(560 * MathF.Sin(0.35f * now), 0);          // the sheep overtakes, and falls back again
        for (var i = 0; i < lands.Length; i++) (lands[i].Picture, lands[i].Position) = (countries[stop].Land, new(i * Wide - Pace * now % Wide - Position.X, 0));
        sheep.Picture = countries[stop].Sheep;
    }
}
