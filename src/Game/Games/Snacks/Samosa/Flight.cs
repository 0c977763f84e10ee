namespace Pipkin.Games.Snacks.Samosa;

/// <summary>From the back of a large plane one sees fields as small as handkerchiefs, and clouds that go by.</summary>
sealed class Flight : Crop
{
    const float Wide = 1920, Horizon = 240;
    readonly Image high, deck;
    readonly Image[] clouds;

    public Flight(SamosaGame game) : base(game, 0, 0, Wide, 1080, Layers.Backdrop)
    {
        IsVisible = false;
        _ = new Image(this, Pictures.Sky, 0, Horizon, Wide) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.Village, 0, -20, Wide) { LetsPressesThrough = true };
        high = new(this, Pictures.HighSky, width: Wide) { Opacity = 0, LetsPressesThrough = true };
        clouds = [.. new (float X, float Y, float Width)[] { (-700, 400, 260), (-150, 250, 190), (350, 440, 330), (800, 310, 220) }
            .Select(cloud => new Image(this, Garden.Cloud, cloud.X, cloud.Y, cloud.Width) { LetsPressesThrough = true })];
        _ = new Onlooker(this, Pictures.Goose, 20, 350, 220, Effects.NoseTrumpet);       // it can do that, too
        deck = new(this, Pictures.Deck, 0, -290, Wide) { LetsPressesThrough = true };
    }

    /// <summary>High above the clouds the large plane has done its work: who has wings needs no deck.</summary>
    public void Soar()
    {
        high.FadeTo(1, 0.8f);
        deck.MoveTo(0, -900, 0.8f, ease: Ease.In);
    }

    protected override void Advance(float seconds)
    {
        foreach (var cloud in clouds)                // the larger, the nearer, and the faster
        {
            var x = cloud.Position.X - 0.5f * cloud.Width * seconds;
            cloud.Position = cloud.Position with { X = x < -Wide / 2 - cloud.Width ? Wide / 2 + cloud.Width : x };
        }
    }
}
