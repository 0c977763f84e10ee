namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Hot and crackling: one half for the customer, and one for him who was so brave.</summary>
sealed class Eating(SandwichGame game) : Panel<SandwichGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Serve(0, -305, scale: 1.3f);
        _ = new Item(this, Dish.Picture, 0, -305, 1.3f * Dish.Width) { IsLoose = false };
        Half[] halves = [new(this, Game.Sandwich, -1), new(this, Game.Sandwich, 1)];
        Dish.IsVisible = false;
        Stand(pipkin: -560, guest: 560);
        List<Character> hungry = [Game.Guest, Game.Pipkin];
        foreach (var friend in hungry) friend.Likes = static thing => thing is Half;
        await Each(halves, left => OneOf(left).DroppedOn(OneOf(hungry)).Saying(Voices.IAmHungry), (half, friend) =>
        {
            hungry.Remove(friend);
            friend.Likes = static _ => false;
            Alongside(Game.Ladybird.Bite());
            return friend.Eat(half);
        });
        await Next();
    }
}
