namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A slice on the rim, a straw, and something on top.</summary>
sealed class Garnishing : Panel
{
    readonly JuiceGame Bar;
    readonly Layer Slice, Straw, Top;
    readonly Tabs Tabs;

    public Garnishing(JuiceGame game) : base(game)
    {
        Bar = game;
        var (half, high) = (game.Glass.Extent.X, game.Glass.Extent.Y);
        Straw = new(game.Glass, -0.25f * half, 0.36f * high, 2.1f * high, order: -1);       // it reaches down to the last drop
        Top = new(new Afloat(game.Glass, 0.3f * half, order: -1), 0, 0.55f * high, 0.95f * high);
        Slice = new(game.Glass, -0.92f * half, 0.72f * high, 0.95f * half, order: 3);
        Tabs = new(this, game.Stand) { Goal = game.Glass };
        var (slices, straws, tops) = game.Garnish;
        Tabs.Add(slices[0], slices, Hang);
        Tabs.Add(straws[0], straws, choice => choice.FlyTo(Straw));
        Tabs.Add(tops[0], tops, choice => choice.FlyTo(Top));
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -600, guest: 600);
        Bar.Glass.PutOn(this, 0, -420 + 1.75f * Bar.Glass.Extent.Y);
        Bar.Glass.Scale = new(1.75f);
        await Tabs.Decorate(kinds: 3);
        await Next(withCamera: true);
    }

    async Task Hang(TrayChoice choice)
    {
        await choice.FlyTo(Slice);
        Bar.Show(choice.Picture);
    }
}
