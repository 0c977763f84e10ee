namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A tall glass of water, and the fruit that has splashed into it.</summary>
sealed class Glass : Vessel
{
    const float Wide = 330, Fruit = 118;
    static readonly Vector2[] places = [new(-52, -130), new(52, -134), new(-58, -40), new(54, -46), new(-56, 50), new(56, 44), new(0, 122)];
    readonly List<Image> pile = [];
    readonly Content water;
    readonly Particles drops;

    public Glass(Thing dish, float x, float y) : base(dish, Ware.Glass, x, y, Wide, order: 2)
    {
        water = Holds(Palette.Sky);
        Settle();
        drops = new(this, Sprays.Spatter(Interface.WaterDrop), y: 100, order: 3);
    }

    public static int Room => places.Length;
    public bool IsFull => pile.Count == Room;
    public bool IsEmpty => pile.Count == 0;

    /// <summary>Splash, and the whole pile hops.</summary>
    public async Task Catch(Image fruit)
    {
        var place = places[pile.Count];
        pile.Add(fruit);
        fruit.PutOn(Inside);
        fruit.Order = 20 + pile.Count;
        fruit.IsOnTop = false;
        Scene.Speaker.Play(Effects.Splash);
        drops.Burst(22);
        Settle();
        Alongside(fruit.TurnTo(0, 0.2f));
        Alongside(fruit.MoveTo(place, 0.18f, ease: Ease.In));
        await After(0.18f);
        for (var i = 0; i < pile.Count; i++)
        {
            Alongside(pile[i].Hop(26 + 8 * i, 0.4f));
            await After(0.03f);
        }
        Scene.Speaker.Play(Effects.Correct);
    }

    /// <summary>The last one comes out again.</summary>
    public Image GiveBack()
    {
        var last = pile[^1];
        pile.Remove(last);
        Settle();
        return last;
    }

    // What sinks lifts the water.
    void Settle() => water.StandAt(0.5f + 0.06f * pile.Count);
}
