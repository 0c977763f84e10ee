namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>A rabbit's hole in the meadow, with chocolate eggs beside it. Whoever is hungry comes up out of it.</summary>
sealed class Burrow : Thing
{
    const float Wide = 330, Size = 0.9f, Deep = 400, Up = 135;
    static readonly (float X, float Y)[] grass = [(-172, -70), (168, -78)];
    readonly Crop room;
    readonly List<Image> eggs = [];

    public Burrow(Thing meadow, float x, float y) : base(meadow, x, y, order: (int)(500 - y))
    {
        Scale = new(1.32f);
        _ = new Image(this, Pictures.BurrowBack, width: Wide);
        room = new(this, 0, 265, 1.1f * Wide, 560, order: 1);
        _ = new Image(this, Pictures.BurrowFront, width: Wide, order: 2) { LetsPressesThrough = true };
    }

    public IEnumerable<Image> Eggs => eggs;
    public Character? Resident => room.Children.OfType<Character>().FirstOrDefault();

    /// <summary>Somebody has hidden one here.</summary>
    public Task Hide(Palette colour)
    {
        var (x, y) = grass[eggs.Count % 2];
        var egg = new Image(this, Pictures.ChocolateEgg.Recoloured(Palette.Pink, colour), x, y, 142, order: 3) { Turn = x / 16, IsVisible = false };
        _ = new Shadow(egg, egg);
        eggs.Add(egg);
        return egg.PopUp();
    }

    public void Give(Image egg) => eggs.Remove(egg);

    /// <summary>Here I am!</summary>
    public async Task ComeUp(Character friend)
    {
        friend.PutOn(room, 0, room.ToLocal(ToScene(0, Up - Deep)).Y);
        (friend.Scale, friend.Turn, friend.IsVisible) = (new(Size), 0, true);
        Play(Effects.Pop);
        await friend.MoveTo(0, room.ToLocal(ToScene(0, Up)).Y, 0.25f, ease: Ease.Back);
    }

    public async Task GoDown(Character friend)
    {
        Play(Effects.Squeak);
        await friend.MoveTo(0, room.ToLocal(ToScene(0, Up - Deep)).Y, 0.15f, ease: Ease.In);
    }
}
