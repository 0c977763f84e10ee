namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>He has baked it, and looks on while others eat: with each slice he comes nearer. When there is none left he licks the plate.</summary>
sealed class Yeti : Thing
{
    const float Wide = 450, Unit = Wide / 760, Foot = 450 * Unit, Nearer = 0.09f;
    readonly Vector2 ground;
    readonly Image lips, tongue, eyes;
    int missed;

    public Yeti(Panel panel, float x, float y) : base(panel, x, y + Foot)
    {
        (ground, LetsPressesThrough) = (new(x, y), true);
        tongue = Part(Pictures.YetiTongue, 0, 760, order: 1);
        lips = Part(Pictures.YetiShut, 0, 760, order: 2);
        eyes = Part(TablePizza.Pictures.OvenEyes, 276, 344, order: 3);
        Part(Pictures.Yeti, 0, 760, order: 0);
        Part(Pictures.YetiNose, 178, 114, order: 4);
        tongue.IsVisible = false;

        Image Part(Picture picture, float y, float width, int order) => new(this, picture, 0, y * Unit, width * Unit, order) { LetsPressesThrough = true };
    }

    /// <summary>That one wasn't for him.</summary>
    public void Miss()
    {
        var size = 1 + Nearer * ++missed;
        Play(Effects.Sniff, speed: 0.7f);
        ScaleTo(size, 0.4f, ease: Ease.Back);
        MoveTo(ground + new Vector2(0, size * Foot), 0.4f, ease: Ease.Back);
    }

    /// <summary>Once nothing lies on it, in it goes, and out it comes, clean. Others may still have their mouths full.</summary>
    public async Task Lick(Thing plate)
    {
        await Until(() => !plate.Children.OfType<Quarter>().Any());
        await After(0.4f);                           // he has just come nearer
        var (place, size) = (plate.Place, plate.Scale);
        Open(true);
        plate.ScaleTo(0.45f * size, 0.3f);
        await plate.MoveToPlace(ToScene(0, -20 * Unit), 0.3f, ease: Ease.In);
        plate.IsVisible = false;
        Open(false);
        Play(Effects.Gulp, speed: 0.7f);
        await Wobble(8, 0.5f);
        Open(true);
        eyes.Picture = TablePizza.Pictures.OvenEyesGlad;
        Play(Effects.Burp, speed: 0.7f);
        plate.IsVisible = true;
        plate.ScaleTo(size, 0.3f);
        await plate.MoveToPlace(place, 0.3f);
        Play(Effects.DropPlate);
    }

    void Open(bool isOpen) => (tongue.IsVisible, lips.IsVisible) = (isOpen, !isOpen);
}
