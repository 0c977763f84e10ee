namespace Pipkin.Kit;

/// <summary>A piece of something, with all that lies on it.</summary>
static class Snippet
{
    extension(Thing whole)
    {
        /// <summary>All that is seen of it in one picture, so wide and high round its middle.</summary>
        /// <param name="parts">Or only what is seen of these.</param>
        public Picture Portrait(float size, IEnumerable<Thing>? parts = null) => new Collage($"portrait of {whole.Name}", new(size),
            [.. (parts ?? [whole]).SelectMany(static part => part.AllVisible()).OfType<Image>().Where(static part => part is not Shadow)
                .Select(part => (part.Picture, whole.ToLocal(part.Place).X, whole.ToLocal(part.Place).Y, part.Width * part.ScaleInScene.X / whole.ScaleInScene.X))]);

        /// <summary>Copies what is seen of it within a rectangle round this place of it.</summary>
        public Crop Cut(Thing onto, Vector2 middle, Vector2 size)
        {
            var piece = new Crop(onto, 0, 0, size.X, size.Y);
            foreach (var part in whole.Children.OfType<Image>().Where(static part => part is { IsVisible: true, Opacity: > 0.02f } and not Shadow))
                _ = new Image(piece, part.Picture, part.Position.X - middle.X, part.Position.Y - middle.Y, part.Width, part.Order) { Turn = part.Turn, Scale = part.Scale };
            foreach (var part in whole.Children) (part as IDrawn)?.CopyTo(piece, part.Position - middle);
            return piece;
        }
    }
}
