namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Two scoops in a bowl, and one on top of them. Whatever lands on it or moves it makes it lean, and everybody leans with it.</summary>
public sealed class Tower : Thing
{
    const float High = 850, Wide = 500, Rim = 223;
    const float Sway = 2.7f, Calming = 0.6f, Inertia = 0.0011f, Most = 1, Follow = 12;
    readonly Character[] friends;
    readonly Thing ice;                              // all that is in the bowl
    readonly Scoop[] scoops;
    readonly List<Picture> sauces = [];
    readonly Queue<Vector2> ledges = new([new(-140, -125), new(140, -125), new(0, -140), new(-70, -95), new(70, -95)]);
    int landed;
    float lean, speed, x;
    bool isServed;

    public Tower(Thing parent, params Character[] friends) : base(parent)
    {
        (this.friends, IsLoose, IsVisible) = (friends, true, false);
        _ = new Shadow(this) { Foot = (0, 12 - High / 2, 0.55f * Wide) };
        var coupe = (High - Wide * 232 / 400) / -2;
        _ = new Image(this, Pictures.CoupeBack, 0, coupe, Wide);
        const float apart = 98;
        ice = new(this, order: 1);
        var right = new Scoop(ice, apart, Rim - High / 2, 300, bend: 8, Palette.Pink);
        var left = new Scoop(ice, -apart, Rim - High / 2, 300, bend: 8, Palette.Cream);
        var top = new Scoop(left, apart, 0.6f * left.Height, 320, bend: 18, Palette.Cocoa);
        scoops = [left, right, top];
        _ = new Image(this, Pictures.CoupeFront, 0, coupe, Wide, order: 3);
        Wafer = new(top, 84, 0.8f * top.Height, 190, order: -1) { Turn = -18, Sheds = Keep };
        Cream = new(top, 0, 0.8f * top.Height, 250, order: 2);
        Fruit = new(top, 0, 0.8f * top.Height + 118, 100, order: 3) { Sheds = Keep };
    }

    public override Vector2 Extent => new(Wide / 2, High / 2);
    public IEnumerable<Layer> Sauces => scoops.Select(static scoop => scoop.Sauce);
    /// <summary>All that is in the bowl, and what is on top of it: they lean.</summary>
    public Thing Body => ice;
    public Thing Head => scoops[^1];
    public Layer Wafer { get; }
    public Layer Cream { get; }
    public Layer Fruit { get; }

    /// <summary>What its scoops look like.</summary>
    public IEnumerable<Picture> Balls => scoops.Select(static scoop => scoop.Look);
    /// <summary>From now on it stands still, and this may be eaten of it.</summary>
    public IEnumerable<Thing> Serve()
    {
        isServed = true;
        foreach (var scoop in scoops) scoop.Lean(0);
        return ice.Children;
    }

    /// <summary>How wildly it swings, from 0 to about 1.</summary>
    public float Unrest => new Vector2(lean, speed / Sway).Length();

    /// <summary>A scoop falls onto it from here, whichever the child has taken.</summary>
    public async Task Takes(Vector2 from, Picture ball)
    {
        var scoop = scoops[landed];
        await scoop.Fall(from, ball);
        landed++;
        Push(0.33f * landed);
    }

    /// <summary>Nothing that the child has chosen is lost: what has to make room on top slides down to a ledge. When these are full, somebody eats it.</summary>
    async Task Keep(Image old)
    {
        if (!ledges.TryDequeue(out var ledge)) { await friends[^1].Swallow(old); return; }
        Play(Effects.Whee, speed: 1.3f);
        old.PutOn(ice);
        old.Order = 5 + ledges.Count;
        old.ScaleTo(MathF.Min(old.Scale.X, 110 / old.Width), 0.5f);
        await old.MoveTo(ledge, 0.5f, ease: Ease.In);
        Play(Effects.ButterPlop);
        old.Squash();
    }

    /// <summary>It runs over all that is below, too, and pushes down what was there before.</summary>
    public async Task Pour(Picture sauce)
    {
        sauces.Add(sauce);
        var below = Sauces.Reverse().Skip(1).Zip(sauces.AsEnumerable().Reverse().Skip(1).Concat([sauces[0], sauces[0]]));
        await InARow(below, 0.2f, static pair => pair.First.Wear(pair.Second));
    }

    /// <summary>Something has landed on it: it leans to the other side than the last time.</summary>
    public void Push(float by) => speed += (speed > 0 || speed == 0 && landed % 2 == 1 ? 1 : -1) * by * Sway;

    protected override void Advance(float seconds)
    {
        var way = Place.X - x;
        x += way;
        if (landed == 0 || isServed || !IsShown) return;
        var before = speed;
        speed -= (Sway * Sway * lean + Calming * speed) * seconds;
        lean = Math.Clamp(lean + speed * seconds + Inertia * way, -Most, Most);
        if (before * speed < 0 && MathF.Abs(lean) > 0.2f) Play(Effects.Squeak, speed: lean > 0 ? 0.6f : 0.8f);
        foreach (var scoop in scoops) scoop.Lean(lean);
        if (Unrest > 0.02f) foreach (var friend in friends) friend.Turn = Follow * lean;
    }
}
