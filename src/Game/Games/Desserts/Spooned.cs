namespace Pipkin.Games.Desserts;

/// <summary>Its packet waits beside the vessel, while a spoon carries over two heaps.</summary>
sealed record Spooned(Picture Full, Picture Grains) : Flow
{
    const int Spoonfuls = 2;

    internal override async Task Run(Image item, Vessel into, Content content)
    {
        var side = into.Place.X < -200 ? 1 : -1;     // where there is room
        var beside = new Vector2(into.Place.X + side * (into.Extent.X * into.ScaleInScene.X + item.Extent.X + 20), item.Home?.Position.Y ?? into.Place.Y);
        Alongside(item.TurnTo(0, 0.3f));
        await item.MoveToPlace(beside, 0.3f);
        var spoon = new Spoon(item.Parent!, Vessels.TableSpoon, Full, beside.X, beside.Y + item.Extent.Y, 110) { Sound = Effects.Sprinkle, Powder = new(Grains) };
        for (var spoonful = 1; spoonful <= Spoonfuls; spoonful++)
        {
            await spoon.Dip(item);
            await spoon.Empty(into, () => content.Rise(0.4f, to: spoonful / (float)Spoonfuls));
        }
        await spoon.FadeTo(0, 0.2f);
        spoon.Remove();
    }
}
