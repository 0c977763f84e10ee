namespace Pipkin.Kit;

/// <summary>One of the things on a tray.</summary>
public sealed class TrayChoice(Tray tray, int index, Picture picture, float x, float size)
    : Image(tray, picture, x, 4, size * MathF.Min(1, picture.Size.X / picture.Size.Y), order: 1)
{
    Present? present;

    /// <summary>Its number on the tray, from 0.</summary>
    public int Index => index;
    public bool IsTaken { get; private set; }

    // However thin it is, a finger may press beside it: all the room that it has on the tray is its own.
    protected override bool Shows(Vector2 local, float margin) =>
        base.Shows(local, margin) || !IsOnTop && Vector2.LessThanAll(Vector2.Abs(local * Scale), new(size / 2));

    /// <summary>Ticks it off: it can be taken once.</summary>
    public void Tick()
    {
        (IsTaken, Opacity) = (true, 0.6f);
        var tick = new Image(this, Interface.Tick, size * 0.25f, -size * 0.25f, size * 0.5f, order: 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        tick.ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    /// <summary>Another one like it flies from here to its place on a dish.</summary>
    /// <param name="room">How wide and high it may be there.</param>
    /// <param name="look">What it looks like there, if not as on the tray.</param>
    public async Task<Image> FlyTo(Thing dish, Vector2 place, float room, int order = 1, Picture? look = null)
    {
        var copy = Copy(dish, room, order, look);
        await copy.JumpTo(place, 120, 0.6f);
        copy.IsOnTop = false;
        Scene.Speaker.Play(Effects.DropSoft);
        (Scene as Game)?.Celebration.Burst(copy.Place, 6);
        return copy;
    }

    /// <summary>It flies wherever there is room, before what lies further back. The last one ticks off its tray.</summary>
    public Task<Image> FlyTo(Places places, float room, int order = 20)
    {
        var place = places.Any();
        if (places.Left == 0) foreach (var left in tray.Left) left.Tick();
        return FlyTo(places.On, place, room, order - (int)place.Y / 10);
    }

    /// <summary>It flies to where this layer lies, and replaces what was there.</summary>
    public async Task<Image> FlyTo(Layer layer)
    {
        var copy = await FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order);
        copy.Remove();
        layer.Wear(copy.Picture);
        return layer;
    }

    /// <summary>A bottle like it flies to the dish, growing on its way, and pours its sauce where this layer lies.</summary>
    public async Task PourOnto(Thing layer, Liquid liquid)
    {
        const float growth = 1.8f;
        layer.IsVisible = false;
        var bottle = Copy(Scene, growth * size, Layers.Controls, look: null);
        bottle.Scale = new(1 / growth);
        Alongside(bottle.ScaleTo(1, 0.5f));
        await bottle.PourOnto(layer, liquid);
        await bottle.FadeTo(0, 0.3f);
        bottle.Remove();
    }

    /// <summary>A bottle like it flies to the dish, breathes in, and squirts its sauce to and fro where this layer lies.</summary>
    /// <param name="after">What happens before the bottle goes.</param>
    public async Task SquirtOnto(Layer layer, Sauce sauce, Sound? noise = null, Func<Image, Task>? after = null)
    {
        var bottle = Copy(Scene, Width, Layers.Controls, look: null);
        await bottle.SquirtOnto(layer, sauce, noise ?? Effects.SqueezeBottle);
        if (after is not null) await after(bottle);
        await bottle.FadeTo(0, 0.3f);
        bottle.Remove();
    }

    Image Copy(Thing onto, float room, int order, Picture? look)
    {
        look ??= Picture;
        return new(onto, look, width: room * MathF.Min(1, look.Size.X / look.Size.Y), order: order) { Position = onto.ToLocal(Place), IsOnTop = true };
    }

    /// <summary>Wraps it up as a present.</summary>
    public void Lock()
    {
        const float wrapped = 0.8f;
        Scale = new(wrapped);
        present = new(Parent!, Position.X, Position.Y, wrapped * size);
    }

    /// <summary>True if it may be used: a locked one after its present was opened. It stays open for the visit.</summary>
    public async Task<bool> Unlock(App app)
    {
        if (present is null) return true;
        var opening = present.Open();
        present = null;
        Alongside(ScaleTo(1, 0.3f, ease: Ease.Back));
        await opening;
        return true;
    }
}
