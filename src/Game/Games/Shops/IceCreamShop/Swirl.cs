namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Soft ice, coil upon coil, one for each thing that went into the machine: what it costs is seen by how high it is.</summary>
sealed class Swirl(Thing dish) : Thing(dish)
{
    const int Most = 12;                             // coils
    const float Widest = 520, Narrowest = 170, Rise = 0.15f, Foot = 100;
    static readonly Dictionary<Picture, Palette> flavours = new()
    {
        [Pantry.MilkBottle] = Palette.White, [Pantry.CreamCarton] = Palette.Cream, [Pantry.SugarPack] = Palette.Sky, [Pantry.HoneyJar] = Palette.Honey,
        [Sweets.Strawberry] = Palette.Red, [Sweets.Banana] = Palette.Butter, [Sweets.Mango] = Palette.Orange, [Sweets.Pineapple] = Palette.Leaf,
        [Pictures.Cones] = Palette.Crust, [Pantry.SprinklesJar] = Palette.Plum, [Pantry.ChocolateSauceBottle] = Palette.Chocolate, [Sweets.Cherries] = Palette.Pink,
    };
    Image? cherries;
    int count;

    /// <summary>How high the next coil lies.</summary>
    public float Top { get; private set; } = Foot;

    /// <summary>The cherries stay on top, whenever they come.</summary>
    public async Task Add(Picture goods, Vector2 spout)
    {
        var width = float.Lerp(Widest, Narrowest, count / (Most - 1f));
        var coil = new Image(this, Pictures.Coil.Recoloured(Palette.Pink, flavours[goods]), 0, Top, width, order: count++);
        Top += Rise * width;
        if (goods == Sweets.Cherries) cherries = new(this, goods, 0, Top + 40, 150, order: Most);
        else cherries?.MoveTo(0, Top + 40, 0.3f);
        (coil.Position, coil.Scale) = (ToLocal(spout), new(0.2f, 0.8f));
        coil.ScaleTo(1, 0.3f, ease: Ease.Back);
        await coil.MoveTo(0, Top - Rise * width, 0.25f, ease: Ease.In);
        Play(Effects.ButterPlop, speed: 0.8f + 0.05f * count);
        await Squash(0.05f, 0.3f);
    }

    /// <summary>From the top down, as it was wound: the boat is rocked, and the next coil slides to whoever is lower.</summary>
    public sealed class Rocking(Swirl swirl, SundaeGlass boat) : Tasting
    {
        public override bool IsOver => swirl.Children.Count == 0;
        public override Vector2 Nearest(Vector2 place) => swirl.Children.LastOrDefault()?.Place ?? place;
        public override int Swing => 1;

        public override async Task Shown(Thing hand)
        {
            await boat.Handle.Show(hand, new(380, 0));
            await Give(boat.Children.OfType<Character>().MaxBy(static friend => friend.Place.X)!, near: null);
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            boat.Lean(MathF.Sign(friend.Place.X));
            await friend.Taste(swirl.Children[^1]);
        }
    }
}
