namespace Pipkin.Games.Meals.Sushi;

/// <summary>Rice is carried in three spoonfuls.</summary>
static class Spoonfuls
{
    public const int All = 3;

    static readonly Picture full = new Collage("spoon with rice", Vessels.TableSpoon.Size,
        (Vessels.TableSpoon, 0, 0, Vessels.TableSpoon.Size.X), (Pantry.RiceHeapCooked, 0, -135, 235));

    public static Spoon SpoonOn(Thing table, float x, float y) => new(table, Vessels.TableSpoon, full, x, y, 120) { Sound = Effects.ButterPlop };

    extension(Spoon spoon)
    {
        /// <summary>The next one comes from there, and so much less is left of the heap.</summary>
        public async Task Scoop(int spoonful, Vessel from, Content heap)
        {
            spoon.From = from;
            await Until(() => spoon.Picture == full);
            Alongside(spoonful == All ? heap.FadeTo(0) : heap.Rise(0.3f, to: 1 - spoonful / (float)All));
        }
    }
}
