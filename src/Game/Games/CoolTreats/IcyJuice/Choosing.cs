namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Six fruits lie on the stall. The one on the plate becomes juice.</summary>
sealed class Choosing : Panel
{
    readonly IcyJuiceGame game;
    readonly Item Plate;
    readonly Item[] Fruits;
    Item? chosen;

    public Choosing(IcyJuiceGame game) : base(game)
    {
        (this.game, IsFollowedByBreak) = (game, false);
        Plate = new(this, Vessels.PlateTeal, 340, -300, 460);
        Fruits = [.. Fruit.All.Select((fruit, i) => new Item(this, fruit.Whole, Stall(i).X, Stall(i).Y, 180, order: 1 + i / 3) { Lies = fruit.Whole == Sweets.Banana ? 65 : 0 })];
    }

    static Vector2 Stall(int fruit) => new(-680 + 240 * (fruit % 3), -135 - 215 * (fruit / 3));

    protected override async Task Steps()
    {
        Stand(pipkin: 60);
        Alongside(Game.Guest.Enter());
        await Take(await OneOf(Fruits).Pressed().Saying(Voices.ChooseOne));
        game.Spectacles.Wind(0.2f);
        await using (Allow(OneOf(Fruits.Where(fruit => fruit != chosen)).Pressed(), Take)) await Next();
    }

    /// <summary>It jumps onto the plate, and the one before jumps home.</summary>
    async Task Take(Item fruit)
    {
        if (chosen is { } other) Alongside(GoBack(other));
        (chosen, game.Fruit) = (fruit, Fruit.All[Array.IndexOf(Fruits, fruit)]);
        Game.Speaker.Say(game.Fruit.Name);
        await fruit.JumpOnto(Plate, 0, 60, scale: 1.2f);
        Game.Celebration.Burst(fruit.Place);
    }

    Task GoBack(Item fruit)
    {
        var place = Stall(Array.IndexOf(Fruits, fruit));
        return fruit.JumpOnto(this, place.X, place.Y);
    }
}
