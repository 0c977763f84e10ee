namespace Pipkin.Kit;

/// <summary>Held over a dish while cheese is rubbed on it.</summary>
public sealed class Grater : Item
{
    const float Above = 130, Distance = 1200, Small = 0.6f;
    const int Strokes = 4;
    readonly Noise noise;
    readonly Particles shreds;

    /// <param name="shred">What falls.</param>
    public Grater(Thing parent, float x, float y, Picture shred) : base(parent, Vessels.Grater, x, y, 210, order: 6)
    {
        noise = new(this, Loops.Grate);
        shreds = new(this, Sprays.Falling(shred) with { Area = new(130, 10) }, 0, -0.4f * Height, order: -1);
    }

    /// <summary>The child brings it over the dish, and rubs the block on it until enough has fallen. A tap brings the block, and each further one is a stroke.</summary>
    /// <param name="filling">Hears how much that is, from 0 to 1.</param>
    /// <param name="doing">Hears when the child begins and stops.</param>
    public async Task Grates(Item block, Thing dish, Action<float> filling)
    {
        var first = await Any(DroppedOn(dish), block.DroppedOn(this, dish).TakesBack()).Saying(Voices.GrateIt);
        var (place, done, isThere) = (dish.Place + new Vector2(0, Above), 0f, false);
        await MoveToPlace(place, 0.15f);             // nobody rubs where it only was
        if (first == block) await Come();
        while (done < 1)
        {
            var before = done;
            var rubbing = OneOf<Thing>([block, this]).RubbedOn(this, Distance * (1 - before), part => Grate(before + part * (1 - before)), Sound);
            await rubbing.OrPressed(block, this).Saying(Voices.Cheese).Quietly(isThere);
            if (done < 1) await (isThere ? Stroke() : Come());
        }
        block.Leave();
        this.Leave();

        void Grate(float part)
        {
            (done, isThere) = (part, true);
            if (Scene.Loop.Pointer.Held == this) block.MoveToPlace(Scene.Loop.Pointer.Place, 0.1f);      // a bare finger means the block, too
            (block.IsOnTop, block.Scale) = (true, new(1 - (1 - Small) * part));
            filling(part);
        }

        void Sound(bool isRubbed) => noise.IsOn = shreds.Flows = isRubbed;

        async Task Come()
        {
            isThere = true;
            var flight = block.MoveToPlace(place, 0.2f);
            block.IsOnTop = true;
            await flight;
        }

        async Task Stroke()
        {
            Sound(true);
            foreach (var side in (int[])[-1, 1])
            {
                await block.MoveToPlace(place + new Vector2(side * 70, 0), 0.1f);
                Grate(MathF.Min(1, done + 0.5f / Strokes));
            }
            Sound(false);
        }
    }
}
