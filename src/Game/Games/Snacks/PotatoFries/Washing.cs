namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Three potatoes are scrubbed in the sink.</summary>
sealed class Washing : Panel
{
    readonly Sink Sink;
    readonly Item Crate;
    readonly Vessel Bowl;
    readonly Food[] Potatoes;
    readonly Tool Brush;

    public Washing(PotatoFriesGame game) : base(game)
    {
        Sink = new(this, -60, -130);
        Crate = new(this, Vessels.PlateBlue, -700, -330, 480);
        Potatoes = [.. new[] { -120, 0, 120 }.Select((x, i) =>
            new Food(Crate, Vegetables.PotatoDirty, x, 60 + 20 * (i % 2), PotatoFriesGame.Potato, order: 2 + i) { Looks = [Vegetables.Potato] })];
        Bowl = new(this, Ware.BowlRed, 650, -200, 420);
        Brush = new(this, Craft.Scrubbing, 400, -160);
        ComeLater(Crate, Bowl, Brush);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560);
        Game.Guest.Position = new(560, 150);
        Alongside(Game.Guest.Enter());
        await Crate.Enter();
        await Sink.FilledUp();
        for (var dirty = Potatoes.ToList(); dirty.Count > 0;)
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
