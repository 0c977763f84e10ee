namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Cheese and olives on the mountain, into the mouth of a volcano with it, and there it goes.</summary>
sealed class Baking(NachosGame game) : Panel<NachosGame>(game)
{
    protected override async Task Steps()
    {
        var cheese = new Item(this, Pantry.CheeseWedge, 560, -280, 290);
        var olives = new OliveBowl(this, 560, -280);
        var oven = new Oven(this, 480, -50, Masonry.Housed(Pictures.VolcanoOven, Palette.Orange)) { Pushed = () => Alongside(Game.Volcano.Gurgle()) };
        oven.Meanwhile = Swell;
        ComeLater(cheese, olives, oven);
        Stand(pipkin: -700, guest: 330);
        await Fetch(-200, -280, scale: 1.15f);
        await cheese.Enter();
        await Game.Mountain.Grates(cheese);
        cheese.Leave();
        await olives.Enter();
        await olives.RollsOutOver(Game.Mountain);
        olives.Leave();
        Stand(guest: 10);
        await Dish.SlideTo(x: -440);
        await oven.Enter();
        await oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        oven.Leave();
        Stand(guest: 390);
        await Dish.SlideTo(x: -60);
        await Game.Volcano.Rumble();
        Game.Pipkin.Duck();
        Alongside(Game.Umbrella.GetsCheese());
        await Game.Volcano.Erupt(Game.Guest);
        Cheer(Game.Mountain);
        await using (Allow(Game.Mountain.Pressed().TakesBack(), Game.Volcano.Spit)) await Next();

        async Task Swell()
        {
            Game.Umbrella.Open();
            await Game.Volcano.Swell(Machine.Seconds, oven);
            await Until(() => oven.Door.IsOpen);
            Game.Volcano.Settle();
        }
    }
}
