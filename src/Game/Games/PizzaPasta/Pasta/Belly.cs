namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>All of the pasta is in there, and its slide: the cat's belly is a hill. Pipkin bounces on it in her tin, higher with each touch, wherever the finger is.</summary>
sealed class Belly : Thing
{
    const float Wide = 1260, Foot = -520, Middle = 90, Left = -330, Right = 60;        // from where to where he bounces: her face stays free
    const float Gravity = 2300, Small = 0.72f, Seat = 305, Least = 720, Higher = 60, Highest = 1080, Ceiling = 350, Patience = 1.5f;
    static readonly Vector2 head = new(520, 30);
    readonly PastaGame game;
    readonly Image hill;
    Spring dent;                                     // a part of its height
    Vector2 place;                                   // of him
    float speed, rested;
    int touches;

    public Belly(Thing slide, PastaGame game) : base(slide, Middle, Foot, order: 6)
    {
        this.game = game;
        hill = new(this, Pictures.GiantBelly, width: Wide);
        hill.Position = new(0, hill.Height / 2);
        Scale = new(0.3f);
        ScaleTo(1, 0.5f, ease: Ease.Back);
        game.Guest.MoveTo(head, 0.5f, ease: Ease.Back);
        game.Guest.ScaleTo(1.3f, 0.5f);
        var pipkin = game.Pipkin;
        (pipkin.Order, pipkin.IsOnItsFeet, place) = (7, false, pipkin.Position);
        pipkin.ScaleTo(Small, 0.4f);
        _ = new Image(pipkin, Pictures.PastaTinFront, 0, -285, 420, order: 3) { LetsPressesThrough = true };
        speed = Least;
    }

    /// <summary>Boing, and something comes up again.</summary>
    public void Poke()
    {
        touches++;
        speed = MathF.Min(Highest, Least + Higher * touches);
        (rested, dent.Speed) = (0, dent.Speed + 3);
        game.Play(Effects.Boing, speed: MathF.Max(0.6f, 1.1f - 0.05f * touches));
        game.Guest.OpenMouth(0.5f);
        if (touches % 3 == 0) game.Play(Effects.Burp);
    }

    protected override void Advance(float seconds)
    {
        dent.Pull(160, 7, seconds);
        hill.Scale = new(1 + 0.4f * dent.Value, 1 - dent.Value);
        hill.Position = new(0, hill.Height * hill.Scale.Y / 2);
        var aside = game.Loop.Pointer is { IsDown: true } finger ? Math.Clamp(finger.Place.X, Left, Right) : (Left + Right) / 2;
        speed -= Gravity * seconds;
        place += new Vector2((aside - place.X) * Ease.Follow(4 * seconds), speed * seconds);
        var part = 2 * (place.X - Middle) / Wide;
        var floor = Foot + hill.Height * hill.Scale.Y * MathF.Sqrt(1 - part * part) + Seat;
        if (place.Y < floor)
        {
            dent.Speed += Math.Clamp(-speed / 700, 0, 2.5f);
            (place.Y, speed) = (floor, speed < -300 ? -0.6f * speed : 0);
        }
        rested = speed == 0 ? rested + seconds : 0;
        if (rested > Patience) speed = Least;        // she laughs
        if (place.Y > Ceiling) (place.Y, speed) = (Ceiling, MathF.Min(0, speed));          // he is always seen
        game.Pipkin.Position = place;
        game.Pipkin.Turn = -0.04f * (aside - place.X);
    }
}
