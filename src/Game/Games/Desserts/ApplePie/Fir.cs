namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>In a snowy fir there is more than snow. Whoever shakes it gets some of both.</summary>
sealed class Fir : Swaying
{
    int fallen;

    public Fir(Panel panel, Vector2 foot) : base(panel, Pictures.Fir, 560, foot, 320, widest: 14, order: 0) =>
        Snow = [Load(-130, -70, 230), Load(120, 20, 210), Load(-50, 140, 170)];

    public Image[] Snow { get; }

    Image Load(float x, float y, float width) => new(this, Pictures.SnowLoad, x, y, width, order: 2) { LetsPressesThrough = true };

    /// <summary>The next load of snow comes down on somebody's head.</summary>
    public async Task ShakeOnto(Character friend)
    {
        Push(260);
        Play(Effects.Shuffle);
        var load = Snow[fallen++];
        var below = Snow.Count(other => other.Parent == friend);
        load.PutOn(friend);
        load.Order = 9;
        load.TurnTo(0, 0.3f);
        load.ScaleTo(200 / load.Width, 0.5f);
        await load.JumpTo(new(0, 0.95f * friend.Extent.Y + 60 * below), 120, 0.5f);
        Play(Effects.FlourPuff);
        friend.Squash();
        ((Game)Scene).Celebration.Burst(load.Place, 8);
    }
}
