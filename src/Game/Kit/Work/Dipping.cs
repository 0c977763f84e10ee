namespace Pipkin.Kit;

/// <summary>Food that gets its coat in a bowl.</summary>
public static class Dipping
{
    extension(Food food)
    {
        /// <summary>Glug: it sinks, and comes up in a thick, dripping coat.</summary>
        public async Task DipInto(Vessel bowl, Picture coated, Picture drop, float seconds = 1)
        {
            var (parent, order, over) = (food.Parent!, food.Order, bowl.Middle + new Vector2(0, 0.9f * bowl.Extent.Y));
            await food.MoveToPlace(bowl.ToScene(over), 0.2f);
            food.PutOn(bowl.Inside);
            food.Order = Layers.Above;
            bowl.Play(Effects.Gulp);
            await food.MoveTo(bowl.Middle - new Vector2(0, 0.75f * food.Height), 0.3f * seconds, ease: Ease.In);
            bowl.Squash();
            food.Picture = coated;
            await After(0.2f * seconds);
            await food.MoveTo(over, 0.5f * seconds);
            var drips = new Particles(food, Sprays.Dripping(drop), y: -food.Extent.Y) { Flows = true };
            food.PutOn(parent);
            (food.Order, food.IsOnTop) = (order, true);
            Alongside(Dry(drips));
        }
    }

    static async Task Dry(Particles drips)
    {
        try
        {
            await After(1.5f);
            drips.Flows = false;
            await After(1);
        }
        finally { drips.Remove(); }                  // the child may be at the next table by then
    }
}
