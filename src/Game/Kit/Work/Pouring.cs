namespace Pipkin.Kit;

/// <summary>What runs or falls out of a thing while it is tipped.</summary>
public abstract record Poured(Sound Sound) : Flow
{
    internal override Task Run(Image item, Vessel into, Content content) => item.PourInto(into, this, content);

    /// <summary>As long as it runs, gush after gush.</summary>
    internal void Sounds(Thing item, float seconds)
    {
        const float gush = 1.2f;
        for (var begun = 0f; begun < seconds; begun += gush) item.Play(Sound, delay: begun);
    }
}

/// <summary>A stream that can be seen from mouth to bowl, and how it splashes there.</summary>
public sealed record Liquid(Palette Colour, Picture? Splash) : Poured(Splash is null ? Effects.PourThick : Effects.PourWater)
{
    /// <summary>A sauce or syrup.</summary>
    public static Liquid Thick(Palette colour) => new(colour, Splash: null);
    /// <summary>Water, milk, oil or juice.</summary>
    public static Liquid Thin(Palette colour) => new(colour, Pantry.WaterSplash.Recoloured(Palette.Sky, colour));
}

/// <summary>Grains that fall one by one.</summary>
public sealed record Powder(Picture Grains) : Poured(Effects.Sprinkle);

/// <summary>How packets, bottles and bowls give what they hold. Once it has arrived, the child may take the next thing: the rest runs on.</summary>
public static class Pouring
{
    extension(Thing item)
    {
        /// <summary>Tips it, away from its handle, until it has given what it holds, and stands it upright again.</summary>
        public async Task PourInto(Vessel bowl, Poured flow, Content? content = null, float seconds = 1)
        {
            var (side, over) = bowl.RoomFor(item);
            // A bottle runs from within its neck, a bowl over its rim.
            var (mouth, tilt) = item is Vessel vessel ? (vessel.Spout(-side), 65 * side) : (new(0, 0.74f * item.Extent.Y), 105 * side);
            if (item is Vessel) item.Shoo(over, side);
            await item.Reach(over, with: mouth * item.FullScale, turn: tilt);
            flow.Sounds(item, seconds);
            (item as Vessel)?.RunOut(-side, seconds + 0.2f);
            if (flow is Powder powder)
            {
                Alongside(item.Strew(powder, bowl, mouth, seconds));
                await After(0.2f);
            }
            else
            {
                var stream = new Trickle(bowl.Inside, (Liquid)flow, () => item.ToScene(mouth), () => content?.Surface ?? bowl.Middle.Y);
                await Until(() => stream.HasLanded);
                Alongside(item.RunOn(stream, bowl, seconds));
            }
            if (content is not null) Alongside(content.Rise(seconds));
            if (flow is Liquid && content is not { Floats: true }) bowl.Lift(seconds, isFilling: content is not null);      // above what has just come; on a puddle nothing floats
        }

        /// <summary>Pours onto something flat, where a layer spreads under the stream.</summary>
        public async Task PourOnto(Thing layer, Liquid liquid, float seconds = 1, float height = 220)
        {
            var (mouth, tilt, wide) = item is Vessel bowl ? (bowl.Spout(-1), 65, 30) : (new(0, 0.74f * item.Extent.Y), 115, 20);
            await item.Reach(layer.Place + new Vector2(0, height), with: mouth, turn: tilt);
            liquid.Sounds(item, seconds);
            (item as Vessel)?.RunOut(-1, seconds);
            var stream = new Trickle(layer.Parent!, liquid, () => item.ToScene(mouth), () => layer.Position.Y) { Width = wide, Thins = 0.45f };
            await Until(() => stream.HasLanded);
            (layer.IsVisible, layer.Scale) = (true, new(0.1f));
            layer.ScaleTo(1, seconds);    // the child may take it off again at once
            Alongside(item.RunOn(stream, layer, seconds));
        }

        async Task RunOn(Trickle stream, Thing into, float seconds)
        {
            using var errand = new Errand(item, into);
            try
            {
                await item.Gives(into, seconds);
                var upright = item.TurnTo(0, 0.2f).Yields();
                await stream.RunDry();
                await upright;
            }
            finally { stream.Remove(); }             // the table may be cleared before
        }

        async Task Strew(Powder powder, Vessel into, Vector2 mouth, float seconds)
        {
            using var errand = new Errand(item, into);
            var place = item.ToScene(mouth);
            var grains = new Particles(item.Scene, Sprays.Falling(powder.Grains), place.X, place.Y, Layers.Controls - 2) { Flows = true };
            try
            {
                await item.Gives(into, seconds);
                grains.Flows = false;
                await item.TurnTo(0, 0.2f).Yields();
            }
            finally { grains.Remove(); }
        }
    }

    extension(Vessel vessel)
    {
        /// <summary>Above its opening, from where things fall into it.</summary>
        internal Vector2 Lip => vessel.ToScene(vessel.Middle.X, vessel.Extent.Y) + new Vector2(0, 65);
        /// <summary>Where this comes over it to be in nobody's way, and to which side it is tipped: two may pour at once, and a third above them.</summary>
        internal (int Side, Vector2 Place) RoomFor(Thing item)
        {
            const float higher = 150;
            var reach = 0.13f * vessel.Surface * vessel.ScaleInScene.X;
            var side = item.TippedFrom(vessel);
            if (item is not Vessel { Ware.Handle: not 0 } && Others(-side) < Others(side)) side = -side;
            return (side, vessel.Lip + new Vector2(side * reach, higher * Others(side)));

            int Others(int side) => vessel.Visitors.Count(other => other != item
                && side * (other.Parent!.ToScene(other.Rest).X - vessel.Lip.X) is > 0 and < 500);
        }

        /// <summary>From which side something came: -1 for the left, 1 for the right.</summary>
        internal int SideOf(Thing item) => item.CameTo(vessel);
    }

    extension(Thing item)
    {
        /// <summary>Whoever would have it before his face while it is tipped here leans aside.</summary>
        /// <param name="side">On which side of that place it is held.</param>
        internal void Shoo(Vector2 place, int side)
        {
            const float chin = 40, near = 240, far = 460, seconds = 1.8f;
            var half = item.Extent * item.ScaleInScene;
            var middle = place + new Vector2(0.65f * side * half.X, half.X / 2);
            if (item.Scene is not Game game || middle.Y + half.Y < chin) return;
            foreach (var friend in new[] { game.Pipkin, game.Guest })
                if (friend.IsShown && MathF.Abs(friend.Place.X - middle.X) < near) friend.Dodge(friend.Place.X < middle.X ? -far : far, seconds);
        }

        /// <summary>On which side of something it is held when it is tipped: what has a handle is never emptied over it.</summary>
        internal int TippedFrom(Thing at) => item is Vessel { Ware.Handle: not 0 and var handle } ? handle : item.CameTo(at);

        /// <summary>So long it goes on, but it makes haste when the child has brought the next one.</summary>
        async Task Gives(Thing into, float seconds)
        {
            const float least = 0.2f;
            var begun = item.Scene.Clock.Now;
            await After(least);
            await Until(() => item.Scene.Clock.Now - begun >= seconds || item.IsFollowed(into));
        }

        /// <summary>The child has already brought something else there.</summary>
        internal bool IsFollowed(Thing to) => to.Visitors.LastOrDefault() is { } last && last != item;

        int CameTo(Thing at) => item.Home is { } home && home.Parent.ToScene(home.Position).X < at.Place.X ? -1 : 1;
    }
}
