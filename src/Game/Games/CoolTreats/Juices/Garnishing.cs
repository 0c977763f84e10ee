namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Crabs march along the sand with slices, straws and umbrellas over their heads, and the child takes these out of their claws.</summary>
sealed class Garnishing(FruitJuiceGame game) : Dressing<FruitJuiceGame>(game)
{
    static readonly (Trimming Kind, Picture Look)[] loads =
    [
        (Trimming.Slice, Sweets.PineappleSlice), (Trimming.Straw, Vessels.Straw), (Trimming.Top, Sweets.PaperUmbrellaPink), (Trimming.Slice, Sweets.OrangeSlice),
        (Trimming.Straw, Vessels.StrawTeal), (Trimming.Top, Sweets.PaperUmbrellaTeal), (Trimming.Slice, Sweets.LemonSlice),
        (Trimming.Straw, Vessels.Straw.Recoloured(Palette.Coral, Palette.Plum)), (Trimming.Top, Sweets.PaperUmbrellaOrange), (Trimming.Slice, Sweets.KiwiSlice),
    ];

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        foreach (var (i, (kind, look)) in loads.Index())
        {
            var room = kind == Trimming.Straw ? 215 : 155;
            Trinkets.Add(new(new Crab(this, i, loads.Length), look, 0, 20 + room / 2, room, Game.Finery[kind], () => Game.Show(look, kind)));
        }
        Stand(pipkin: -480, guest: -120);
        Game.Present(this, 2.35f, x: 410);
        await Dress(Game.Glass, static _ => true);
    }

    /// <summary>Its crab throws it.</summary>
    protected override Task Carry(Trinket trinket, Vector2 place)
    {
        Play(Effects.Boing);
        return trinket.JumpTo(place, 220, 0.45f);
    }
}
