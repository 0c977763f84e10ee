namespace Pipkin.Games.Desserts;

/// <summary>How a party hat goes, or a candle.</summary>
static class Popping
{
    extension(Image thing)
    {
        /// <summary>High up in the air, and gone.</summary>
        public void PopOff()
        {
            thing.PutOn(thing.Scene);
            thing.Order = Layers.Controls - 1;
            thing.Play(Effects.Pop);
            thing.TurnTo(400, 0.8f);
            thing.FadeTo(0, 0.25f, delay: 0.6f);
            thing.JumpTo(thing.Position + new Vector2(150, -60), 330, 0.85f);
        }
    }
}
