namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>
/// The dough floats. Once it is rolled flat it flies at whoever looks on, and sticks to the glass between. The frog wipes that. A shape for the
/// dough is a star sign: the one that the child chooses falls from the sky.
/// </summary>
sealed class Shaping : Panel<OvenPizzaGame>
{
    static readonly Vector2 lying = new(1, 0.46f);
    static readonly TrayLook sky = new(Pictures.Constellation, 1000, Open: new(0, 320), Shut: new(0, 900), Size: 175,
        [new(-330, 30), new(-115, -45), new(115, 45), new(330, -30)]);
    readonly Thing Saucer;
    readonly Food Dough;
    readonly Tool Pin;
    readonly Image Glass;
    readonly Tray Shapes;

    public Shaping(OvenPizzaGame game) : base(game)
    {
        Saucer = new(this, 0, 130, order: 4);
        Dough = new(Saucer, Mains.DoughBall, 0, 0, 540) { HasShadow = false, IsLoose = false };
        Dough.Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3];
        Pin = new(this, Craft.Rolling with { Width = 460, Distance = 1000 }, 0, 430);
        _ = new Weightless(this, Saucer, Pin);
        Glass = new(this, Pictures.Glass, 0, 100, 1240, order: 5) { LetsPressesThrough = true };
        Shapes = new(this, [.. PizzaShape.All.Select(static shape => shape.Raw)], sky) { Key = "SelectedShape" };
        _ = new Weightless(Shapes, [.. Shapes.Choices]) { Sway = 0.35f };
        ComeLater(Saucer, Pin, Glass);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 660);
        Alongside(Fetch(0, -280));
        Alongside(Saucer.PopUp());
        Alongside(Pin.Enter());
        await Pin.WorkOn(Dough, Flatten);
        Pin.Leave();
        await HitTheGlass();
        Alongside(Land());
        await using (await Shapes.TryOn(Show)) await Next();
    }

    /// <summary>It gets wider and flatter, and turns away under the pin.</summary>
    void Flatten() => (Dough.Scale, Dough.Turn) = (Vector2.Lerp(Vector2.One, lying, Dough.Part), 14 * MathF.Sin(9 * Dough.Part));

    /// <summary>Splat! It looks in at the child from the other side, and slides down the glass.</summary>
    async Task HitTheGlass()
    {
        const float near = 1.8f;
        Saucer.IsOnTop = true;
        Saucer.TurnTo(0);
        Game.Play(Effects.Whee);
        Dough.ScaleTo(1, 0.35f);
        Saucer.ScaleTo(near, 0.35f, ease: Ease.In);
        await Saucer.MoveTo(0, 110, 0.35f, ease: Ease.In);
        Game.Play(Effects.ButterPlop);
        Glass.IsVisible = Glass.IsOnTop = true;
        Game.Pipkin.Duck();
        Alongside(Game.Guest.Jump());
        Saucer.Squash(0.12f);
        Game.Play(Effects.Squeak);
        await Saucer.MoveTo(0, -40, 0.7f, ease: Ease.In);
    }

    /// <summary>It drops off, onto the tray.</summary>
    async Task Land()
    {
        Alongside(Wipe());
        Dough.ScaleTo(lying, 0.35f);
        Saucer.ScaleTo(1, 0.35f);
        await Saucer.MoveToPlace(Dish.ToScene(0, 30), 0.35f, ease: Ease.In);
        Saucer.PutOn(Dish);
        Saucer.IsOnTop = false;
        Game.Play(Effects.FlourPuff);
        Cheer(Dish);
        await Dough.Squash(0.3f);
    }

    /// <summary>Mission control likes to see what is going on.</summary>
    async Task Wipe()
    {
        Glass.IsOnTop = false;
        for (var side = 1; Glass.Opacity > 0; side = -side)
        {
            await Game.Guest.Left.Poke(new(170 * side, 130));
            Game.Speaker.Play(Effects.Squeak, speed: 1 + 0.2f * side);
            Glass.FadeTo(Glass.Opacity - 0.5f, 0.2f);
        }
        await Game.Guest.Left.DrawBack();
    }

    async Task Show(TrayChoice choice)
    {
        var star = await choice.FlyTo(Dish, Game.Pie.Position, 400, order: 5);
        star.Remove();
        Saucer.IsVisible = false;
        Game.Pie.Shape = choice.Index;
        Game.Play(Effects.Squeak);
        await Game.Pie.Squash();
    }
}
