namespace Pipkin.Kit;

/// <summary>A pot or pan on a stove, or whatever else gets hot: it is heard and steams as long as the fire burns.</summary>
public class Cookware : Vessel
{
    readonly Machine stove;
    readonly Simmer simmer;

    public Cookware(Stove stove, Ware ware, Sound loop, Spray froth, float x, float y, float width) : this(stove, stove.Top, ware, loop, froth, x, y, width) { }

    private protected Cookware(Machine stove, Thing top, Ware ware, Sound loop, Spray froth, float x, float y, float width) : base(top, ware, x, y, width)
    {
        this.stove = stove;
        Bottom = new(Inside, Middle.X, Middle.Y, order: 40);
        simmer = new(this, loop, froth);
    }

    /// <summary>What lies here lies in the middle of it, on top of the oil.</summary>
    public Thing Bottom { get; }
    /// <summary>What else a push by the child does to what is in it.</summary>
    public Func<Task>? Pushed { get; init; }
    /// <summary>What flies about when it is stirred.</summary>
    internal virtual Picture Drop => Interface.OilDrop;
    /// <summary>How far beside its middle it steams, where a face is above it.</summary>
    public float SteamsAside { init => simmer.Aside = value; }
    /// <summary>Hot fat or water is in it.</summary>
    public bool IsHot { get; set; }
    protected bool IsCooking => IsHot && stove.IsOn;
    private protected override bool IsFlat => true;
    private protected override Start Filling => new(Middle, new(0.2f));

    /// <summary>Cooks what is in it, while the child may push it.</summary>
    public async Task Cook(params Food[] foods)
    {
        IsHot = true;
        await stove.Burn();
        using (CanBePushed()) await stove.Work(foods);
        if (foods.Length > 0) Alongside(UseUp(foods));
    }

    /// <summary>Once these are out of it, little oil is left.</summary>
    async Task UseUp(Food[] foods)
    {
        await Until(() => foods.All(food => food.Parent != Bottom));
        foreach (var oil in Inside.Children.OfType<Content>().Where(static content => content.IsCovered)) oil.ScaleTo(0.5f);
    }

    /// <summary>The child takes it off the stove and empties it onto the dish. Nothing else is needed then.</summary>
    public async Task EmptiedOnto(Item dish, Image heap, Picture piece)
    {
        await DroppedOn(dish).Saying(Voices.OnThePlate);
        PutOn(dish.Parent!);
        await this.TipOnto(heap, piece);
        this.Leave();
        stove.Leave();
        await dish.Done();
        dish.SlideTo(x: 0);
    }

    internal override void RunOut(int side, float seconds)
    {
        base.RunOut(side, seconds);
        foreach (var food in Bottom.Children.OfType<Food>())
        {
            food.MoveTo(0.4f * side * Surface, 0, seconds);
            food.ScaleTo(0.2f, seconds, ease: Ease.In);
            food.FadeTo(0, 0.1f, delay: seconds);
        }
    }

    private protected Standing CanBePushed() => Allow(Pressed().TakesBack(), Jiggle);

    /// <summary>A push by the child: what lies in it hops, hisses and steams.</summary>
    public virtual async Task Jiggle()
    {
        Play(Effects.Splash);
        for (var i = 0; i < Bottom.Children.Count; i++) Bottom.Children[i].Squash(0.2f);
        simmer.Hiss();
        if (Pushed is not null) Alongside(Pushed());
        await Shake(14, 0.5f);
    }

    protected override void Advance(float seconds) => simmer.IsOn = IsCooking;
}
