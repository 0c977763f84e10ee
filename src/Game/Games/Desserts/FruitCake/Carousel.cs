namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Friends in teacups who ride round the cake for as long as it turns. Under a roof they ride on fruit, up and down.</summary>
sealed class Carousel : Thing
{
    const int Before = 4;                            // the cake
    readonly float wide, deep, near;
    readonly Turntable floor;
    readonly Thing[] cups;
    readonly List<Thing> round;                      // all of them, and who came later
    readonly List<float> places;                     // of each, as an angle: they move up when somebody comes or goes
    readonly Image[] riders;
    readonly Dictionary<Thing, Image> poles = [];
    static readonly Faces[] friends = [Faces.Piglet, Faces.Frog, Faces.Panda];
    static readonly Picture[] mounts = [Sweets.Strawberry, Sweets.Orange, Sweets.AppleGreen], large = [Sweets.Watermelon, Sweets.Pineapple];
    static readonly Picture[] waiting = [.. friends.Select(static friend => friend.Waiting)];
    readonly MusicBox music;
    readonly float[] chews = new float[friends.Length];              // until when
    readonly bool hasRoof;
    float angle, speed, way;
    Image[] ropes = [];                              // from the hat of whoever stands in the middle
    float hung, lift;                                // how far they are off the ground, and how far they fly out, up to 1
    float? last;                                     // where the finger was

    /// <param name="near">How much larger than usual whoever rides before the cake is, and how much smaller behind it.</param>
    public Carousel(Thing place, float x, float y, float width = 1240, float near = 0.1f, bool hasRoof = false) : base(place, x, y)
    {
        (wide, deep, this.near, floor) = (0.4f * width, (0.04f + 0.2f * near) * width, near, new(this, width));
        this.hasRoof = hasRoof;
        cups = [.. friends.Select(_ => new Thing(place, order: 0))];
        riders = [.. cups.Select((cup, i) => new Image(cup, waiting[i], 5, hasRoof ? 172 : 108, 174))];
        foreach (var (number, cup) in cups.Index())
            if (hasRoof) Saddle(cup, mounts[number], 204);
            else _ = new Image(cup, Pictures.Teacup, 16, 0, 230, order: 1);
        if (hasRoof) _ = new Image(place, Pictures.CarouselRoof, x, 430, 1.05f * width, order: 20) { Scale = new(1, 0.6f), IsFixed = true, LetsPressesThrough = true };
        (round, places) = ([.. cups], [.. cups.Select((_, i) => PlaceOf(i, cups.Length))]);
        music = new(this);
    }

    public IReadOnlyList<Thing> Cups => cups;
    /// <summary>How fast, and which way round.</summary>
    public float Pace { get; set; }

    /// <summary>One more gets in, in a cup of his own.</summary>
    public Task TakeOn(Character friend)
    {
        const float wide = 340;
        var (cup, isFirst) = (new Thing(Parent!), round.Count == cups.Length);
        var place = isFirst ? 0 : cups.Length;
        round.Insert(place, cup);
        places.Insert(place, PlaceOf(place, round.Count));
        if (hasRoof) Saddle(cup, large[isFirst ? 0 : 1], 205);
        else
        {
            var ware = isFirst ? Teacup.Lilac : Teacup.Pink;
            _ = new Image(cup, ware.Back, width: wide, order: -1);
            _ = new Image(cup, ware.Front, width: wide, order: 1) { LetsPressesThrough = true };
        }
        friend.IsVisible = true;
        return hasRoof ? friend.GetOn(cup, new(0, 188), 0.62f, order: 0) : friend.GetOn(cup, new(0, 150), 0.85f, order: 0);
    }

    /// <summary>Out of his cup into the middle, with a hat from which all the others hang: the faster it turns, the further out they fly.</summary>
    public async Task Hang(Character friend)
    {
        const float large = 1.15f, middle = -20, crown = 305;
        var old = friend.Parent!;
        places.RemoveAt(round.IndexOf(old));
        round.Remove(old);
        old.ScaleTo(0, 0.3f);
        Play(Effects.Whee);
        var landing = friend.GetOn(Parent!, new(0, middle), large, order: 2);
        friend.TurnTo(0, 0.4f);                      // the cup leant into its curve
        await landing;
        Play(Effects.DropSoft);
        var hat = new Image(friend, Pictures.CarouselRoof, 0, crown, 620, order: 8) { Scale = new(1, 0.7f), LetsPressesThrough = true };
        ropes = [.. round.Select(_ => new Image(Parent!, Pictures.Pole, width: 22) { LetsPressesThrough = true })];
        await hat.PopUp();
    }

    /// <summary>Up they go, and from each a rope leads to the hat's brim.</summary>
    void Fly(float seconds)
    {
        const float brim = 315, high = 288, low = 60;       // whoever passes before the middle one's face
        if (Scene.Loop.Pointer.Leads is { } finger)
        {
            if (last is { } before) speed = Math.Clamp(speed + 0.012f * (finger.X - before), -9, 9);
            last = finger.X;
        }
        else last = null;
        hung = float.Lerp(hung, 1, Ease.Follow(6 * seconds));
        lift = float.Lerp(lift, MathF.Min(1, MathF.Abs(speed) / 6), Ease.Follow(2.5f * seconds));
        foreach (var (cup, rope) in round.Zip(ropes))
        {
            var (aside, front) = (cup.Position.X - Position.X, MathF.Max(0, (Position.Y - cup.Position.Y) / deep));
            cup.Position += hung * new Vector2(aside * (0.25f * lift - 0.2f), 90 + 230 * lift - front * (low + 230 * lift));
            var (from, to) = (new Vector2(Position.X + aside / wide * brim, high), cup.Position + new Vector2(0, 40));
            var along = from - to;
            (rope.Position, rope.Scale, rope.Order) = ((from + to) / 2, new(1, along.Length() / rope.Height), cup.Order - 1);
            rope.Turn = float.RadiansToDegrees(MathF.Atan2(-along.X, along.Y));
            rope.Opacity = front > 0 ? Beside(aside / wide) : 1;
        }
    }

    /// <summary>What a horse is elsewhere is a fruit here, on its pole.</summary>
    void Saddle(Thing seat, Picture fruit, float width)
    {
        poles[seat] = new(seat, Pictures.Pole, 0, 300, 36, order: -1) { LetsPressesThrough = true };
        _ = new Image(seat, fruit, 0, 0.1f * width, width, order: 1) { LetsPressesThrough = true };
    }

    /// <summary>Until it has gone so much further. Once pushed it goes on for a while.</summary>
    public Moment Goes(float far, Action<float> filling)
    {
        var from = way;
        return Until(() =>
        {
            var part = MathF.Min(1, (way - from) / far);
            filling(part);
            return part == 1;
        });
    }

    /// <summary>Another go! It gets slower by itself again.</summary>
    /// <param name="side">Whoever is in front rides to the right, or to the left: -1.</param>
    public void Push(int side = 1)
    {
        const float push = 2.2f, fastest = 7;
        if (MathF.Abs(speed) < fastest / 2) Play(Effects.Whee);
        speed = Math.Clamp(speed + side * push, -fastest, fastest);
        music.Wind();
    }

    /// <summary>Whoever is just riding past the cake snaps a mouthful off it.</summary>
    /// <param name="bite">What comes off near a place of the scene, if there is anything left.</param>
    public async Task Snap(Func<Vector2, Thing?> bite)
    {
        const float seconds = 0.35f;
        var rider = Array.IndexOf(cups, cups.Where((_, i) => chews[i] < Scene.Clock.Now).MinBy(cup => MathF.Abs(cup.Position.X - Position.X)));
        if (rider < 0 || bite(cups[rider].Place) is not { } piece) return;
        chews[rider] = Scene.Clock.Now + 1.4f;
        piece.PutOn(cups[rider]);
        piece.Order = 2;
        piece.ScaleTo(0.4f * piece.Scale, seconds);
        await piece.JumpTo(riders[rider].Position - new Vector2(0, 20), 80, seconds).AndGone();
    }

    /// <summary>How much is seen of what would hang before the middle.</summary>
    static float Beside(float side) => Math.Clamp(5 * MathF.Abs(side) - 3, 0, 1);

    /// <summary>How far it has to turn back until nobody is right before the cake.</summary>
    float FromGap => MathF.IEEERemainder(angle + PlaceOf(0, 1) - MathF.PI / 2 - MathF.PI / round.Count, MathF.Tau / round.Count);

    static float PlaceOf(int number, int all) => number * MathF.Tau / all + 1.4f;

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Pace, Ease.Follow((MathF.Abs(speed) > MathF.Abs(Pace) ? 0.9f : 5) * seconds));
        angle += speed * seconds;
        if (Pace == 0 && MathF.Abs(speed) < 0.8f) angle -= Ease.Follow(3 * seconds) * FromGap;
        way += MathF.Abs(speed) * seconds;
        floor.Angle = float.RadiansToDegrees(angle);
        for (var i = 0; i < round.Count; i++)
        {
            places[i] = float.Lerp(places[i], PlaceOf(i, round.Count), Ease.Follow(5 * seconds));
            var (front, side) = MathF.SinCos(angle + places[i]);
            var cup = round[i];
            var gallop = hasRoof ? 34 * MathF.Sin(3 * angle + 2 * i) : 0;
            (cup.Position, cup.Scale, cup.Turn) = (Position + new Vector2(wide * side, gallop - deep * front), new(1 + near * front), -3 * speed * side);
            if (poles.TryGetValue(cup, out var pole)) pole.Opacity = front > 0 ? Beside(side) : 1;
            if (cup.Order != (front > 0 ? Before : 0)) cup.Order = front > 0 ? Before : 0;
        }
        if (ropes.Length > 0) Fly(seconds);
        for (var i = 0; i < riders.Length; i++)
            riders[i].Picture = chews[i] > Scene.Clock.Now ? friends[i].Chewing : MathF.Abs(speed) > 0.3f ? friends[i].Happy : waiting[i];
        music.Plays = MathF.Abs(speed) > 0.3f;
    }
}
