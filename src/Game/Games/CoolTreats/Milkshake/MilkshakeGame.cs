namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>A thick, pale, slow milkshake, and a cat who slips on whatever falls off the counter and would never admit it.</summary>
public sealed class MilkshakeGame : Game
{
    public MilkshakeGame(App app) : base(app, Backgrounds.ChromeDiner, Faces.Cat, Vessels.PlateTeal, 460)
    {
        Floor = new(this);
        Glass = new(Dish, Ware.ShakeGlass, 0, 0, 270, order: 2);
        Straw = new(Glass, Vessels.Straw, 84, 107, 155, order: -1) { Turn = -12, IsVisible = false };
        Cream = new(new Afloat(Glass), Sweets.CreamSwirlWhite, 0, 205, 235) { IsVisible = false };
        Cherry = new(Cream, Sweets.Cherry, 0, 125, 80) { IsVisible = false };
        Slice = new(Glass, Fruit.Slice, -112, 150, 165, order: 3) { Turn = -120, IsVisible = false };
        SetGlass();
    }

    internal SlipperyFloor Floor { get; }
    internal Vessel Glass { get; }
    internal Image Straw { get; }
    internal Image Cream { get; }
    internal Image Cherry { get; }
    internal Image Slice { get; }
    /// <summary>What the child chose.</summary>
    internal Fruit Fruit { get; set; } = Fruit.Apple;

    public override string EventName => "MilkShake";
    /// <summary>Both fruits are pale inside.</summary>
    protected internal override Craft Blade => Craft.Cutting with { Spray = Sprays.Chips(Sprays.CrumbOf(Palette.Cream)) };
    protected override Panel[] LayTables() => [new Cutting(this), new Blending(this) { IsFollowedByBreak = false }, new Drinking(this)];

    /// <summary>Much too fast, past its place, and back on foot, as if that had been the plan. The cat has seen nothing.</summary>
    protected override async Task Bring(Thing thing)
    {
        const float edge = 1150, skid = 90, braking = 0.5f;
        if (thing.Show() is not { } place) return;
        var side = place.X < 0 ? -1 : 1;
        var way = edge - MathF.Abs(place.X);
        Play(Effects.WhooshIn);
        Play(Effects.Squeak);
        await thing.ApproachTo(place, Beside, 0.6f);
        Play(Effects.DropSoft);

        Vector2 Beside(float part) => part < braking
            ? new(side * float.Lerp(way, -skid, Ease.Out(part / braking)), 0)
            : new(-side * skid * (1 - part) / (1 - braking), 14 * MathF.Abs(MathF.Sin(2 * MathF.PI * (part - braking) / (1 - braking))));
    }

    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    protected override Tasting? Taste(Thing treat)
    {
        Alongside(SipCream());
        return base.Taste(treat);
    }

    /// <summary>It goes first, and the cherry with it.</summary>
    async Task SipCream()
    {
        await Until(() => Glass.Inside.Scale.Y < 0.9f);
        await Cream.FadeTo(0, 0.4f);
        Cream.IsVisible = false;
    }

    /// <summary>The glass stands on its plate, wherever it has been.</summary>
    internal void SetGlass()
    {
        Glass.PutOn(Dish, 0, 185);
        (Glass.IsVisible, Glass.Scale, Glass.Turn) = (true, Vector2.One, 0);
        Cream.Opacity = 1;
    }

    /// <summary>She has kept a piece of peel, and Pipkin has no dignity at all.</summary>
    protected override async Task Finale()
    {
        await Floor.Slip(Pipkin, Fruit.Peel, from: Guest.Place);
        Guest.Cheer(2);
    }

    /// <summary>Now the empty glass slips, too: out on the left, in on the right, and there it stands as if that had been the plan.</summary>
    protected internal override async Task LastBite()
    {
        const float away = 1400;
        var home = Dish.Position;
        Play(Effects.Squeak);
        Dish.TurnTo(-12, 0.3f);
        await Dish.MoveTo(-away, home.Y, 0.5f, ease: Ease.In);
        Guest.Glance(new(away, 0));
        Play(Effects.Whee);
        Dish.Position = new(away, home.Y);
        await Dish.MoveTo(home, 0.7f, ease: Ease.Back);
        Dish.TurnTo(0, 0.3f, ease: Ease.Back);
        Guest.Smile();
    }
}
