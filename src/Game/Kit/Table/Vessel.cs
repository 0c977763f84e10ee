namespace Pipkin.Kit;

/// <summary>A bowl, pan or glass: its back, what is in it, and its front.</summary>
public class Vessel : Thing
{
    readonly Image back, front;
    readonly Shadow shadow;
    int heaps, uppermost;

    public Vessel(Thing parent, Ware ware, float x, float y, float width, int order = 1) : base(parent, x, y, order)
    {
        IsLoose = parent is Panel;
        back = new(this, ware.Back, width: width, order: -1);
        Inside = new Drink(this);
        front = new(this, ware.Front, width: width, order: 1);
        Ware = ware;
        shadow = new(this, front);
    }

    /// <summary>Another one of the same form may take its place, whatever is in it.</summary>
    public Ware Ware
    {
        get;
        set => (field, back.Picture, front.Picture) = (value, value.Back, value.Front);
    }

    /// <summary>Not if it has legs, or swims.</summary>
    public bool HasShadow { set => shadow.Casts = value; }

    /// <summary>Lies between back and front.</summary>
    public Thing Inside { get; }
    /// <summary>What is in it now.</summary>
    public IEnumerable<Content> Contents => Inside.Children.OfType<Content>().Where(static content => content.Opacity > 0);
    public float Width => back.Width;
    public override Vector2 Extent => back.Extent;
    protected override bool IsHollow => !IsFlat;
    /// <summary>The middle of the surface when it is full.</summary>
    public Vector2 Middle => new Vector2(Ware.Surface.X, Ware.Surface.Y) * Width;
    /// <summary>How wide the surface is.</summary>
    public float Surface => Ware.Surface.Width * Width;

    /// <summary>A liquid that fills it later.</summary>
    public Content Fill(Palette colour) => Fill(Ware.Fill!.Recoloured(Palette.Sky, colour));
    /// <summary>Something drawn in register with it that fills it later.</summary>
    /// <param name="whirl">Its surface as seen from above: it goes round when it is stirred.</param>
    public Content Fill(Picture picture, Picture? whirl = null) => new(this, picture, Vector2.Zero, Width, Filling, whirl);
    /// <summary>A heap, a puddle or an egg of its own size that lies in it later, as wide as this part of its surface.</summary>
    public Content Heap(Picture picture, float part)
    {
        var width = part * Surface;
        return new(this, picture, Middle + spots[heaps++ % spots.Length] * (Surface - width), width, IsFlat || Ware.Floor is not null
            ? new(new(0, -0.2f * width), new(0.3f))
            : BehindFront(width * picture.Size.Y / picture.Size.X));
    }

    /// <summary>A piece that lies at this place of its surface later, and stays whole however long it is stirred.</summary>
    public Content Piece(Picture picture, float width, Vector2 place) =>
        new(this, picture, Middle + place, width, new(new(0, -0.2f * width), new(0.3f))) { StaysWhole = true };

    /// <summary>What an ingredient becomes in it.</summary>
    public Content Holds(Ingredient ingredient) => ingredient switch
    {
        { Colour: { } colour } => Fill(colour),
        { Heap: ({ } picture, 0) } => Fill(picture),
        { Heap: ({ } picture, _), IsForFrying: true } when IsFlat => HoldsOil(picture),
        { Heap: ({ } picture, var part) } => Heap(picture, part),
        _ => throw new ArgumentException($"Nobody knows what {ingredient.Packet.Name} becomes in a vessel."),
    };

    Content HoldsOil(Picture picture)
    {
        var oil = Heap(picture, 1.1f);
        oil.IsCovered = true;
        return oil;
    }

    // In a deep one a heap comes up from below, nearly as wide as it will be. Nobody sees it before it is higher than the rim.
    Start BehindFront(float high) => new(new(0, -0.5f * high - 0.3f * Surface), new(0.75f, 0.5f));

    // Heaps lie beside each other as far as there is room.
    static readonly Vector2[] spots = [new(0, 0), new(0.38f, 0.07f), new(-0.36f, 0.05f), new(0.1f, -0.09f), new(-0.2f, 0.12f), new(0.3f, -0.06f)];

    /// <summary>The child drops this into it, and it stays as it is until it is mixed.</summary>
    public async Task Takes(Item item, Sound words)
    {
        await item.DroppedOn(this).Saying(words);
        await Catches(item);
        await item.Squash();
    }

    /// <summary>All is in it, and its lid jumps onto it.</summary>
    /// <param name="on">What the lid lies on from now on, and how high.</param>
    public async Task ShutWith(Item lid, Thing on, float y)
    {
        await this.Done();
        await lid.JumpOnto(on, 0, y, height: 60);
        lid.Order = 2;
        Play(Effects.DropPlate);
        await Squash(0.04f);
    }

    /// <summary>This falls into it.</summary>
    public async Task Catches(Item item)
    {
        item.PutOn(Inside);
        item.Order = NextOrder();
        // What is wider than its opening would look out below.
        item.ScaleTo(MathF.Min(item.Scale.X, 0.95f * Surface / item.Width), 0.25f);
        await item.MoveTo(Middle - new Vector2(0, 0.1f * item.Height), 0.25f, ease: Ease.In);
        Play(Effects.ButterPlop);
    }

    /// <summary>This place of the scene or, if that isn't above its surface, the nearest that is.</summary>
    public Vector2 NearestInside(Vector2 place)
    {
        var reach = new Vector2(0.42f, 0.14f) * Surface;
        var way = (Inside.ToLocal(place) - Middle) / reach;
        return Inside.ToScene(Middle + way / MathF.Max(1, way.Length()) * reach);
    }

    /// <summary>What has just come in lies on top.</summary>
    internal int NextOrder() => ++uppermost;

    /// <summary>Turns all that is in it round its middle.</summary>
    public void Stir(float degrees)
    {
        for (var i = 0; i < Inside.Children.Count; i++) (Inside.Children[i] as Content)?.GoRound(Middle, degrees);
    }

    /// <summary>All that is in it becomes one mixture: each look fades in over the one before.</summary>
    /// <param name="part">How far it has come, from 0 to 1.</param>
    public void Mix(float part, Content[] looks, Thing with)
    {
        var soon = looks.Length > 1 ? 3 : 1;         // nobody sees water through lumps of dough
        var dissolved = Math.Min(1, soon * part * looks.Length);
        foreach (var thing in Inside.Children)
            if (thing is Content content && !looks.Contains(content)) content.Dissolve(dissolved);
            else if (thing is Item && thing != with) thing.Opacity = MathF.Min(thing.Opacity, 1 - dissolved);
        for (var i = 0; i < looks.Length; i++) looks[i].Stand(Math.Clamp(soon * (part * looks.Length - i), 0, 1));
    }

    /// <summary>So much less is in it.</summary>
    public void GiveSpoonful()
    {
        foreach (var content in Contents) content.ScaleTo(content.Scale * 0.96f, 0.3f);
    }

    /// <summary>All that is in it leaves over its left or right rim.</summary>
    internal virtual void RunOut(int side, float seconds)
    {
        foreach (var content in Inside.Children.OfType<Content>()) Alongside(content.RunOut(Middle + new Vector2(side * Surface / 2, 0), seconds));
    }

    /// <summary>Where the surface of what is in it is now.</summary>
    internal Vector2 Level => Inside.ToScene(Middle with
    {
        Y = Contents.Where(static content => !content.Floats).Select(static content => content.Surface)
            .DefaultIfEmpty(Middle.Y).Max(),
    });

    internal bool HoldsDrink => Ware.Rest == 0 || Ware.Fill is not null && Contents.Any(static content => !content.Floats);

    /// <summary>All that is in it sinks level, down to this part of its height, as when somebody drinks.</summary>
    public virtual Motion SinkTo(float part, float seconds)
    {
        var size = Vector2.Lerp(new(Filling.Scale.X, 0), Vector2.One, part);
        Inside.MoveTo(Filling.Foot * (Vector2.One - size), seconds, ease: Ease.Linear);
        return Inside.ScaleTo(size, seconds, ease: Ease.Linear);
    }

    /// <summary>Nothing is left in it, and it can be filled again.</summary>
    internal void Empty()
    {
        foreach (var content in Contents) content.Opacity = 0;
        (Inside.Position, Inside.Scale) = (Vector2.Zero, Vector2.One);
    }

    /// <summary>How far below its surface something comes to lie: on what is there already, or nowhere if it can float.</summary>
    internal float Depth
    {
        get
        {
            var there = Contents.ToArray();
            return Ware.Floor is not { } floor || there.Any(static content => !content.Floats) ? 0
                : Middle.Y + (floor - 0.05f - 0.04f * Math.Min(there.Length, 3)) * Width;      // no pile reaches the rim
        }
    }

    /// <summary>What lies on its floor comes up with what is poured in, and so do heaps that a rising liquid would hide.</summary>
    internal void Lift(float seconds, bool isFilling)
    {
        var visible = Contents.ToArray();
        var hidden = visible.Where(static content => !content.Floats).Select(static content => content.Order).DefaultIfEmpty().Max();
        foreach (var content in visible)
            if (content.LiesDeep || isFilling && content is { Floats: true, IsCovered: false } && content.Order > hidden) content.Lift(seconds);
    }

    /// <summary>Where it pours from, when it is tipped to this side.</summary>
    internal Vector2 Spout(int side) => Extent * new Vector2(side * Ware.Spout.X, Ware.Spout.Y);

    /// <summary>Oil runs all over it.</summary>
    private protected virtual bool IsFlat => false;

    /// <summary>How what fills it begins: low and, between its walls, not as wide.</summary>
    private protected virtual Start Filling => new(new(0, -(Ware.Floor ?? Ware.Bottom) * Width), new(Ware.Narrow, 0.3f));
}
