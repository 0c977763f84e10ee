namespace Pipkin.Kit;

/// <summary>What runs or falls out of a thing when it is tipped.</summary>
public abstract record Flow(Sound Sound);
/// <summary>A stream that can be seen from mouth to bowl, and how it splashes there.</summary>
public sealed record Liquid(Picture Stream, Picture? Splash = null) : Flow(Effects.PourWater);
/// <summary>Grains that fall one by one.</summary>
public sealed record Powder(Picture Grains) : Flow(Effects.Sprinkle);

/// <summary>How things get from their packets and bottles into a vessel. The child has carried them there; the rest happens by itself.</summary>
public static class Pouring
{
    extension(Thing item)
    {
        /// <summary>Tips it until it has given what it holds, and stands it upright again.</summary>
        public async Task PourInto(Vessel bowl, Flow flow, Content? content = null, float seconds = 2)
        {
            var side = item.Home is { } home && home.Parent.ToScene(home.Position).X < bowl.Place.X ? -1 : 1;
            // A bottle runs from within its neck, a bowl over its rim.
            var (mouth, tilt) = item is Vessel ? (item.Extent * new Vector2(-0.85f * side, 0.6f), 65 * side) : (new(0, 0.74f * item.Extent.Y), 105 * side);
            var lip = bowl.ToScene(bowl.Middle.X, bowl.Extent.Y) + new Vector2(0, 65);
            await item.Reach(lip, with: mouth, turn: tilt, seconds: 0.6f);
            bowl.Scene.Speaker.Play(flow.Sound);
            (item as Vessel)?.RunOut(-side, seconds + 0.3f);
            await Run(flow, item.ToScene(mouth), bowl, content, seconds);
            await item.TurnTo(0, 0.4f);
        }

        /// <summary>Shakes it upside down over a vessel.</summary>
        public async Task ShakeInto(Vessel bowl, Picture grains, Content? content = null, int times = 4)
        {
            var over = bowl.ToScene(0, bowl.Extent.Y * 0.55f) + new Vector2(60, 90 + item.Extent.Y);
            await item.MoveToPlace(over, 0.4f);
            await item.TurnTo(160, 0.4f);
            var fall = new Particles(bowl.Scene, Falling(grains), order: Layers.Controls - 2);
            if (content is not null) Alongside(content.Rise(0.3f * times));
            for (var i = 1; i <= times; i++)
            {
                await item.MoveToPlace(over + new Vector2(0, 40), 0.18f);
                await item.MoveToPlace(over, 0.1f);
                bowl.Scene.Speaker.Play(Effects.ShakeSalt);
                fall.Position = item.ToScene(0, item.Extent.Y);
                fall.Burst(5);
            }
            await item.TurnTo(0, 0.4f);
            fall.Remove();
        }
    }

    static async Task Run(Flow flow, Vector2 mouth, Vessel bowl, Content? content, float seconds)
    {
        if (flow is Powder powder)
        {
            var grains = new Particles(bowl.Scene, Falling(powder.Grains), mouth.X, mouth.Y, Layers.Controls - 2) { Flows = true };
            if (content is not null) Alongside(content.Rise(seconds));
            await After(seconds);
            grains.Flows = false;
            await After(0.4f);
            grains.Remove();
            return;
        }
        var stream = new Trickle(bowl.Inside, (Liquid)flow, bowl.Inside.ToLocal(mouth), () => content?.Surface ?? bowl.Middle.Y);
        await Until(() => stream.HasLanded);
        if (content is not null) Alongside(content.Rise(seconds));
        await After(seconds);
        stream.Runs = false;
        await Until(() => stream.IsOver);
        stream.Remove();
    }

    static Spray Falling(Picture grains) => new(grains)
    {
        Width = (64, 64), Life = (0.3f, 0.4f), Speed = (60, 160), Direction = -90, Spread = 40, Gravity = 1500, Spin = 90, Area = new(18, 6), Rate = 32,
    };
}
