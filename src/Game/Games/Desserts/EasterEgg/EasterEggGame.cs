namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>An egg that is ticklish, and a rabbit who practises hiding.</summary>
public sealed class EasterEggGame : Game
{
    const float Hidden = 320, Standing = 110;
    readonly Hideout meadow;

    public EasterEggGame(App app) : base(app, Backgrounds.PicnicMeadow, Faces.Rabbit, Vessels.PlateGreen, 900)
    {
        meadow = new(this);
        Egg = new(Dish, 0, 300);
    }

    internal Egg Egg { get; }
    public override string Title => "Easter Egg";
    protected override Panel[] Panels => [new Boiling(this), new Painting(this)];

    /// <summary>She ducks behind the blanket, but her ears always stick out.</summary>
    internal async Task Hide(float x)
    {
        meadow.Take(Guest, x, Hidden);
        while (true)
        {
            await After(3 + 2 * Loop.Random.NextSingle());
            if (Guest.Parent != meadow) return;      // the party has found her
            await Guest.MoveTo(Guest.Position.X, meadow.Height(Standing), 0.5f, ease: Ease.Back);
            await After(1.2f);
            if (Guest.Parent != meadow) return;
            Play(Effects.Squeak);
            await Guest.MoveTo(Guest.Position.X, meadow.Height(Hidden), 0.2f, ease: Ease.In);
        }
    }
}
