namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>One thing that a snowman wears, and that a sandwich needs.</summary>
/// <param name="Look">One slice of it, as it is worn at each of these places.</param>
sealed record Garment(Filling Filling, Picture Look, float Width, params Vector2[] Places)
{
    public static readonly Garment
        Earmuffs = new(Filling.Onion, Vegetables.OnionSlice, 116, new(-124, 128), new(124, 128)),
        Medal = new(Filling.Tomato, Vegetables.TomatoSlice, 124, new Vector2(0, -74)),
        Belt = new(Filling.Cucumber, Vegetables.CucumberSlice, 92, new(-104, -152), new(0, -182), new(104, -152)),
        Necklace = new(Filling.Chili, Vegetables.ChiliRedSlice, 60, new(-110, 4), new(-60, -18), new(0, -26), new(60, -18), new(110, 4));
    /// <summary>In the order in which they come to lie on each other.</summary>
    public static readonly Garment[] All =
    [
        new(Filling.Lettuce, Vegetables.LettuceLeaf, 125, new Vector2(-225, 40)), Medal, Earmuffs, Belt, Necklace,
        new(Filling.Cheese, Pantry.CheeseSlice, 150, new Vector2(0, 250)), new(Filling.Lettuce, Vegetables.LettuceLeaf, 125, new Vector2(225, 40)),
        new(Filling.Slice, Mains.BreadSlice, 130, new Vector2(0, 318)),
    ];
}

/// <summary>He likes to be looked at.</summary>
sealed class Snowman(Panel panel, float x, float y) : Item(panel, Pictures.Snowman, x, y, 530)
{
    public Worn Wear(Garment garment) => new(this, garment);

    public void PutOnSkis() => _ = new Image(this, Pictures.Skis, 0, -238, 470, order: -1) { LetsPressesThrough = true };

    /// <summary>Whoever gets so many presents grows by them.</summary>
    public void Grow(int presents)
    {
        const float ground = -438, foot = 235;
        var size = 0.9f + 0.11f * presents;
        ScaleTo(size, 0.4f, ease: Ease.Back);
        MoveTo(Position.X, ground + foot * size, 0.4f);
    }

    /// <summary>Slice by slice it flies there from here, and tickles.</summary>
    public async Task Wear(Garment garment, Vector2 from)
    {
        var slices = Wear(garment).Children.ToArray();
        foreach (var slice in slices) slice.Position = ToLocal(from);
        await InARow(slices.Zip(garment.Places), 0.08f, async one =>
        {
            await one.First.JumpTo(one.Second, 90, 0.35f);
            Play(Effects.ButterPlop, speed: 1.2f);
        });
        Squash(0.06f);
    }

    /// <summary>Each time he flies higher, and soon he turns somersaults.</summary>
    public void Reel(int bumps)
    {
        const int brave = 3;
        var seconds = 0.3f + 0.06f * bumps;
        Hop(25 + 9 * bumps * bumps, seconds);
        Wobble(9 + 3 * bumps, 0.5f + 0.05f * bumps);
        if (bumps < brave) return;
        Turn = 0;
        TurnTo(-360 * (bumps / brave), seconds);
    }

    /// <summary>That was one too many.</summary>
    public async Task FlyOff()
    {
        Play(Effects.Whee);
        await this.JumpTo(new(1350, 200), 330, 0.7f, turn: -540).AndGone();
    }

    /// <summary>All of it belongs together.</summary>
    public sealed class Worn : Thing
    {
        public Worn(Snowman snowman, Garment garment) : base(snowman, order: Garment.All.Length - Array.IndexOf(Garment.All, garment))
        {
            Filling = garment.Filling;
            foreach (var place in garment.Places) _ = new Image(this, garment.Look, place.X, place.Y, garment.Width);
        }

        public Filling Filling { get; }
    }
}
