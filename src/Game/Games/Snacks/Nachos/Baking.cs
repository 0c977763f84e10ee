namespace Pipkin.Games.Snacks.Nachos;

/// <summary>
/// Pipkin skis on the cheese until the mountain is white. Olives, whose bowl the hippo eats, and up onto the volcano with it: under a glass
/// bell all swells, and there it goes.
/// </summary>
sealed class Baking(NachosGame game) : Panel<NachosGame>(game)
{
    protected override async Task Steps()
    {
        var cheese = new Item(this, Pantry.CheeseWedge, 600, -290, 420);
        var olives = new OliveBowl(this, 620, -280);
        var stove = new Stove(this, 0, -245) { Scale = new(1.15f), Bar = 618 };
        var bell = new Item(this, Pictures.GlassBell, 660, -270, 450);
        ComeLater(cheese, olives, stove, bell);
        Stand(guest: -560);
        var pipkin = Game.Pipkin;
        pipkin.Sit(cheese, new(-10, 205), 0.92f, order: -1);
        await Fetch(-60, -320, scale: 1.35f);
        await cheese.Enter();
        await Game.Mountain.Grates(cheese);
        pipkin.Cheer();
        Alongside(GetOff());
        cheese.Leave();
        Stand(guest: 330);
        Dish.MoveTo(-200, -280, 0.4f, scale: 1.15f);
        await olives.Enter();
        await olives.RollsOutOver(Game.Mountain);
        Alongside(Game.Guest.Swallow(olives));       // bowl and all: what a mouth!
        Stand(guest: 720);                           // between them there is room for a volcano
        Dish.MoveTo(-640, -330, scale: 0.7f);
        await stove.Enter();
        await Dish.DroppedOn(stove).Saying(Voices.PutItIn);
        var coming = bell.Enter();
        await Dish.JumpOnto(stove.Top, 0, 55, scale: 0.8f);
        Play(Effects.DropPlate);
        await coming;
        await Any(bell.DroppedOn(stove), bell.Pressed()).Saying(Voices.CloseIt);
        await bell.JumpOnto(stove.Top, 0, 262, scale: 1.2f);
        bell.Order = 9;
        Play(Effects.GlassRing);
        await stove.TurnedOn();
        stove.Meanwhile = () => Game.Volcano.Swell(Machine.Seconds, bell);
        await stove.Work();
        await bell.Flung(new(0, 190)).Saying(Voices.OpenIt);
        Alongside(bell.HopOff());
        Game.Pipkin.Duck();
        Alongside(Game.Umbrella.GetsCheese());
        await Game.Volcano.Erupt(Game.Guest);
        Alongside(stove.TurnOff());                  // good night!
        Cheer(Game.Mountain);
        await using (Allow(Game.Mountain.Pressed().TakesBack(), Game.Volcano.Spit)) await Next();

        async Task GetOff()
        {
            pipkin.PutOn(Game);
            (pipkin.Order, pipkin.Turn) = (Layers.Friends, 0);
            pipkin.ScaleTo(1, 0.5f);
            await pipkin.JumpTo(new(-700, pipkin.HeightAt(View, 1)), 200, 0.5f, turn: 360);
            (pipkin.Turn, pipkin.IsOnItsFeet) = (0, true);
        }
    }
}
