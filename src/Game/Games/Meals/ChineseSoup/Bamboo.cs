namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Bamboo grows behind the raccoon, until he gets hungry: he takes stalk after stalk, from one end to the other.</summary>
sealed class Bamboo : Thing
{
    const float Wide = 145, Counter = -54, High = 594, Small = 0.7f, TakeSeconds = 0.35f, EatSeconds = 2.6f, BiteSeconds = 0.2f;
    static readonly Vector2 mouth = new(0, -62);
    // The nearest first.
    static readonly (float X, float Top)[] spots =
        [(690, 330), (330, 300), (560, 370), (760, 280), (435, 360), (265, 250), (825, 350), (630, 375), (895, 300)];
    readonly Character raccoon;
    readonly Crop ground;
    readonly Image[] stalks;
    readonly Particles crumbs;
    Image? snack;                                    // what he has in his mouth, and for how long
    Vector2 from;
    float held, nextBite;
    int eaten;

    public Bamboo(Game game) : base(game, order: Layers.Backdrop + 1)
    {
        raccoon = game.Guest;
        ground = new(this, 0, Counter + High / 2, 1920, High);
        stalks = [.. spots.Select(spot => new Image(ground, Pictures.Bamboo, width: Wide))];
        for (var i = 0; i < stalks.Length; i++) Plant(i, Spot(i));
        var green = Interface.Crumb.Recoloured(Palette.Crust, Palette.Leaf);
        crumbs = new(raccoon, Sprays.Crumbs with { Pictures = [green], Direction = -90 }, 40, mouth.Y - 10, order: 4);
    }

    Vector2 Spot(int i) => new(spots[i].X, spots[i].Top - stalks[i].Height / 2 - ground.Position.Y);

    void Plant(int i, Vector2 place)
    {
        stalks[i].PutOn(ground, place.X, place.Y);
        (stalks[i].Order, stalks[i].Turn, stalks[i].Scale, stalks[i].Fill) = ((int)-spots[i].Top, 0, Vector2.One, 1);
    }

    /// <summary>He only wants a little something while he waits.</summary>
    public void Snack()
    {
        if (snack is not null || eaten == stalks.Length) return;
        (snack, held, nextBite) = (stalks[eaten++], 0, TakeSeconds);
        snack.PutOn(raccoon);
        (snack.Order, snack.FillFrom, from) = (3, FillFrom.Top, snack.Position);
        Play(Effects.Thwip);
    }

    /// <summary>It all grows again, faster than he can look.</summary>
    public async Task Sprout()
    {
        for (snack = null; eaten > 0; eaten--)
        {
            var i = eaten - 1;
            Plant(i, Spot(i) - new Vector2(0, stalks[i].Height));
            Play(Effects.Boing, speed: 1.4f - 0.08f * i);
            stalks[i].MoveTo(Spot(i), 0.6f, ease: Ease.Back);
            await After(0.12f);
        }
        raccoon.Cheer(2);
    }

    /// <summary>Bends in a gust of wind.</summary>
    public void Bend()
    {
        for (var i = eaten; i < stalks.Length; i++) stalks[i].Wobble(7, 1.5f);
    }

    protected override void Advance(float seconds)
    {
        var view = ((Game)Scene).View;
        (Scale, Position) = (new(view.Friend), new(560 * (1 - view.Friend), view.Back - view.Friend * Counter));       // as large as who eats it
        if (snack is null) return;
        held += seconds;
        var taken = MathF.Min(1, held / TakeSeconds);
        var left = 1 - Math.Clamp((held - TakeSeconds) / EatSeconds, 0, 1);
        (snack.Turn, snack.Scale, snack.Fill) = (-90 * taken, new(float.Lerp(1, Small, taken)), left);
        // What is left of it begins at his mouth.
        snack.Position = Vector2.Lerp(from, mouth + new Vector2(Small * snack.Height * (left - 0.5f), 0), taken);
        if (held >= nextBite)
        {
            nextBite += BiteSeconds;
            raccoon.Chew();
            crumbs.Burst(2);
        }
        if (left == 0) snack = null;
    }
}
