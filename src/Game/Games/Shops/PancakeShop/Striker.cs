using SkiaSharp;
namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// As at a fair: what thumps down on the cushion sends the piglet up the post, as high as it is heavy. The child squeezes that and lets go: up they both shoot to the
/// bell, and he sails away with it under his umbrella, until a trolley comes to catch it.
/// </summary>
sealed class Striker : Scales
{
    const float Wide = 500, Post = 115, Beside = 165, Seat = 150, Gram = 7.4f, Size = 0.95f, Top = 690;
    const float Held = -150;                         // where he holds what he carries
    public const int Heaviest = 60;
    static readonly Vector2 belfry = new(Post, 815);
    // How high that sends him, each time higher, and where he sails then. The last time there is a roof in his way.
    static readonly (float Top, Vector2 Aloft)[] flights = [(470, new(400, 400)), (Top, new(400, 500)), (Top, new(400, 560)), (1100, new(400, 520))];
    readonly Image body, cushion, bell;
    readonly Label number;
    readonly Label[] marks;
    Rider? rider;
    Vector2? flight;                                 // where he sails, if he isn't on the post
    int rung, shown;

    public Striker(Thing parent, float x, float y) : base(parent, x, y)
    {
        body = new(this, Pictures.Striker, 0, 372, Wide);
        bell = new(this, Pictures.Bell, belfry.X, belfry.Y, 190, order: 1);
        bell.WhenTouched = () => Ring();
        cushion = new(this, Pictures.Cushion, -115, 110, 230, order: 1);
        number = new(this, "0", Post, Seat, 66, SKColors.White, Palette.Red.Line, order: 3);
        marks = [.. Enumerable.Range(1, Heaviest / 10).Select(ten =>
            new Label(this, $"{10 * ten}", Post, Seat + 10 * Gram * ten, 34, Palette.Red.Line, SKColors.Transparent, order: 1))];
        _ = new Shadow(this) { Foot = (0, -80, 0.95f * Wide) };
    }

    public override Vector2 Extent => body.Extent;
    public override Thing Plate => cushion;
    /// <summary>What happens when the child has called for what was weighed.</summary>
    public Func<Task>? Emptied { private get; init; }

    /// <summary>He is as high as that, and the number beside him.</summary>
    public override int Weight
    {
        get;
        set
        {
            if (value == Heaviest && field < value) Ring();
            if (value == 0 && field > 0 && Emptied is not null) Alongside(Emptied());
            field = value;
        }
    }

    public override async Task Receive(Article article)
    {
        article.PutOn(this);
        article.Order = 3;
        await article.JumpTo(PlaceOf(article), 260, 0.4f);
        Play(Effects.DropPlate, speed: 1.2f - 0.007f * article.Goods.Weight);
        Play(Effects.Whee, speed: 1.25f - 0.006f * article.Goods.Weight);
        article.Squash();
        cushion.Squash(0.2f + 0.005f * article.Goods.Weight);
    }

    /// <summary>Who touches him before his turn sends him up to the bell, too.</summary>
    public void Seats(Rider rider)
    {
        const float seconds = 0.6f;
        (this.rider = rider).Sit(this, Post + Beside, Seat, Size);
        rider.WhenTouched = () =>
        {
            Play(Effects.Whee, speed: 1.4f);
            rider.Hop(Top - rider.Position.Y, seconds);
            Ring(seconds / 2);
        };
    }

    void Ring(float delay = 0)
    {
        Play(Effects.GlassRing, delay: delay);
        Play(Effects.Gong, speed: 1.5f, delay: delay);
        bell.Wobble(35, 0.9f + delay);
        Alongside(Glint());

        async Task Glint()
        {
            await After(delay);
            bell.Punch(0.5f, 0.6f);
            ((Game)Scene).Celebration.Burst(bell.Place, 12);
        }
    }

    Vector2 PlaceOf(Article article) => cushion.Position + new Vector2(0, 10 + article.Height / 2);

    /// <summary>Like a spring. A touch is a short squeeze, and who holds on longer feels it slip away.</summary>
    protected override Invitation<Thing> Offer(Article article)
    {
        var isNew = true;
        return OneOf<Thing>([cushion, article, rider!]).HeldFor(0.5f, filling: Squeeze).OrPressed(article, cushion, rider!).Saying(Voices.PressIt).Quietly(rung > 0);

        void Squeeze(float part)
        {
            if (isNew) Play(Effects.Squeak, speed: 0.6f + 0.1f * rung);
            isNew = false;
            cushion.Scale = new(1 + 0.15f * part, 1 - 0.45f * part);
            article.Position = PlaceOf(article) - new Vector2(0, 50 * part);
            article.Scale = article.Scale with { Y = article.Scale.X * (1 - 0.25f * part) };
            rider!.Turn = 7 * part * MathF.Sin(45 * part);          // he knows what comes now
        }
    }

    protected override async Task Tag(Article article)
    {
        Play(Effects.Twang);
        Play(Effects.Whee, speed: 1.4f);
        (cushion.Scale, article.Scale, rider!.Turn) = (Vector2.One, new(article.Scale.X), 0);
        cushion.Squash(-0.4f);
        var (top, aloft) = flights[Math.Min(rung, flights.Length - 1)];
        flight = new(Post + Beside, top);
        article.PutOn(rider!);
        article.TurnTo(360, 0.35f);
        await article.JumpTo(new(0, Held), 0, 0.35f);
        article.Turn = 0;
        if (++rung == 1) Play(Effects.Hiccup);       // that was all?
        else Ring();
        if (rung == 3) bell.PutOn(rider!);           // with such verve that he wears it now
        if (rung == flights.Length) await BreakThrough();
        Alongside(article.GetBarcode());
        flight = aloft;
    }

    /// <summary>From up there he brings a cloud.</summary>
    async Task BreakThrough()
    {
        Play(Effects.Snap);
        new Image(Parent!, Pictures.Hole, Position.X + Post + Beside, 500, 270) { IsFixed = true }.Squash(0.3f, 0.5f);
        await After(0.25f);
        new Image(rider!, Pictures.Cloud, 0, 225, 270, order: 4) { LetsPressesThrough = true }.Squash(0.2f);
    }

    /// <summary>He tips over, and slides down the post again.</summary>
    public async Task LetGo()
    {
        Play(Effects.NoseTrumpet);
        await rider!.TurnTo(35, 0.12f);
        rider.TurnTo(0, 0.3f, delay: 0.2f);
        flight = null;
        if (bell.Parent == this) return;
        bell.PutOn(this);
        await bell.JumpTo(belfry, 80, 0.4f, turn: 0);
        Ring();
    }

    /// <summary>With all that he holds.</summary>
    public async Task FallInto(Trolley trolley)
    {
        number.Remove();
        rider!.Order = 0;
        rider.WhenTouched = () => rider.Hop(60);
        Play(Effects.Whee, speed: 1.2f);
        await rider.JumpOnto(trolley, 0, 0.65f * trolley.Extent.Y, Size, height: 60);
        Play(Effects.NoseTrumpet);
        await trolley.Squash(0.2f, 0.4f);
    }

    protected override void Advance(float seconds)
    {
        if (rider?.Parent != this) return;
        var swaying = 16 * MathF.Sin(3 * Scene.Clock.Now);
        rider.Position = Vector2.Lerp(rider.Position, flight is { } place ? place + new Vector2(swaying, 0) : new(Post + Beside, Seat + Gram * Weight), Ease.Follow(12 * seconds));
        number.Position = new(Post, rider.Position.Y);
        number.IsVisible = flight is null;           // what he flies past is not what he carries
        foreach (var mark in marks) mark.IsVisible = !number.IsVisible || MathF.Abs(mark.Position.Y - number.Position.Y) > 52;
        var height = Math.Clamp((int)MathF.Round((rider.Position.Y - Seat) / Gram), 0, Heaviest);
        if (height != shown) number.Text = $"{shown = height}";
    }
}
