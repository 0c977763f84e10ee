namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// All of it flies into the hippo's mouth, and is seen in his belly: a twin stays there, and a stranger comes out again. With each bite he is rounder, until he fills the
/// picture, and Pipkin rides on top.
/// </summary>
sealed class Tummy : MergePuzzle
{
    const int Last = 8, TooTight = 4;                // bites, and so many until a button comes off
    const float Ground = -560, Half = 560, High = 700, Beside = 690;
    static readonly Vector2 slim = new(0.5f, 0.66f), round = new(1.7f, 1.05f);
    static readonly (float X, float Y)[] places = [(-790, -480), (790, -480), (-510, -500), (510, -500)];
    readonly Image skin;
    readonly MergeSet set;
    readonly List<Image> eaten = [];                 // it lies in there

    public Tummy(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        skin = new(this, Pictures.Tummy, 0, Ground, 1240, order: -1) { IsFixed = true, Scale = slim, WhenTouched = Tickle };
        set = game.Sets[number];
        Keep(game.Sets[0].Dish);                     // the loaf with which it began
    }

    protected internal override View View { get; } = new(-150, new(1.25f), 1.15f);
    protected override float Pace => 10;
    protected override (Vector2 Ground, float Size) Front => (new(0, Ground + 0.19f * High * Size.Y), 0.85f + 0.12f * Merges);

    Vector2 Size => Vector2.Lerp(slim, round, Merges / (float)Last);

    /// <summary>How high his belly is there.</summary>
    float Top(float x)
    {
        var (across, middle) = (x / Half / Size.X, High / 2 * Size.Y);
        return MathF.Abs(across) < 1 ? Ground + middle * (1 + MathF.Sqrt(1 - across * across)) : Ground;
    }

    protected override void Arrange()
    {
        base.Arrange();
        skin.ScaleTo(Size, 0.5f, ease: Ease.Back);
        skin.MoveTo(0, Ground + High / 2 * Size.Y, 0.5f, ease: Ease.Back);
        Lift(Game.Guest, 0, 1.15f - 0.035f * Merges);
        Lift(Game.Pipkin, Beside, 1.05f);
        if (Merges > 0) Keep(set.Looks[Merges - 1]);
        Alongside(Play(eaten[^1], Merges));
        Pile();
        if (Merges == TooTight) Alongside(BurstAButton());
    }

    void Keep(Picture food) => eaten.Add(new(this, food, 0, Ground + 200, food.WidthIn(215, 190)) { LetsPressesThrough = true });

    /// <summary>It doesn't just lie there: one rolls, one bounces, and one is as soft as jelly.</summary>
    static async Task Play(Image one, int number)
    {
        while (!one.IsGone) await (number % 3 == 0 ? one.Wobble(24, 1.1f) : number % 3 == 1 ? one.Hop(34, 0.55f) : one.Squash(0.16f, 0.7f));
    }

    /// <summary>All that he ate lies there, on both sides of who waits for his twin, and the last on top.</summary>
    void Pile()
    {
        const float deep = 235;
        var size = 0.8f + 0.05f * Merges;            // there is more and more room
        var step = 195 * size;
        foreach (var (i, one) in eaten.Index())
        {
            var (row, column) = (i / 2 % 2, i / 4);
            var wide = 0.5f * Riser.Width + 90 + step * (column + 0.35f * row);
            one.MoveTo(i % 2 == 0 ? -wide : wide, Ground + (deep + step * row) * Size.Y, 0.5f, ease: Ease.Back, scale: size);
        }
    }

    void Lift(Character friend, float x, float size)
    {
        friend.ScaleTo(size, 0.5f);
        friend.MoveTo(x, MathF.Max(friend.HeightAt(View, size), Top(x) - 30 + 190 * size), 0.5f, ease: Ease.Back);
    }

    protected override void Seat(MergePiece piece)
    {
        var (x, y) = SeatOf(piece, places);
        piece.Stand(new(x, y), 1);
    }

    protected override async Task Bring()
    {
        Game.Guest.Likes = static _ => true;
        while (true)
        {
            var all = OneOf(Others.Take(places.Length).ToArray(), Twin);
            var piece = await Any(all.DroppedOn(Game.Guest), all.DroppedOn(skin).TakesBack(), OneOf([Riser]).DroppedOn(Twin).TakesBack())
                .Saying(Voices.FindTheTwin).Quietly(Merges > 0);
            if (piece == Riser) piece = Twin;
            piece.IsOnTop = true;
            piece.ScaleTo(0.3f, 0.16f);      // deep in there
            await piece.JumpTo(Game.Guest.Mouth, 60, 0.16f);
            piece.IsOnTop = false;
            if (piece == Twin) break;
            Game.Guest.HoldBreath(0.4f);
            await After(0.2f);                       // "Not that one!"
            Play(Effects.Hiccup, speed: 1.3f);
            Game.Guest.OpenMouth(0.4f);
            piece.ScaleTo(1, 0.3f);
            await piece.JumpTo(piece.Spot, 220, 0.4f, turn: 360);
            piece.Turn = 0;
        }
        Play(Effects.Gulp, speed: 1.3f - 0.5f * Twin.Part);
        Game.Guest.Squash(0.1f);
        Twin.Position = Riser.Spot + new Vector2(0, 0.5f * Riser.Height);        // there it is again
        Twin.ScaleTo(1, 0.12f);
        await Twin.MoveTo(Riser.Spot + new Vector2(0, 0.2f * Riser.Height), 0.12f, ease: Ease.In);
    }

    /// <summary>It is as soft as jelly.</summary>
    void Tickle()
    {
        Play(Effects.Boing, 0.6f, speed: 1.2f - 0.07f * Merges);
        skin.Squash(0.08f, 0.7f);
        if (Pieces.Count > 0) Riser.Hop(50);         // else lunch is served
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(30 + 20 * Merges);
    }

    /// <summary>Pling! And who has it on his hat?</summary>
    async Task BurstAButton()
    {
        await After(0.3f);
        Play(Effects.Pop);
        var cook = Game.Pipkin;
        var button = new Image(cook, Pictures.Button, width: 95, order: 3) { Position = cook.ToLocal(new(0, Top(0) - 90)), IsOnTop = true, LetsPressesThrough = true };
        await button.JumpTo(new(0, 190), 200, 0.5f, turn: 720);
        button.IsOnTop = false;
        Play(Effects.Boing, speed: 1.5f);
        cook.Squash(0.12f);
        await After(2);
        await button.HopOff();
    }

    /// <summary>His belly is as large as a table, and now it is one.</summary>
    protected override Task Finish()
    {
        Game.Guest.Likes = static _ => false;
        Tickle();
        foreach (var one in eaten) one.ScaleTo(0, 0.3f);
        return base.Finish();
    }
}
