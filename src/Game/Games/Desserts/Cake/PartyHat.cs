namespace Pipkin.Games.Desserts.Cake;

/// <summary>Who wears one is a guest, and no ingredient. It pops off when that shows what it is good for.</summary>
sealed class PartyHat : Image
{
    public PartyHat(Thing guest, Palette colour, float width = 96) : base(guest, Pictures.PartyHat.Recoloured(Palette.Pink, colour), width: width, order: 9)
    {
        Position = new(0, (guest.Hull?.High.Y ?? guest.Extent.Y) + 0.26f * Height);
        Turn = -7;
    }

    public void PopOff()
    {
        PutOn(Scene);
        Order = Layers.Controls - 1;
        Scene.Speaker.Play(Effects.Pop);
        TurnTo(400, 0.8f);
        FadeTo(0, 0.25f, delay: 0.6f);
        JumpTo(Position + new Vector2(150, -60), 330, 0.85f);
    }
}
