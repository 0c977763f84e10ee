namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>A pizza with a face, as high as the room. All of it rises behind the table like the sun.</summary>
sealed class Sunrise : Crop
{
    /// <summary>Of the table.</summary>
    public const float Edge = -290;
    const float Large = 2.6f, High = 122, Middle = (540 + Edge) / 2;

    public Sunrise(PizzaGame game) : base(game, 0, Middle, 1920, 540 - Edge, Layers.Friends - 1)
    {
        IsFixed = true;
        Face = new(this, Pictures.TinFace, 0, -1000, 2 * game.Guest.Extent.X) { Scale = new(Large) };
    }

    public Image Face { get; }

    public async Task Rise()
    {
        Play(Effects.Whee, speed: 0.7f);
        await Face.MoveTo(0, High - Middle, 1, ease: Ease.Back);
    }
}
