namespace Pipkin.Kit;

/// <summary>One kind of thing on a dish, a sauce or a napkin: what comes later replaces what was there.</summary>
public sealed class Layer : Image
{
    /// <param name="room">How wide and high it may become.</param>
    public Layer(Thing on, float x, float y, float room, int order = 1) : base(on, Interface.Shadow, x, y, room, order) =>
        (Room, Spot, IsVisible) = (room, new(x, y), false);

    internal float Room { get; }
    internal Vector2 Spot { get; }

    /// <summary>Shows this from now on.</summary>
    public void Wear(Picture picture)
    {
        Keep(picture);
        Scale = new(0.6f);
        ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    /// <summary>What was there hops off, to be seen, before something else comes.</summary>
    internal void MakeRoom()
    {
        if (IsShown) Alongside(HopOff(new(Parent!, Picture, Position.X, Position.Y, Width, Order) { Turn = Turn, IsOnTop = true, LetsPressesThrough = true }));
    }

    static async Task HopOff(Image old)
    {
        var side = old.Scene.Loop.Random.Next(2) == 0 ? -1 : 1;
        Alongside(old.TurnTo(old.Turn - side * 60, 0.5f));
        Alongside(old.FadeTo(0, 0.15f, delay: 0.35f));
        await old.JumpTo(old.Position + new Vector2(side * 1.1f * old.Width, -0.5f * old.Width), 130, 0.5f);
        old.Remove();
    }

    /// <summary>The dish hops, and lands on this cloth.</summary>
    public async Task SlideUnder(Picture cloth)
    {
        Scene.Speaker.Play(Effects.WhooshIn);
        Alongside(Parent!.Hop(90));
        (Parent as Item)?.HasShadow = false;         // that would lie under the cloth
        Wear(cloth);
        await After(0.45f);
        Scene.Speaker.Play(Effects.DropPlate);
    }

    /// <summary>It has come to lie there already.</summary>
    internal void Keep(Picture picture)
    {
        (Picture, Width, IsVisible) = (picture, picture.WidthIn(Room), true);
        (Position, Fill, Scale) = (Spot, 1, Vector2.One);
    }
}
