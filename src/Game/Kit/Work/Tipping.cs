namespace Pipkin.Kit;

/// <summary>How solid things get out of a bowl or basket, or off a plate.</summary>
public static class Tipping
{
    const int Count = 7;
    const float Pause = 0.08f;

    extension(Thing item)
    {
        /// <summary>
        /// Tips over, away from its handle, and pieces tumble out one by one, each its own way, until this heap lies there: on a dish or in a
        /// vessel. Once the first is on its way, the child may take the next thing.
        /// </summary>
        public async Task TipOnto(Thing heap, params Picture[] pieces)
        {
            var side = item.TippedFrom(heap);
            var lip = heap.Place + new Vector2(side * 30, 180);
            if (heap is Content { Vessel: var vessel }) (side, lip) = vessel.RoomFor(item);
            item.Shoo(lip, side);
            await item.Reach(lip, with: item.FullScale * item.Extent * new Vector2(-0.8f * side, 0.4f), turn: 60 * side);
            (item as Vessel)?.RunOut(-side, Count * Pause);
            Alongside(Grow(heap, Count * Pause));
            Alongside(item.LetTumble(heap, pieces, lip));
            await After(2 * Pause);
        }

        async Task LetTumble(Thing heap, Picture[] pieces, Vector2 lip)
        {
            using var errand = new Errand(item, heap);
            var (ground, random) = (heap.Parent!, heap.Scene.Loop.Random);
            for (var i = 0; i < Count; i++)
            {
                var piece = new Image(ground, pieces[i % pieces.Length], width: 0.5f * heap.Extent.X, order: 50) { Position = ground.ToLocal(lip), Turn = random.Next(360) };
                Alongside(Tumble(piece, heap.Rest + new Vector2((random.NextSingle() - 0.5f) * heap.Extent.X, 0)));
                await After(heap is Content { Vessel: var vessel } && item.IsFollowed(vessel) ? Pause / 3 : Pause);
            }
            await item.TurnTo(0, 0.25f).Yields();
        }
    }

    static async Task Grow(Thing heap, float seconds)
    {
        if (heap is Content content) { await content.Rise(seconds); return; }
        (heap.IsVisible, heap.Scale) = (true, new(0.3f));
        await heap.ScaleTo(1, seconds);
    }

    static async Task Tumble(Image piece, Vector2 to)
    {
        var random = piece.Scene.Loop.Random;
        try
        {
            await piece.JumpTo(to, 30, 0.45f, turn: piece.Turn + random.Next(-200, 200));
            piece.Play(Effects.DropSoft, speed: 0.9f + 0.3f * random.NextSingle());
            piece.FadeTo(0, 0.3f, delay: 0.1f);
            await piece.Squash(0.3f);
        }
        finally { piece.Remove(); }
    }
}
