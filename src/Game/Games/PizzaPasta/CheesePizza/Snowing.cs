namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>A snowball rolls the dough, with the snowman on top. Sauce runs over it, and then the cheese sledges down the grater: each ride ends in a larger avalanche.</summary>
sealed class Snowing(CheesePizzaGame game) : Panel<CheesePizzaGame>(game)
{
    static readonly Craft snowball = Craft.Rolling with { Picture = Pictures.Snowball, Width = 330, Distance = 1000, Spray = Sprays.Chips(Pictures.Flake) };

    protected internal override View View => View.Nearer;

    protected override async Task Steps()
    {
        var dough = new Item(this, Mains.DoughBall, -720, -290, 310, order: 2);
        var snow = new Item(this, Pictures.SnowBed, 0, -275, 920) { IsLoose = false };
        var ball = new Tool(this, snowball, 660, -230);
        var sauceBowl = new Vessel(this, Ware.BowlYellow, 700, -230, 360);
        sauceBowl.Fill(Palette.Red).StandAt(1);
        var cheese = new Item(this, Pantry.CheeseWedge, -680, -290, 240, order: 7);
        var slope = new Item(this, Vessels.Grater, 640, -200, 250, order: 6);
        ComeLater(dough, snow, ball, sauceBowl, slope, cheese, Game.Pie.Base);
        var pie = Game.Pie;
        Stand(pipkin: -430, guest: 400);
        await Enter(snow, dough);
        await dough.DroppedOn(snow).Saying(Voices.Dough);
        await dough.JumpOnto(snow, 0, 60, height: 160);
        pie.Base.PutOn(snow, 0, 12);
        (pie.Base.IsVisible, dough.IsVisible) = (true, false);
        Play(Effects.FlourPuff);
        await ball.Enter();
        await Roll(ball);
        Stand(pipkin: -530, guest: 560);             // sauce and cheese pass between them
        await snow.MoveTo(-420, -275);
        await Fetch(500, -300, scale: 0.8f);
        await pie.Base.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await pie.Base.JumpOnto(pie, 0, 0);
        snow.Leave();
        await Dish.MoveTo(0, -285, scale: 1);
        Cheer(Dish);
        await sauceBowl.Enter();
        await sauceBowl.DroppedOn(Dish).Saying(Voices.Sauce);
        await sauceBowl.PourOnto(pie.Sauce, Liquid.Thick(Palette.Red), seconds: 1);
        sauceBowl.Leave();
        await Enter(cheese, slope);
        await Sledge(cheese, slope);
        Cheer(Dish);
        Allow(Game.Drift.Pressed().TakesBack(), Game.Drift.Tickle);
        await Next();
    }

    /// <summary>It gets larger all the way, and he has to run to stay on top.</summary>
    async Task Roll(Tool ball)
    {
        const float large = 1.8f;
        var runner = Game.Snowman;
        runner.IsVisible = true;
        await runner.JumpOnto(this, ball.Position.X, Top(), scale: large);
        runner.Order = ball.Order;
        await ball.WorkOn(Game.Pie.Base, () =>
        {
            ball.Scale = new(1 + 0.3f * Game.Pie.Base.Part);
            ball.Turn = -0.35f * ball.Position.X;
            (runner.Position, runner.Turn) = (new(ball.Position.X, Top()), 14 * MathF.Sin(ball.Position.X / 30));
        });
        Alongside(Game.SitsOnHerHead());
        ball.Leave();

        float Top() => ball.Position.Y + 0.45f * ball.Height * ball.Scale.Y + large * runner.Extent.Y;
    }

    /// <summary>Whichever the child brings, the other comes along. Then it is rubbed down, again and again.</summary>
    async Task Sledge(Item cheese, Item slope)
    {
        const int rides = 3;
        const float steep = 50, stroke = 1300;
        var (top, foot) = (new Vector2(-140, 150), new Vector2(150, -95));
        await Any(slope.DroppedOn(Dish), cheese.DroppedOn(Dish, slope).TakesBack()).Saying(Voices.GrateIt);
        var (shreds, noise) = (new Particles(cheese, Sprays.Falling(Pictures.Flake) with { Area = new(90, 10) }, 0, -60, order: -2), new Noise(slope, Loops.Grate));
        _ = new Image(cheese, Pictures.Sledge, 0, -0.55f * cheese.Height, 280, order: -1);
        slope.TurnTo(steep, 0.25f);
        slope.ScaleTo(1.35f, 0.25f);
        slope.MoveTo(-20, -20, 0.25f);
        (slope.IsOnTop, cheese.IsOnTop, slope.IsLoose, cheese.IsLoose) = (false, true, false, false);
        cheese.TurnTo(steep - 90, 0.2f);
        await cheese.JumpTo(top, 100, 0.25f);
        var ridden = 0;
        await OneOf([cheese, slope]).RubbedOn(slope, stroke, part =>
        {
            var way = part * rides % 1;
            cheese.Position = Vector2.Lerp(top, foot, way * way);
            PizzaPie.Strew(Game.Pie.Cheese, Game.Drift.Part = part);
            if (ridden == (int)(part * rides)) return;
            Play(Effects.Whee, speed: 1.4f - 0.1f * ++ridden);
            cheese.ScaleTo(1 - 0.1f * ridden, 0.2f);
        }, isRubbed => noise.IsOn = shreds.Flows = Game.Drift.Snows = isRubbed).Saying(Voices.Cheese);
        cheese.Leave();
        slope.Leave();
    }
}
