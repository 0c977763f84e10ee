namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>A pizza that lies flat on its tray: dough, sauce, cheese and toppings, in one of four shapes.</summary>
sealed class Pie : Thing
{
    const float Wide = 560;
    static readonly Vector2[] lying = [new(1.3f, 0.53f), new(1.22f, 0.5f), new(1.26f, 0.54f), new(1.22f, 0.57f)];       // flatter, a star is a bat

    public static readonly Vector2 OnTray = new(0, 30);
    readonly Food dough, cheese;
    readonly Image browned;
    bool isStar;

    public Pie(Thing dish) : base(dish, OnTray.X, OnTray.Y, order: 2)
    {
        IsVisible = false;
        dough = new(this, Mains.PizzaBase, 0, 0, Wide) { HasShadow = false };
        Sauce = new(this, Mains.PizzaSauce, width: Wide, order: 2) { Opacity = 0, LetsPressesThrough = true };
        _ = new Image(Sauce, Pictures.TomatoPieces, width: Wide) { LetsPressesThrough = true };
        cheese = new(this, Mains.PizzaCheese, 0, 0, Wide, order: 3) { Opacity = 0, LetsPressesThrough = true, HasShadow = false };
        browned = new(this, PizzaDecoration.Pictures.Browned, width: Wide, order: 4) { Opacity = 0, LetsPressesThrough = true };
        Places = new(this, (0, 150), (92, -120), (-60, -15), (145, 50), (-92, -120), (-15, 60), (-145, 50), (60, 15), (10, -55));
    }

    public Image Sauce { get; }
    public Image Cheese => cheese;
    /// <summary>For the toppings: three in a row are of a kind, and lie apart.</summary>
    public Places Places { get; }
    public override Vector2 Extent => new(Wide / 2);

    public Vector2 Lying { get; private set; }

    public int Shape
    {
        set
        {
            var shape = PizzaShape.All[value];
            (dough.Picture, Sauce.Picture, cheese.Picture) = (shape.Raw, shape.Sauce, shape.Cheese);
            (dough.Looks, cheese.Looks, IsVisible) = ([shape.Baked], [shape.Melted], true);
            isStar = value == PizzaShape.All.Length - 1;
            Scale = Lying = lying[value];
        }
    }

    /// <summary>A flying saucer: up it goes, and down again. The sauce whirls on it; a heart that whirls looks like a scrap.</summary>
    public void Whirl(float part)
    {
        Position = OnTray + new Vector2(0, 130 * MathF.Sin(MathF.PI * part));
        (dough.Turn, Sauce.Turn) = (9 * MathF.Sin(3 * MathF.Tau * part), 720 * part);
    }

    /// <summary>The child has let it go about there. On the dough it stays.</summary>
    public void Lay(Thing topping)
    {
        topping.PutOn(this);
        topping.Position = ToLocal(dough.NearestPlace(topping.Place, inside: 60));
        Play(Effects.DropSoft);
        topping.Squash(0.2f);
    }

    public void Bake(float seconds)
    {
        Alongside(dough.Become(seconds));
        Alongside(cheese.Become(seconds));
        browned.FadeTo(1, seconds);
    }

    /// <summary>In its place lie four quarters, or the five points of a star.</summary>
    public void FallApart()
    {
        var whole = new Thing(Parent!, Position.X, Position.Y) { Scale = new(1, Scale.Y / Scale.X) };
        foreach (var part in Children.ToArray()) part.PutOn(whole);
        if (isStar) StarPoint.Part(Parent!, whole, Wide * Scale.X);
        else Quarter.Of(Parent!, whole, Wide * Scale.X, filling: Palette.Red, thick: 4);
        whole.IsVisible = false;
    }
}
