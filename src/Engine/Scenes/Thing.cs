namespace Pipkin.Engine;

/// <summary>Something in a scene, with a place on its parent: 1920 x 1080 units fill the window, x to the right, y up, from the middle.</summary>
public partial class Thing
{
    readonly List<Thing> children = [];

    public Thing(Thing parent, float x = 0, float y = 0, int order = 0) : this()
    {
        (Scene, Parent, Position, this.order) = (parent.Scene, parent, new(x, y), order);
        parent.Insert(this);
    }

    private protected Thing() => Scene = (this as Scene)!;

    public Scene Scene { get; }
    public Thing? Parent { get; private set; }
    public IReadOnlyList<Thing> Children => children;
    public virtual string Name => GetType().Name;

    public Vector2 Position { get; set; }
    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn { get; set; }
    public Vector2 Scale { get; set; } = Vector2.One;
    public float Opacity { get; set; } = 1;
    public bool IsVisible { get; set; } = true;
    /// <summary>Steam, sparks and shadows: the press goes to what lies beneath.</summary>
    public bool LetsPressesThrough { get; set; }
    /// <summary>Backgrounds and furniture don't wobble when touched.</summary>
    public bool IsFixed { get; init; }
    /// <summary>Drawn over everything else, as what was carried is until it is put somewhere or home again.</summary>
    public bool IsOnTop { get; set; }
    public bool IsGone { get; private set; }
    /// <summary>What it does when it is touched and no script asks for that.</summary>
    public Action? WhenTouched { get; set; }

    int order;
    /// <summary>Among brothers and sisters the higher one lies on top; below zero, behind the parent's own picture.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            Parent?.children.Remove(this);
            Parent?.Insert(this);
        }
    }

    public bool IsShown => IsVisible && Opacity > 0.02f && !IsGone && (Parent is null || Parent.IsShown);

    /// <summary>Half the size of what it draws itself, in its own units.</summary>
    public virtual Vector2 Extent => Vector2.Zero;

    /// <summary>The smallest frame round what it draws itself, from its lower left to its upper right corner.</summary>
    public virtual (Vector2 Low, Vector2 High)? Hull => null;

    /// <summary>Itself, and all that is on it.</summary>
    public IEnumerable<Thing> All() => children.SelectMany(static part => part.All()).Prepend(this);
    /// <summary>The same without what was made invisible, and all that is on that.</summary>
    public IEnumerable<Thing> AllVisible() => children.Where(static part => part.IsVisible).SelectMany(static part => part.AllVisible()).Prepend(this);

    /// <summary>Itself, and all that it is on, from the nearest.</summary>
    public IEnumerable<Thing> Holders
    {
        get { for (var thing = this; thing is not null; thing = thing.Parent) yield return thing; }
    }

    /// <summary>It is this, or lies on it.</summary>
    public bool IsPartOf(Thing whole) => this == whole || Parent?.IsPartOf(whole) == true;

    void Insert(Thing child)
    {
        if (child.IsGone) return;
        var at = children.Count;
        while (at > 0 && children[at - 1].order > child.order) at--;
        children.Insert(at, child);
    }

    /// <summary>Changes its parent and stays where it is seen.</summary>
    public void PutOn(Thing parent)
    {
        LeaveHand();
        IsOnTop = false;
        if (parent == Parent) return;
        Way?.Stop();                                 // it led to a place of the old parent
        var (place, turn, scale) = (Place, TurnInScene, ScaleInScene);
        Parent!.children.Remove(this);
        Parent = parent;
        parent.Insert(this);
        Position = parent.ToLocal(place);
        Turn = parent.Handedness * (turn - parent.TurnInScene);
        if (parent.HasSize) Scale = scale / parent.ScaleInScene;     // else it will appear together with its parent
    }

    /// <summary>Changes its parent and lies at a place of it.</summary>
    public void PutOn(Thing parent, float x, float y)
    {
        PutOn(parent);
        Way?.Stop();
        Position = new(x, y);
    }

    /// <summary>Takes it out of the scene for good.</summary>
    public void Remove()
    {
        Parent?.children.Remove(this);
        Leave();
    }

    void Leave()
    {
        IsGone = true;
        foreach (var motion in Motions) motion?.Stop();
        foreach (var child in children) child.Leave();
    }

    /// <param name="speed">If it shouldn't vary a little.</param>
    /// <param name="delay">In seconds.</param>
    public Playing Play(Sound sound, float volume = 1, float? speed = null, float delay = 0) =>
        Scene.Speaker.Play(sound, volume, speed ?? Scene.Speaker.Vary(), delay);

    /// <summary>What it does by itself as time passes.</summary>
    protected virtual void Advance(float seconds) { }

    internal void AdvanceAll(float seconds)
    {
        Advance(seconds);
        for (var i = 0; i < children.Count; i++) children[i].AdvanceAll(seconds);
    }

    public override string ToString() => Name;
}
