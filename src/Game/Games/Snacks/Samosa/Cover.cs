namespace Pipkin.Games.Snacks.Samosa;

/// <summary>The frog has learnt his lesson: whenever a samosa is in the air, he ducks behind the counter. Each time he comes up a little later, and more puzzled.</summary>
sealed class Cover : Thing
{
    const float Deep = 395, Seconds = 0.18f;
    static readonly Predicate<Food> flies = static samosa => samosa.IsOnTop;
    readonly SamosaGame game;
    readonly Hideout hideout;
    readonly Character frog;
    int alarms;
    float danger, sunk;                              // for how long he stays down, and how far he is

    public Cover(SamosaGame game) : base(game) => (this.game, hideout, frog) = (game, new(game) { LetsPressesThrough = true }, game.Guest);

    /// <summary>He keeps an eye on them.</summary>
    public bool IsWary { get; set; }
    public bool IsUp => sunk == 0;

    /// <summary>Down! Only his two spoons are to be seen.</summary>
    public void Duck(float seconds)
    {
        if (danger <= 0) Play(Effects.Squeak, speed: 1.2f);
        danger = MathF.Max(danger, seconds);
        if (frog.Parent != hideout) hideout.Take(frog, frog.Rest.X, 0);
    }

    protected override void Advance(float seconds)
    {
        if (IsWary && game.Samosas.Exists(flies))
        {
            if (danger <= 0) alarms++;
            Duck(0.25f * alarms);
        }
        danger -= seconds;
        if (frog.Parent != hideout) return;
        sunk = Math.Clamp(sunk + (danger > 0 ? 1 : -0.6f) * seconds / Seconds, 0, 1);
        frog.Position = frog.Position with { Y = hideout.Height(Deep * sunk) };
        frog.Turn = IsWary && danger <= 0 ? 4 * alarms : 0;
        game.HoldSpoons(higher: 240 * sunk);
        if (sunk == 0) frog.PutOn(game, frog.Position.X, 150);       // however crookedly
    }
}
