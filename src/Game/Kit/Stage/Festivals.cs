/*
 * Fills the sky behind a party with moving pictures, each show hung on the Thing it is given. The
 * sun, the spotlights and the fireworks loop without an end of their own, so code awaiting them
 * gets no further. Rising and Falling instead return a function that starts a stream once it is
 * given a sky, and whose task is complete at once.
 */
namespace Pipkin.Kit;

/// <summary>How rooms celebrate, in the sky behind the friends, until they leave.</summary>
static class Festivals
{
    const float Top = 297, Side = 900;               // of the sky, from its middle

    /// <summary>The sun turns.</summary>
    public static async Task Sun(Thing sky)
    {
        var rays = new Rays(sky, 0, 60 - sky.Position.Y, 1900) { Opacity = 0 };
        // The fade is started but not awaited, so the rays brighten while they turn. Linear easing
        // keeps the speed even where one half turn meets the next.
        for (rays.FadeTo(0.6f); ;) await rays.TurnTo(rays.Turn + 180, 9, ease: Ease.Linear);
    }

    /// <summary>Spotlights look for somebody, as on a stage.</summary>
    public static Task Spotlights(Thing sky) => InARow([-780, -260, 260, 780], 0.4f, async x =>
    {
        var light = new Rays(sky, x, Top + 60, 1700, count: 1, breadth: 17) { Opacity = 0, Turn = x / 30 };
        light.FadeTo(0.9f);
        // Each light swings 16 to either side of its own lean, outwards first: at x = -780 it
        // leans -26, and goes to -42, then -10.
        for (var side = MathF.Sign(x); ; side = -side) await light.TurnTo(x / 30 + 16 * side, 1.7f);
    });

    /// <summary>One colour bursts after the other.</summary>
    public static async Task Fireworks(Thing sky)
    {
        Picture[] colours = [Interface.StarYellow, Interface.StarPink, Interface.StarBlue];
        var stars = new Particles(sky, new(colours) { Width = (74, 24), Life = (0.9f, 1.3f), Speed = (360, 430), Gravity = 120, Spin = 120, Ring = 30 });
        var random = sky.Scene.Loop.Random;
        for (var shot = 0; ; shot++)
        {
            // Across the full width, but only from 29.7 to 237.6 in height.
            var place = new Vector2((random.NextSingle() * 2 - 1) * Side, Top * (0.1f + 0.7f * random.NextSingle()));
            stars.Burst(14, place, colours[shot % colours.Length]);
            stars.Burst(8, place, Interface.Sparkle);
            await After(0.45f);
        }
    }

    /// <summary>These go up from behind the table.</summary>
    public static Func<Thing, Task> Rising(float width, params Picture[] these) => sky => Fly(sky, new(these)
    {
        Width = (0.8f * width, width), Life = (4, 5), Speed = (110, 200), Spread = 16, Gravity = 0, Spin = 0, IsUpright = true, Area = new(Side, 10), Rate = 2.5f,
    }, y: -sky.Extent.Y - width);

    /// <summary>These come down.</summary>
    public static Func<Thing, Task> Falling(float width, params Picture[] these) => sky => Fly(sky, new(these)
    {
        Width = (width, width), Life = (5, 6), Speed = (90, 150), Direction = -90, Spread = 30, Gravity = 0, Spin = 60, Area = new(Side, 10), Rate = 7,
    }, y: Top + width);

    static Task Fly(Thing sky, Spray these, float y)
    {
        // The particles keep flowing after this returns.
        new Particles(sky, these, y: y).Flows = true;
        return Task.CompletedTask;
    }
}
