namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>One thing that a snowman wears, and that a sandwich needs.</summary>
/// <param name="Look">One slice of it, as it is worn at each of these places.</param>
sealed record Garment(Filling Filling, Picture Look, float Width, params Vector2[] Places)
{
    public static readonly Garment
        Glasses = new(Filling.Onion, Vegetables.OnionSlice, 92, new(-52, 132), new(52, 132)),
        Mouth = new(Filling.Tomato, Vegetables.TomatoSlice, 84, new Vector2(0, 58)),
        Buttons = new(Filling.Cucumber, Vegetables.CucumberSlice, 76, new(0, -80), new(0, -146), new(0, -212)),
        Necklace = new(Filling.Chili, Vegetables.ChiliRedSlice, 48, new(-104, 2), new(-56, -18), new(0, -26), new(56, -18), new(104, 2));
    /// <summary>In the order in which they come to lie on each other.</summary>
    public static readonly Garment[] All =
    [
        new(Filling.Lettuce, Vegetables.LettuceLeaf, 125, new Vector2(-225, 40)), Mouth, Glasses, Buttons, Necklace,
        new(Filling.Cheese, Pantry.CheeseSlice, 150, new Vector2(0, 250)), new(Filling.Lettuce, Vegetables.LettuceLeaf, 125, new Vector2(225, 40)),
        new(Filling.Slice, Mains.BreadSlice, 130, new Vector2(0, 318)),
    ];
}

/// <summary>He has a small face of his own, and is glad of a larger one.</summary>
sealed class Snowman(Panel panel, float x, float y) : Item(panel, Pictures.Snowman, x, y, 530)
{
    public Worn Wear(Garment garment) => new(this, garment);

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

    /// <summary>All of it belongs together, wherever somebody takes hold of it.</summary>
    public sealed class Worn : Thing
    {
        readonly Garment garment;

        public Worn(Snowman snowman, Garment garment) : base(snowman, order: Garment.All.Length - Array.IndexOf(Garment.All, garment))
        {
            (this.garment, IsLoose) = (garment, true);
            foreach (var place in garment.Places) _ = new Image(this, garment.Look, place.X, place.Y, garment.Width);
        }

        public override string Name => garment.Look.Name;
        public Filling Filling => garment.Filling;
    }
}
