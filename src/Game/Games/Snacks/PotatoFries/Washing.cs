namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Three potatoes are scrubbed in the sink.</summary>
sealed class Washing(PotatoFriesGame game) : Panel<PotatoFriesGame>(game)
{
    protected override async Task Steps()
    {
        var sink = new Sink(this, -60, -130);
        var plate = new PotatoPlate(this, Vessels.PlateBlue, -690, Vegetables.PotatoDirty, Vegetables.Potato);
        var bowl = new Vessel(this, Ware.BowlRed, 650, -200, 420);
        var brush = new Tool(this, Craft.Scrubbing, 400, -160);
        ComeLater(plate, bowl, brush);
        Stand(pipkin: -560);
        Game.Guest.Position = new(560, 150);
        Alongside(Game.Guest.Enter());
        await plate.Enter();
        await sink.FilledUp();
        for (var dirty = plate.Potatoes.ToList(); dirty.Count > 0;)
        {
            var potato = await sink.Washes(dirty, brush);
            dirty.Remove(potato);
            if (!bowl.IsVisible) await bowl.Enter();
            await bowl.Takes(potato, Voices.PutItIn);
            Cheer(bowl);
        }
        await Next();
    }
}
