namespace Pipkin.Kit;

/// <summary>Food that loses a bite wherever the child touches it.</summary>
public abstract class Edible : Thing
{
    const float Mouth = 72, Heap = 70;
    readonly List<Vector2> places = [];
    readonly Bites bites;

    protected Edible(Thing parent, float x = 0, float y = 0, int order = 1) : base(parent, x, y, order) =>
        bites = new(this, 0, 0, Mouth, order: 0);

    /// <summary>Whatever lies on this can be bitten off.</summary>
    protected Thing Flesh => bites;

    /// <summary>The child eats. After some bites it may have all of it again, or go on.</summary>
    /// <param name="each">Who eats along.</param>
    public async Task Eaten(Action each, int enough = 5)
    {
        for (var count = 0; count < enough; count++)
        {
            await this.Pressed().Saying(Voices.TasteIt).Quietly(count > 0);
            Bite(each);
        }
        var again = new Image(Parent!, Interface.ButtonReplay, 480, -420, 150, Layers.Controls) { IsVisible = false };
        Allow(this.Pressed().TakesBack(), () => Bite(each));
        Allow(again.Pressed().TakesBack(), Heal);
        await again.PopUp();
    }

    /// <summary>All of it is there again.</summary>
    public void Heal()
    {
        places.Clear();
        bites.Heal();
        Scene.Speaker.Play(Effects.Pop);
        Alongside(this.Squash(0.2f));
    }

    void Bite(Action each)
    {
        var place = Nearest(ToLocal(Scene.Loop.Pointer.Place));
        places.Add(place);
        bites.Bite(ToScene(place));
        each();
    }

    // Where nothing is left, it bites beside it: the search goes round and round, further and further out.
    Vector2 Nearest(Vector2 finger)
    {
        for (var step = 0; step < 200; step++)
        {
            var (way, turn) = (0.4f * Mouth * MathF.Sqrt(step), 2.4f * step);
            var place = finger + way * new Vector2(MathF.Cos(turn), MathF.Sin(turn));
            if (Shows(place, 0) && places.TrueForAll(bite => Vector2.Distance(bite, place) > 1.4f * Mouth)) return place;
        }
        return finger;
    }

    // What lies on it reaches higher.
    protected override bool Shows(Vector2 local, float margin) =>
        MathF.Abs(local.X) < Extent.X + margin && local.Y > -Extent.Y - margin && local.Y < Extent.Y + Heap + margin;
}
