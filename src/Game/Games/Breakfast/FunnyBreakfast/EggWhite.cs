namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>The frilly skirt of an egg in the pan. The yolk slides about on it until it has found its place.</summary>
sealed class EggWhite : Thing
{
    const float Frills = 5;
    readonly Vector2 place;

    public EggWhite(FryingPan pan, float x, float y) : base(pan.Bottom, order: 3)
    {
        place = new(x, y);
        Skirt = new(this, Pictures.EggSkirt, 0, 0, 236) { Looks = [Pictures.EggSkirtFried], Scale = Vector2.Zero };
    }

    public Food Skirt { get; }

    /// <summary>It runs out from under the yolk, frill by frill.</summary>
    public async Task Spread(Content yolk)
    {
        Position = Parent!.ToLocal(yolk.Place);
        yolk.PutOn(this);
        yolk.Order = 5;
        MoveTo(place, 0.3f * Frills);
        for (var frill = 1; frill <= Frills; frill++)
        {
            Play(Effects.Bubble, speed: 0.7f + 0.1f * frill);
            await Skirt.ScaleTo(new Vector2(1, 0.7f) * (frill / Frills), 0.3f, ease: Ease.Back);
        }
    }
}
