namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// Pancakes hang all over the shop under paper umbrellas. The piglet flies wherever the finger is, and whatever he meets is his. With each he is larger.
/// </summary>
sealed class Feast : Thing
{
    const float Wide = 335, Reach = 200, Growth = 0.14f;
    static readonly Picture[] umbrellas = [Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange];
    // What was bought is on them.
    static readonly (Picture Look, float Width)[] toppings =
        [(Sweets.Strawberry, 0.34f), (Pantry.Butter, 0.4f), (Sweets.Banana, 0.42f), (Pantry.ChocolateBar, 0.32f)];
    // Round the top of the post, where he begins.
    static readonly Vector2[] places =
    [
        new(-90, 230), new(-430, 220), new(-340, -95), new(-560, -395), new(-160, -400), new(45, -85), new(245, -395), new(440, -95), new(670, 225),
    ];
    readonly PancakeShopGame game;
    readonly List<Image> left = [], wanted = [];
    readonly List<Thing> free = [];                  // umbrellas that carry nothing any more

    public Feast(PancakeShopGame game) : base(game, order: Layers.Controls - 2) => (this.game, IsFixed, IsVisible) = (game, true, false);

    /// <summary>Anywhere.</summary>
    public override (Vector2 Low, Vector2 High)? Hull => (new(-960, -540), new(960, 540));
    public bool IsOver => left.Count == 0;
    Vector2 Mouth => ToLocal(game.Guest.Mouth);

    /// <summary>His tower bursts, and he is free to fly.</summary>
    public async Task Begin()
    {
        IsVisible = true;
        game.Rider.PutOn(this);
        game.Rider.WhenTouched = null;               // there is no bell any more
        await InARow(places, 0.06f, Hang);
        Alongside(Hunt());
    }

    async Task Hunt()
    {
        while (!IsOver)
        {
            await Until(() => left.Exists(IsNear));
            Alongside(Eat(left.Find(IsNear)!));
        }
    }

    bool IsNear(Image pancake) => Vector2.Distance(pancake.Position, Mouth) < Reach;

    async Task Hang(Vector2 place)
    {
        var pancake = game.Tower.Take() ?? new Image(this, Pictures.Pancake, width: Wide) { Position = ToLocal(game.Tower.Place), Scale = new(0.5f) };
        pancake.PutOn(this);
        (pancake.Order, pancake.LetsPressesThrough) = (0, false);
        Play(Effects.ToasterPop);
        pancake.ScaleTo(Wide / pancake.Width, 0.5f);
        await pancake.JumpTo(place, 200, 0.5f, turn: 360);
        new Image(pancake, umbrellas[left.Count % umbrellas.Length], 0, 0.47f * pancake.Width, pancake.Width, order: -1).Squash(0.4f);
        var (look, width) = toppings[left.Count % toppings.Length];
        new Image(pancake, look, 0, 0.16f * pancake.Width, width * pancake.Width, order: 1).Squash(0.4f);
        left.Add(pancake);
    }

    /// <summary>The one that he reaches first from there.</summary>
    public Image? Nearest(Vector2? place = null) => left.Except(wanted).MinBy(pancake => Vector2.Distance(pancake.Position, place ?? Mouth));

    public async Task Fetch(Vector2? place)
    {
        if (Nearest(place) is not { } pancake) return;
        wanted.Add(pancake);
        await Until(() => !wanted.Contains(pancake));
    }

    async Task Eat(Image pancake)
    {
        left.Remove(pancake);
        wanted.Remove(pancake);
        var umbrella = pancake.Children[0];
        umbrella.PutOn(this);
        umbrella.MoveTo(umbrella.Position + new Vector2(0, 1100), 1, ease: Ease.In);
        free.Add(umbrella);
        await game.Guest.Swallow(pancake, height: 30, seconds: 0.2f);
        game.Snout.Honk(Palette.Pink);
        game.Guest.Chew();
        game.Rider.ScaleTo(game.Rider.FullScale.X + Growth, 0.3f, ease: Ease.Back);
    }

    /// <summary>All the umbrellas come back to him, and he spreads them like a peacock.</summary>
    public Task Plume() => InARow(free.Index(), 0.05f, async umbrella =>
    {
        const float spread = 180;                    // degrees
        const int most = 6;                          // the others are behind these
        var turn = spread * (umbrella.Index % most / (most - 1f) - 0.5f);
        var (x, y) = MathF.SinCos(float.DegreesToRadians(turn));
        umbrella.Item.PutOn(game.Rider);
        umbrella.Item.Order = -2;
        umbrella.Item.ScaleTo(0.66f, 0.5f);
        game.PlayNote(Effects.Pop, umbrella.Index);
        await umbrella.Item.JumpTo(new(180 * x, 30 + 165 * y), 60, 0.5f, turn: -turn);
    });

    protected override void Advance(float seconds)
    {
        foreach (var pancake in left) pancake.Turn = 7 * MathF.Sin(2 * Scene.Clock.Now + pancake.Position.X);
        var (rider, pointer) = (game.Rider, Scene.Loop.Pointer);
        if (rider.Parent != this || IsOver) return;
        var way = (pointer.IsDown ? ToLocal(pointer.Place) : wanted is [var next, ..] ? next.Position : Mouth) - Mouth;
        rider.Position += way * Ease.Follow(8 * seconds);
        rider.Turn = Math.Clamp(-0.04f * way.X, -18, 18);
    }
}
