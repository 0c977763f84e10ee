namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Four sauces, one over the other. Each bottle is drawn to and fro over the sandwich, and drips where it goes.</summary>
sealed class Saucing(SandwichGame game) : Panel<SandwichGame>(game)
{
    protected override async Task Steps()
    {
        Item[] bottles = [.. Sauce.Savoury.Select((sauce, i) => new Item(this, sauce.Bottle, i < 2 ? -740 + 210 * i : 110 + 210 * i, i is 1 or 2 ? -200 : -290, 150))];
        ComeLater(bottles);
        Serve(0, -340);
        var above = new Around(Game.Sandwich, Game.Sandwich.High + 190, new(280, 210), order: -1);     // from there it falls onto all of them
        await Enter(bottles);
        await Each(bottles, left => OneOf(left).ShakenOver(above, Drop, Effects.SqueezeBottle).Saying(Voices.Sauce).ShownAtOnce(), async bottle =>
        {
            var sauce = Of(bottle);
            Alongside(Game.Ladybird.GetDot(bottle.Place, sauce));
            bottle.Leave();
            await Game.Sandwich.Take(Mains.LayerSauce.Recoloured(Palette.Red, sauce.Colour), 0.04f, Run);
        }, inTurn: true);
        above.Remove();
        await Next(Game.Sandwich);

        Sauce Of(Item bottle) => Sauce.Savoury[Array.IndexOf(bottles, bottle)];
        Picture Drop(Item bottle) => Interface.JuiceDrop.Recoloured(Palette.Berry, Of(bottle).Colour);

        async Task Run(Image layer)
        {
            layer.Position -= new Vector2(0, 0.1f * Game.Sandwich.Width);          // it lies on what is below, and only its drips hang over that
            (layer.IsVisible, layer.Fill, layer.FillFrom) = (true, 0, FillFrom.Top);
            await layer.FillTo(1, 0.3f);
        }
    }
}
