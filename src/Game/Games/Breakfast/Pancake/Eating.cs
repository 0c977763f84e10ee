namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Pipkin and the piglet are hungry. The pancakes are eaten as they were decorated, slice by slice.</summary>
sealed class Eating(PancakeGame game) : Panel(game)
{
    const int Slices = 4;
    readonly List<Thing> Left = [];
    readonly Character[] Friends = [game.Pipkin, game.Guest];

    protected override async Task Steps()
    {
        Dish.IsVisible = false;
        _ = new Item(this, Vessels.PlateLongTeal, -330, -290, 1160) { IsLoose = false };
        for (var i = 0; i < Slices; i++) Left.Add(new PancakeSlice(this, -652 + 215 * i, -202, game.Pancakes, i));
        Stand(pipkin: 210, guest: 650);
        await Game.Guest.Enter();
        foreach (var friend in Friends) friend.Likes = Left.Contains;
        await Eat(await Offered().Saying(Voices.IAmHungry));
        await using (Allow(Offered().Saying(Voices.MorePlease).ShownFirst(() => Left.Count > 0), fed => Alongside(Eat(fed))))
            await Next();
    }

    Invitation<(Thing Slice, Character Friend)> Offered() => OneOf(Left).DroppedOn(OneOf(Friends));

    async Task Eat((Thing Slice, Character Friend) fed)
    {
        Left.Remove(fed.Slice);
        Array.Reverse(Friends);                      // the other one is hinted at next
        await fed.Friend.Eat(fed.Slice);
        Game.Celebration.Burst(fed.Friend.Place, 30);
        if (Left.Count == 0) Game.Celebration.Triumph();
    }
}
