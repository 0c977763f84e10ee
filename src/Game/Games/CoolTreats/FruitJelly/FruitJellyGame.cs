namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>In a cave of ice a penguin lives in the freezer. He skates round the jelly until it is firm, and comes along to see it.</summary>
public sealed class FruitJellyGame : Game
{
    static readonly Spray flower = new(Appliances.IceFlower) { Width = (90, 120), Life = (0.9f, 1.2f), Speed = (0, 20), Gravity = 0, Spin = 20 };
    static readonly Spray splinter = Sprays.Chips(FruitJelly.Pictures.IceBlock);
    readonly Particles frost, splinters;

    public FruitJellyGame(App app) : base(app, Backgrounds.IceCave, Faces.Penguin, Vessels.PlateWhite, 720)
    {
        Family = new(Wall!);
        House = new(this);
        (frost, splinters) = (new(this, flower, order: Layers.Controls - 1), new(this, splinter, order: Layers.Controls - 1));
        Mould = new(this, 0, 0);
        Jelly = new(Dish, foot: -60);
    }

    internal Family Family { get; }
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
        return new Flinging(Jelly, Friends);
    }

    Picture Igloo => FruitJelly.Pictures.JellyIgloo.Recoloured(Palette.Sky, Flavour.Colour);
    protected internal override Picture[] Refills => [Igloo];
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

    /// <summary>Who lives in ice knows what else one can build of jelly. They have eaten two windows into it already.</summary>
    protected internal override async Task LastBite()
    {
        const float wide = 1390, foot = -480, window = 302, size = 1.3f;
        var high = wide * Igloo.Size.Y / Igloo.Size.X;
        var igloo = new Thing(this, 0, foot + high / 2) { IsVisible = false };
        _ = new Image(igloo, Igloo, width: wide) { IsFixed = true };
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0, 0.27f), (-190, 0.37f), (205, 0.36f), (0, 0.02f), (-520, -0.38f), (-180, -0.4f), (190, -0.39f), (530, -0.38f)])
            _ = new Image(igloo, Flavour.Inside, x, y * high, Flavour.Inside.WidthIn(120), order: 1) { Turn = x / 12, Opacity = 0.9f };
        var back = new Image(this, FruitJelly.Pictures.JellyIglooBack.Recoloured(Palette.Sky, Flavour.Colour), 0, igloo.Position.Y, wide, Layers.Friends - 1)
            { IsVisible = false, IsFixed = true };
        Dish.FadeTo(0, 0.3f);
        Play(Effects.Whee);
        foreach (var friend in Friends)
        {
            friend.ScaleTo(size, 0.4f);
            friend.MoveTo(friend == Pipkin ? -window : window, igloo.Position.Y + 5, 0.4f);
        }
        Alongside(back.PopUp());
        await igloo.PopUp();
        Play(Effects.ButterPlop);
        igloo.SquashDown(0.08f, 0.7f);
        Family.Cheer();
        foreach (var friend in Friends) friend.Cheer(3);
    }
}
