namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Four sauces, one over the other.</summary>
sealed class Saucing(SandwichGame game) : Panel<SandwichGame>(game)
{
    protected override async Task Steps()
    {
        Item[] bottles = [.. Sauce.Savoury.Select((sauce, i) => new Item(this, sauce.Bottle, i < 2 ? -740 + 210 * i : 110 + 210 * i, i is 1 or 2 ? -200 : -290, 150))];
        ComeLater(bottles);
        Serve(0, -340);
        await Enter(bottles);
        await Each(bottles, left => OneOf(left).DroppedOn(Game.Sandwich).Saying(Voices.Sauce).Quietly(left.Count < bottles.Length), async bottle =>
        {
            var sauce = Sauce.Savoury[Array.IndexOf(bottles, bottle)];
            await Game.Sandwich.Take(Mains.LayerSauce.Recoloured(Palette.Red, sauce.Colour), 0.05f, layer => bottle.PourOnto(layer, sauce.Liquid, seconds: 0.7f));
            Alongside(Game.Ladybird.GetDot(bottle.Place, sauce));
            bottle.Leave();
        }, inTurn: true);
        await Next(Game.Sandwich);
    }
}
