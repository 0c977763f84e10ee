namespace Pipkin.Kit;

/// <summary>How far something reaches with all that is on it.</summary>
static class Outlines
{
    extension(Thing thing)
    {
        /// <summary>From its lower left to its upper right corner, in its own space. What flies and a cloth beneath it don't count.</summary>
        public (Vector2 Low, Vector2 High) Outline()
        {
            Vector2[] corners = [.. Parts(thing).DefaultIfEmpty(thing).SelectMany(part => CornersOf(part).Select(corner => thing.ToLocal(part.ToScene(corner))))];
            return (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        }

        public Vector2 MiddleInScene()
        {
            var (low, high) = thing.Outline();
            return thing.ToScene((low + high) / 2);
        }

        /// <summary>Just above its lower edge.</summary>
        public Vector2 FootInScene()
        {
            var (low, high) = thing.Outline();
            return thing.ToScene((low.X + high.X) / 2, low.Y + 0.1f * (high.Y - low.Y));
        }

        /// <summary>So high is what it stands on.</summary>
        public void StandOn(float ground) => thing.Position = thing.Position with { Y = ground - thing.Outline().Low.Y };

        /// <summary>Whether this place of the scene lies within that.</summary>
        public bool Frames(Vector2 place)
        {
            var ((low, high), local) = (thing.Outline(), thing.ToLocal(place));
            return Vector2.Clamp(local, low, high) == local;
        }
    }

    static Vector2[] CornersOf(Thing part)
    {
        var (low, high) = part.Hull ?? (-part.Extent, part.Extent);
        return [low, high, new(low.X, high.Y), new(high.X, low.Y)];
    }

    // What is drawn in some way of its own says by its extent how large it is.
    static IEnumerable<Thing> Parts(Thing thing)
    {
        Thing[] parts = [.. thing.Children
            .Where(static part => part is { IsVisible: true, Opacity: > 0.02f, IsOnTop: false } and not (Shadow or Crop or Layer { Order: < -1 })).SelectMany(Parts)];
        return thing.Hull is not null || parts.Length == 0 && thing.Extent != default ? [.. parts, thing] : parts;
    }
}
