namespace Pipkin.Kit;

/// <summary>"Take me": what the child may take off a shelf or throw away rocks until it does.</summary>
static class Rocks
{
    const float Most = 3, Pace = 3.4f;               // degrees

    extension(Thing thing)
    {
        /// <summary>How it leans now, each in its own time.</summary>
        public float Rocking => Most * MathF.Sin(Pace * thing.Scene.Clock.Now + thing.Position.X);
    }
}
