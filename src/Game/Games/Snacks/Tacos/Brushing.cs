namespace Pipkin.Games.Snacks.Tacos;

/// <summary>
/// Who wants to eat on has clean teeth, however large he is. It tickles, and friends in that mouth get beards of foam. A lettuce leaf was between two teeth: it is
/// for the toucan.
/// </summary>
sealed class Brushing : Thing
{
    const float Tooth = 112, Tall = 290, Far = 420;
    const int Teeth = 3;                             // on each side of the middle
    readonly TacosGame game;
    readonly Thing palate;
    readonly Character[] friends;
    readonly Image leaf;
    readonly Particles suds;

    public Brushing(TacosGame game, Thing palate, Character[] friends) : base(game, 1100, -500, Layers.Controls - 2)
    {
        (this.game, this.palate, this.friends, LetsPressesThrough) = (game, palate, friends, true);
        for (var i = -Teeth; i <= Teeth; i++)
        {
            var tooth = new Image(palate, Pictures.Tooth, Tooth * i, High(Tooth * i), Tooth + 6, order: -1) { Scale = Vector2.Zero, LetsPressesThrough = true };
            tooth.ScaleTo(1, 0.3f, ease: Ease.Back);
        }
        leaf = new(palate, Vegetables.LettuceLeaf, 0.5f * Tooth, High(0) - 45, 150, order: 1) { LetsPressesThrough = true };
        suds = new(game, Sprays.Suds with { Width = (50, 130) }, order: Layers.Controls - 2);
        _ = new Image(this, Pictures.Toothbrush, 55, -Tall, 250) { LetsPressesThrough = true };
    }

    /// <summary>Where gums are, so far aside.</summary>
    static float High(float x) => -150 - 0.0003f * x * x;

    /// <summary>Over to the one side, back, and off with it: nobody eats soap.</summary>
    public async Task Run()
    {
        const int strokes = 3;
        Image[] foam = [.. friends.Select(Lather)];
        for (var stroke = 0; stroke < strokes; stroke++)
        {
            var side = stroke % 2 == 0 ? -1 : 1;
            Play(Effects.Shuffle, speed: 1.3f + 0.2f * stroke);
            Play(Effects.Giggle, speed: 0.5f + 0.1f * stroke);
            TurnTo(8 * side, 0.2f);
            palate.Hop(40 + 20 * stroke, 0.35f);
            suds.Burst(14, suds.ToLocal(Position));
            await MoveTo(Far * side, 170, 0.36f, ease: Ease.InOut);
            if (stroke == 1) Alongside(game.Guest.Swallow(leaf));
        }
        Play(Effects.WhooshOut);
        Alongside(MoveTo(Far, -1100, 0.4f, ease: Ease.In).AndGone());
        foreach (var beard in foam) Alongside(beard.ScaleTo(0, 0.4f).AndGone());
        Play(Effects.Sparkle);
    }

    static Image Lather(Character friend)
    {
        var beard = new Image(friend, Pictures.Foam, 0, -165, 235, order: 7) { Scale = Vector2.Zero, LetsPressesThrough = true };
        beard.ScaleTo(1, 0.4f, delay: 0.3f, ease: Ease.Back);
        return beard;
    }
}
