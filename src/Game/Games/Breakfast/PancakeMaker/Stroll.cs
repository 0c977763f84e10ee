namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Somebody goes along the counter wherever the finger pulls him, makes himself long or short, and stays so.</summary>
sealed class Stroll(Panel panel, Character somebody, float from, float to) : Thing(panel)
{
    bool isPulled;

    public Standing Begin() => Allow(somebody.HeldFor(float.MaxValue, doing: isPulled => this.isPulled = isPulled).TakesBack(), static () => { });

    protected override void Advance(float seconds)
    {
        if (!isPulled) return;
        var (finger, near) = (Scene.Loop.Pointer.Place, Ease.Follow(12 * seconds));
        var high = Math.Clamp(1 + (finger.Y - somebody.Position.Y) / 500, 0.7f, 1.35f);
        somebody.Position = new(float.Lerp(somebody.Position.X, Math.Clamp(finger.X, from, to), near), somebody.Position.Y);
        somebody.Resize(Vector2.Lerp(somebody.Scale, panel.View.Friend * new Vector2(1 / MathF.Sqrt(high), high), near));
    }
}
