namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// High up under the circus roof a great donut rolls on a rope. Somebody runs in it, and somebody balances on it. Whatever hangs there and is touched, they roll to
/// it, and snatch it in passing.
/// </summary>
sealed class RollingDonut : Thing
{
    public const float Wide = 740;
    const float Rope = -505, Post = -395, Far = 540, Runner = 0.95f, Rider = 0.68f, Room = 285, Largest = 330, Roof = 600;
    static readonly (float X, float Y)[] places = [(-835, 215), (-600, 0), (-385, 320), (400, 300), (610, -10), (835, 205)];
    readonly Thing wheel;
    readonly Image ring, front;                      // whose lower half is before who runs in it
    readonly Band rope;
    readonly List<Thing> hooks = [];                 // on which food hangs
    readonly Image[] food, little;                   // donuts, who run after the great one
    readonly Particles glaze;                        // still wet
    float room = Room;                               // of what hangs there next
    float goal, calm;                                // where it rolls, and since when nobody has asked for anything

    public RollingDonut(Game game, Picture[] treats) : base(game, order: 3)
    {
        IsFixed = true;
        rope = new(this, Palette.Butter, 30, order: -1) { LetsPressesThrough = true };
        food = [.. places.Zip(treats, Hang)];
        little = [.. new[] { treats[2], treats[0], treats[4] }.Select((look, i) => new Image(this, new Collage($"little {look.Name}", look.Size,
            (look, 0, 0, look.Size.X), (Pictures.DonutHole, 0, 0, 0.52f * look.Size.X), (Pictures.Face, 0, 0, 0.42f * look.Size.X)), 470 + 190 * i, 0, look.WidthIn(195)))];
        foreach (var one in little) one.WhenTouched = () => one.Hop(170);
        glaze = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Pink)), order: 3);
        wheel = new(this, 0, Rope + Wide / 2, order: 2);
        ring = new(wheel, Pictures.GreatDonut, width: Wide);
        front = new(new Crop(wheel, 0, -Wide / 4, Wide, Wide / 2, order: 2), Pictures.GreatDonut, 0, Wide / 4, Wide) { LetsPressesThrough = true };
    }

    /// <summary>On a string, which sways.</summary>
    Image Hang((float X, float Y) place, Picture treat)
    {
        var (hook, end) = (new Thing(this, place.X, Roof, order: 1), place.Y - Roof + 0.33f * Room);         // above the hole of a donut
        new Band(hook, Palette.Berry, 18) { LetsPressesThrough = true }.Lie(default, new(0, end / 2), new(0, end));
        hooks.Add(hook);
        Alongside(Sway(hook));
        return new(hook, treat, 0, place.Y - Roof, treat.WidthIn(Room), order: 1);
    }

    static async Task Sway(Thing hook)
    {
        for (var side = MathF.Sign(hook.Position.X); ; side = -side) await hook.Wobble(1.5f * side, 3);
    }

    public void Take(Character runner, Character rider)
    {
        runner.PutOn(wheel, 0, -75);                 // her neck ends behind its edge
        (runner.IsVisible, runner.Order, runner.Scale) = (true, 1, new(Runner));
        rider.PutOn(wheel, 0, Wide / 2 + 200 * Rider - 58);
        (rider.IsVisible, rider.Order, rider.Scale) = (true, -1, new(Rider));
    }

    /// <summary>They roll there, and in its place hangs the next one, which is larger.</summary>
    async Task Fetch(Character friend, Vector2 near)
    {
        const float close = 60, longest = 0.5f;
        var snack = food.MinBy(snack => Vector2.Distance(snack.Place, near))!;
        (goal, calm) = (Math.Clamp(snack.Place.X, -Far, Far), 0);
        var latest = Scene.Clock.Now + longest;
        await Until(() => MathF.Abs(wheel.Position.X - goal) < close || Scene.Clock.Now > latest);
        var piece = new Image(Scene, snack.Picture, snack.Place.X, snack.Place.Y, 0.5f * snack.Width, Layers.Controls) { LetsPressesThrough = true };
        snack.Picture = food[(Array.IndexOf(food, snack) + 2) % food.Length].Picture;
        snack.Width = snack.Picture.WidthIn(room = MathF.Min(Largest, room + 10));
        Alongside(snack.PopUp());
        glaze.Burst(8, snack.Place);
        await friend.Taste(piece);
    }

    /// <summary>The rope breaks, and what hung there is pulled up. How good that it is soft down there!</summary>
    public async Task Fall()
    {
        Play(Effects.Twang, speed: 0.7f);
        (goal, calm) = (0, float.NegativeInfinity);
        foreach (var hook in hooks) hook.MoveTo(hook.Position.X, Roof + 900, 0.8f, ease: Ease.In);
        await rope.FadeTo(0, 0.2f);
        Play(Effects.Boing, speed: 0.6f);
        await wheel.Hop(-40, 0.5f);
    }

    /// <summary>Where it was there is room for a larger one, as high as the room: she looks out of its hole, and he leaps off into all that is soft.</summary>
    public Thing MakeRoom(Character rider)
    {
        const float size = 1.2f, high = 30;
        ring.IsVisible = front.IsVisible = false;
        wheel.ScaleTo(size);
        wheel.MoveTo(0, high);
        if (rider.Parent == wheel) Alongside(LeapOff(rider));
        return wheel;
    }

    async Task LeapOff(Character rider)
    {
        rider.PutOn(this);
        rider.Order = 1;
        rider.ScaleTo(1, 0.5f);
        await rider.JumpTo(new(625, -100), 120, 0.5f);
        rider.IsOnTop = false;
        rider.Squash(0.2f);
    }

    protected override void Advance(float seconds)
    {
        calm += seconds;
        if (calm > 1.5f) goal = 230 * MathF.Sin(0.8f * Scene.Clock.Now);
        var way = (goal - wheel.Position.X) * Ease.Follow((calm > 1.5f ? 2 : 9) * seconds);
        wheel.Position += new Vector2(way, 0);
        ring.Turn -= float.RadiansToDegrees(2 * way / Wide);
        front.Turn = ring.Turn;
        foreach (var (i, one) in little.Index()) Follow(one, wheel.Position.X - MathF.CopySign(545 + 165 * i, wheel.Position.X), seconds);
        rope.Lie(new(-1000, Post), new(wheel.Position.X, 2 * Rope - Post), new(1000, Post));
    }

    /// <summary>Always on the side where there is room.</summary>
    void Follow(Image one, float x, float seconds)
    {
        var way = (x - one.Position.X) * Ease.Follow(3 * seconds);
        var far = (one.Position.X + way - wheel.Position.X) / (MathF.CopySign(1000, one.Position.X - wheel.Position.X) - wheel.Position.X);
        var ground = rope.Opacity < 1 ? -330 : float.Lerp(Rope, Post, far * far);        // on what has rained down
        one.Position = new(one.Position.X + way, float.Lerp(one.Position.Y, ground + one.Height / 2, Ease.Follow(12 * seconds)));
        one.Turn = 12 * MathF.Sin(0.02f * one.Position.X);
    }

    public sealed class Snatching(RollingDonut donut) : Tasting
    {
        const int Most = 10;
        int eaten;

        public override bool IsOver => eaten >= Most;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => donut.food[3].Place;

        public override async Task Give(Character friend, Vector2? near)
        {
            if (eaten++ < Most) await donut.Fetch(friend, near ?? friend.Place);
        }
    }
}
