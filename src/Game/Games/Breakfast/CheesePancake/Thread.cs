namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Hot cheese won't let go: it stretches from one to the other until it snaps.</summary>
sealed class Thread : Thing
{
    const float Longest = 1.7f;                      // so many seconds
    readonly Thing moon, pancake;
    readonly Band cheese;
    float left = Longest;

    public Thread(Thing parent, Thing moon, Thing pancake) : base(parent, order: Layers.Above)
    {
        (this.moon, this.pancake) = (moon, pancake);
        cheese = new(this, Palette.Butter, 74);
    }

    protected override void Advance(float seconds)
    {
        left -= seconds;
        if (left < 0)
        {
            Play(Effects.Twang);
            Remove();
            return;
        }
        var (from, to) = (ToLocal(moon.Place - new Vector2(0, 60)), ToLocal(pancake.Place));
        cheese.Thickness = 26 + 48 * left / Longest;
        cheese.Lie(from, (from + to) / 2 - new Vector2(0, 130), to);
    }
}
