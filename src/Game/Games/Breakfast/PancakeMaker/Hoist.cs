namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>The bowl hangs on one end of the mill's rope, and the panda sits in a sack on the other. The more there is in the bowl, the higher he is.</summary>
sealed class Hoist : Thing
{
    const int Heaviest = 5;
    const float Low = -110, High = 165, Beam = 560;
    static readonly Vector2 hanging = new(20, 0), standing = new(20, -215);
    readonly Vessel bowl;
    readonly Character panda;
    readonly Band[] ropes;
    Spring height = new(Low);
    int load;

    public Hoist(Game game, Vessel bowl) : base(game, order: Layers.Friends - 1)
    {
        (this.bowl, panda, LetsPressesThrough) = (bowl, game.Guest, true);
        ropes = [.. Enumerable.Range(0, 6).Select(_ => new Band(this, Palette.Crust, 20) { LetsPressesThrough = true })];
        (bowl.Position, bowl.HasShadow) = (hanging, false);
    }

    /// <summary>Something more is in the bowl: down it goes, and up he goes.</summary>
    public void Sink()
    {
        var part = ++load / (float)Heaviest;
        height.Aim = float.Lerp(Low, High, part);
        bowl.MoveTo(Vector2.Lerp(hanging, standing, part), 0.5f, ease: Ease.Back);
        Play(load < Heaviest ? Effects.Lever : Effects.Whee);
        panda.OpenMouth(0.3f + 0.2f * load);
        bowl.HasShadow = load == Heaviest;
    }

    protected override void Advance(float seconds)
    {
        height.Pull(70, 7, seconds);
        panda.Aloft = height.Value;
        Hang(0, bowl.Place, 0.46f * bowl.Scale.X * bowl.Width, 100, 330, bowl.IsVisible);
        Hang(3, panda.Place + new Vector2(0, height.Value), 165, -175, 290, panda.IsVisible);
    }

    /// <summary>Two ropes from its rim to a knot, and one from there to the beam.</summary>
    void Hang(int first, Vector2 middle, float half, float rim, float knot, bool isSeen)
    {
        var top = middle + new Vector2(0, knot);
        for (var i = 0; i < 3; i++)
        {
            var rope = ropes[first + i];
            var from = i == 2 ? new(top.X, Beam) : middle + new Vector2((2 * i - 1) * half, rim);
            rope.IsVisible = isSeen;
            rope.Lie(from, (from + top) / 2, top);
        }
    }
}
