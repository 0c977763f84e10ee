using SkiaSharp;
namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// As at a fair: what thumps down on the cushion sends the piglet up the post, as high as it is heavy. The child pulls him down and lets go: up he
/// shoots to the bell, and down on what was weighed. Where he has sat is its barcode.
/// </summary>
sealed class Striker : Scales
{
    const float Wide = 500, Post = 115, Seat = 135, Gram = 7.6f, Size = 0.72f, Low = 24, Top = 690;      // the number hangs lower than his middle
    public const int Heaviest = 60;
    static readonly Vector2 belfry = new(Post, 815);
    readonly Image body, cushion, bell;
    readonly Label number;
    Rider? rider;
    bool isStamping;
    int stamped;

    public Striker(Thing parent, float x, float y) : base(parent, x, y)
    {
        body = new(this, Pictures.Striker, 0, 372, Wide);
        bell = new(this, Pictures.Bell, belfry.X, belfry.Y, 190, order: 1);
        bell.WhenTouched = () => Ring();
        cushion = new(this, Pictures.Cushion, -115, 110, 230, order: 1);
        number = new(this, "0", Post, Seat, 54, SKColors.White, Palette.Red.Line, order: 3);
        for (var mark = 10; mark <= Heaviest; mark += 10)
            _ = new Label(this, $"{mark}", Post, Seat - Low + Gram * mark, 34, Palette.Red.Line, SKColors.Transparent, order: 1);
        _ = new Shadow(this) { Foot = (0, -80, 0.95f * Wide) };
    }

    public override Vector2 Extent => body.Extent;
    public override Thing Plate => cushion;

    /// <summary>He is as high as that, and carries the number.</summary>
    public override int Weight
    {
        get;
        set
        {
            if (value == 0 && field > 0) Alongside(Land());
            if (value == Heaviest && field < value) Ring();
            field = value;
            number.Text = $"{value}";
        }
    }

    public override async Task Receive(Article article)
    {
        article.PutOn(this);
        article.Order = 3;
        await article.JumpTo(cushion.Position + new Vector2(0, 10 + article.Height / 2), 260, 0.4f);
        Play(Effects.DropPlate, speed: 1.2f - 0.007f * article.Goods.Weight);
        Play(Effects.Whee, speed: 1.25f - 0.006f * article.Goods.Weight);
        article.Squash();
        cushion.Squash(0.2f + 0.005f * article.Goods.Weight);
    }

    /// <summary>Who touches him before his turn sends him up to the bell, too.</summary>
    public void Seats(Rider rider)
    {
        const float seconds = 0.6f;
        (this.rider = rider).Sit(this, Post, Seat, Size);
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
        bell.Wobble(20, 0.6f + delay);
    }

    async Task Land()
    {
        await After(0.25f);
        Play(Effects.Boing);
        await rider!.Squash(0.2f);
    }

    protected override Invitation<Thing> Offer(Article article) => rider!.Flung(new(0, -130)).Saying(Voices.PullIt);

    protected override async Task Tag(Article article)
    {
        isStamping = true;
        Play(Effects.Whee, speed: 1.4f);
        cushion.Squash(0.3f);
        await rider!.MoveTo(Post, Top, 0.22f);
        Ring();
        if (++stamped == 3) bell.PutOn(rider!);      // with such verve that he wears it now
        await rider!.JumpTo(cushion.Position + new Vector2(0, article.Height + 0.4f * rider.Extent.Y), 60, 0.25f);
        Play(Effects.NoseTrumpet);
        cushion.Squash(0.3f);
        Alongside(article.GetBarcode());
        Alongside(JumpBack());
    }

    async Task JumpBack()
    {
        await rider!.JumpTo(new(Post, Seat), 110, 0.35f);
        isStamping = rider.IsOnTop = false;          // his number is seen again
        if (bell.Parent == this) return;
        bell.PutOn(this);
        await bell.JumpTo(belfry, 80, 0.4f, turn: 0);
        Ring();
    }

    protected override void Advance(float seconds)
    {
        if (rider?.Parent != this) return;
        if (!isStamping && Scene.Loop.Pointer.Held != rider)
            rider.Position = new(Post, float.Lerp(rider.Position.Y, Seat + Gram * Weight, Ease.Follow(16 * seconds)));
        number.Position = rider.Position - new Vector2(0, Low);
    }
}
