namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Three tacos with three tempers, who eat from the child's spoon.</summary>
public sealed class TacosGame : Game
{
    public TacosGame(App app) : base(app, Backgrounds.PartyRoom, Faces.Frog, Vessels.PlateLongTeal, 1000) =>
        Tacos = [new(Dish, Temper.Slow, -300), new(Dish, Temper.Shy, 0), new(Dish, Temper.Greedy, 300)];      // the greedy one sits next to the pan

    internal Taco[] Tacos { get; }
    protected override Tasting Taste(Thing treat) => new Picking(treat, Tacos);
    public override string EventName => "Tacos";
    protected override Panel[] LayTables() => [new Cooking(this), new Feeding(this), new Topping(this)];

    /// <summary>The frog's cheeks were very full.</summary>
    protected override async Task Bring(Thing thing)
    {
        Guest.OpenMouth(0.6f);
        Play(Effects.Pop);
        await thing.JumpOut(Guest.Mouth, height: 120);
    }

    /// <summary>His mouth opens for it, and shuts on nothing.</summary>
    protected override void Taken(Thing thing)
    {
        Guest.OpenMouth(0.4f);
        Play(Effects.Clap);
    }
}
