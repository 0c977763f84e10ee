namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Three potatoes are scrubbed in the sink.</summary>
sealed class Washing : Panel
{
    readonly Sink Sink;
    readonly PotatoPlate Plate;
    readonly Vessel Bowl;
    readonly Tool Brush;

    public Washing(PotatoFriesGame game) : base(game)
    {
        Sink = new(this, -60, -130);
        Plate = new(this, Vessels.PlateBlue, -690, Vegetables.PotatoDirty, Vegetables.Potato);
        Bowl = new(this, Ware.BowlRed, 650, -200, 420);
        Brush = new(this, Craft.Scrubbing, 400, -160);
        ComeLater(Plate, Bowl, Brush);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560);
        Game.Guest.Position = new(560, 150);
        Alongside(Game.Guest.Enter());
        await Plate.Enter();
        await Sink.FilledUp();
        for (var dirty = Plate.Potatoes.ToList(); dirty.Count > 0;)
        {
            var potato = await Sink.Washes(dirty, Brush);
            dirty.Remove(potato);
            if (!Bowl.IsVisible) await Bowl.Enter();
            await Bowl.Takes(potato, Voices.PutItIn);
            Cheer(Bowl);
        }
        await Next();
    }
}
