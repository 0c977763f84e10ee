using SkiaSharp;
namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Hangs from the awning on a cord, and its pan bounces on a spring. The tags come out of the dustbin.</summary>
sealed class HangingScale : Scales
{
    const float Softness = 1.8f, Tension = 160, Friction = 3.5f, Pan = 96, Dish = -224;       // how high its pan hangs, and how high things stand on that
    static readonly Vector2 home = new(110, -15);
    readonly Dustbin dustbin;
    readonly Image pan, needle;
    readonly Label number;
    Article? load;
    float depth, speed;

    public HangingScale(Thing parent, Dustbin dustbin) : base(parent, home.X, home.Y)
    {
        (this.dustbin, Scale) = (dustbin, new(0.86f));
        pan = new(this, Pictures.Pan, 0, Pan, 460);
        var dial = new Image(this, Pictures.Dial, 0, 290, 250, order: 1);
        number = new(dial, "0", 0, -38, 34, Palette.White.Line, SKColors.Transparent, order: 1);
        needle = new(dial, Pictures.Needle, 0, 6, 40, order: 2);
        new Rope(this, Palette.Steel, 5) { Top = Stall.Awning, Glide = 1, Order = -1 }.Hold(dial);
    }

    public override Thing Plate => pan;
    /// <summary>Once it is empty again it swings back to where everybody looks for it.</summary>
    public override int Weight
    {
        get;
        set
        {
            number.Text = $"{field = value}";
            if (value == 0) MoveTo(home, 0.4f);
        }
    }

    public override async Task Receive(Article article)
    {
        MoveTo(home, 0.4f);
        article.PutOn(pan);
        article.Order = 1;
        await article.JumpTo(new(0, Dish + article.Height / 2), 160, 0.4f);
        Play(Effects.Boing, speed: 1.2f - 0.01f * article.Goods.Weight);
        (load, speed) = (article, speed + 300);
        article.Squash();
        Alongside(dustbin.Greet(article.Goods.Weight));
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

    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        var pull = pointer is { IsDown: true, Held: null } && pan.Covers(pointer.Place) ? 40 : 0;          // who lets go of it makes it bounce
        if (load is not null && load.Parent != pan)
        {
            Play(Effects.Twang);                     // off it flies
            load = null;
        }
        speed += ((Softness * (load?.Goods.Weight ?? pull) - depth) * Tension - Friction * speed) * seconds;
        depth = MathF.Max(-40, depth + speed * seconds);
        pan.Position = new(0, Pan - depth);
        needle.Turn = 130 - 3 * depth;
    }
}
