namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Pipkin and the piglet are hungry. The pancakes are eaten as they were decorated, slice by slice.</summary>
sealed class Eating(PancakeGame game) : Panel<PancakeGame>(game)
{
    const int Slices = 4;
    readonly List<Thing> left = [];
    readonly Character[] friends = [game.Pipkin, game.Guest];

    /// <summary>Hungry mouths fill the room.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Dish.IsVisible = false;
        Game.Treat = new Express(Game);              // no one will be hungry any more
        _ = new Item(this, Vessels.PlateLongTeal, 0, -350, 1420) { IsLoose = false, WhenTouched = Lick };
        for (var i = 0; i < Slices; i++) left.Add(new PancakeSlice(this, -428 + 285 * i, -232, Game.Pancakes, i) { Scale = new(1.34f) });
        Game.Pancakes.Dress(Game.Offer!, new(0, 75), 440);
        Stand(pipkin: -400, guest: 400);
        await Game.Guest.Enter();
        foreach (var friend in friends) friend.Likes = left.Contains;
        var first = Eat(await Offered().Saying(Voices.IAmHungry));
        await using (Allow(Offered().Saying(Voices.MorePlease).ShownFirst(() => left.Count > 0), fed => Alongside(Eat(fed))))
        {
            await first;
            await Next();
        }
    }

    // Tapped, it goes to whose turn it is.
    Invitation<(Thing Slice, Character Friend)> Offered() =>
        Any([OneOf(left).DroppedOn(OneOf(friends)), .. left.Select(slice => slice.PressedFor(() => (slice, friends[0])).TakesBack())]);

    async Task Eat((Thing Slice, Character Friend) fed)
    {
        if (!left.Remove(fed.Slice)) return;
        Array.Reverse(friends);                      // the other one is hinted at next
        var other = friends.First(friend => friend != fed.Friend);
        var arm = fed.Friend.ArmTowards(other.Place);
        var isLast = left.Count == 0;
        Alongside(HoldPlate(arm, fed.Friend, isLast));
        if (isLast) Alongside(HoldPlate(arm == fed.Friend.Left ? fed.Friend.Right : fed.Friend.Left, fed.Friend, isLast));
        await fed.Friend.Eat(fed.Slice);
        Game.Celebration.Burst(fed.Friend.Place, 30);
        if (left.Count == 0) Game.Celebration.Cheer();
    }

    /// <summary>
    /// Who eats holds a little plate under the chin, and the crumbs fall past it on both sides. At the last slice there is one in each paw, and they fall
    /// between the two.
    /// </summary>
    async Task HoldPlate(Arm arm, Character eater, bool isLast)
    {
        if (!arm.IsResting) return;
        var held = Passing(new Thing(arm, 0, 52, order: 1));
        _ = new Image(held, Vessels.PlateYellow, width: 150);
        var size = eater.Extent.X;
        if (isLast) await arm.Raise(arm.Resting.X + 0.32f * size * arm.Side, arm.Resting.Y + 0.22f * size, 0.4f);
        else await arm.Raise(0, arm.Resting.Y + 0.22f * size, 0.4f);
        for (var crumb = 0; crumb < 4; crumb++)
        {
            Alongside(Fall(eater.Mouth + View.Friend * new Vector2(isLast ? 0 : crumb % 2 == 0 ? -95 : 95, -40)));
            await After(0.3f);
        }
        await arm.DrawBack();
        held.Remove();
    }

    /// <summary>There is always one more crumb on an empty plate.</summary>
    void Lick()
    {
        if (left.Count > 0) return;
        var place = Game.Loop.Pointer.Place;
        var crumb = new Image(this, Pictures.RoundPancake, place.X, place.Y, 80, Layers.Controls) { LetsPressesThrough = true };
        Play(Effects.Pop);
        Alongside(friends.MinBy(friend => Vector2.Distance(friend.Place, place))!.Swallow(crumb));
    }

    async Task Fall(Vector2 from)
    {
        var crumb = new Image(this, Pictures.RoundPancake, from.X, from.Y, 44, Layers.Controls) { LetsPressesThrough = true };
        await crumb.MoveTo(from.X, View.Back - 60, 0.45f, ease: Ease.In);
        Play(Effects.Tick);
        await crumb.FadeTo(0).AndGone();
    }

    /// <summary>Whoever still reaches over the counter lets go.</summary>
    protected internal override void TidyUp()
    {
        foreach (var friend in friends) foreach (var arm in new[] { friend.Left, friend.Right }) arm.Lift(0, 0, part: 0);
    }
}
