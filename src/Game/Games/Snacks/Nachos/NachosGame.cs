namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A mountain of chips with too much cheese on it, and a piglet who has brought an umbrella.</summary>
public sealed class NachosGame : Game
{
    public NachosGame(App app) : base(app, Backgrounds.KitchenLilac, Faces.Piglet, Vessels.PlateTeal, 860)
    {
        Mountain = new(Dish);
        Volcano = new(Mountain);
        Umbrella = new(Guest);
    }

    internal Mountain Mountain { get; }
    internal Volcano Volcano { get; }
    internal Umbrella Umbrella { get; }
    public override string Title => "Nachos";
    protected override Sound Music => Sounds.Music.Fair;
    protected override Panel[] Panels =>
        [new Cooking(this) { IsFollowedByBreak = false }, new Baking(this) { IsFollowedByBreak = false }, new Topping(this)];

    /// <summary>It rumbles again, everybody ducks... and out comes one olive.</summary>
    protected override async Task Finale()
    {
        Umbrella.Open();
        Alongside(Pipkin.Duck());
        await Volcano.Rumble();
        await Volcano.Hiccup(Guest);
    }
}
