namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>The cat sits for her portrait, which is a pizza.</summary>
public sealed class PizzaDecorationGame(App app) : Game(app, Backgrounds.PartyRoom, Faces.Cat, PizzaShape.All[0].Done, 690)
{
    Masterpieces? masterpieces;
    Image? brush;                                    // one at a time

    /// <summary>A painter, and most of it is on his smock.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Sky);
    protected internal override Picture? Herald => Pictures.PaintTube;
    public override string EventName => "Pizza Decor";
    /// <summary>Nothing that might be taken for a topping.</summary>
    protected override Picture Joy => Interface.Heart;
    protected override Palette Crumb => Palette.Butter;
    protected override Panel[] LayTables() => [new Painting(this)];

    /// <summary>It is painted on: the brush dabs it there, and springs back.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        brush?.Remove();
        var mine = brush = new Image(piece, Pictures.Brush, 45, 62, 115) { Turn = 180, LetsPressesThrough = true };
        await piece.MoveTo(place, seconds, ease: Ease.In);
        Play(Effects.ButterPlop);
        mine.FadeTo(0, 0.25f);
        Alongside(mine.MoveTo(150, 240, 0.25f).AndGone());
    }

    protected override Picture PartyPlace => Pictures.Gallery;
    /// <summary>Balloons rise there from behind the skirting board.</summary>
    protected override View PartyView { get; } = View.Usual with { Back = -378 };
    protected override Tasting Taste(Thing treat) => new Gallery.Helping((Gallery)treat, new(Dish.Parent!, [Dish], Crumb, mouthful: 170));
    protected internal override Task LastBite() => ((Gallery)Treat!).TakeDown();

    /// <summary>The first is the cat, of course.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        ((Gallery)Treat!).Admire();
        return Serve(masterpieces!.Of(time), Gallery.Painting.X, Gallery.Painting.Y, 960, order: 3);
    }

    /// <summary>What has missed the pizza is no part of the portrait, and goes with the easel.</summary>
    protected override async Task Finale()
    {
        masterpieces = new(Dish);
        var (easel, gallery) = (Treat!, new Gallery(this));
        (Treat, easel.IsVisible) = (gallery, false);
        await gallery.Open();
    }
}
