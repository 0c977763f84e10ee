namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>In a cave of ice a penguin lives in the freezer. He skates round the jelly until it is firm, and comes along to see it.</summary>
public sealed class FruitJellyGame : Game
{
    static readonly Spray flower = new(Appliances.IceFlower) { Width = (90, 120), Life = (0.9f, 1.2f), Speed = (0, 20), Gravity = 0, Spin = 20 };
    static readonly Spray splinter = Sprays.Chips(FruitJelly.Pictures.IceBlock);
    readonly Particles frost, splinters, drops;
    readonly Character[] children;                   // of the penguin
    BouncyCastle? castle;

    public FruitJellyGame(App app) : base(app, Backgrounds.IceCave, Faces.Penguin, Vessels.PlateWhite, 720)
    {
        Family = new(Wall!);
        House = new(this);
        (frost, splinters) = (new(this, flower, order: Layers.Controls - 1), new(this, splinter, order: Layers.Controls - 1));
        drops = new(this, Sprays.Stars with { Pictures = [Interface.WaterDrop, Interface.SoapBubble], Width = (46, 30), Speed = (300, 800) }, order: Layers.Controls - 1);
        Mould = new(this, 0, 0);
        Jelly = new(Dish, foot: -60);
        children = [.. Enumerable.Range(0, 2).Select(_ => new Character(this, Faces.Penguin, 0, 0, 330) { IsVisible = false })];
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
    /// <summary>Nobody is cooked here: a sun warms a bath.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.IglooStove, Pictures.IglooStoveGlowing)
    {
        Flames = (Pictures.WarmSteam, Pictures.WarmSteam),
        Knob = Appliances.IceFlower,                 // it melts under a warm hand
        Lit = static stove => stove.RubbedOn(stove, 500, filling: part => (stove.Glow.Opacity, stove.Switch.Opacity) = (part, 1 - part)).ShownAtOnce(),
    };
    protected override Character[] Friends => castle is null ? [Pipkin, Guest] : [Pipkin, Guest, .. children];
    protected override Tasting Taste(Thing treat)
    {
        Jelly.Softness = 0.65f;
        return new Flinging(castle!, Jelly, Friends);
    }

    protected override Outfit Outfit { get; } = new(FruitJelly.Pictures.PipkinClothes, FruitJelly.Pictures.PipkinHat, Palette.Leaf);
    protected internal override Picture Herald => FruitJelly.Pictures.Skater;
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

    /// <summary>Somebody has jumped in there.</summary>
    internal void Splash(Vector2 place, int much) => drops.Burst(much, place);

    /// <summary>There was a block of ice.</summary>
    internal void Shatter(Vector2 place)
    {
        Play(Effects.GlassRing);
        splinters.Burst(9, place);
    }

    /// <summary>It is blown up, and everybody is on it already. His little ones have the towers.</summary>
    protected override async Task Finale()
    {
        Play(Effects.WhooshIn);
        castle = new(this, Jelly, Flavour.Colour);
        castle.Invite(Pipkin, -455, -225, 1.05f, 330);
        castle.Invite(Guest, 455, -165, 1.05f, 300);
        foreach (var (child, side) in children.Zip([-1, 1])) castle.Invite(child, 802 * side, -35, 0.58f, 190);
        Treat = castle;
        Dish.FadeTo(0, 0.2f);
        await castle.PopUp();
        Play(Effects.Whee);
    }

    /// <summary>Now they nibble at the castle, and a beak is sharp.</summary>
    protected internal override async Task LastBite()
    {
        Guest.OpenMouth(0.4f);
        await Guest.Squash(0.2f, 0.3f);
        Play(Effects.Pop);
        Shatter(Guest.Mouth);
        castle!.Escape();
        Family.Cheer();
        foreach (var friend in Friends) friend.Cheer(3);
        await After(1.2f);
    }

    /// <summary>Whatever was in the castle, it is a bear now. The next is something else, of another flavour, and whoever lived in the last one skates off.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        castle!.Land();
        Play(Effects.Boing, speed: 0.5f);
        if (time > 0) foreach (var side in (float[])[-1, 1]) Alongside(SkateOff(side));
        return new GreatJelly(this, Flavour.All.InTurn(Array.IndexOf(Flavour.All, Flavour) + time), time);
    }

    async Task SkateOff(float side)
    {
        var skater = new Image(this, FruitJelly.Pictures.Skater, 90 * side, -220, 185, Layers.Controls - 2) { Scale = new(side, 1), LetsPressesThrough = true };
        Play(Effects.Whee, speed: 1.2f + 0.1f * side);
        await skater.JumpTo(new(330 * side, -330), 230, 0.4f, turn: -360 * side);
        await skater.MoveTo(1100 * side, -400, 0.5f, ease: Ease.In).AndGone();
    }
}
