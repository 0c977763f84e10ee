namespace Pipkin.Games.Meals.Sushi;

/// <summary>The panda has always wanted to be a sushi. He collects all that goes into one, and rolls himself up in rice and seaweed. At last Pipkin does, too.</summary>
sealed class PandaRoll : Thing
{
    const float Turns = 2, Tight = 0.7f, Radius = 287, Seconds = 1.2f, Back = 0.6f;
    static readonly (float X, float Y)[] spots = [(-128, 150), (128, 150), (0, 165), (0, 245)];
    readonly Character panda;
    readonly Image[] wrap;
    readonly List<Image> slices = [];
    float part, size;
    float home;
    float? target;
    bool isServed;

    public PandaRoll(Character panda) : base(panda)
    {
        this.panda = panda;
        wrap = [new(panda, Pictures.PandaRoll, width: 2 * Radius, order: -1), new(panda, Pictures.PandaRollFront, width: 2 * Radius, order: 2)];
        foreach (var image in wrap) (image.IsVisible, image.LetsPressesThrough) = (false, true);
        Toppings = [.. spots.Select((spot, i) => new Layer(panda, spot.X, spot.Y, 115, order: 3) { LetsPressesThrough = true })];
    }

    /// <summary>An ear for each, the top of his head, and what is on that.</summary>
    public Layer[] Toppings { get; }

    /// <summary>How far he will be rolled up, from 0 to 1.</summary>
    public float Goal { get; set; }

    /// <summary>Rolled up, he jumps onto this plate, and goes where that goes.</summary>
    public async Task LieOn(Thing plate)
    {
        const float size = 0.64f, seconds = 0.4f;
        panda.PutOn(plate);
        (panda.Order, home, isServed) = (2, panda.Position.X, true);
        panda.ScaleTo(size, seconds);
        await panda.MoveTo(0, Radius * size - 20, seconds, ease: Ease.In);
    }

    /// <summary>He needs one of these, too: it flies onto his head.</summary>
    public async Task Collect(Picture picture, Vector2 from)
    {
        var slice = new Image(panda, picture, width: 125, order: 4 + slices.Count) { Position = panda.ToLocal(from), LetsPressesThrough = true, IsOnTop = true };
        slices.Add(slice);
        slice.ScaleTo(new Vector2(1, 0.5f * slice.Width / slice.Height), 0.6f);
        await slice.JumpTo(new(0, 108 + 27 * slices.Count), 160, 0.6f);
        slice.IsOnTop = false;
        Play(Effects.ButterPlop);
        panda.Cheer();
    }

    /// <param name="to">Where he rolls to meanwhile, if he doesn't stay there.</param>
    public async Task RollUp(float? to = null)
    {
        target = to;
        Play(Effects.Whee);
        Goal = 1;
        await Until(() => part == Goal);
        panda.Cheer(2);
    }

    /// <summary>A knife! He would rather be a panda.</summary>
    public void Flinch()
    {
        if (Goal == 1) Alongside(Unroll());
    }

    /// <summary>He is a panda again, and what he has collected is gone before anybody asks.</summary>
    public async Task Unroll()
    {
        Play(Effects.Boing);
        Goal = 0;
        await Until(() => part == 0);
        foreach (var slice in slices) Alongside(panda.Swallow(slice, 40, 0.4f));
        slices.Clear();
        await panda.Squash(0.2f);
    }

    protected override void Advance(float seconds)
    {
        if (part == 1) Rock(seconds);
        if (part == Goal) return;
        var view = ((Game)Scene).View;
        if (part == 0) (size, home) = (panda.Scale.Y / view.Friend, panda.Position.X);
        part += Math.Clamp(Goal - part, -seconds / Back, seconds / Seconds);
        panda.IsOnItsFeet = part == 0;
        var wrapped = MathF.Min(1, part * 8);
        var scale = view.Friend * float.Lerp(size, Tight, part);
        (panda.Scale, panda.Turn) = (new(scale), -360 * Turns * part);
        panda.Position = new(float.Lerp(home, target ?? home, part), float.Lerp(panda.HeightAt(view, scale), view.Back - 6 + Radius * scale, wrapped));
        if (part == 1) (home, target) = (panda.Position.X, null);
        foreach (var image in wrap) (image.IsVisible, image.Opacity) = (part > 0, wrapped);
    }

    // What is round doesn't lie still.
    void Rock(float seconds)
    {
        if (isServed) home = float.Lerp(home, 0, Ease.Follow(9 * seconds));
        var turn = 0.3f * MathF.Sin(Scene.Clock.Now * 3);
        (panda.Turn, panda.Position) = (float.RadiansToDegrees(turn), new(home - turn * Radius * panda.Scale.Y, panda.Position.Y));
    }
}
