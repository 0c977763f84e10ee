namespace Pipkin.Kit;

/// <summary>A pastry brush. It paints just where the finger is.</summary>
public sealed class Brush : Item
{
    readonly Noise noise;

    public Brush(Thing parent, float x, float y) : base(parent, Vessels.PastryBrush, x, y, 125, order: 6) =>
        (Lies, WorksAtFinger, WorkingEnd, noise) = (Lying, true, new(0, -142), new(this, Loops.Scrub));

    /// <summary>It comes, the child rubs it to and fro over this, and it goes.</summary>
    /// <param name="painted">Told how much of it is painted, from 0 to 1.</param>
    public async Task Paint(Thing food, float distance, Action<float> painted)
    {
        await this.Enter();
        await OneOf([this, food], goodMove: this).RubbedOn(food, distance, Work, isRubbing => noise.IsOn = isRubbing).Saying(Voices.BrushIt);
        this.Leave();

        void Work(float part)
        {
            var finger = Scene.Loop.Pointer;
            if (finger.Held == food) MoveToPlace(finger.Place - ToScene(WorkingEnd) + Place, 0.1f);       // who rubs without it means it, too
            painted(part);
        }
    }
}
