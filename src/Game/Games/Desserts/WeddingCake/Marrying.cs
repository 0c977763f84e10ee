namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Petals rain down, a star flies round the cake, and the two candles get married.</summary>
sealed class Marrying : Dressing
{
    const int Laps = 3, Corners = 16;
    static readonly Picture[] petals =
    [
        Pictures.Petals, .. new[] { Palette.Berry, Palette.Butter }.Select(colour => Pictures.Petals.Recoloured(Palette.Pink, colour)), Sweets.CakeSprinkles,
    ];
    readonly Tabs Tabs;
    readonly List<Layer> Strewn = [];

    public Marrying(WeddingCakeGame game) : base(game)
    {
        Tabs = new(this, size: 190);
        Tabs.Add(Pictures.Petals, petals, Strew, locked: 1);
    }

    protected override async Task Steps()
    {
        foreach (var tier in Dish.Children.OfType<Tier>()) Strewn.Add(new(tier, 0, 0, tier.Width, order: 3));
        await Fetch(0, -273);
        await Choose(Tabs);
        Alongside(Dish.MoveTo(0, -240));
        await Dish.ScaleTo(1.2f);
        await FlyRound();
        await Wedding.ListenTo(Marry);
        await Next(withCamera: true);
    }

    async Task Strew(TrayChoice choice)
    {
        var rain = new Particles(Dish, Sprays.Falling(choice.Picture) with { Area = new(230, 10), Life = (0.8f, 1) }, 0, 620, order: 30) { Flows = true };
        Game.Play(Effects.Sprinkle);
        await After(0.7f);
        foreach (var layer in Strewn) layer.Wear(choice.Picture);
        rain.Flows = false;
        await After(0.9f);
        rain.Remove();
    }

    /// <summary>A star winds its way up, lap by lap, and wakes somebody.</summary>
    async Task FlyRound()
    {
        var star = new Image(Dish, Interface.StarYellow, -320, 40, 70) { LetsPressesThrough = true };
        var trail = new Particles(Dish, Sprays.Touch, order: 29);
        Game.Play(Effects.Whee);
        for (var i = 1; i <= Laps * Corners; i++)
        {
            var (up, angle) = (i / (float)(Laps * Corners), 2 * MathF.PI * i / Corners);
            star.Order = MathF.Sin(angle) > 0 ? 30 : -1;             // in front of the cake, and behind it
            await star.MoveTo(new Vector2(-MathF.Cos(angle) * (320 - 200 * up), 40 + 400 * up - MathF.Sin(angle) * 60), 1f / Corners, ease: Ease.Linear);
            trail.Burst(2, star.Position);
        }
        Game.Celebration.Burst(star.Place);
        star.Remove();
    }

    async Task Marry()
    {
        var (bride, groom) = (Wedding.Bride, Wedding.Groom);
        await bride.WakeUp();
        await groom.WakeUp();
        Alongside(Wedding.Witness.PlayMarch());
        await After(1.2f);
        for (var step = 1; step <= 3; step++)
        {
            Alongside(bride.HopTo(-62 + 8 * step));
            await groom.HopTo(62 - 8 * step);
            await After(0.3f);
        }
        Alongside(bride.Bow(1));
        await groom.Bow(-1);
        var place = (bride.Flame + groom.Flame) / 2 + new Vector2(0, 20);
        Alongside(bride.LeanTo(1, place));
        await groom.LeanTo(-1, place);
        await Burn(place);
    }

    /// <summary>Two flames have become one heart.</summary>
    async Task Burn(Vector2 place)
    {
        var heart = new Image(Dish, Pictures.HeartFlame, width: 120, order: 25) { Position = Dish.ToLocal(place) + new Vector2(0, 30), Scale = Vector2.Zero };
        Game.Play(Effects.StarBurst);
        new Particles(heart, Sprays.Hearts, order: 1).Burst(16);
        Alongside(Game.Pipkin.Jump());
        await heart.ScaleTo(1, 0.7f, ease: Ease.Bounce);
        Game.Play(Effects.Clap);
        await After(0.8f);
    }
}
