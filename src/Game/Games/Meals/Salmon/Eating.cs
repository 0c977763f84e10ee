namespace Pipkin.Games.Meals.Salmon;

/// <summary>The whole town has come in its boat, and everybody is hungry, even the cook and the waiter. Fish is dealt to all of them like cards.</summary>
sealed class Eating(SalmonGame game) : Panel<SalmonGame>(game)
{
    // One helping beside the other, fish before the rice.
    static readonly (float X, float Y)[] portions = [(-262, 5), (0, -25), (262, 5), (-205, 78), (0, 92), (205, 78)];

    // How large the plate is for so much as is left on it.
    static readonly float[] plate = [0.75f, 0.95f, 1.05f, 1.15f, 1.25f, 1.37f];

    protected override async Task Steps()
    {
        var helpings = Game.Helpings;
        Character[] guests = [.. Game.Town.Neighbours, Game.Pipkin, Game.Guest];
        var hungry = guests.ToList();
        var left = helpings.Length;
        Serve(10, -262, scale: 1.5f);
        Game.Town.Near();
        foreach (var (i, (helping, (x, y))) in helpings.Zip(portions).Index())
        {
            helping.Order = i < 3 ? 10 + i : 5;
            helping.ScaleTo(i < 3 ? 0.72f : 0.8f);
            helping.MoveTo(x, y);
            foreach (var bit in helping.Children.OfType<Bit>()) bit.MoveTo(Vector2.Clamp(bit.Rest, new(-170, -50), new(170, 120)));       // on it, and not beside the plate
        }
        Game.Guest.MoveTo(770, 150, scale: 1);
        await Game.Town.Gather();
        var bow = Game.Bow();
        foreach (var guest in guests) guest.Likes = thing => helpings.Contains(thing);
        await Each(helpings.OrderBy(static helping => helping is Fillet), offered =>           // the best comes last
             Any([OneOf(offered).DroppedOn(OneOf(guests)), .. offered.Select(Tapped)]).Saying(Voices.TimeToEat), (helping, guest) =>
        {
            hungry.Remove(guest);
            if (helping is Fillet fish) Alongside(InARow(guests.Where(other => other != guest), 0.1f, other => other.Swallow(fish.Slice())));
            Dish.ScaleTo(plate[--left], 0.25f, ease: Ease.Back);
            Alongside(left > 0 ? Serve(helping, guest) : ServeLast(helping, guest));
            return Task.CompletedTask;               // nobody waits for who chews
        });
        await bow;
        Alongside(Promise());
        await Next();

        // It goes to the nearest who hasn't had anything yet.
        Invitation<(Item, Character)> Tapped(Item helping) => helping.PressedFor(() => (helping, hungry.MinBy(guest => Vector2.Distance(guest.Place, helping.Place))!));
    }

    /// <summary>From below, and no larger than a mouth: no face is behind it.</summary>
    static async Task Serve(Item helping, Character guest)
    {
        var small = 0.42f * guest.Extent.X / 165;    // neighbours are small
        helping.Scale *= small;
        await helping.MoveToPlace(guest.ToScene(0, -0.75f * guest.Extent.Y), 0.15f);
        await guest.Eat(helping);
    }

    /// <summary>Who gets it? From head to head it bounces past all of them.</summary>
    async Task ServeLast(Item helping, Character guest)
    {
        helping.PutOn(this);
        helping.IsOnTop = true;
        foreach (var (i, other) in Game.Town.Neighbours.Index())
        {
            await helping.JumpTo(ToLocal(other.ToScene(0, 0.9f * other.Extent.Y)), 90, 0.16f, turn: -180 * (i + 1));
            Play(Effects.Boing, speed: 0.9f + 0.15f * i);
            other.SquashDown(0.25f, 0.3f);
        }
        helping.Turn = 0;
        await Serve(helping, guest);
    }

    /// <summary>That can't have been all: a silver dome comes down on the empty plate, and something stirs under it.</summary>
    async Task Promise()
    {
        (Game.Dome.Position, Game.Dome.Scale) = (new(0, 120), new(0.62f));
        var doves = 0;
        Game.Dome.WhenTouched = () =>
        {
            Game.Dome.Hop(170, 0.6f);
            Alongside(Game.Conjure(Dish.ToScene(0, 30), doves++ % 3));
        };
        await Game.Dome.DropIn();
        Play(Effects.GlassRing);
        while (true)
        {
            await Game.Dome.Wobble(5, 0.6f);
            await After(0.8f);
        }
    }

    /// <summary>One of them is at the till now.</summary>
    protected internal override void TidyUp()
    {
        Game.Town.Stand(View.Usual);
        foreach (var neighbour in Game.Town.Neighbours) neighbour.IsVisible = false;
    }
}
