namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Hot and crackling: one half for the dog, and one for him who was so brave. They can't wait, and hang down for it out of bellflowers.</summary>
sealed class Eating(SandwichGame game) : Panel<SandwichGame>(game)
{
    const float Large = 1.4f;                        // the plate
    const float Size = 1.1f, Aside = 520, High = 175;
    /// <summary>What the stag beetle has left.</summary>
    static readonly Picture[] cuttings = [Pictures.TomatoStar, Pictures.CucumberButterfly, Pictures.OnionDaisy, Pictures.CucumberButterfly, Pictures.TomatoStar];

    protected override async Task Steps()
    {
        Serve(0, -330, Large);
        var plate = new Item(this, Dish.Picture, 0, -330, Large * Dish.Width) { IsLoose = false };
        List<Image> beside = [.. cuttings.Select((cutting, i) =>
            new Image(plate, cutting, Large * 114 * (i - 2), Large * (25 - 22 * (i % 2)), Large * 136, order: 1) { Scale = new(1, 0.62f) })];
        Half[] halves = [new(this, Game.Sandwich, -1), new(this, Game.Sandwich, 1)];
        Dish.IsVisible = false;
        List<Character> hungry = [Game.Guest, Game.Pipkin];
        foreach (var friend in hungry)
        {
            friend.Likes = static thing => thing is Half;
            Alongside(HangDown(friend, friend == Game.Guest ? 1 : -1));
        }
        Allow(Any(OneOf(beside).Pressed(), OneOf(beside).DroppedOn(Game.Guest, Game.Pipkin)).TakesBack(), Nibble);
        await Each(halves, left => OneOf(left).DroppedOn(OneOf(hungry)).Saying(Voices.IAmHungry), (half, friend) =>
        {
            hungry.Remove(friend);
            friend.Likes = static _ => false;
            Alongside(Game.Ladybird.Bite());
            friend.Wobble(12, 1.2f);
            return friend.Eat(half);
        });
        await Next();

        // Who hangs nearer to it gets it.
        void Nibble(Image cutting)
        {
            beside.Remove(cutting);
            Alongside((cutting.Place.X < 0 ? Game.Pipkin : Game.Guest).Swallow(cutting));
        }
    }

    /// <summary>Head first, and warm up to the chin.</summary>
    async Task HangDown(Character friend, int side)
    {
        (friend.IsOnItsFeet, friend.IsVisible) = (false, true);
        (friend.Position, friend.Turn, friend.Scale) = (new(side * Aside, 900), 180, new(Size));
        Passing(new Image(friend, Pictures.Bellflower, 0, -462, 470, order: 1) { LetsPressesThrough = true });
        Play(Effects.Whee, speed: 1.1f + 0.1f * side);
        await friend.MoveTo(side * Aside, High, 0.5f, ease: Ease.Back);
        friend.Cheer();
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, -560);
        Game.Guest.ComeBack(Game, 560);
    }
}
