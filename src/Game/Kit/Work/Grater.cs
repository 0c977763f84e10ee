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
        var first = await Any(this.DroppedOn(dish), block.DroppedOn(this, dish).TakesBack(), block.Pressed().TakesBack()).Saying(Voices.GrateIt);
        Alongside(this.MoveToPlace(dish.Place + new Vector2(0, Above), 0.3f));
        var done = 0f;
        if (first == this)
        {
            await block.Enter();
            await Any(OneOf<Thing>([block, this]).RubbedOn(this, Distance, Grate, Sound), block.Pressed().TakesBack(), OneOf<Thing>([block]).LetGoOn(this).TakesBack()).Saying(Voices.Cheese);
        }
        if (done < 1) await RubByItself();
        Alongside(block.Leave());
        Alongside(this.Leave());

        void Grate(float part)
        {
            done = part;
            if (Scene.Loop.Pointer.Hand == this) Alongside(block.MoveToPlace(Scene.Loop.Pointer.Place, 0.1f));      // a bare finger means the block, too
            (block.IsOnTop, block.Scale) = (true, new(1 - (1 - Small) * part));
            filling(part);
        }

        void Sound(bool isRubbed)
        {
            noise.IsOn = shreds.Flows = isRubbed;
            doing?.Invoke(isRubbed);
        }

        // Who only brought the cheese, or touched it, has done enough.
        async Task RubByItself()
        {
            const int strokes = 10;
            Sound(true);
            for (var stroke = (int)(done * strokes) + 1; stroke <= strokes; stroke++)
            {
                await block.MoveToPlace(Place + new Vector2(stroke % 2 == 0 ? 70 : -70, 0), 0.15f);
                Grate((float)stroke / strokes);
            }
            Sound(false);
        }
    }
}
