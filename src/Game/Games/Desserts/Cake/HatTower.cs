namespace Pipkin.Games.Desserts.Cake;

/// <summary>Who has birthday wears every hat that he gets, one on the other. Soon that is one too many.</summary>
sealed class HatTower(Character frog)
{
    readonly List<Image> hats = [];
    float foot = 0.68f;                              // of the lowest one, in heights of his head

    /// <summary>One more, from this place.</summary>
    public async Task Grow(Vector2 from, Palette colour)
    {
        var number = hats.Count;
        var place = frog.ToLocal(from);
        var hat = new Image(frog, Pictures.PartyHat.Recoloured(Palette.Pink, colour), place.X, place.Y, 130, order: 9 + number) { Scale = new(0.4f) };
        hats.Add(hat);
        hat.ScaleTo(1);
        await hat.JumpTo(new(0, foot * frog.Extent.Y + number * 62), 200, 0.7f, turn: number % 2 == 0 ? 365 : 355);
        frog.Play(Effects.Boing);
        frog.Squash();
        if (number < 3) return;
        frog.OpenMouth(1);
        frog.Play(Effects.Whee);
        Fall();
    }

    /// <summary>The best hat needs their place. Whatever comes now stands on top of it.</summary>
    public void MakeRoom()
    {
        Fall();
        foot = 2;
    }

    void Fall()
    {
        foreach (var hat in hats) hat.PopOff();
        hats.Clear();
    }
}
