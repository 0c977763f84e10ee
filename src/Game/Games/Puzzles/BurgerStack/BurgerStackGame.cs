namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>In a stadium, a bun on two little legs catches whatever the child lays on it.</summary>
public sealed class BurgerStackGame(App app) : Game(app, Pictures.Stadium, Faces.Customer)
{
    const float Outside = 1150;
    public override string EventName => "Burger";
    protected override Sound Music => Sounds.Music.Fair;
    protected override IEnumerable<Thing> Food => [((Burger)Treat!).Tower];
    protected override Panel[] LayTables() => [new Stacking(this)];

    /// <summary>It runs to whoever wants a bite.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Treat!.SlideTo(MathF.CopySign(90, friend.Place.X), 0.3f);
        return base.HandOver(mouthful, friend);
    }

    /// <summary>The bun has nothing left to carry? The best of its team jump on, out of their sneakers. The others dance, and run to and fro for whoever touches them.</summary>
    protected internal override async Task LastBite()
    {
        var burger = (Burger)Treat!;
        burger.Empty();
        Play(Effects.Whistle);
        await InARow(Stacking.Champions.Index(), 0.25f, async one =>
        {
            var side = one.Index % 2 * 2 - 1;
            var (sneakers, topping) = RunnerFrom(side, one.Item.Ready);
            await sneakers.SlideTo(400 * side, 0.4f);
            Alongside(sneakers.SlideTo(-Outside * side, 0.9f).AndGone());      // they don't notice
            await burger.Carry(topping, one.Item.Layer);
        });
        Alongside(burger.PutOnHat(new Image(this, Mains.BunTop, 0, 700, 300)));
        await InARow(Stacking.Fans.Index(), 0.12f, async one =>
        {
            var side = one.Index % 2 * 2 - 1;
            var sneakers = RunnerFrom(side, one.Item).Sneakers;
            await sneakers.SlideTo((430 + 190 * (one.Index / 2)) * side, 0.6f);
            sneakers.WhenTouched = () => sneakers.Dodge(-1000 * side, 1.8f);
            Alongside(Dance(sneakers));
        });
    }

    (Image Sneakers, Image Topping) RunnerFrom(int side, Picture topping)
    {
        var sneakers = new Image(this, Pictures.Sneakers, Outside * side, -300, 250, order: 20);
        return (sneakers, new(sneakers, topping, width: topping.WidthIn(200)));
    }

    static async Task Dance(Thing runner)
    {
        while (true) await runner.Hop(50, 0.5f);
    }
}
