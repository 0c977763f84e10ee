namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>An egg that is ticklish, and a rabbit who practises hiding.</summary>
public sealed class EasterEggGame : Game
{
    const float Counter = -54;
    readonly Crop meadow;

    public EasterEggGame(App app) : base(app, Backgrounds.PicnicMeadow, Faces.Rabbit, Vessels.PlateGreen, 900)
    {
        meadow = new(this, 0, (540 + Counter) / 2, 1920, 540 - Counter);
        Egg = new(Dish, 0, 300);
    }

    internal Egg Egg { get; }
    public override string Title => "Easter Egg";
    protected override Panel[] Panels => [new Boiling(this), new Painting(this)];

    /// <summary>She ducks behind the blanket, but her ears always stick out.</summary>
    internal async Task Hide(float x)
    {
        Guest.IsVisible = true;
        Guest.PutOn(meadow, x, meadow.ToLocal(new(0, -170)).Y);
        while (true)
        {
            await After(3 + 2 * Loop.Random.NextSingle());
            if (Guest.Parent != meadow) return;      // the party has found her
            await Guest.MoveTo(Guest.Position.X, meadow.ToLocal(new(0, 40)).Y, 0.5f, ease: Ease.Back);
            await After(1.2f);
            if (Guest.Parent != meadow) return;
            Play(Effects.Squeak);
            await Guest.MoveTo(Guest.Position.X, meadow.ToLocal(new(0, -170)).Y, 0.2f, ease: Ease.In);
        }
    }
}
