namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Six fruits lie on the stall. The one on the plate becomes juice.</summary>
sealed class Choosing(IcyJuiceGame game) : Panel<IcyJuiceGame>(game)
{
    protected override async Task Steps()
    {
        var plate = new Item(this, Vessels.PlateTeal, 340, -300, 460);
        Item[] fruits = [.. Fruit.All.Select((fruit, i) => Lay(fruit.Whole, Stall(i), order: 1 + i / 3))];
        Item? chosen = null;
        Stand(pipkin: 60);
        Alongside(Game.Guest.Enter());
        await Take(await OneOf(fruits).Pressed().Saying(Voices.ChooseOne));
        Game.Spectacles.Wind(0.2f);
        await using (Allow(OneOf(fruits.Where(fruit => fruit != chosen)).Pressed(), Take)) await Next();

        // It jumps onto the plate, and the one before jumps home.
        async Task Take(Item fruit)
        {
            if (chosen is { } other) Alongside(GoBack(other, Stall(Array.IndexOf(fruits, other))));
            (chosen, Game.Fruit) = (fruit, Fruit.All[Array.IndexOf(fruits, fruit)]);
            Game.Speaker.Say(Game.Fruit.Name);
            await fruit.JumpOnto(plate, 0, 60, scale: 1.2f);
            Game.Celebration.Burst(fruit.Place);
        }
    }

    Item Lay(Picture fruit, Vector2 place, int order) => new(this, fruit, place.X, place.Y, 180, order) { Lies = fruit == Sweets.Banana ? 65 : 0 };
    Task GoBack(Item fruit, Vector2 place) => fruit.JumpOnto(this, place.X, place.Y);
    static Vector2 Stall(int fruit) => new(-680 + 240 * (fruit % 3), -135 - 215 * (fruit / 3));
}
