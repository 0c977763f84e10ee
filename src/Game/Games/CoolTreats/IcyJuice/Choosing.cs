namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Six fruits lie in crates round a plate. The child leads the frog's paw to one of them, however far that is, and the one on the plate becomes juice.</summary>
sealed class Choosing(IcyJuiceGame game) : Panel<IcyJuiceGame>(game)
{
    static readonly float[] aside = [590, 800, 545];          // the way on needs its corner

    protected internal override View View { get; } = new(10, new(1, 1.25f), 1);

    protected override async Task Steps()
    {
        var plate = new Item(this, Vessels.PlateTeal, 0, -230, 760);
        for (var i = 0; i < Fruit.All.Length; i++)
            _ = new Image(this, Pictures.Crate, Stall(i).X, Stall(i).Y - 95, 300, order: i % 3) { IsFixed = true, LetsPressesThrough = true };
        Item[] fruits = [.. Fruit.All.Select((fruit, i) => Lay(fruit.Whole, Stall(i), order: 1 + i % 3))];
        Item? chosen = null;
        var bowing = Task.CompletedTask;
        Stand(pipkin: -210, guest: 210);
        await Game.Guest.Enter();
        var paw = new Paw(this, Game.Guest);
        await Take(await Fetched(fruits).Saying(Voices.ChooseOne).ShownAtOnce());
        Game.Spectacles.Wind(0.2f);
        await using (Allow(Fetched(fruits.Where(fruit => fruit != chosen)), Take)) await Next();
        chosen = null;
        Alongside(Game.Guest.ArmTowards(plate.Place).DrawBack(0.15f));

        // Who only touches it means it, too.
        Invitation<Item> Fetched(IEnumerable<Item> some) => paw.DroppedOn(OneOf(some)).OrPressed(OneOf(some));

        // It jumps onto the plate, and the one before jumps home.
        async Task Take(Item fruit)
        {
            paw.GoHome(0.25f);
            if (chosen is { } other)
            {
                var place = Stall(Array.IndexOf(fruits, other));
                Alongside(other.JumpOnto(this, place.X, place.Y));
                Alongside(ShakeHands(plate));
            }
            (chosen, Game.Fruit) = (fruit, Fruit.All[Array.IndexOf(fruits, fruit)]);
            Game.Speaker.Say(Game.Fruit.Name);
            await fruit.JumpOnto(plate, 0, 90, scale: 1.5f);
            Game.Celebration.Burst(fruit.Place);
            Alongside(Welcome(fruit));
        }

        // Without his spectacles the frog takes it for a guest.
        async Task Welcome(Item fruit)
        {
            await ShakeHands(fruit);
            if (chosen == fruit && bowing.IsCompleted) await (bowing = Game.Guest.Bow());
        }
    }

    async Task ShakeHands(Item guest)
    {
        const float grip = 0.25f, shake = 0.11f;
        var frog = Game.Guest;
        var arm = frog.ArmTowards(guest.Place);
        var hand = frog.ToLocal(guest.Place + new Vector2(0.7f * guest.Extent.X, 0));
        var (up, down) = (hand + new Vector2(0, 30), hand - new Vector2(0, 30));
        var seconds = arm.Go(true, (hand, grip), (up, shake), (down, shake), (up, shake), (down, shake), (up, shake), (hand, shake), (arm.Resting, grip));
        await After(grip);
        Play(Effects.Squeak);
        guest.Wobble(16, seconds - 2 * grip);
        await After(seconds - grip);
    }

    Item Lay(Picture fruit, Vector2 place, int order)
    {
        var isSmall = fruit == Sweets.Blueberry || fruit == Sweets.Cherry;
        return new(this, fruit, place.X, place.Y, isSmall ? 180 : 225, order) { HasShadow = false, Lies = fruit == Sweets.Banana ? 65 : 0 };
    }

    static Vector2 Stall(int fruit) => new((fruit < 3 ? -1 : 1) * aside[fruit % 3], 105 - 190 * (fruit % 3));
}
