using SkiaSharp;
namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Fruit lands on one end, and up goes the dustbin on the other, the higher the heavier that is. When the fruit leaves, he thumps down again.</summary>
sealed class Seesaw : Scales
{
    const float Seat = 262, Surface = 26, Slope = 15, Gram = 0.6f;         // degrees: he is heavier than nothing
    readonly Dustbin dustbin;
    readonly Image plank, needle;
    readonly Label number;
    Spring tilt = new(Slope);

    public Seesaw(Thing parent, float x, float y, Dustbin dustbin) : base(parent, x, y)
    {
        this.dustbin = dustbin;
        plank = new(this, Pictures.Plank, width: 760) { WhenTouched = () => tilt.Speed += 150 };
        Plate = new Image(plank, Pictures.Pan, -Seat, Surface, 230, order: 2);
        var dial = new Image(this, Pictures.Pivot, 0, -26, 230, order: 1);
        number = new(dial, "0", 0, -10, 34, Palette.White.Line, SKColors.Transparent, order: 1);
        needle = new(dial, Pictures.Needle, 0, 26, 34, order: 2);
        _ = new Shadow(this) { Foot = (0, -145, 230) };
    }

    public override Thing Plate { get; }
    public override Vector2 Extent => new(plank.Extent.X, 190);       // whoever lets go anywhere over it has meant it

    public override int Weight
    {
        get;
        set
        {
            number.Text = $"{field = value}";
            if (value == 0) Alongside(Thump());
        }
    }

    public void SeatsDustbin() => dustbin.SitOn(plank, Seat, Surface);

    public override async Task Receive(Article article)
    {
        article.PutOn(plank);
        article.Order = 1;
        await article.JumpTo(new(-Seat, Surface + article.Height / 2), 220, 0.35f, turn: 0);
        Play(Effects.DropPlate, speed: 1.3f - 0.01f * article.Goods.Weight);
        article.Squash();
        tilt.Aim = Slope / 3 - Gram * article.Goods.Weight;
        Alongside(dustbin.Soar(article.Goods.Weight));
    }

    protected override Invitation<Thing> Offer(Article article)
    {
        dustbin.BringUp(article.Goods.Weight);
        return dustbin.Pressed().Saying(Voices.PressIt);
    }

    protected override Task Tag(Article article)
    {
        Alongside(Spit());
        return Task.CompletedTask;

        // It flies after the article, wherever the child has taken that.
        async Task Spit()
        {
            var tag = await dustbin.Spit();
            tag.PutOn(article);
            await tag.JumpTo(default, 120, 0.3f).AndGone();
            await article.GetBarcode();
        }
    }

    async Task Thump()
    {
        tilt.Aim = Slope;
        Play(Effects.Whee, speed: 1.4f);
        await After(0.2f);
        Play(Effects.Boing, speed: 0.8f);
        dustbin.Squash(0.2f);
    }

    protected override void Advance(float seconds)
    {
        tilt.Pull(stiffness: 130, drag: 9, seconds);
        plank.Turn = -tilt.Value;
        needle.Turn = 130 - 6 * Weight;
    }
}
