namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>A flying saucer with room for two, and a pizza much larger than itself in its beam. Above the moon it goes wherever a finger leads it.</summary>
sealed class Ship : Thing
{
    const float Wide = 880, Apart = 130, Deep = 125, Lean = 3, Small = 0.72f;
    static readonly Vector2 sky = new(0, 330), reach = new(250, 30);
    Thing? pizza;
    bool flies;
    int crew;

    public Ship(Game game) : base(game, sky.X, 1200, order: 5)
    {
        Scale = new(Small);
        _ = new Image(this, Pictures.Beam, 0, -740, 480, order: -2) { Turn = 180, Scale = new(3.2f, 1.7f), LetsPressesThrough = true };
        _ = new Image(this, Simmering.Saucer.Back, width: Wide, order: -1);
        _ = new Image(this, Simmering.Saucer.Front, width: Wide, order: 2);
    }

    public bool HasLanded { get; private set; }

    public async Task Land()
    {
        Play(Effects.Whistle);
        await MoveTo(sky, 0.5f, ease: Ease.Back);
        HasLanded = true;
    }

    public async Task Board(Character friend)
    {
        var side = crew++ == 0 ? -1 : 1;
        Play(Effects.Boing);
        friend.TurnTo(0, 0.4f);
        await friend.GetOn(this, new(side * Apart, Deep), 0.85f, order: 1);
        this.Squash(0.08f, 0.3f);
        friend.Cheer(3);
    }

    public void Carry(Thing pizza)
    {
        this.pizza = pizza;
        pizza.PutOn(this, 0, -690);
    }

    public void TakeOff()
    {
        Play(Effects.WhooshOut);
        flies = true;
    }

    protected override void Advance(float seconds)
    {
        if (!flies) return;
        var (pointer, now) = (Scene.Loop.Pointer, Scene.Clock.Now);
        pizza?.Turn = Lean * MathF.Sin(2.3f * now);
        var goal = pointer.IsDown ? pointer.Place : sky + reach * new Vector2(0.5f * MathF.Sin(0.9f * now), 0.5f * MathF.Sin(1.7f * now));
        var way = Vector2.Clamp(goal, sky - reach, sky + reach) - Position;
        Position += Ease.Follow(3 * seconds) * way;
        Turn = -0.03f * way.X;
    }
}
