namespace Pipkin.Kit;

/// <summary>One of the things on a Tray.</summary>
public sealed class TrayChoice : Image
{
    const float Thickness = 26;                      // of its rubber band
    readonly float size, hook;
    readonly Vector2 reach;                          // from its middle, as far as the next one
    readonly Vector2 rest, middle;                   // of what is drawn
    readonly Band? elastic;                          // on which it hangs
    Present? present;
    string? key;
    Vector2 full = Vector2.One;

    // However much of its picture is empty, what is drawn fills its place.
    internal TrayChoice(Tray tray, int index, Picture picture, Vector2 place, TrayLook look) : base(tray, picture, order: 1)
    {
        if (look.Elastic is { } colour) (elastic, WhenTouched) = (new(tray, colour, Thickness) { LetsPressesThrough = true }, () => Dangle(60));
        (Tray, Index, size, hook) = (tray, index, look.Size, look.Hook);
        reach = new Vector2(MathF.Max(look.Apart, size + TrayLook.Gap), size + TrayLook.Gap) / 2;
        var drawn = picture.DrawnAround(Width);
        var scale = size / MathF.Max(drawn.Width, drawn.Height);
        Width *= scale;
        middle = scale * new Vector2(drawn.MidX, -drawn.MidY);
        Position = rest = place - middle;
    }

    internal Tray Tray { get; }
    /// <summary>Its number on the tray, from 0.</summary>
    public int Index { get; }
    public bool IsTaken { get; private set; }
    /// <summary>Of its place on the Tray.</summary>
    internal Vector2 Middle => rest + middle;
    /// <summary>Where the child has let it go, if it was carried and not only tapped.</summary>
    public Vector2? Dropped { get; private set; }
    /// <summary>As if the child had let it go there, or had only tapped it.</summary>
    internal TrayChoice At(Vector2? place)
    {
        Dropped = place;
        return this;
    }

    /// <summary>From where whatever becomes of it sets out.</summary>
    public Vector2 Start => Dropped ?? Place;

    // However thin it is, a finger may press beside it: all the room as far as the next one is its own.
    protected override bool Shows(Vector2 local, float margin)
    {
        var way = (local - middle) * Scale;
        way.Y -= Math.Clamp(way.Y, 0, hook);
        return base.Shows(local, margin) || !IsOnTop && Vector2.LessThanAll(Vector2.Abs(way), reach);
    }

    /// <summary>Ticks it off: it can be taken once.</summary>
    public void Tick()
    {
        (IsTaken, Opacity) = (true, 0.6f);
        var tick = new Image(this, Interface.Tick, middle.X + size * 0.25f, middle.Y - size * 0.25f, size * 0.5f, order: 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        tick.ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    /// <summary>It takes so much of a deep breath.</summary>
    internal void Swell(float part) => Scale = full * (1 + 0.5f * part);

    /// <summary>Another one lies in its place, if it was carried away. On a rubber band it goes back by itself, and its like flies on, or lies where that was pulled to.</summary>
    internal void Refill()
    {
        if (elastic is not null)
        {
            Dropped = (Tray.Goal ?? ((Game)Scene).Dish).Covers(Place) ? Place : null;
            Dangle();
            return;
        }
        ScaleTo(full, 0.2f);
        const float near = 40;                       // a finger that taps moves it a little
        Dropped = Scene.Loop.Pointer.IsTap || Vector2.Distance(Position, rest) < near ? null : Place;
        if (Dropped is null) return;
        PutOn(Tray, rest.X, rest.Y);
        (Home, Scale, Turn) = (null, Vector2.Zero, 0);
        ScaleTo(full, 0.4f, delay: 0.1f, ease: Ease.Back);
    }

    /// <summary>Up and down on its rubber band, until it hangs still.</summary>
    /// <param name="depth">That it is pulled down by, if it isn't already.</param>
    void Dangle(float depth = 0)
    {
        Play(Effects.Twang);
        StayHere();
        Position -= new Vector2(0, depth);
        MoveTo(rest, 0.8f, ease: static part => 1 - MathF.Pow(1 - part, 3) * MathF.Cos(6 * MathF.PI * part));
    }

    /// <summary>Another one like it flies from here to its place on a dish.</summary>
    /// <param name="room">How wide and high it may be there.</param>
    /// <param name="look">What it looks like there, if not as on the Tray.</param>
    public async Task<Bit> FlyTo(Thing dish, Vector2 place, float room, int order = 1, Picture? look = null)
    {
        const float longest = 400;
        var copy = Copy(dish, room, order, look);
        var way = MathF.Min(1, Vector2.Distance(copy.Position, place) / longest);
        var seconds = 0.1f + 0.5f * way;
        copy.ScaleTo(1, seconds, ease: Ease.In);          // and not before somebody's face
        if (Dropped is null && Scene is Game game) await game.Deliver(copy, place, seconds);
        else await copy.JumpTo(place, 120 * way, seconds);
        copy.IsOnTop = copy.LetsPressesThrough = false;
        Play(Effects.DropSoft);
        (Scene as Game)?.Celebration.Burst(copy.Place, 6);
        return copy;
    }

    /// <summary>It flies to where this layer lies, and replaces what was there.</summary>
    public async Task FlyTo(Layer layer)
    {
        layer.LieAt(Dropped);
        var copy = await FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order);
        copy.Remove();
        layer.Wear(copy.Picture);
    }

    /// <summary>One flies to each of these, shortly after each other.</summary>
    public async Task FlyTo(IEnumerable<Layer> layers)
    {
        List<Task> flights = [];
        foreach (var layer in layers)
        {
            flights.Add(FlyTo(layer));
            await After(0.1f);
        }
        await Task.WhenAll(flights);
    }

    /// <summary>A bottle like it flies to a vessel, and pours what it holds.</summary>
    public async Task PourInto(Vessel vessel, Liquid liquid, Content content)
    {
        var bottle = Copy(Scene, 1.4f * size, Layers.Controls, look: null);
        await bottle.PourInto(vessel, liquid, content);
        Alongside(Vanish(bottle));
    }

    /// <summary>A bottle like it flies to the dish, growing on its way, and pours its sauce where this layer lies.</summary>
    /// <param name="height">Of its mouth above that.</param>
    public async Task PourOnto(Thing layer, Liquid liquid, float height = 220, float seconds = 1)
    {
        const float growth = 1.8f;
        layer.IsVisible = false;
        var bottle = Copy(Scene, growth * size, Layers.Controls, look: null);
        await bottle.PourOnto(layer, liquid, seconds, height);
        Tray.Lands(this);
        Alongside(Vanish(bottle));
    }

    /// <summary>A bottle like it flies to the dish, breathes in, and squirts its sauce to and fro where this layer lies.</summary>
    /// <param name="squiggle">If it isn't simply to and fro.</param>
    public async Task SquirtOnto(Layer layer, Sauce sauce, Squiggle? squiggle = null)
    {
        var bottle = Copy(Scene, Width, Layers.Controls, look: null);
        await bottle.SquirtOnto(layer, sauce, Effects.SqueezeBottle, squiggle);
        Tray.Lands(this);
        Alongside(Vanish(bottle));
    }

    /// <summary>Once it has given all.</summary>
    static async Task Vanish(Image bottle)
    {
        try
        {
            await bottle.Done();
            await bottle.FadeTo(0, 0.2f);
        }
        finally { bottle.Remove(); }                 // the table may be cleared before
    }

    /// <summary>As large as it is on the tray at first, and soon as large as it may be there. Until it has landed, a press means what is behind it.</summary>
    Bit Copy(Thing onto, float room, int order, Picture? look)
    {
        look ??= Picture;
        var copy = new Bit(onto, look, 0, 0, look.WidthIn(room), order) { Position = onto.ToLocal(Start), IsOnTop = true, LetsPressesThrough = true };
        copy.Scale = Vector2.Abs(new Vector2(Width / copy.Width) / onto.ScaleInScene);
        copy.ScaleTo(1);
        return copy;
    }

    protected override void Advance(float seconds)
    {
        const float high = 0.75f;                    // above its middle, in parts of its size
        if (elastic is null) return;
        var (hook, top) = (Middle + new Vector2(0, high * size), Position + middle);
        elastic.Thickness = Thickness / (1 + Vector2.Distance(hook, top) / (6 * size));         // the longer, the thinner
        elastic.Lie(hook, (hook + top) / 2, top);
    }

    /// <summary>Wraps it up as a present.</summary>
    /// <param name="name">Under which the stored values know that it was opened, if it stays open for good.</param>
    public void Lock(string? name = null)
    {
        (Scale, key) = (0.72f * full, name);                         // with its bow it is as high as the board
        present = new(this, middle.X, middle.Y, size);
    }

    /// <summary>A cloth is seen from above. Its wrapping isn't.</summary>
    internal void Unfold()
    {
        full = new(1.05f, 2.4f);
        Scale *= full;
        if (present is null) return;
        (present.Scale, present.Position) = (Vector2.One / full, middle + (present.Position - middle) / full);
    }

    public bool IsWrapped => present is not null;

    internal void Unwrap()
    {
        if (present is null) return;
        if (key is not null) ((Game)Scene).Stored.Set(key, 1);
        Alongside(present.Open());
        (present, Scale) = (null, full);
    }
}
