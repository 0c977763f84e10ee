namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Something that the sandwich would love to wear, on a small plate.</summary>
sealed class Helping : Item
{
    readonly Image[] finery;

    /// <param name="finery">What becomes of it. Two equal pieces may as well go where others would.</param>
    public Helping(Item plate, Picture food, Sound name, float width, params Image[] finery) : base(plate, food, 0, 0, width)
    {
        (Plate, Word, this.finery) = (plate, name, finery);
        Position = new(0, 10 + 0.4f * Height);
    }

    public Item Plate { get; }
    /// <summary>Who tries it on first, and where: the child takes it from there.</summary>
    public (Character Friend, Vector2 Place)? Borrowed { get; init; }
    public Sound Word { get; }

    public void Lend()
    {
        if (Borrowed is not var (friend, place)) return;
        PutOn(friend);
        Order = 5;
        JumpTo(place, 120, 0.4f);
        friend.Cheer();
    }

    /// <summary>At the beach all that is flat is a frisbee: tapped, it sails to where it belongs.</summary>
    public async Task GoesOn(Beauty sandwich)
    {
        if (!sandwich.Covers(Place))
        {
            Play(Effects.WhooshIn, speed: 1.3f);
            PutOn(sandwich);
            Order = 9;
            await JumpTo(sandwich.ToLocal(finery[0].Place), 220, 0.5f, turn: 720);
        }
        IsVisible = false;
        await sandwich.TryOn(finery.Length > 1 ? sandwich.PlaceFor(this, finery) : finery);
    }
}
