namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A tall glass of water, and the fruit that has splashed into it.</summary>
sealed class Glass : Vessel
{
    const float Wide = 330, Fruit = 118;
    static readonly Vector2[] places = [new(-52, -130), new(52, -134), new(-58, -40), new(54, -46), new(-56, 50), new(56, 44), new(0, 122)];
    readonly List<Image> pile = [];
    readonly Particles drops;

    public Glass(Thing dish, float x, float y) : base(dish, Ware.Glass, x, y, Wide, order: 2)
    {
        Holds(Palette.Sky).StandAt(0.55f);
        drops = new(this, Sprays.Spatter(Interface.WaterDrop), y: 100, order: 3);
    }

    public bool IsFull => pile.Count == places.Length;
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
        Alongside(fruit.TurnTo(0, 0.2f));
        await fruit.MoveTo(place, 0.18f, ease: Ease.In);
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
        return last;
    }
}
