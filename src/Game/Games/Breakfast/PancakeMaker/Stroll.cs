namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Somebody goes along the counter wherever the finger pulls him, and stays there.</summary>
sealed class Stroll : Thing
{
    readonly Character somebody;
    readonly float from, to;
    bool isPulled;

    public Stroll(Panel panel, Character somebody, float from, float to) : base(panel) => (this.somebody, this.from, this.to) = (somebody, from, to);

    public Standing Begin() => Allow(somebody.HeldFor(float.MaxValue, doing: isPulled => this.isPulled = isPulled).TakesBack(), static () => { });

    protected override void Advance(float seconds)
    {
        if (!isPulled) return;
        var x = Math.Clamp(Scene.Loop.Pointer.Place.X, from, to);
        somebody.Position = new(float.Lerp(somebody.Position.X, x, 1 - MathF.Exp(-12 * seconds)), somebody.Position.Y);
    }
}
