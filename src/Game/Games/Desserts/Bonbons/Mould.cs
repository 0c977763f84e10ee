namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>A hollow in the tray: a puddle of chocolate grows in it until it reaches the rim, and is awake as long as it is warm.</summary>
public sealed class Mould(Thing tray, float x, float y, float width) : Image(tray, Pictures.Mould, x, y, width, order: 1)
{
    Image? face, heart;

    /// <summary>The chocolate in it, once it is filled.</summary>
    public Food? Filling { get; private set; }

    /// <summary>Of fruit jelly. Chocolate flows round it.</summary>
    public Picture Heart { set => heart = new(this, value, 0, 4, 0.34f * Width) { LetsPressesThrough = true }; }

    public void FallAsleep() => face?.FadeTo(0, 0.4f);

    /// <summary>La!</summary>
    public void Sing()
    {
        face!.Picture = Pictures.AwakeSong;
        this.Hop(50, 0.4f);
    }

    public async Task FillUp(Chocolate chocolate, Picture awake)
    {
        Filling = new(this, chocolate.Of(Pictures.Filling), 0, 4, 0.93f * Width) { Looks = [chocolate.Of(Pictures.FillingSet)], Scale = new(0.5f) };
        face = new(Filling, awake, width: Filling.Width, order: 2) { IsVisible = false, LetsPressesThrough = true };
        await Filling.ScaleTo(1, 0.25f, ease: Ease.Back);
        if (heart is not null)                       // it floats, and is her jewel
        {
            heart.PutOn(Filling);
            heart.Order = 3;
            heart.ScaleTo(0.5f, 0.3f);
            heart.MoveTo(0, 0.17f * Filling.Width, 0.3f, ease: Ease.Back);
        }
        await face.PopUp();
    }
}
