namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// A sundae glass as wide as the room. Friends sit in it as in a boat, round what the child has made, and the finger rocks it. Licked clean it is so slippery that
/// they slide about in it, and into each other.
/// </summary>
sealed class SundaeGlass : Thing
{
    const float Rim = -150;                          // how high the ice is
    const float Steepest = 7, Steeper = 12;          // degrees
    static readonly Picture[] round = [Sweets.IceCreamScoopOrange, Sweets.IceCreamScoopVanilla, Sweets.IceCreamScoopPistachio, Sweets.IceCreamScoopChocolate];
    readonly List<Slider> sliders = [];              // from left to right
    Spring lean = new(0);

    public SundaeGlass(Game game) : base(game)
    {
        (Handle, IsFixed, IsVisible) = (new(game), true, false);
        _ = new Image(this, Pictures.SundaeBack, 0, Rim, 1900, order: -10) { IsFixed = true };
        _ = new Image(this, Pictures.SundaeFront, 0, Rim - 215, 1900, order: 30) { IsFixed = true, LetsPressesThrough = true };
    }

    public Handle Handle { get; }
    /// <summary>What lies round the swirl.</summary>
    public Image[] Scoops { get; private set; } = [];

    /// <summary>Full to the rim again, however much they eat.</summary>
    public void Fill()
    {
        Heap([.. round, .. round[..2]]);
        Alongside(InARow(Scoops, 0.05f, static scoop => scoop.PopUp()));
    }

    /// <summary>Beside the dustbin, whose face stays free.</summary>
    void Heap(Picture[] scoops) => Scoops =
        [.. scoops.Select((scoop, i) => new Image(this, scoop, 160 * i - 215, Rim + 40 + 10 * (i % 3), 250, order: 1) { LetsPressesThrough = true })];

    /// <summary>A push to this side, as somebody there has got something.</summary>
    public void Lean(int side)
    {
        lean.Speed -= 45 * side;
        Play(Effects.Splash, 0.5f, speed: 0.8f);
    }

    protected override void Advance(float seconds)
    {
        var most = sliders is [] ? Steepest : Steeper;
        lean.Aim = Handle.Pull() is { X: var way } ? Math.Clamp(-way * most / 350, -most, most) : MathF.Sin(1.5f * Scene.Clock.Now);
        lean.Pull(stiffness: 40, drag: 4, seconds);
        Turn = lean.Value;
        foreach (var slider in sliders) slider.Slide(Turn, seconds);
        for (var i = 1; i < sliders.Count; i++) sliders[i - 1].Bump(sliders[i]);
    }

    /// <summary>Nothing holds them any more, and a touch tips them to its side.</summary>
    public void LetSlide(params (Thing Who, float Half)[] all)
    {
        foreach (var (who, half) in all) sliders.Add(new(who, half));
        WhenTouched = () => Tip(MathF.Sign(Scene.Loop.Pointer.Place.X));
        Tip(1);
    }

    void Tip(int side)
    {
        lean.Speed = -130 * side;
        foreach (var slider in sliders) slider.Speed += 900 * side;
        Play(Effects.Whee, speed: 1.1f);
    }

    public void Seat(Thing who, float x, float y, float size)
    {
        who.PutOn(this, x, y);
        (who.IsVisible, who.Scale, who.Turn, who.Order) = (true, new(size), 0, -5);
    }

    /// <summary>It sticks in the ice between them.</summary>
    public void Take(Thing swirl)
    {
        swirl.PutOn(this, 0, Rim - 165);
        (swirl.Scale, swirl.Order) = (Vector2.One, 0);
        Heap(round);
    }

    /// <param name="half">Of its width.</param>
    sealed class Slider(Thing who, float half)
    {
        const float End = 880, Dip = 60;             // of the glass, and how much lower its rim is in the middle
        readonly Vector2 home = who.Position;

        public float Speed { get; set; }
        Thing Who => who;
        float Half => half;

        public void Slide(float lean, float seconds)
        {
            Speed = (Speed - (190 * lean + 3 * (who.Position.X - home.X)) * seconds) * (1 - Ease.Follow(0.9f * seconds));
            var (x, end) = (who.Position.X + Speed * seconds, End - half);
            if (MathF.Abs(x) > end) Speed = -0.5f * MathF.Abs(Speed) * MathF.Sign(x);
            who.Position = new(Math.Clamp(x, -end, end), home.Y - Dip * (1 - MathF.Abs(x) / End));
            who.Turn = Math.Clamp(-0.015f * Speed, -16, 16);
        }

        /// <summary>What one has of speed the other one gets.</summary>
        public void Bump(Slider right)
        {
            var (other, room) = (right.Who, half + right.Half);
            var close = room - (other.Position.X - who.Position.X);
            if (close <= 0) return;
            who.Position -= new Vector2(close / 2, 0);
            other.Position += new Vector2(close / 2, 0);
            if (Speed <= right.Speed) return;
            if (Speed - right.Speed > 250)
            {
                who.Play(Effects.Boing, speed: 1.1f);
                foreach (var bumped in new[] { who, other }) bumped.Squash(0.15f);
            }
            (Speed, right.Speed) = (right.Speed, Speed);
        }
    }
}
