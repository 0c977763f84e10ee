namespace Pipkin.Games.PizzaPasta;

/// <summary>A bowl full of slices, which is tipped out over a pizza.</summary>
sealed class ToppingBowl : Vessel
{
    public ToppingBowl(Panel panel, Picture slice, Sound words, float x, float y) : base(panel, Ware.SmallBowlWhite, x, y, 290, order: 3)
    {
        (Slice, Words) = (slice, words);
        Heap(slice.Heaped(), 0.8f).Stand();
    }

    public Picture Slice { get; }
    public Sound Words { get; }

    /// <summary>Three pieces fall out where the child has brought it, and it leaves.</summary>
    public async Task TipOver(PizzaPie pie)
    {
        var goal = pie.Base.NearestPlace(Scene.Loop.Pointer.Place, inside: 60);
        await this.Reach(goal + new Vector2(0, 210), Vector2.Zero, Home!.Value.Position.X < 0 ? -70 : 70);
        RunOut(1, 0.6f);
        for (var i = 0; i < 3; i++)
        {
            Alongside(pie.Catch(Slice, Place, goal));
            await After(0.12f);
        }
        await After(0.4f);
        (Scene as Game)!.Celebration.Burst(pie.Place);
        TurnTo(0, 0.2f);
        this.Leave();
    }
}
