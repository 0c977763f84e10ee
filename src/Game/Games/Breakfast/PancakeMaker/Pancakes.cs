namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Three pancakes, and what comes on them: first they lie on each other on a millstone, and then each hangs on a sail of its own.</summary>
sealed class Pancakes : Thing
{
    const float Plate = 720, Widest = 570, Step = 75, Thick = 60, Lowest = 4;
    public const float Hanging = 495;                // how wide each is on the mill
    public const float Low = -185;                   // and how far below its hook it lies
    const float Arm = 318;
    static readonly Vector2 hub = new(0, 25);
    readonly Item plate;
    readonly Wheel sails;
    readonly Gondola[] gondolas, swings;             // nobody eats these
    readonly Garnish[] sweets;
    int count;

    public Pancakes(Thing parent) : base(parent, order: 1)
    {
        IsVisible = false;
        plate = new(this, Pictures.Millstone, 0, -75, Plate, order: -1);
        sails = new(this, Pictures.ThreeSails, hub.X, hub.Y, 900 / 400f * Arm) { Order = -2, IsVisible = false };
        gondolas = [.. Enumerable.Range(0, 3).Select(i => new Gondola(this, order: i))];
        swings = [.. gondolas.Select(_ => new Gondola(this, order: -1) { IsVisible = false })];
        foreach (var swing in swings) _ = new Image(swing, Pictures.Swing, 0, Low + 62, 545) { LetsPressesThrough = true };
        Syrup = [.. gondolas.Select(static gondola => new Layer(gondola, 0, Low + 26, 355, order: 4) { Sticks = true })];
        Cream = [.. gondolas.Select(static gondola => new Layer(gondola, 0, Low + 110, 160, order: 5))];
        sweets = [.. gondolas.Select(static gondola => new Garnish(gondola, 118, (-150, Low + 45), (150, Low + 45), (-58, Low - 2), (58, Low - 2))
            { Ground = (new(0, Low + 35), new(145, 40)) })];
    }

    /// <summary>All three get the same.</summary>
    public Layer[] Syrup { get; }
    public Layer[] Cream { get; }
    public override Vector2 Extent => sails.IsVisible ? new(500, 470) : new(Plate / 2, 200);

    /// <summary>One flies here, and belongs to them from now on.</summary>
    public async Task Catch(Image pancake)
    {
        const float seconds = 0.6f;
        var number = count++;
        pancake.PutOn(gondolas[number]);
        pancake.IsOnTop = true;
        pancake.ScaleTo((Widest - Step * number) / pancake.Width, seconds, ease: Ease.In);
        await pancake.JumpTo(new(0, Lowest + number * Thick), 1400, seconds, turn: -360);
        (pancake.IsOnTop, pancake.Turn) = (false, 0);
        Play(Effects.DropPlate);
        await pancake.Squash();
    }

    /// <summary>From now on they are a mill themselves.</summary>
    public void HangUp()
    {
        (plate.IsVisible, sails.IsVisible) = (false, true);
        foreach (var swing in swings) swing.IsVisible = true;
        foreach (var pancake in gondolas.SelectMany(static gondola => gondola.Children.OfType<Food>()).ToArray())
            (pancake.Position, pancake.Scale, pancake.Order) = (new(0, Low), new(Hanging / pancake.Width), 0);
    }

    /// <summary>The child may turn them.</summary>
    public Standing Turns() => Allow(sails.Turned(way: 150).TakesBack(), Spin);
    /// <summary>Round they go, and whatever isn't stuck flies off.</summary>
    public void Spin()
    {
        sails.Push();
        Play(Effects.WhooshIn);
    }

    /// <summary>One after the other gets something, or the one on which the child lets it go.</summary>
    public Task Lay(TrayChoice choice) =>
        (choice.Dropped is { } place ? sweets.Zip(gondolas).MinBy(pair => Vector2.Distance(pair.Second.ToScene(0, Low), place)).First
            : sweets.MinBy(static sweets => sweets.Count)!).Lay(choice);

    /// <summary>From now on each may be eaten, wherever its sail takes it.</summary>
    /// <param name="licked">When nothing is left of any, and the child touches them all the same.</param>
    public Helping[] Serve(Panel panel, Action licked) => [.. gondolas.Select((gondola, i) =>
    {
        var pancake = new Thing(panel) { Position = panel.ToLocal(gondola.ToScene(0, Low)), Scale = gondola.ScaleInScene };
        Copy(i, pancake);
        gondola.IsVisible = false;
        return new Helping(panel, pancake, gondola, licked) { Crumb = Palette.Cream };
    })];

    /// <summary>One more of these, as it was before anybody ate of it.</summary>
    public void Copy(int number, Thing onto) => gondolas[number].Cut(onto, new(0, Low), new(600));

    protected override void Advance(float seconds)
    {
        if (!sails.IsVisible) return;
        for (var i = 0; i < gondolas.Length; i++)
        {
            gondolas[i].Hang(hub, Arm, sails.Turn + 120 * i);
            swings[i].Hang(hub, Arm, sails.Turn + 120 * i);
        }
    }
}
