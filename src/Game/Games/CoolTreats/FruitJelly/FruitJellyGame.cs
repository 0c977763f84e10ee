namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A penguin lives in the freezer. He skates round the jelly until it is firm, and comes along to see it.</summary>
public sealed class FruitJellyGame : Game
{
    static readonly Spray flower = new(Appliances.IceFlower) { Width = (90, 120), Life = (0.9f, 1.2f), Speed = (0, 20), Gravity = 0, Spin = 20 };
    static readonly Spray splinter = Sprays.Chips(FruitJelly.Pictures.IceBlock);
    readonly Particles frost, splinters;

    public FruitJellyGame(App app) : base(app, Backgrounds.KitchenLilac, Faces.Penguin, Vessels.PlateWhite, 720)
    {
        _ = new Image(Wall!, FruitJelly.Pictures.FrozenTable, width: 1920) { IsFixed = true };
        House = new(this);
        (frost, splinters) = (new(this, flower, order: Layers.Controls - 1), new(this, splinter, order: Layers.Controls - 1));
        Mould = new(this, 0, 0);
        Jelly = new(Dish, foot: -60);
    }

    internal IceHouse House { get; }
    internal Mould Mould { get; }
    internal ClearJelly Jelly { get; }
    /// <summary>What the child has chosen.</summary>
    internal Flavour Flavour
    {
        get;
        set => Stored.Mark((field = value).Key, Flavour.All.Select(static flavour => flavour.Key));
    } = Flavour.All[0];
    internal Shape Shape
    {
        get;
        set => Stored.Mark((field = value).Key, Shape.All.Select(static shape => shape.Key));
    } = Shape.All[0];
    protected internal override Hearth Hearth { get; } = new(Pictures.IglooStove, Pictures.IglooStoveGlowing)
    {
        Knob = Appliances.IceFlower,                 // it melts under a warm hand
        Lit = static stove => stove.RubbedOn(stove, 500, filling: part => (stove.Glow.Opacity, stove.Switch.Opacity) = (part, 1 - part)).ShownAtOnce(),
    };
    protected override View PartyView => View.Closer;
    protected override Tasting Taste(Thing treat)
    {
        Jelly.Softness = 0.65f;
        return new Flinging(Jelly, Lump, Friends);
    }

    Picture Lump => FruitJelly.Pictures.JellyCube.Recoloured(Palette.Sky, Flavour.Colour);
    Picture Pool => FruitJelly.Pictures.JellyPool.Recoloured(Palette.Sky, Flavour.Colour);
    protected internal override Picture[] Refills => [Pool];
    public override string EventName => "Fruit Jelly";
    protected override Panel[] LayTables() => [new Blending(this), new Cooking(this) { IsFollowedByBreak = false }, new Moulding(this), new Freezing(this), new Topping(this)];

    /// <summary>Another jelly begins, and nothing is known of it.</summary>
    protected override void Opened()
    {
        base.Opened();
        foreach (var key in (string[])[.. Flavour.All.Select(static flavour => flavour.Key), .. Shape.All.Select(static shape => shape.Key)]) Stored.Delete(key);
    }

    /// <summary>Somebody in the freezer is cross, and throws it out.</summary>
    protected override Task Bring(Thing thing) => House.Freezer.IsShown && thing != House.Freezer ? House.ThrowOut(thing) : base.Bring(thing);

    /// <summary>It is so cold that a frost flower melts under the finger.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Sparkle);
        frost.Burst(1, Loop.Pointer.Place);
    }

    /// <summary>A push, and it slides over the ice with him on it. At the plate the ice bursts, and up it hops.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float sliding = 0.35f;
        var ice = new Image(piece, FruitJelly.Pictures.IceBlock, width: 1.3f * piece.Width, order: -1) { LetsPressesThrough = true };
        Alongside(House.RideOn(piece, new(0, 110), () => !ice.IsShown));
        await piece.MoveTo(piece.Parent!.ToLocal(Dish.Place + new Vector2(330, -20)), sliding, ease: Ease.In);
        ice.Remove();
        Shatter(piece.Place);
        await piece.JumpTo(place, 120, 0.3f);
    }

    /// <summary>There was a block of ice.</summary>
    internal void Shatter(Vector2 place)
    {
        Play(Effects.GlassRing);
        splinters.Burst(9, place);
    }

    /// <summary>One more lap on the table: behind the jelly he is twice as big.</summary>
    protected override async Task Finale()
    {
        Guest.Leave();
        Pipkin.SlideTo(-650, 0.3f);                  // out of his way
        var skater = new Skater(this, Dish.Position, new(400, 90), 260, static () => false);
        Play(Effects.Whee);
        await After(1.2f);
        skater.Remove();
    }

    /// <summary>A pool of it is left: plop, somebody is in there, and will have to be eaten free.</summary>
    protected internal override async Task LastBite()
    {
        var pool = new Image(Dish, Pool, 0, 45, 590, order: 2) { IsVisible = false, Opacity = 0.85f };
        foreach (var x in (ReadOnlySpan<float>)[-215, -75, 65, 180])
            _ = new Image(pool, Flavour.Inside, x, -42 + 0.1f * MathF.Abs(x), Flavour.Inside.WidthIn(105)) { Turn = x / 5 };
        Dish.SlideTo(200, 0.4f);                     // where there is room now
        Dish.ScaleTo(1.25f * Dish.Scale, 0.4f);
        await pool.PopUp();
        Play(Effects.Whee);
        Guest.PutOn(Dish);
        Guest.Order = 1;
        await Guest.JumpTo(new(-10, 262), 260, 0.6f);
        Play(Effects.ButterPlop);
        pool.Squash(0.2f, 0.7f);
        Guest.Cheer(3);
    }
}
