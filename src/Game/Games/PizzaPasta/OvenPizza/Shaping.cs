namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>One touch, and the rolling pin shoots to and fro over the dough. Then that gets the shape that the child chooses.</summary>
sealed class Shaping : Panel
{
    readonly OvenPizzaGame game;
    readonly Food Dough;
    readonly Item Pin;
    readonly Image Flame;
    readonly Tray Shapes;

    public Shaping(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Dough = new(Dish, Mains.DoughBall, 0, 16, 540, order: 2) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3], Scale = new(1, 0.55f), Spreads = true, HasShadow = false };
        Pin = new(this, Vessels.RollingPin, 560, -400, 560, order: 5);
        Flame = new(Pin, Interface.Flame, width: 120, order: -1) { IsVisible = false, LetsPressesThrough = true };
        Shapes = new(this, [.. Pie.Shapes.Select(static shape => shape.Raw)], size: 170) { Key = "SelectedShape" };
        Wait(Pin);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Game.Guest.SlideTo(x: 660));
        await Fetch(0, -280);
        await Pin.Enter();
        await Pin.DroppedOn(Dough).Saying(Voices.RollIt);
        await Shoot();
        Cheer(Dish);
        await using (await Shapes.TryOn(Show)) await Next();
        Dough.Remove();
    }

    /// <summary>Out of the room on one side, and in again.</summary>
    async Task Shoot()
    {
        const float away = 1500;
        Pin.IsOnTop = true;
        await Pin.MoveTo(Dish.Position + new Vector2(0, 50), 0.2f);
        Flame.IsVisible = true;
        for (var i = 0; i < Dough.Looks.Length; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            (Flame.Position, Flame.Turn) = (new(-side * 330, 0), side * 90);
            Game.Play(Effects.WhooshOut);
            Alongside(Dough.Become(Dough.Looks[i], 0.5f));
            Alongside(Dough.Squash());
            await Pin.MoveTo(side * away, Pin.Position.Y, 0.6f, ease: i == 0 ? Ease.In : Ease.Linear);
        }
        Pin.IsVisible = false;
    }

    Task Show(TrayChoice choice)
    {
        Dough.IsVisible = false;
        game.Pie.Shape = choice.Index;
        Game.Play(Effects.Squeak);
        return game.Pie.Squash();
    }
}
