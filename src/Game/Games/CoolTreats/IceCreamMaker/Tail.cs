namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The fox's tail looks just like soft ice, above all to somebody who looks at another's ice cream.</summary>
sealed class Tail : Crop
{
    const float High = 640, Side = -190, Wide = 190, Hidden = -70, InCone = 105, Largest = 1.3f, Near = 1.95f;
    static readonly Vector2 frozen = new(1.6f, 2.1f);
    // What lies on ice cream: sauce and sprinkles at the top, and all else further down.
    static readonly (float X, float Y, float Width)[] spots = [(4, 152, 118), (2, 96, 132), (-44, 62, 64), (46, 66, 64), (0, 28, 68), (-8, 200, 60), (50, 10, 58), (-54, 8, 58)];
    readonly Character fox;
    readonly Thing root, brush;
    readonly Layer cone;
    readonly Image hair;
    readonly Image?[] copies = new Image?[spots.Length];
    bool isTasted, isWinding;
    int coats, copied;                               // coats: of what runs over all of it
    float gust, sway;                                // how wildly it wags
    float wound, angle;                              // how tight it is, from 0 to 1, and how far it has turned

    public Tail(Game game, Character fox) : base(game, 0, 0, 470, High, Layers.Friends - 1)
    {
        this.fox = fox;
        root = new(this, 0, Hidden - High / 2);
        cone = new(root, 0, -70, 190);
        brush = new(root, order: 1) { Scale = new(0.7f, 0.85f) };
        hair = new(brush, Pictures.Tail, 0, 115, Wide) { WhenTouched = () => ((IceCreamMakerGame)game).LoseHair(Tip, 3) };
    }

    /// <summary>It turns along with whatever is held and turns.</summary>
    internal Func<bool> Winds { get; set; } = static () => false;
    internal Vector2 Tip => brush.ToScene(0, 230);

    /// <summary>How high is what hides its foot, if that isn't the counter.</summary>
    internal float? Edge { get; set; }

    /// <summary>It is up to something.</summary>
    internal void Flick()
    {
        root.Turn = 18 - MathF.Min(0, root.Turn);    // the farther it was bent back, the farther it goes
        root.TurnTo(0, 0.4f, ease: Ease.Back);
    }

    /// <summary>A finger that stays on it bends it back, and then it knocks something away.</summary>
    public Invitation<T> Bent<T>(Func<T> meaning) where T : Thing =>
        Any(OneOf([hair]).HeldFor(0.3f, meaning, filling: part => root.Turn = -38 * part), hair.PressedFor(meaning).TakesBack());       // who only taps it has meant that

    /// <summary>The tighter, the higher: at last it looks just like soft ice. Let go, it unwinds and takes him along. Who was that?</summary>
    void Wind(float seconds)
    {
        const float full = 3.5f;
        var winds = Winds();
        if (isWinding && !winds) Play(Effects.Whee);
        isWinding = winds;
        if (wound == 0 && !winds) return;
        var before = (int)(8 * wound);
        wound = Math.Clamp(wound + (winds ? seconds / full : -1.2f * seconds), 0, 1);
        angle += (winds ? 1 : -2) * (5 + 12 * wound) * seconds;
        if (winds && (int)(8 * wound) > before) ((Game)Scene).PlayNote(Effects.Squeak, before);
        root.Position = new(0, Hidden - High / 2 + 130 * wound);
        brush.Scale = new((0.7f + 0.5f * wound) * float.Lerp(1, 0.7f + 0.3f * MathF.Cos(angle), MathF.Min(1, 4 * wound)), 0.85f + 0.6f * wound);
        fox.Scale = ((Game)Scene).View.Friend * new Vector2(winds || wound == 0 ? 1 : MathF.CopySign(MathF.Max(0.15f, MathF.Abs(MathF.Cos(angle / 2))), MathF.Cos(angle / 2)), 1);
        if (wound == 0) fox.Glance(Tip, 1.5f);
    }

    /// <summary>So cold! It fluffs up until it is higher than he is, and freezes stiff.</summary>
    public async Task FluffUp(float seconds)
    {
        gust = 1;
        brush.ScaleTo(frozen, seconds);
        await After(0.7f * seconds);
        gust = 0;
        Play(Effects.Sparkle);
        hair.Picture = Pictures.Tail.Recoloured(Palette.Orange, Palette.Sky);
        await brush.Shake(5, 0.3f * seconds);
    }

    /// <summary>To and fro, and then it can't stop: it is as good as a fan.</summary>
    public Invitation<Thing> Wagged() => hair.RubbedOn(hair, 450, filling: part => gust = 0.25f * part).ShownAtOnce();

    /// <summary>It gets smaller under the finger, and soft again.</summary>
    public Invitation<Thing> RubbedWarm() => hair.RubbedOn(hair, 450, filling: part => brush.Scale = Vector2.Lerp(frozen, Vector2.One, part)).ShownAtOnce();

    /// <summary>He shakes the ice out of it.</summary>
    public async Task Thaw()
    {
        Play(Effects.Shudder);
        ((IceCreamMakerGame)Scene).LoseHair(Tip, 8);
        fox.Wobble(9, 0.6f);
        hair.Picture = Pictures.Tail;
        await brush.ScaleTo(1, 0.6f, ease: Ease.Back);
    }

    /// <summary>He has a cone of his own, and something that fits.</summary>
    public async Task PutInto(Picture wafer)
    {
        await After(0.6f);
        cone.Wear(wafer);
        Play(Effects.Pop);
        await root.MoveTo(0, InCone - High / 2, 0.6f, ease: Ease.Back);
        fox.Cheer();
    }

    /// <summary>Whatever the child's ice cream gets, his gets too.</summary>
    public void Copy(Picture topping, bool isLarge)
    {
        const int large = 2;
        var spot = isLarge ? coats++ % large : large + copied++ % (spots.Length - large);
        var (x, y, width) = spots[spot];
        copies[spot]?.Remove();
        var copy = copies[spot] = new(brush, topping, x, y, topping.WidthIn(width), order: isLarge ? 1 : 2) { IsVisible = false, LetsPressesThrough = true };
        Alongside(copy.PopUp());
        fox.Glance(Tip, 0.6f);
    }

    /// <summary>He brings it to his mouth and nibbles at its tip. It tastes of hair, and tickles in his nose.</summary>
    public async Task GetTasted()
    {
        if (isTasted) return;
        isTasted = true;
        var home = root.Position;
        fox.OpenMouth(0.4f);
        Order = Layers.Friends;
        root.TurnTo(-48, 0.25f);
        await root.MoveTo(home + new Vector2(-48, -74), 0.25f);
        await fox.Munch();
        Order = Layers.Friends - 1;
        root.TurnTo(0, 0.5f, ease: Ease.Back);
        root.MoveTo(home, 0.5f, ease: Ease.Back);
        fox.OpenMouth(0.6f);
        await After(0.4f);
        Sneeze(fox);
        await After(0.65f);
        isTasted = false;
    }

    /// <summary>It tickles in the nose.</summary>
    public void Sneeze(Character friend)
    {
        Play(Effects.Sneeze);
        friend.Duck();
        ((IceCreamMakerGame)Scene).LoseHair(friend.Mouth, 7);
    }

    protected override void Advance(float seconds)
    {
        IsVisible = fox.IsShown;
        Wind(seconds);
        var view = ((Game)Scene).View;
        Scale = new(Edge is null ? MathF.Min(Largest, view.Friend) : Near);
        Position = new(fox.Place.X + Side * (Edge is null ? fox.Scale.X : Near), (Edge ?? view.Back) + Scale.Y * High / 2);      // round with him
        sway += (3 + 13 * gust) * seconds;
        brush.Turn = (5 + 45 * gust) * MathF.Sin(sway);
    }
}
