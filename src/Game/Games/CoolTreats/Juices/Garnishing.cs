namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Gulls fly by with slices, straws and umbrellas, and the child takes these out of their feet.</summary>
sealed class Garnishing(FruitJuiceGame game) : Dressing<FruitJuiceGame>(game)
{
    static readonly (Trimming Kind, Picture Look)[] loads =
    [
        (Trimming.Slice, Sweets.PineappleSlice), (Trimming.Straw, Vessels.Straw), (Trimming.Top, Sweets.PaperUmbrellaPink), (Trimming.Slice, Sweets.OrangeSlice),
        (Trimming.Straw, Vessels.StrawTeal), (Trimming.Top, Sweets.PaperUmbrellaTeal), (Trimming.Slice, Sweets.LemonSlice),
        (Trimming.Straw, Vessels.Straw.Recoloured(Palette.Coral, Palette.Plum)), (Trimming.Top, Sweets.PaperUmbrellaOrange), (Trimming.Slice, Sweets.KiwiSlice),
    ];

    protected override async Task Steps()
    {
        foreach (var (i, (kind, look)) in loads.Index())
        {
            var room = kind == Trimming.Straw ? 215 : 155;
            Trinkets.Add(new(new Gull(this, i, loads.Length), look, 0, -35 - room / 2, room, Game.Finery[kind], () => Game.Show(look, kind)));
        }
        Stand(pipkin: -640, guest: 660);
        Game.Present(this);
        await Dress(Game.Glass, static _ => true);
    }

    /// <summary>Its gull dives with it.</summary>
    protected override Task Carry(Trinket trinket, Vector2 place)
    {
        Play(Effects.Squeak);
        return trinket.RideTo(place, Pictures.Gull, Gull.Wide / Game.Glass.Scale.X, above: 0.5f * trinket.Height, high: 30, seconds: 0.5f);
    }
}
