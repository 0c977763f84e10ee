namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>A rabbit's door in the hill. Whoever is hungry comes up in it, and looks for the chocolate eggs in the grass round it.</summary>
sealed class Burrow : Thing
{
    const float Wide = 430, Size = 1.06f, Step = -150, Deep = 470, Up = 208, Tall = 620;
    readonly Vector2[] grass;
    readonly Crop room;
    readonly List<Image> eggs = [];
    readonly Dictionary<Image, Palette> foil = [];   // of those that are whole

    /// <param name="grass">Where the eggs are hidden that belong to it.</param>
    public Burrow(Thing hill, Vector2 place, params Vector2[] grass) : base(hill, place.X, place.Y, order: (int)(500 - place.Y))
    {
        this.grass = grass;
        _ = new Image(this, Pictures.BurrowBack, width: Wide);
        _ = new Image(this, Pictures.Chick, 0, Step + 62, 150) { LetsPressesThrough = true };        // at home while nobody else is
        room = new(this, 0, Step + Tall / 2, 1.1f * Wide, Tall, order: 1);
        _ = new Image(this, Pictures.BurrowFront, 0, Step - 24, 1.06f * Wide, order: 2) { LetsPressesThrough = true };
    }

    public IEnumerable<Image> Eggs => eggs;
    public Character? Resident => room.Children.OfType<Character>().FirstOrDefault();

    /// <summary>Somebody has hidden one here.</summary>
    public Task Hide(Palette colour)
    {
        var place = grass[eggs.Count % grass.Length] - Position;
        var egg = new Image(this, Look(Pictures.ChocolateEgg, colour), place.X, place.Y, 185, order: 3) { Turn = place.X / 20, IsVisible = false };
        _ = new Image(egg, Pictures.Tuft, 0, -98, 220, order: 1) { LetsPressesThrough = true };
        eggs.Add(egg);
        foil[egg] = colour;
        return egg.PopUp();
    }

    /// <summary>First comes its top, and there is caramel in it, if nobody is in a hurry. The rest goes whole, as the last egg here does, and the grass stays.</summary>
    public Image Give(Image egg)
    {
        if (foil.Remove(egg, out var colour) && eggs.Count > 1 && Scene.Clock.Rate <= 1)
        {
            egg.Picture = Look(Pictures.ChocolateEggBitten, colour);
            egg.Squash();
            return new(egg, Pictures.ChocolateBite, 0, 80, 160, order: 2);
        }
        eggs.Remove(egg);
        foreach (var tuft in egg.Children.ToArray()) tuft.Remove();
        return egg;
    }

    static Picture Look(Drawing egg, Palette colour) => egg.Recoloured(Palette.Pink, colour);

    /// <summary>Here I am!</summary>
    public async Task ComeUp(Character friend)
    {
        friend.PutOn(room, 0, room.ToLocal(ToScene(0, Step + Up - Deep)).Y);
        (friend.Scale, friend.Turn, friend.IsVisible) = (new(Size), 0, true);
        Play(Effects.Pop);
        await friend.MoveTo(0, room.ToLocal(ToScene(0, Step + Up)).Y, 0.25f, ease: Ease.Back);
    }

    public async Task GoDown(Character friend)
    {
        Play(Effects.Squeak);
        await friend.MoveTo(0, room.ToLocal(ToScene(0, Step + Up - Deep)).Y, 0.15f, ease: Ease.In);
    }
}
