namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Cheese and olives on the mountain, into the mouth of a volcano with it, and there it goes.</summary>
sealed class Baking(NachosGame game) : Panel<NachosGame>(game)
{
    protected override async Task Steps()
    {
        var cheese = new Item(this, Pantry.CheeseWedge, 560, -280, 290);
        var olives = new OliveBowl(this, 560, -280);
        var oven = new Oven(this, 210, -10, Masonry.Housed(Pictures.VolcanoOven, Palette.Orange)) { Scale = new(1.22f), Pushed = () => Alongside(Game.Volcano.Gurgle()) };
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
        Stand(guest: 800);                           // between them there is room for a volcano
        await Dish.MoveTo(-590, -330, scale: 0.72f);
        await oven.Enter();
        await oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        oven.Leave();
        Stand(guest: 390);
        await Dish.MoveTo(-60, -280, scale: 1.15f);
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
