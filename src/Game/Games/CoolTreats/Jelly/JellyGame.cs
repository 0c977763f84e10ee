namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>A tall jelly that takes off everybody who looks at it, in a country where the hills wobble, too.</summary>
public sealed class JellyGame : Game
{
    /// <summary>From a little nearer than usual, and from so near that only the glass matters.</summary>
    internal static readonly View Outlook = new(-70, new(1, 1.1f), 1.2f), Near = new(-140, new(1.5f), 1.2f);
    static readonly (float X, float Width, Palette Colour)[] places =
        [(0, 430, Palette.Plum), (-330, 540, Palette.Honey), (345, 560, Palette.Pink), (-790, 680, Palette.Berry), (800, 700, Palette.Sky)];
    static readonly Palette[] flavours = [Palette.Orange, Palette.Sky, Palette.Plum, Palette.Leaf, Palette.Honey, Palette.Berry, Palette.Teal, Palette.Pink];
    const float Lifted = 105;                        // they bounce on it, and not behind it
    readonly Image[] hills;

    public JellyGame(App app) : base(app, Backgrounds.JellyHills)
    {
        hills = [.. places.Select((_, i) => Hill(i))];
        Audience = new(this);
        Treat = Plate = new(this, 0, -70) { IsVisible = false };
    }

    internal Audience Audience { get; }
    internal Plateful Plate { get; }
    protected override Outfit Outfit { get; } = new(CoolTreats.Jelly.Pictures.PipkinClothes, CoolTreats.Jelly.Pictures.PipkinHat, Palette.Plum);
    protected internal override Picture Herald => CoolTreats.Jelly.Pictures.GummyBear;
    public override string EventName => "Jelly";
    protected override Panel[] LayTables() => [new Making(this)];
    /// <summary>The table's edge is low, so that all of them have room above it.</summary>
    protected override View PartyView { get; } = new(-130, new(1, 1.2f), 0.6f);

    /// <summary>What they have made is a bouncy castle first.</summary>
    protected override Tasting Taste(Thing treat)
    {
        Audience.MoveTo(0, PartyView.Back - Tabletop.Back + Lifted, 0.6f);
        Alongside(Plate.Jelly.Become(Twin.Castle, Plate.Jelly.Place));
        Plate.SwellUp();
        Audience.Bounces = true;
        return new Spoonfuls(Plate, Audience, Friends);
    }

    protected override Character[] Friends => [Pipkin, .. Audience.Friends];

    /// <summary>Each of them has a note of its own.</summary>
    Image Hill(int number)
    {
        var (x, width, colour) = places[number];
        var hill = new Image(Wall!, CoolTreats.Jelly.Pictures.JellyHill.Recoloured(Palette.Berry, colour), x, 0, width) { Opacity = 0.85f };
        hill.Position = new(x, Tabletop.Back + 0.5f * hill.Height - 14);
        hill.WhenTouched = () =>
        {
            this.PlayNote(Effects.Boing, number);
            hill.SquashDown(0.16f, 1.2f);
        };
        return hill;
    }

    /// <summary>Whatever lands or is poked here is felt in all the country.</summary>
    internal void Quake(float by = 0.05f) => Alongside(InARow(hills, 0.07f, hill => hill.SquashDown(by, 0.9f)));

    /// <summary>It goes on wobbling, handle and all, long after it has landed.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.DropIn();
        Quake();
        thing.Wobble(7, 1.6f);
    }

    /// <summary>Under the finger it is still at once. Somebody else isn't.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Boing);
        Pipkin.Wobble(6, 0.9f);
    }

    protected override async Task Finale()
    {
        foreach (var friend in Friends) friend.PutOn(Audience);
        await Audience.Gather();
    }

    /// <summary>It bounces off the table on its way, and is so small when it arrives that a face is still seen.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        mouthful.ScaleTo(0.6f * mouthful.Scale, 0.4f);
        return mouthful.BounceTo(friend, low: 170);
    }

    /// <summary>Whoever has eaten that is a jelly himself, one after the other, and it runs through all the hills.</summary>
    protected internal override async Task LastBite()
    {
        Plate.FadeTo(0, 0.3f);                       // nothing is left on it
        Quake(0.2f);
        await Task.WhenAll(Friends.OrderBy(static friend => friend.Place.X).Select((friend, i) => Audience.BecomeJelly(friend, flavours[i % flavours.Length], delay: 0.15f * i)));
    }

    /// <summary>A caterpillar of four layers with fruit in them, and room for all on its back. When that is eaten it is a butterfly, and that leaves a rainbow behind.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Audience.Bounces = true;
        Quake(0.25f);
        Play(Effects.Boing, speed: 0.6f);
        Thing dish;
        switch (time % 3)
        {
            case 0:
                dish = Serve(CoolTreats.Jelly.Pictures.Caterpillar, -70, -215, 1600);
                Head(573, 9, 453);
                break;
            case 1:
                dish = Serve(CoolTreats.Jelly.Pictures.GreatButterfly, 0, -180, 1640);
                Fill(150, (Sweets.KiwiSlice, 560, 120), (Sweets.Strawberry, 340, 90), (Sweets.OrangeSlice, 400, -150));
                Head(0, 92, 300);
                break;
            default:
                dish = Serve(CoolTreats.Jelly.Pictures.GreatRainbow, 0, -165, 1560);
                Fill(125, (Sweets.Strawberry, 0, 190), (Sweets.KiwiSlice, 290, 130), (Sweets.Blueberry, 500, 0));
                break;
        }
        return dish;

        // Nobody bites into that.
        void Head(float x, float y, float width)
        {
            var picture = CoolTreats.Jelly.Pictures.CaterpillarHead;
            var head = new Crop(dish, x, y, width, width * picture.Size.Y / picture.Size.X, order: 1);
            _ = new Image(head, picture, width: width);
        }

        // On both sides.
        void Fill(float size, params (Picture Look, float X, float Y)[] fruit)
        {
            foreach (var (look, x, y) in fruit)
                foreach (var side in (ReadOnlySpan<float>)(x == 0 ? [0] : [-1, 1]))
                    _ = new Image(dish, look, side * x, y, look.WidthIn(size)) { Opacity = 0.95f, Turn = 12 * side };
        }
    }
}
