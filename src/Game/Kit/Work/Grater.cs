namespace Pipkin.Kit;

/// <summary>A grater held over a dish: cheese goes on it, and with each press a heap falls.</summary>
public sealed class Grater : Item
{
    const float Above = 190;
    readonly Noise noise;
    readonly Particles shreds;
    Item? block;

    public Grater(Thing parent, float x, float y, Picture shred) : base(parent, Vessels.Grater, x, y, 210, order: 6)
    {
        noise = new(this, Loops.Grate);
        shreds = new(this, Sprays.Falling(shred), 0, -0.45f * Height, order: -1);
    }

    /// <summary>The child brings it over the dish, and then the block to it.</summary>
    public async Task Takes(Item block, Thing dish)
    {
        await this.DroppedOn(dish).Saying(Voices.GrateIt);
        await this.MoveToPlace(dish.Place + new Vector2(0, Above + 30), 0.3f);
        await block.Enter();
        await block.DroppedOn(this).Saying(Voices.Cheese);
        this.block = block;
        await block.JumpOnto(this, 0, 0.28f * Height, scale: 0.9f, height: 40);
    }

    /// <summary>One press: it goes over its place, the block runs down three times, and the heap grows.</summary>
    public async Task Grates(Thing heap)
    {
        await OneOf<Thing>([this, block!]).Pressed().Saying(Voices.GrateIt).Quietly(block!.Scale.X < 0.9f);
        await this.MoveToPlace(heap.Place + new Vector2(0, Above), 0.25f);
        noise.IsOn = shreds.Flows = true;
        (heap.IsVisible, heap.Scale) = (true, new(0.2f));
        Alongside(heap.ScaleTo(1, 0.9f));
        Alongside(block.ScaleTo(block.Scale.X - 0.14f, 0.9f));
        for (var stroke = 0; stroke < 3; stroke++)
        {
            await block.MoveTo(0, -0.22f * Height, 0.16f, ease: Ease.In);
            await block.MoveTo(0, 0.28f * Height, 0.14f);
        }
        noise.IsOn = shreds.Flows = false;
        await heap.Squash();
    }
}
