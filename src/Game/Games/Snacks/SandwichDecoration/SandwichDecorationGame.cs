namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>A vain sandwich dresses up for the beach and gets a tan, and so does the fox.</summary>
public sealed class SandwichDecorationGame : Game
{
    public SandwichDecorationGame(App app) : base(app, Backgrounds.SunnyBeach, Faces.Fox, Vessels.PlateBlue, 620)
    {
        Sandwich = new(Dish);
        _ = new Onlooker(Wall!, Pictures.Seal, -205, 345, 120, Effects.NoseTrumpet);
    }

    internal Beauty Sandwich { get; }

    /// <summary>It hops back on its plate, which is large now: there is room before its feet.</summary>
    protected override async Task Finale()
    {
        Play(Effects.Boing);
        Dish.Width = 900;
        Dish.Squash();
        _ = new Shadow(Sandwich) { Foot = (0, -215, 520) };              // of its skirt
        await Sandwich.JumpTo(new(0, 228), 120, 0.5f);
        await Sandwich.PutGlassesOn();
    }

    /// <summary>Who is hungry wants to see what there is.</summary>
    protected internal override async Task FirstBite() => await Sandwich.Sunglasses.MoveTo(0, 150, 0.4f, ease: Ease.Back);

    protected override Tasting Taste(Thing treat) => new Buffet(Dish, Sandwich);
    /// <summary>It is a buffet: everybody reaches for what he likes, however far that is, and whoever wears it.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var arm = friend.ArmTowards(mouthful.Place);
        await arm.Poke(mouthful.Place, 0.25f);
        arm.IsClosed = true;
        mouthful.PutOn(arm.Paw);
        await arm.Poke(friend.Mouth, 0.35f);
        mouthful.PutOn(friend);
        arm.IsClosed = false;
        Alongside(arm.DrawBack());
    }

    protected internal override Picture[] Refills => Buffet.Menu;
    protected internal override Task LastBite() => Sandwich.Surf(Dish);
    public override string EventName => "Sandwich Decor";
    protected override Panel[] LayTables() => [new Dressing(this), new Sunbathing(this)];

    /// <summary>A small wave leaves it behind and runs back. The fox lifts his elbows: who knows whether the brown is waterproof.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Splash);
        Guest.Hop(30);
        await thing.RideIn(Pictures.Wave, width: 420);
    }
}
