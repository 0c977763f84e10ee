namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>
/// The dough floats. Once it is rolled flat it flies at whoever looks on, and sticks to the glass between. The monkey wipes that. A shape for the
/// dough is a star sign: the one that the child chooses falls from the sky.
/// </summary>
sealed class Shaping : Panel<OvenPizzaGame>
{
    static readonly Vector2 lying = new(1, 0.46f);
    static readonly TrayLook sky = new(Pictures.Constellation, 1000, Open: new(0, 320), Shut: new(0, 900), Size: 175,
        [new(-330, 30), new(-115, -45), new(115, 45), new(330, -30)]);
    readonly Thing saucer;
    readonly Food dough;
    readonly Tool pin;
    readonly Image glass;
    readonly Tray shapes;

    public Shaping(OvenPizzaGame game) : base(game, Pictures.OnTheMoon)
    {
        saucer = new(this, 0, 130, order: 4);
        dough = new(saucer, Mains.DoughBall, 0, 0, 540) { HasShadow = false, IsLoose = false };
        dough.Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3];
        pin = new(this, Craft.Rolling with { Width = 460, Distance = 1000 }, 0, 430);
        _ = new Weightless(this, saucer, pin);
        glass = new(this, Pictures.Glass, 0, 80, 1110, order: 5) { LetsPressesThrough = true };
        shapes = new(this, [.. PizzaShape.All.Select(static shape => shape.Raw)], sky) { Key = "SelectedShape" };
        _ = new Weightless(shapes, [.. shapes.Choices]) { Sway = 0.35f };
        ComeLater(saucer, pin, glass);
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -690, guest: 700);
        Alongside(Fetch(0, -280));
        Alongside(saucer.PopUp());
        Alongside(pin.Enter());
        await pin.WorkOn(dough, Flatten);
        pin.Leave();
        await HitTheGlass();
        Alongside(Land());
        await using (await shapes.TryOn(Show)) await Next();
    }

    void Flatten() => (dough.Scale, dough.Turn) = (Vector2.Lerp(Vector2.One, lying, dough.Part), 14 * MathF.Sin(9 * dough.Part));

    /// <summary>Splat! It looks in at the child from the other side, and slides down the glass.</summary>
    async Task HitTheGlass()
    {
        const float near = 1.8f;
        saucer.IsOnTop = true;
        saucer.TurnTo(0);
        Play(Effects.Whee);
        dough.ScaleTo(1, 0.35f);
        saucer.ScaleTo(near, 0.35f, ease: Ease.In);
        await saucer.MoveTo(0, 110, 0.35f, ease: Ease.In);
        Play(Effects.ButterPlop);
        glass.IsVisible = glass.IsOnTop = true;
        Game.Pipkin.Duck();
        Alongside(Game.Guest.Jump());
        saucer.Squash(0.12f);
        Play(Effects.Squeak);
        await saucer.MoveTo(0, -40, 0.7f, ease: Ease.In);
    }

    async Task Land()
    {
        Alongside(Wipe());
        dough.ScaleTo(lying, 0.35f);
        saucer.ScaleTo(1, 0.35f);
        await saucer.MoveToPlace(Dish.ToScene(0, 30), 0.35f, ease: Ease.In);
        saucer.PutOn(Dish);
        saucer.IsOnTop = false;
        Play(Effects.FlourPuff);
        Cheer(Dish);
        await dough.Squash(0.3f);
    }

    /// <summary>Mission control likes to see what is going on.</summary>
    async Task Wipe()
    {
        glass.IsOnTop = false;
        for (var side = 1; glass.Opacity > 0; side = -side)
        {
            await Game.Guest.Left.Poke(new(170 * side, 130));
            Play(Effects.Squeak, speed: 1 + 0.2f * side);
            glass.FadeTo(glass.Opacity - 0.5f, 0.2f);
        }
        await Game.Guest.Left.DrawBack();
    }

    async Task Show(TrayChoice choice)
    {
        var star = await choice.FlyTo(Dish, Game.Pie.Position, 400, order: 5);
        star.Remove();
        saucer.IsVisible = false;
        Game.Pie.Shape = choice.Index;
        Play(Effects.Squeak);
        await Game.Pie.Squash();
    }
}
