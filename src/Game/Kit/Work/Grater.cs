namespace Pipkin.Kit;

/// <summary>A grater that hangs over a dish. Whatever is rubbed on it gets smaller, and falls.</summary>
public sealed class Grater : Item
{
    const float Above = 290, Distance = 2600;
    readonly Noise noise;
    readonly Particles shreds;

    public Grater(Thing parent, float x, float y, Picture? shred = null) : base(parent, Vessels.Grater, x, y, 210, order: 6)
    {
        noise = new(this, Loops.Grate);
        shreds = new(this, Sprays.Falling(shred ?? Pantry.CheeseGrated), 0, -0.45f * Height, order: -1);
    }

    /// <summary>What else happens while it is rubbed, and when that stops.</summary>
    public Action<bool> Doing { get; init; } = static _ => { };

    /// <summary>It comes with the block. The child brings it over the dish, and rubs the block on it until all is grated.</summary>
    /// <param name="falls">How much lies below, from 0 to 1.</param>
    public async Task Grates(Item block, Thing over, Action<float> falls)
    {
        Alongside(block.Enter());
        await this.Enter();
        await this.DroppedOn(over).Saying(Voices.GrateIt);
        await this.MoveToPlace(over.Place + new Vector2(0, Above), 0.3f);
        await block.RubbedOn(this, Distance, filling: Fall, doing: Rub).Saying(Voices.Cheese);
        Alongside(block.Leave());
        Alongside(this.Leave());

        void Fall(float part)
        {
            block.Scale = new(1 - 0.5f * part);
            falls(part);
        }
    }

    void Rub(bool isRubbed)
    {
        noise.IsOn = shreds.Flows = isRubbed;
        Doing(isRubbed);
    }
}
