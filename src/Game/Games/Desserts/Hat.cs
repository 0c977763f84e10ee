namespace Pipkin.Games.Desserts;

static class Popping
{
    extension(Image hat)
    {
        /// <summary>High up in the air, and gone.</summary>
        public void PopOff()
        {
            hat.PutOn(hat.Scene);
            hat.Order = Layers.Controls - 1;
            hat.Scene.Speaker.Play(Effects.Pop);
            hat.TurnTo(400, 0.8f);
            hat.FadeTo(0, 0.25f, delay: 0.6f);
            hat.JumpTo(hat.Position + new Vector2(150, -60), 330, 0.85f);
        }
    }
}

/// <summary>Who wears one is a guest, and no ingredient. It pops off when that shows what it is good for.</summary>
sealed class Hat : Image
{
    /// <param name="above">How far above the head its middle is, as a part of its height.</param>
    public Hat(Thing guest, Picture picture, float width = 96, float above = 0.26f) : base(guest, picture, width: width, order: 9)
    {
        Position = new(0, (guest.Hull?.High.Y ?? guest.Extent.Y) + above * Height);
        Turn = -7;
    }

    /// <summary>Thrown like a bouquet, and caught.</summary>
    public void LandOn(Character friend)
    {
        PutOn(friend);
        Order = 9;
        Scene.Speaker.Play(Effects.Pop);
        TurnTo(-352, 0.8f);
        ScaleTo(1.3f);
        JumpTo(new(0, friend.Extent.Y - 0.04f * Height), 250, 0.8f);
    }
}
