namespace Pipkin.Games.Desserts.Cake;

/// <summary>Held over the bowl, it gives two drops.</summary>
sealed record Dripping : Flow
{
    const int Drops = 2;

    internal override async Task Run(Image item, Vessel into, Content content)
    {
        using var errand = new Errand(item, into);
        var over = into.ToScene(content.Position.X, into.Extent.Y) + new Vector2(0, 1.3f * item.Height);
        item.TurnTo(150, 0.4f);
        await item.MoveToPlace(over, 0.4f);
        for (var number = 1; number <= Drops; number++)
        {
            var drop = new Image(into.Scene, Interface.OilDrop, over.X, over.Y - 0.55f * item.Height, 48, Layers.Controls - 2) { Scale = Vector2.Zero };
            await drop.ScaleTo(1, 0.2f);
            await drop.MoveToPlace(content.Place, 0.25f, ease: Ease.In).AndGone();
            into.Play(Effects.Bubble);
            Alongside(content.Rise(0.3f, to: number / (float)Drops));
        }
        await item.TurnTo(0, 0.25f);
    }
}
