namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A slice on the rim, a straw, and something on top.</summary>
sealed class Garnishing(JuiceGame game) : Panel<JuiceGame>(game)
{
    protected override async Task Steps()
    {
        var glass = Game.Glass;
        var (half, high) = (glass.Extent.X, glass.Extent.Y);
        var straw = new Layer(glass, -0.2f * half, 0.33f * high, 2.14f * high, order: -1) { Turn = 5 };     // it reaches down to the last drop
        var top = new Layer(new Afloat(glass, 0.3f * half, order: -1), 0, 0.7f * high, 0.8f * high);
        var slice = new Layer(glass, -0.92f * half, 0.72f * high, 0.95f * half, order: 3);
        var tabs = new Tabs(this, Game.Stand) { Goal = glass };
        var (slices, straws, tops) = Game.Garnish;
        Offer(slices, slice, Trimming.Slice);
        Offer(straws, straw, Trimming.Straw);
        Offer(tops, top, Trimming.Top);
        Stand(pipkin: -600, guest: 600);
        glass.PutOn(this, 0, -420 + 1.75f * high);
        glass.Scale = new(1.75f);
        await tabs.Decorate(kinds: 3);
        await Next(withCamera: true);

        void Offer(Picture[] choices, Layer layer, Trimming kind) => tabs.Add(choices[0], choices, async choice =>
        {
            await choice.FlyTo(layer);
            Game.Show(choice.Picture, kind);
        });
    }
}
