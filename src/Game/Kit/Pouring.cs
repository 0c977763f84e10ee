namespace Pipkin.Kit;

/// <summary>What runs or falls out of a thing when it is tipped.</summary>
public abstract record Flow(Sound Sound);
/// <summary>A stream that can be seen from mouth to bowl.</summary>
public sealed record Liquid(Picture Stream) : Flow(Effects.PourWater);
/// <summary>Grains that fall one by one.</summary>
public sealed record Powder(Picture Grains) : Flow(Effects.Sprinkle);

/// <summary>How things get from their packets and bottles into a vessel. The child has carried them there; the rest happens by itself.</summary>
public static class Pouring
{
    const float StreamWidth = 46;

    extension(Image item)
    {
        /// <summary>Tips it until it has given what it holds, and stands it upright again.</summary>
        public async Task PourInto(Vessel bowl, Flow flow, Content? content = null, float seconds = 2)
        {
            var side = item.Home is { } home && home.Parent.ToScene(home.Position).X < bowl.Place.X ? -1 : 1;
            var over = bowl.ToScene(0, bowl.Extent.Y * 0.55f);
            await item.MoveToPlace(over + new Vector2(side * (item.Height / 2 + 20), 130 + item.Width / 2), 0.4f);
            await item.TurnTo(side * 105, 0.4f);
            bowl.Scene.Speaker.Play(flow.Sound);
            Alongside(content?.Rise(seconds) ?? Task.CompletedTask);
            await Run(flow, item.ToScene(0, item.Height / 2 - 12), bowl, seconds);
            await item.TurnTo(0, 0.4f);
        }

        /// <summary>Shakes it upside down over a vessel.</summary>
        public async Task ShakeInto(Vessel bowl, Picture grains, Content? content = null, int times = 4)
        {
            var over = bowl.ToScene(0, bowl.Extent.Y * 0.55f) + new Vector2(60, 90 + item.Height / 2);
            await item.MoveToPlace(over, 0.4f);
            await item.TurnTo(160, 0.4f);
            var fall = new Particles(bowl.Scene, Falling(grains), order: Layers.Controls - 2);
            for (var i = 1; i <= times; i++)
            {
                await item.MoveToPlace(over + new Vector2(0, 40), 0.18f);
                await item.MoveToPlace(over, 0.1f);
                bowl.Scene.Speaker.Play(Effects.ShakeSalt);
                fall.Position = item.ToScene(0, item.Height / 2);
                fall.Burst(5);
                if (content is not null) Alongside(content.Rise(0.3f));
            }
            await item.TurnTo(0, 0.4f);
            fall.Remove();
        }
    }

    static async Task Run(Flow flow, Vector2 mouth, Vessel bowl, float seconds)
    {
        var ground = bowl.ToScene(0, -bowl.Extent.Y * 0.1f).Y;
        if (flow is Powder powder)
        {
            var grains = new Particles(bowl.Scene, Falling(powder.Grains), mouth.X, mouth.Y, Layers.Controls - 2) { Flows = true };
            await After(seconds);
            grains.Flows = false;
            await After(0.4f);
            grains.Remove();
            return;
        }
        // The stream ends behind the bowl's front: it is drawn inside.
        var height = mouth.Y - ground;
        var stream = new Image(bowl.Inside, ((Liquid)flow).Stream, width: StreamWidth, order: 50) { Fill = 0, FillFrom = FillFrom.Top, LetsPressesThrough = true };
        stream.Position = bowl.Inside.ToLocal(new(mouth.X, mouth.Y - height / 2));
        stream.Scale = new(1, height / stream.Height);
        await stream.FillTo(1, 0.2f, ease: Ease.In);
        await After(seconds);
        stream.FillFrom = FillFrom.Bottom;
        await stream.FillTo(0, 0.2f, ease: Ease.In);
        stream.Remove();
    }

    static Spray Falling(Picture grains) => new(grains)
    {
        Width = (64, 64), Life = (0.35f, 0.45f), Speed = (60, 160), Direction = -90, Spread = 40, Gravity = 1500, Spin = 90, Area = new(18, 6), Rate = 32,
    };
}
