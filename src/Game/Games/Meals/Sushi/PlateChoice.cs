namespace Pipkin.Games.Meals.Sushi;

/// <summary>As in every good sushi bar plates go by, and the child pushes them along under the sushi. Each comes under the panda's chin, too, and he looks nobler.</summary>
sealed class PlateChoice : Panel<SushiGame>
{
    const float Apart = 1090;
    static readonly Picture[] looks = [.. new[] { Palette.Teal, Palette.Coral, Palette.Steel, Palette.Butter, Palette.Lettuce, Palette.Plum }
        .Select(static colour => Vessels.PlateLongTeal.Recoloured(Palette.Teal, colour))];

    readonly Image[] plates;
    readonly Dictionary<int, Present> wrapped;
    readonly List<Image> pile = [];
    float way;                                       // how many have gone by
    float? start;                                    // where the finger came down
    int next;

    public PlateChoice(SushiGame game) : base(game)
    {
        way = next = game.Stored.Choice("plateId", looks.Length);
        Dish.Picture = looks[next];
        plates = [.. looks.Select(look => new Image(this, look, width: 960))];
        wrapped = new[] { 4, 5 }.Where(plate => plate != next).ToDictionary(static plate => plate, plate => new Present(plates[plate], 0, 30, 260));
    }

    protected override async Task Steps()
    {
        Serve(0, -305, scale: 0.96f);
        (Dish.Fill, Dish.HasShadow) = (0, false);    // only the sushi is seen of it, and whatever comes under that
        Stand(pipkin: -480, guest: 480);
        var pushed = Any([Dish.RubbedOn(Dish, 90), .. plates.Select(static plate => plate.RubbedOn(plate, 90)), OneOf<Thing>([Dish, .. plates]).Pressed().TakesBack()]);
        Allow(pushed.Saying(Voices.ChooseOne).ShownFirst(() => pile.Count == 0), Push);
        await Until(() => pile.Count > 0);
        await Next(withCamera: true);
    }

    /// <summary>One plate further, whichever way the finger goes, or the one that it touches.</summary>
    async Task Push()
    {
        var finger = Game.Loop.Pointer;
        next += (finger.IsTap ? finger.Place.X < -Apart / 2 : finger.Place.X > start) ? -1 : 1;
        var plate = (next % looks.Length + looks.Length) % looks.Length;
        if (wrapped.Remove(plate, out var present)) Alongside(present.Open());
        Game.Stored.Set("plateId", plate);
        Dish.Picture = looks[plate];
        Play(Effects.Shuffle);
        Dish.Hop(70);
        if (pile.Count < looks.Length) Alongside(Pile());
        else pile[^1].Picture = Dish.Picture;
        await After(0.4f);
        Play(Effects.DropPlate);
    }

    async Task Pile()
    {
        const float chin = -112, thick = 20;
        var panda = Game.Guest;
        var plate = Passing(new Image(panda, Dish.Picture, 400, chin, 190, order: 6 + pile.Count) { LetsPressesThrough = true });
        pile.Add(plate);
        foreach (var (i, other) in pile.Index()) other.MoveTo(0, chin - thick * (pile.Count - 1 - i), 0.3f);
        await After(0.3f);
        Play(Effects.GlassRing);
        panda.Resize(new(1, 1 + 0.035f * pile.Count));
        await panda.Squash(0.06f);
    }

    protected internal override void TidyUp()
    {
        (Dish.Fill, Dish.HasShadow) = (1, true);
        Game.Guest.Resize(Vector2.One);
    }

    protected override void Advance(float seconds)
    {
        start = Game.Loop.Pointer.IsDown ? start ?? Game.Loop.Pointer.Place.X : null;
        way = float.Lerp(way, next, Ease.Follow(8 * seconds));
        for (var i = 0; i < plates.Length; i++) plates[i].Position = new(Apart * MathF.IEEERemainder(i - way, plates.Length), Dish.Position.Y);
    }
}
