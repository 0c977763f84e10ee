namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Carries a topping twice her size, drops it anywhere, and salutes.</summary>
sealed class Bee : Thing
{
    // Below the panda's face: he wants to see what she brings.
    static readonly Vector2[] detour = [new(735, 60), new(590, -50), new(420, -70)];
    readonly Image wing;

    public Bee(Thing panel) : base(panel, order: Layers.Controls)
    {
        wing = new(this, Pictures.Wing, 8, 64, 73, order: -1);
        _ = new Image(this, Pictures.Bee, width: 165);
        IsVisible = false;
    }

    public override Vector2 Extent => new(84, 63);

    public async Task Bring(Image topping, Vector2 from, Vector2 to)
    {
        (IsVisible, Position, Scale) = (true, Parent!.ToLocal(from), new(to.X < from.X ? 1 : -1, 1));
        topping.PutOn(this, 0, -115);
        topping.Scale = new(1.6f);                   // it is nearer than the dish
        Play(Effects.Hum, speed: 1.5f);
        foreach (var place in detour.Append(to)) await MoveToPlace(place, 0.45f, ease: Ease.InOut);      // she staggers under the load
    }

    public async Task Salute(Vector2 home)
    {
        Play(Effects.Squeak, speed: 1.4f);
        await this.Hop(40, 0.35f);
        Scale = new(-Scale.X, 1);
        await MoveAlong([.. detour.Reverse().Append(home).Select(Parent!.ToLocal)], 1.1f, ease: Ease.In);
        IsVisible = false;
    }

    protected override void Advance(float seconds)
    {
        const float back = 30;                       // where it has grown
        var beat = 0.75f + 0.25f * MathF.Sin(Scene.Clock.Now * 60);
        (wing.Scale, wing.Position) = (new(1, beat), new(8, back + beat * wing.Height / 2));
    }
}
