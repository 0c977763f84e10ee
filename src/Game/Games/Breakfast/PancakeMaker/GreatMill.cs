namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// A mill as high as the room. On two of its sails are the child's pancakes, and on the others friends sit in bowls. It goes round with the finger, and on
/// their way they snatch a pancake. There are always more.
/// </summary>
sealed class GreatMill : Leading
{
    const int Enough = 5;
    const float Mouthful = 85;
    const float Arm = 335, First = -30, Rider = 0.78f, Wide = 370, Thick = 40;       // so large that nothing touches its neighbours
    const float Calm = 10, Round = 150;              // degrees: a second, and from one bite to the next
    static readonly Vector2 hub = new(0, 18), seat = new(0, 12), oval = new(1.6f, 1);      // a table is wider than high
    // A tower of pancakes, a sack that is a crêpe, and cogs.
    static readonly (Picture Look, float Y)[] dishes = [(Pile(), -110), (Sack(), -90), (Cogs(), -40)];
    readonly Image sails;
    readonly Gondola[] gondolas;
    readonly List<Bites> stacks = [];
    readonly List<Image> coat = [];
    readonly Dictionary<Character, Bites> ahead = [];         // what somebody reaches for
    Turning finger;
    Vector2? leader;                                 // where the finger is, or the hand that shows it
    float pace, way;
    int bites;

    public GreatMill(Game game)
    {
        Tower = new Spinning(game, Go) { IsVisible = false, IsFixed = true };
        _ = new Item(Tower, Pictures.MillTower, 0, -225, 660, order: 0) { IsLoose = false };
        sails = new(new Thing(Tower, hub.X, hub.Y, order: 1) { Scale = oval }, Pictures.MillSails, width: Arm / 0.46f);
        gondolas = [.. Enumerable.Range(0, 4).Select(i => new Gondola(Tower, order: 2 + i % 2))];
    }

    public Thing Tower { get; }
    public override bool IsOver => bites >= Enough;
    protected override Vector2[] Way => [.. Enumerable.Range(0, 7).Select(i => MathF.SinCos(i * MathF.PI / 6)).Select(way => hub + 300 * oval * new Vector2(way.Sin, way.Cos))];

    /// <summary>All that the child has made, and two more below it.</summary>
    public void Load(Pancakes pancakes)
    {
        foreach (var i in new[] { 0, 2 })
        {
            _ = new Image(gondolas[i], Vessels.PlateCoral, 0, -105, 430);
            var stack = new Bites(gondolas[i], 0, 0, Mouthful) { Crumb = Palette.Cream };
            for (var layer = 0; layer < 2; layer++) _ = new Image(stack, Sweets.PancakeBaked, 0, -70 + Thick * layer, Wide, order: 1 + layer);
            pancakes.Copy(i, new(stack, 0, -70 + 2 * Thick, order: 3) { Scale = new(Wide / Pancakes.Hanging) });
            stacks.Add(stack);
        }
    }

    /// <summary>Everybody has a place.</summary>
    public async Task TakeOn(Character friend, int number)
    {
        ahead[friend] = stacks[number];
        friend.PutOn(gondolas[2 * number + 1]);
        friend.IsOnItsFeet = false;
        foreach (var (part, order) in new[] { (Ware.BowlRed.Back, -5), (Ware.BowlRed.Front, 3) })
            Alongside(new Image(friend, part, 0, -172, 370, order) { LetsPressesThrough = true }.PopUp());
        friend.ScaleTo(Rider, 0.5f);
        await friend.JumpTo(seat, 120, 0.5f);
        Tower.Play(Effects.DropSoft);
        friend.IsOnItsFeet = true;
    }

    protected override bool Lead(Vector2 place)
    {
        leader = place;
        if (MathF.Abs(way) < Round) return false;
        way = 0;
        return true;
    }

    /// <summary>Round they go with a shout, and one pancake less.</summary>
    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        var stack = ahead[friend];
        pace = MathF.Min(pace, -200 - 25 * ++bites);
        Tower.Play(Effects.Whee, speed: 0.9f + 0.05f * bites);
        if (stack.Uppermost(stack.Place) is null) stack.Heal();
        Grow();
        await friend.Taste(stack.BiteOff(stack.Uppermost(stack.Place)!.Value));
    }

    /// <summary>Something great stands round the mill. Who eats his way through finds that again.</summary>
    public Thing Cover(int time)
    {
        foreach (var pancake in coat) pancake.Remove();
        coat.Clear();
        var (look, y) = dishes.InTurn(time);
        var dish = new Thing(Tower, 0, y, order: 1);
        _ = new Image(dish, look, width: 700);
        return dish;
    }

    /// <summary>With each bite the mill itself gets a coat of pancakes, from the ground up.</summary>
    void Grow()
    {
        const float widest = 690, narrower = 21, lowest = -312, thick = 36;
        for (var i = 0; i < 2; i++)
        {
            var n = coat.Count;
            coat.Add(new(Tower, Sweets.PancakeBaked, n % 2 == 0 ? -7 : 7, lowest + thick * n, widest - narrower * n) { LetsPressesThrough = true });
            Alongside(coat[n].PopUp());
        }
    }

    static Collage Pile() => On(Pictures.PancakeTower, (Sweets.Strawberry, -112, 292, 116), (Sweets.Strawberry, 122, 292, 116), (Pantry.ButterPat, 4, 306, 200));
    static Collage Sack() => On(Pictures.CrepeSack, (Sweets.KiwiSlice, -252, 250, 120), (Sweets.Strawberry, 252, 262, 130), (Sweets.Strawberry, -96, -130, 130),
        (Sweets.Blueberry, 20, -112, 104), (Sweets.KiwiSlice, 112, -140, 112));
    static Collage Cogs()
    {
        const int teeth = 10;
        const float round = 322, middle = 66;
        Picture[] fruit = [Sweets.Strawberry, Sweets.BananaSlice, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.Raspberry];
        return On(Pictures.PancakeCogs, [.. Enumerable.Range(0, teeth).Select(i => (i, Way: MathF.SinCos(i * MathF.Tau / teeth)))
            .Select(tooth => (fruit[tooth.i % fruit.Length], round * tooth.Way.Sin, middle + round * tooth.Way.Cos, 92f)),
            (Sweets.KiwiSlice, -194, -294, 130), (Sweets.KiwiSlice, 194, -294, 130)]);
    }

    static Collage On(Picture dish, params (Picture, float, float, float)[] parts) => new($"great {dish.Name}", dish.Size, [(dish, 0, 0, dish.Size.X), .. parts]);

    /// <summary>It is glad, too, and has a face for that.</summary>
    public async Task Smile()
    {
        foreach (var stack in stacks) stack.Heal();
        var face = new Image(Tower, Sweets.PancakeBaked, hub.X, 900, 420, order: 4);         // before all that goes round it
        _ = new Image(face, Pictures.SmilingSyrup, 0, 10, 280, order: 1) { LetsPressesThrough = true };
        _ = new Image(face, Sweets.CreamSwirlPink, 0, 108, 135, order: 2);
        _ = new Image(face, Sweets.Strawberry, 0, 175, 68, order: 3);
        await face.MoveTo(hub, 0.5f, ease: Ease.In);
        Tower.Play(Effects.ButterPlop);
        await face.Squash(0.2f);
    }

    void Go(float seconds)
    {
        var pointer = Tower.Scene.Loop.Pointer;
        var isHeld = pointer is { IsDown: true, IsTap: false };
        var turned = finger.Of(sails, isHeld || leader is not null, isHeld ? null : leader);
        leader = null;
        if (turned is { } turn)
        {
            way += turn;
            pace = Math.Clamp(turn / seconds, -500, 500);
        }
        pace = float.Lerp(pace, -Calm, Ease.Follow(1.2f * seconds));
        sails.Turn += turned ?? pace * seconds;
        for (var i = 0; i < gondolas.Length; i++)
        {
            gondolas[i].Hang(hub, Arm, sails.Turn + First + 90 * i);
            gondolas[i].Position *= oval;
        }
    }

    sealed class Spinning(Game game, Action<float> go) : Thing(game)
    {
        protected override void Advance(float seconds) => go(seconds);
    }
}
