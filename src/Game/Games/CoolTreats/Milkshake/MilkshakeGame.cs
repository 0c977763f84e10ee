using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>A thick, slow milkshake, and a cat who slips on whatever falls off the counter and would never admit it.</summary>
public sealed class MilkshakeGame : Game
{
    static readonly int[] boogie = [0, 2, 4, 5, 7, 5, 4, 2];
    static readonly Vector2 jukebox = new(-684, 240);
    static readonly Palette[] flavours = [Palette.Cocoa, Palette.Pistachio, Palette.Lilac];
    static readonly Spray notes = new(Interface.MusicNote.Recoloured(Palette.Plum, Palette.Pink))
    {
        Width = (50, 75), Life = (0.9f, 1.3f), Speed = (260, 380), Spread = 130, Gravity = 0, Spin = 30,
    };
    readonly Particles tune;
    Carousel? carousel;
    int played;

    public MilkshakeGame(App app) : base(app, Backgrounds.ChromeDiner, Faces.Cat, Pictures.RecordPlate, 460)
    {
        _ = new Image(Wall!, Vessels.Tablecloth, 0, -284, 1640) { IsFixed = true };
        Floor = new(this);
        tune = new(this, notes, jukebox.X, jukebox.Y, Layers.Friends);
        Glass = new(Dish, Ware.ShakeGlass, 0, 0, 270, order: 2);
        Straw = new(Glass, Vessels.Straw, 84, 107, 155, order: -1) { Turn = -12, IsVisible = false };
        var shake = new Afloat(Glass);
        Cream = new(shake, Sweets.CreamSwirlWhite, 0, 205, 235) { IsVisible = false };
        Top = new(shake, 0, 150, order: 1);
        Cherry = new(Top, Sweets.Cherry, width: 110) { IsVisible = false };
        Folds = new(Glass, Pictures.Folds, 0, 92, 268, order: 1) { IsVisible = false, LetsPressesThrough = true };
        Slice = new(Glass, Fruit.Slice, -112, 150, 165, order: 3) { Turn = -120, IsVisible = false };
        Glass.PutOn(Dish, 0, 185);
        Riders = [new(this, Faces.Hippo, 0, 0, 330) { IsVisible = false }, new(this, Faces.Duck, 0, 0, 330) { IsVisible = false }, Pipkin, Guest];
    }

    /// <summary>It trembles when everybody dances.</summary>
    internal Thing Room => Wall!;
    internal SlipperyFloor Floor { get; }
    internal Vessel Glass { get; }
    internal Image Straw { get; }
    internal Image Cream { get; }
    /// <summary>The surface, or the peak of the cream that lies on it.</summary>
    internal Thing Top { get; }
    internal Image Cherry { get; }
    internal Image Slice { get; }
    /// <summary>What has run over its rim, as long as nobody drinks.</summary>
    internal Image Folds { get; }
    /// <summary>What the child chose.</summary>
    internal Fruit Fruit { get; set; } = Fruit.Apple;

    protected override Outfit Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Iron);
    protected internal override Picture Herald => Pictures.Mouse;
    public override string EventName => "MilkShake";
    protected override Panel[] LayTables() => [new Cutting(this), new Shaking(this) { IsFollowedByBreak = false }, new Drinking(this)];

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

    /// <summary>Who pokes the jukebox hears the next note, too.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        if (thing is null or { IsFixed: true } && Vector2.Distance(place, jukebox) < 230) PlayOn();
    }

    /// <summary>A good milkshake takes its time: outside it gets dark.</summary>
    internal void Darken(SKColor light)
    {
        foreach (var part in Room.AllVisible().OfType<Image>()) part.TintTo(light, 0.6f);
    }

    internal void PlayOn()
    {
        this.PlayNote(Effects.Twang, boogie[played++ % boogie.Length]);
        tune.Burst(1);
    }

    /// <summary>It is seen from above, and there is room for two more.</summary>
    protected override View PartyView => View.Down;
    protected override Character[] Friends => carousel is null ? [Pipkin, Guest] : Riders;
    internal Character[] Riders { get; }
    protected override Tasting Taste(Thing treat) => carousel!;

    /// <summary>The record slides under the shake, everybody takes a seat, and off they go.</summary>
    protected override async Task Finale()
    {
        carousel = new(this, Riders);
        Look(PartyView, 0.3f);
        Treat = carousel.Ride;
        Dish.PutOn(Treat);
        (Dish.Order, Dish.Scale, Dish.Turn) = (0, new(1.46f), 0);
        Dish.MoveTo(0, -172, 0.4f);
        Play(Effects.WhooshIn);
        await Treat.PopUp();
        carousel.Whirl();
    }

    /// <summary>The cat wears the glass as if it were the latest fashion, and everybody goes round so fast that all is milkshake again.</summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.Squeak);
        Glass.PutOn(Guest);
        Glass.Order = 8;
        Alongside(Glass.JumpTo(new(0, 300), 200, 0.6f, turn: 180));
        Glass.ScaleTo(0.8f, 0.6f);
        Dish.FadeTo(0, 0.2f);
        foreach (var rider in Riders) Alongside(Splash(rider));
        carousel!.Ride.WhenTouched = carousel.Whirl;
        carousel.Whirl();
        Pipkin.Cheer(3);
        await After(0.9f);
        carousel.Whirl();
    }

    protected internal override Thing ServeAfters(int time)
    {
        if (time == 0) carousel!.Ride.MakeRoom(GreatShake.Among);
        carousel!.Whirl();
        Play(Effects.ButterPlop, speed: 0.6f);
        return new GreatShake(this, time == 0 ? Fruit.Colour : flavours.InTurn(time - 1), time);
    }

    /// <summary>Whoever bites into music hears it.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful) => PlayOn();

    /// <summary>It slides down slowly, as everything here does, and never into a face.</summary>
    internal async Task Splash(Character friend)
    {
        var splat = new Image(friend, Pictures.Splat.Recoloured(Palette.Pink, Fruit.Colour), 30, 140, 100, order: 3) { Scale = new(0.2f), LetsPressesThrough = true };
        _ = new Image(splat, Sweets.Cherry, 0, 50, 52) { LetsPressesThrough = true };
        splat.ScaleTo(1, 0.2f, ease: Ease.Back);
        splat.MoveTo(30, 85, 1.5f, delay: 0.2f, ease: Ease.In);
        splat.FadeTo(0, delay: 1.7f);                // also when the curtain has fallen
        await After(1.9f);
        splat.Remove();                              // or its cherry, which nobody sees, could be pulled off at the party
        friend.Smile();
    }
}
