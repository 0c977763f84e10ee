namespace Pipkin.Kit;

/// <summary>A star that flies round what is finished.</summary>
public static class Circling
{
    const int Laps = 3, Corners = 16, Rings = 8;

    extension(Thing dish)
    {
        /// <summary>It winds its way up, lap by lap, and rings higher and higher.</summary>
        /// <param name="from">How far from the middle it begins, and how far it ends.</param>
        public async Task CircledByStar(float from, float to, float high)
        {
            var star = new Image(dish, Interface.StarYellow, -from, 40, 70) { LetsPressesThrough = true };
            var trail = new Particles(dish, Sprays.Touch, order: 29);
            try
            {
                dish.Play(Effects.Whee);
                for (var i = 1; i <= Laps * Corners; i++)
                {
                    var (up, angle) = (i / (float)(Laps * Corners), 2 * MathF.PI * i / Corners);
                    star.Order = MathF.Sin(angle) > 0 ? 30 : -1;             // in front of it, and behind
                    var place = new Vector2(-MathF.Cos(angle) * float.Lerp(from, to, up), 40 + high * up - MathF.Sin(angle) * 60);
                    await star.MoveTo(place, 1f / Corners, ease: Ease.Linear);
                    trail.Burst(2, star.Position);
                    if (i % Rings == 0) dish.Scene.PlayNote(Effects.Chime, i / Rings);
                }
                (dish.Scene as Game)?.Celebration.Burst(star.Place);
            }
            finally { star.Remove(); }                   // also if the child leads on meanwhile
        }
    }
}
