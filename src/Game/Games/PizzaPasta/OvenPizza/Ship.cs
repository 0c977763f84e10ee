namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>A flying saucer with room for two, and a pizza in its beam. Above the moon it goes wherever a finger leads it.</summary>
sealed class Ship : Thing
{
    const float Wide = 1000, Apart = 140, Deep = 145, Spin = 30;
    static readonly Vector2 ground = new(0, -240), sky = new(0, 60), reach = new(380, 110);
    readonly Image light;
    readonly Thing pizza;
    bool flies;
    int crew;

    public Ship(Game game, Pie pie) : base(game, ground.X, 900, order: 5)
    {
        light = new(this, Pictures.Beam, 0, -330, 480, order: -2) { Turn = 180, Opacity = 0, LetsPressesThrough = true };
        pizza = pie.Again(this);
        (pizza.Position, pizza.Turn, pizza.Order, pizza.Scale, pizza.LetsPressesThrough) = (new(0, -335), 0, 3, Vector2.Zero, true);
        _ = new Image(this, Simmering.Saucer.Back, width: Wide, order: -1);
        _ = new Image(this, Simmering.Saucer.Front, width: Wide, order: 2);
    }

    public async Task Land()
    {
        Play(Effects.Whistle);
        await MoveTo(ground, 0.5f, ease: Ease.Back);
    }

    public async Task Board(Character friend)
    {
        var side = crew++ == 0 ? -1 : 1;
        friend.PutOn(this);
        friend.Order = 1;
        Play(Effects.Boing);
        friend.ScaleTo(0.9f, 0.5f);
        await friend.JumpTo(new(side * Apart, Deep), 200, 0.5f);
        this.Squash(0.08f, 0.3f);
        friend.Cheer(3);
    }

    public void TakeOff()
    {
        Play(Effects.WhooshOut);
        light.FadeTo(1, 0.3f);
        pizza.ScaleTo(0.85f, 0.5f, delay: 0.7f, ease: Ease.Back);         // where there is room below it
        flies = true;
    }

    protected override void Advance(float seconds)
    {
        if (!flies) return;
        pizza.Turn += Spin * seconds;
        var (pointer, now) = (Scene.Loop.Pointer, Scene.Clock.Now);
        var goal = pointer.IsDown ? pointer.Place : sky + reach * new Vector2(0.5f * MathF.Sin(0.9f * now), 0.5f * MathF.Sin(1.7f * now));
        var way = Vector2.Clamp(goal, sky - reach, sky + reach) - Position;
        Position += Ease.Follow(3 * seconds) * way;
        Turn = -0.03f * way.X;
    }
}
