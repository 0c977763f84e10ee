namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>
/// The child sits in the oven, and the pizza comes to it. While that bakes the fox can't wait: he presses his nose to the pane, flatter and flatter. Out there again it is cut
/// twice.
/// </summary>
sealed class Baking(PizzaGame game) : Panel<PizzaGame>(game, Pictures.OtherWall)
{
    /// <summary>Both look in over the sill.</summary>
    protected internal override View View { get; } = new(-60, new(1.02f), 1.1f);

    protected override async Task Steps()
    {
        var oven = new BrickOven(this, Game.Nose, () => Game.Guest.Sneeze());
        oven.Meanwhile = () => Peer(oven);
        var wheel = new CutterWheel(this, 740, -290);
        var steam = new Particles(Dish, Sprays.Steam, y: 60, order: 50);
        ComeLater(wheel);
        var pie = Game.Pie;
        pie.Base.Looks = [Mains.PizzaBaseBaked];
        Serve(0, 10, scale: 0.52f);
        Dish.Order = -2;                             // behind the sill
        Stand(pipkin: -330);
        Alongside(Game.Lean(x: 325));
        await oven.Bakes(Dish, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn, pie.Base, pie.Cheese);
        Dish.Order = 1;
        oven.StayBehind();
        Look(View.Closer);
        Stand(pipkin: -700, guest: 700);
        steam.Flows = true;
        await Dish.MoveTo(0, -305, scale: 1.1f);
        Alongside(Game.Guest.SniffAt(Dish));
        await pie.IsCutWith(wheel);
        await Next(withCamera: true);
        steam.Flows = false;
    }

    /// <summary>Each time the fire is higher, and the pizza browner and fuller of blisters.</summary>
    async Task Peer(BrickOven oven)
    {
        const int times = 4;
        var blisters = new Image(Game.Pie, Pictures.Blisters, width: PizzaPie.Wide, order: 7) { Opacity = 0, LetsPressesThrough = true };
        var nose = Game.Nose;
        for (var time = 1; time <= times; time++)
        {
            Play(Effects.Squeak, speed: 1.2f - 0.1f * time);
            Game.Guest.Squash(0.04f * time, 0.4f);
            nose.ScaleTo(new Vector2(1 + 0.3f * time, 1 + 0.08f * time), 0.2f, ease: Ease.Back);
            Game.Pipkin.Glance(nose.Place);
            oven.Heat = 1.2f + 0.05f * time;
            blisters.FadeTo(time / (float)times, 0.3f);
            Game.Pie.Punch(0.02f * time, 0.4f);
            await After(Machine.Seconds / (times + 1));
        }
        Play(Effects.Pop, speed: 0.7f);
        nose.ScaleTo(1, 0.2f);
    }
}
