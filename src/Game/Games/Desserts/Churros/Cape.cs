namespace Pipkin.Games.Desserts.Churros;

/// <summary>The cow's red cape hides the pan. Food with horns can't stand that, and charges as soon as the child whisks it aside.</summary>
sealed class Cape : Swaying
{
    const float Wide = 400;
    readonly Character torero;
    readonly Vector2 grip;

    /// <param name="rod">The middle of its rod.</param>
    public Cape(Panel panel, Character torero, Vector2 rod) : base(panel, Pictures.Cape, Wide, rod, -0.46f * Wide, widest: 70, order: 8)
    {
        (this.torero, grip) = (torero, rod + new Vector2(0.42f * Wide, 0));
        IsVisible = false;
    }

    public Task Hold()
    {
        Alongside(torero.Left.Poke(Parent!.ToScene(grip)));
        Opacity = 1;
        return this.PopUp();
    }

    public void PutAway()
    {
        FadeTo(0, 0.2f);
        Alongside(torero.Left.DrawBack());
    }

    /// <summary>The last one takes it along, and flies like a hero.</summary>
    public void PutOn(Food bull)
    {
        PutAway();
        _ = new Image(bull, Pictures.Cape, 0, -0.1f * bull.Height, 1.5f * bull.Width, order: -1) { LetsPressesThrough = true };
    }

    public static Image PutHornsOn(Food food) => new(food, Pictures.Horns, 0, 0.47f * food.Height, 0.45f * (food.Width + 160), order: 3) { LetsPressesThrough = true };

    /// <summary>Olé! It flies up, and lets through whoever comes.</summary>
    public void Fly()
    {
        Push(-1500);
        Play(Effects.WhooshIn);
    }
}
