namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>The egg has hidden eggs all over its hill, which is full of burrows: whoever is hungry comes up just where one is found.</summary>
sealed class Meadow : Thing
{
    const int Hidden = 6;
    static readonly Vector2[][] holes =              // each with the grass round it
    [
        [new(-570, -318), new(-860, -300), new(-335, 30)],
        [new(570, -318), new(866, -240), new(335, 30)],
        [new(-650, 150), new(-365, 215), new(-866, -62)],
        [new(650, 150), new(365, 215), new(866, -50)],
    ];
    static readonly Palette[] colours = [Palette.Butter, Palette.Pink, Palette.Sky, Palette.Orange, Palette.Plum, Palette.Berry];
    readonly Burrow[] burrows;

    public Meadow(Game game) : base(game, order: 1)
    {
        (IsFixed, IsVisible) = (true, false);
        burrows = [.. holes.Select(hole => new Burrow(this, hole[0], hole[1..]))];
    }

    /// <summary>Where friends come up at first.</summary>
    public void Invite(Character[] friends)
    {
        IsVisible = true;
        foreach (var (place, friend) in friends.Index()) Alongside(burrows[place].ComeUp(friend));
    }

    /// <summary>Who hides them sits in the middle.</summary>
    public void Seat(Egg egg)
    {
        const float size = 1.1f;
        _ = new Image(this, Interface.Shadow, 0, -470, 620) { LetsPressesThrough = true };
        egg.PutOn(this);
        egg.Order = 1;
        egg.MoveTo(0, -46);
        egg.ScaleTo(size);
    }

    public Task HideEggs() => InARow(Enumerable.Range(0, Hidden), 0.07f, i => burrows.InTurn(i).Hide(colours.InTurn(i)));

    /// <summary>
    /// The finger parts the grass, eggs hop out of it, and each is eaten where it is found. Who hid them laughs so much about that that one more piece of its own shell
    /// comes off.
    /// </summary>
    public sealed class Hunt(Meadow meadow, Egg egg) : Leading
    {
        const int Enough = 5;                        // mouthfuls
        int given;
        Image? found;                                // under the finger
        readonly HashSet<Character> busy = [];

        IEnumerable<Image> Eggs => meadow.burrows.SelectMany(static burrow => burrow.Eggs);
        public override bool IsOver => !Eggs.Any();
        protected override Vector2[] Way => [.. Eggs.Select(static egg => egg.Place).OrderBy(static place => place.X).Take(3)];
        protected override void Rest() => found = null;

        protected override bool Lead(Vector2 finger)
        {
            const float near = 130;
            var before = found;
            found = Eggs.FirstOrDefault(egg => Vector2.Distance(egg.Place, finger) < near);
            if (found is null || found == before) return false;
            found.Hop(120);
            found.Play(Effects.Boing);
            return busy.Count < 2;
        }

        public override Vector2 Nearest(Vector2 place) => Eggs.Select(static egg => egg.Place).OrderBy(egg => Vector2.Distance(egg, place)).Append(place).First();

        public override async Task Give(Character friend, Vector2? near)
        {
            if (++given is 1 or Enough) egg.Crack();
            if (given % 3 == 0) Alongside(Hatch(near ?? friend.Place));
            await Until(() => busy.Add(friend));
            if (Eggs.MinBy(egg => Vector2.Distance(egg.Place, near ?? friend.Place)) is { } found)
            {
                var (there, here) = ((Burrow)found.Parent!, Array.Find(meadow.burrows, burrow => burrow.Resident == friend));
                var piece = there.Give(found);
                if (there.Resident is null && here is not null)
                {
                    await here.GoDown(friend);
                    await there.ComeUp(friend);
                }
                await (there.Resident ?? friend).Taste(piece);
            }
            busy.Remove(friend);
        }

        /// <summary>Oh! That one wasn't of chocolate.</summary>
        async Task Hatch(Vector2 place)
        {
            var chick = new Image(meadow, Pictures.Chick, Math.Clamp(place.X, -760, 640), -455, 150, order: 990);
            chick.WhenTouched = Cheep;
            egg.Play(Effects.EggCrack);
            await chick.PopUp();
            for (var hop = 0; hop < 3; hop++)
            {
                Cheep();
                await After(0.45f);
            }

            void Cheep()
            {
                chick.Play(Effects.Squeak, speed: 1.5f);
                chick.Hop(70, 0.4f);
            }
        }
    }
}
