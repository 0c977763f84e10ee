namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>A pancake that is eaten while it hangs on a sail, and goes round with that.</summary>
sealed class Helping(Panel panel, Thing pancake, Thing gondola, Action licked) : Edible(panel, pancake, mouth: 100)
{
    protected override void Licked() => licked();
    protected override void Advance(float seconds) => Position = Parent!.ToLocal(gondola.ToScene(0, Pancakes.Low));
}
