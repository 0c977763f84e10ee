namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>The egg has hidden eggs all over its meadow. Below that all is burrows: whoever is hungry comes up just where one is found.</summary>
sealed class Meadow : Thing
{
    static readonly (float X, float Y)[] holes = [(-640, -290), (500, -262), (-630, 62), (645, 62)];
    static readonly Palette[] colours = [Palette.Butter, Palette.Pink, Palette.Sky, Palette.Orange, Palette.Plum, Palette.Berry];
    readonly Burrow[] burrows;

    public Meadow(Game game) : base(game, order: 1)
    {
        (IsFixed, IsVisible) = (true, false);
        burrows = [.. holes.Select(hole => new Burrow(this, hole.X, hole.Y))];
    }

    /// <summary>Where friends come up at first.</summary>
    public void Invite(Character[] friends)
    {
        IsVisible = true;
        foreach (var (place, friend) in friends.Index()) Alongside(burrows[place].ComeUp(friend));
    }

    public Task HideEggs() => InARow(Enumerable.Range(0, 2 * burrows.Length), 0.07f, i => burrows[i % burrows.Length].Hide(colours[i % colours.Length]));

    /// <summary>It is eaten where it is found.</summary>
    public sealed class Hunt(Meadow meadow) : Tasting
    {
        readonly HashSet<Character> busy = [];

        IEnumerable<Image> Eggs => meadow.burrows.SelectMany(static burrow => burrow.Eggs);
        public override bool IsOver => !Eggs.Any();
        public override Vector2 Nearest(Vector2 place) => Eggs.Select(static egg => egg.Place).OrderBy(egg => Vector2.Distance(egg, place)).Append(place).First();

        public override async Task Give(Character friend, Vector2? near)
        {
            await Until(() => busy.Add(friend));
            if (Eggs.MinBy(egg => Vector2.Distance(egg.Place, near ?? friend.Place)) is { } egg)
            {
                var (there, here) = ((Burrow)egg.Parent!, Array.Find(meadow.burrows, burrow => burrow.Resident == friend));
                there.Give(egg);
                if (there.Resident is null && here is not null)
                {
                    await here.GoDown(friend);
                    await there.ComeUp(friend);
                }
                await (there.Resident ?? friend).Taste(egg);
            }
            busy.Remove(friend);
        }
    }
}
