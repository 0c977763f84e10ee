namespace Pipkin.Games.Meals.Paella;

/// <summary>A fox, a panda and a cat are invited, there is only one table, and the pan gets larger and larger.</summary>
public sealed class PaellaGame : Game
{
    public PaellaGame(App app) : base(app, Backgrounds.Terrace, Faces.Fox, Mains.PaellaPan, 1240)
    {
        Crowd = new(this, Pipkin, Guest, new(this, Faces.Panda, 0, 150, 330, Layers.Friends), new(this, Faces.Cat, 0, 150, 330, Layers.Friends));
        foreach (var (i, layer) in Layered.Index()) _ = new Image(Dish, layer, width: Dish.Width, order: 2 * i) { LetsPressesThrough = true };
    }

    /// <summary>The finished paella, from below: all in register with its pan.</summary>
    internal static Picture[] Layered { get; } =
    [
        Mains.PaellaRice, Pictures.PaellaMeat.Recoloured(Palette.MeatCooked, Palette.Maple),
        Pictures.PaellaChicken.Recoloured(Palette.MeatRaw, Palette.Crust), Pictures.PaellaShrimps,
    ];

    internal Crowd Crowd { get; }
    public override string EventName => "Paella";
    /// <summary>Such a pan has a burner of its own, on three legs.</summary>
    protected internal override Hearth Hearth { get; } =
        new(Pictures.FireRing.Recoloured(Palette.Teal, Palette.Coral), Pictures.FireRingGlowing.Recoloured(Palette.Teal, Palette.Coral));
    /// <summary>Where paella is at home everybody has one.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.Guitar, Width = 175, Noise = Effects.Twang };
    protected override Panel[] LayTables() => [new Cutting(this), new Cooking(this), new Topping(this)];

    /// <summary>It goes from spoon to spoon behind the pan.</summary>
    protected override Task Bring(Thing thing) => thing.HopIn(hops: 4, height: 150, each: _ => Play(Effects.KnockOnce));
    protected override Character[] Friends => Crowd.All;
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) => Crowd.Flick(piece, place);

    /// <summary>All lean back at once, the cloth goes tight, and the pan hops with everything in it.</summary>
    protected override Task Finale()
    {
        Crowd.LeanBack();
        Play(Effects.Boing);
        Dish.Hop(150, 0.6f);
        return Task.CompletedTask;
    }

    protected internal override int AtOnce => 2;

    /// <summary>At last the spoons are of use.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Alongside(Crowd.Lift(friend));
        return base.HandOver(mouthful, friend);
    }

    /// <summary>What sounds like a drum is one. And then the cat has found a bed.</summary>
    protected internal override async Task LastBite()
    {
        await Crowd.DrumOn(Dish);
        await Crowd.DrumOn(Dish);
        Play(Effects.Gong);
        Dish.Hop(150, 0.6f);
        Crowd.LeanBack();
        var cat = Crowd.Cat;                         // warm and round, just as cats like it
        cat.ScaleTo(0.85f, 0.6f);
        await cat.JumpTo(Dish.ToScene(0, 10), 220, 0.6f);
        cat.PutOn(Dish);
        cat.Order = 1;
        _ = new Image(Dish, Mains.PaellaPanFront, width: Dish.Width, order: 2);
        Play(Effects.DropPlate);
        await Dish.Squash(0.1f);
    }
}
