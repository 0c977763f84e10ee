namespace Pipkin.Kit;

/// <summary>Opens and closes a machine. The whole of it can be pressed for that.</summary>
public sealed class Door
{
    readonly Thing whole, closed, open;
    readonly Image shut, ajar;
    readonly bool falls;

    /// <param name="order">Of the closed door: before what is inside.</param>
    /// <param name="hinge">Where its lower edge is, if it falls open.</param>
    public Door(Thing whole, Picture closed, Picture open, float width, int order, int orderOpen, float? hinge = null)
    {
        (this.whole, falls) = (whole, hinge is not null);
        (this.closed, shut) = Leaf(closed, order);
        (this.open, ajar) = Leaf(open, orderOpen);
        this.open.IsVisible = false;

        (Thing, Image) Leaf(Picture picture, int order)
        {
            var leaf = new Thing(whole, 0, hinge ?? 0, order);
            return (leaf, new(leaf, picture, 0, -leaf.Position.Y, width));
        }
    }

    public Sound Sound { get; init; } = Effects.OvenDoor;
    /// <summary>What the hand does to open and to close it, if not press it.</summary>
    public Func<Choice<Thing>, Invitation<Thing>> Latch { private get; set; } = static leaves => leaves.Pressed();
    public bool IsOpen { get; private set; }

    /// <summary>What it looks like from now on.</summary>
    public void Wear(Picture closed, Picture open) => (shut.Picture, ajar.Picture) = (closed, open);

    /// <summary>The child opens it.</summary>
    public async Task Opened()
    {
        await Latch(OneOf([whole])).Saying(Voices.OpenIt);
        await Move(isOpen: true);
    }

    /// <summary>The child opens it, or comes with one of these dishes and finds it opening. Which one is there already.</summary>
    public async Task<Thing?> OpenedFor(IEnumerable<Thing> dishes)
    {
        var touched = await Any(Latch(OneOf([whole])), OneOf(dishes).DroppedOn(whole).TakesBack()).Saying(Voices.OpenIt);
        await Move(isOpen: true);
        return touched == whole ? null : touched;
    }

    /// <summary>The child closes it.</summary>
    public async Task Closed()
    {
        await Latch(OneOf([falls ? open : whole, whole])).Saying(Voices.CloseTheDoor);      // and not what stands behind it
        await Move(isOpen: false);
    }

    public async Task Move(bool isOpen)
    {
        IsOpen = isOpen;
        whole.Play(Sound);
        var (before, after) = isOpen ? (closed, open) : (open, closed);
        if (falls) await before.ScaleTo(new Vector2(1, 0.1f), 0.15f, ease: Ease.In);
        (before.IsVisible, after.IsVisible) = (false, true);
        whole.Squash(0.04f);
        if (!falls) return;
        // It drops with its weight and springs back a little, or shuts firmly.
        after.Scale = new(1, 0.1f);
        if (isOpen) after.ScaleTo(1, 0.45f, ease: Ease.Bounce);
        else await after.ScaleTo(1, 0.15f, ease: Ease.In);
    }
}
