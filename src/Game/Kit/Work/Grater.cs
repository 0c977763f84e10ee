namespace Pipkin.Kit;

/// <summary>Held over a dish while cheese is rubbed on it.</summary>
public sealed class Grater : Item
{
    const float Above = 130, Distance = 1500, Small = 0.6f;
    readonly Noise noise;
    readonly Particles shreds;

    /// <param name="shred">What falls.</param>
    public Grater(Thing parent, float x, float y, Picture shred) : base(parent, Vessels.Grater, x, y, 210, order: 6)
    {
        noise = new(this, Loops.Grate);
        shreds = new(this, Sprays.Falling(shred) with { Area = new(130, 10) }, 0, -0.4f * Height, order: -1);
    }

    /// <summary>The child brings it over the dish, and rubs the block on it until enough has fallen.</summary>
    /// <param name="filling">Hears how much that is, from 0 to 1.</param>
    /// <param name="doing">Hears when the child begins and stops.</param>
    public async Task Grates(Item block, Thing dish, Action<float> filling, Action<bool>? doing = null)
    {
        await this.DroppedOn(dish).Saying(Voices.GrateIt);
        Alongside(this.MoveToPlace(dish.Place + new Vector2(0, Above), 0.3f));
        await block.Enter();
        await block.RubbedOn(this, Distance, filling: part =>
        {
            block.Scale = new(1 - (1 - Small) * part);
            filling(part);
        }, doing: isRubbed =>
        {
            noise.IsOn = shreds.Flows = isRubbed;
            doing?.Invoke(isRubbed);
        }).Saying(Voices.Cheese);
        Alongside(block.Leave());
        Alongside(this.Leave());
    }
}
