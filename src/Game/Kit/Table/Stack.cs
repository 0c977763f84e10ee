namespace Pipkin.Kit;

/// <summary>Layers that lie on each other. What lands lets all below it squash and spring up again, one after the other.</summary>
public sealed class Stack : Thing
{
    readonly List<Image> layers = [];
    Image? tried;
    float below;                                     // how high it was without the uppermost

    public Stack(Thing on, float x, float y, float width, int order = 2) : base(on, x, y, order)
    {
        Width = width;
        _ = new Shadow(this) { Foot = (0, 0, 1.1f * width) };
    }

    public IReadOnlyList<Image> Layers => layers;
    /// <summary>How high it stands.</summary>
    public float High { get; private set; }
    /// <summary>How wide each layer is.</summary>
    public float Width { get; }
    public override Vector2 Extent => new(Width / 2, MathF.Max(High, 120));

    /// <summary>The lowest of them falls onto the dish.</summary>
    public Task Begin(Picture look, float thick = 0.2f) => Lay(new(this, look, 0, 300, Width) { IsOnTop = true }, thick);

    /// <summary>Sauce runs over it, and is a thin layer from now on.</summary>
    /// <param name="pour">How it comes there.</param>
    public async Task Take(Sauce sauce, Func<Image, Task> pour)
    {
        const float thick = 0.05f, sunk = 0.06f;     // it lies in what is below, not over it
        var layer = new Image(this, Mains.LayerSauce.Recoloured(Palette.Red, sauce.Colour), 0, High + (thick / 2 - sunk) * Width, Width, order: layers.Count) { IsVisible = false };
        await pour(layer);
        Add(layer, thick);
        Alongside(Spring());
    }

    /// <summary>One more layer lies on it already: nobody sees it fall.</summary>
    public Image Add(Picture look, float thick)
    {
        var layer = new Image(this, look, 0, High + thick * Width / 2, Width);
        Add(layer, thick);
        return layer;
    }

    /// <summary>A bottle of this comes to the table. The child brings it, it pours, and goes.</summary>
    public async Task Takes(Sauce sauce, Panel table, float x, float y, Sound words)
    {
        var bottle = new Item(table, sauce.Bottle, x, y, 180, order: 6) { IsVisible = false };
        await bottle.Enter();
        await bottle.DroppedOn(this).Saying(words);
        await Take(sauce, layer => bottle.PourOnto(layer, sauce.Liquid, seconds: 0.5f));
        bottle.Leave();
    }

    /// <summary>It was eaten at a table, and another one like it stands there: for the party.</summary>
    public void ServeOn(Thing dish, float y)
    {
        PutOn(dish, 0, y);
        (IsVisible, Scale, Turn) = (true, Vector2.One, 0);
    }

    /// <summary>It jumps up and lands on top.</summary>
    /// <param name="thick">How much higher that makes the stack, as a part of its width.</param>
    public async Task Lay(Image layer, float thick = 0.1f)
    {
        var place = new Vector2(0, High + thick * Width / 2);
        layer.PutOn(this);
        Add(layer, thick);
        await ((Game)Scene).Pile(layer, place, Width / layer.Width);
        layer.IsOnTop = false;
        Play(Effects.ButterPlop);
        Alongside(Spring());
    }

    /// <summary>What is laid so may still change: the next one takes its place, as long as nothing lies on it.</summary>
    public async Task TryOn(Func<Task> lay)
    {
        if (tried is not null && tried == layers[^1])
        {
            tried.Remove();
            layers.Remove(tried);
            High = below;
        }
        await lay();
        tried = layers[^1];
    }

    /// <summary>What the child has taken from its tray comes to lie here, and looks like this from the side.</summary>
    public Task TryOn(TrayChoice choice, Picture look, float thick) => TryOn(() => LayFrom(choice.Start, look, thick));

    /// <summary>Out of the bottle that it has taken there comes this sauce.</summary>
    public Task TryOn(TrayChoice bottle, Sauce sauce) => TryOn(() => Take(sauce, layer => bottle.PourOnto(layer, sauce.Liquid)));

    /// <summary>It lies here now, and is seen from the side.</summary>
    public Task LayAs(Picture look, Thing food, float thick)
    {
        food.IsVisible = false;
        return LayFrom(food.Place, look, thick);
    }

    Task LayFrom(Vector2 place, Picture look, float thick) => Lay(new(this, look, width: Width) { Position = ToLocal(place), IsOnTop = true }, thick);

    void Add(Image layer, float thick)
    {
        (below, High) = (High, High + thick * Width);
        layer.Order = layers.Count;
        layers.Add(layer);
    }

    async Task Spring()
    {
        foreach (var layer in Enumerable.Reverse(layers).ToArray())
        {
            layer.Squash(0.16f, 0.35f);
            await After(0.04f);
        }
    }
}
