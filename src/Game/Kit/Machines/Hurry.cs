namespace Pipkin.Kit;

/// <summary>Who can't wait gives what is working a push, and then time runs faster.</summary>
static class Hurry
{
    extension(Thing thing)
    {
        /// <param name="push">What is seen of it, and for how long it helps.</param>
        public async Task Push(Func<Task> push)
        {
            thing.Scene.Clock.Rate = 2;
            try { await push(); }
            finally { thing.Scene.Clock.Rate = 1; }
        }
    }
}
