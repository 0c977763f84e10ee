using Pipkin.Games;
namespace Pipkin;

/// <summary>A fat house with hiccups. Somebody waves from its window, and what is made inside sits on its chimney and hops at each one.</summary>
sealed class House : Thing
{
    const float Wide = 372, Unit = Wide / 440, Middle = 200;
    static readonly Vector2 top = new Vector2(116, 665) * Unit;        // of the chimney
    readonly Image walls, sample;
    readonly Thing body, door;
    readonly Character friend;
    readonly Particles smoke;
    Present? present;

    /// <param name="cart">Stands before a shop.</param>
    /// <param name="y">Of its foot: it shakes and squashes round that.</param>
    public House(Thing street, Recipe game, Faces lives, Picture makes, Palette colour, Cart? cart, float x, float y) : base(street, x, y + Middle)
    {
        Game = game;
        body = new(this, 0, -Middle);
        _ = new Image(body, Interface.Shadow, 0, 0, 1.05f * Wide, order: -5) { LetsPressesThrough = true };
        sample = new(body, makes, top.X, width: makes.WidthIn(150), order: -4);
        sample.Position = new(top.X, top.Y + 0.37f * sample.Height);
        smoke = new(body, Sprays.Steam, top.X, top.Y, order: -4);
        Wall(Street.Chimney, -3);
        Wall(Street.Room, -2);
        var window = new Crop(body, 0, 303 * Unit, 210 * Unit, 200 * Unit, order: -1);
        friend = new(window, lives, 0, -26 * Unit, 142 * Unit);
        walls = Wall(Street.House.Recoloured(Palette.Pink, colour), 0);
        door = new(body, -62 * Unit, 80 * Unit, order: 1);
        _ = new Image(door, Street.Door, 62 * Unit, 0, 134 * Unit);
        if (cart is not null) foreach (var side in (Picture[])[cart.Back, cart.Front]) _ = new Image(body, side, 105, 53 * side.Size.Y / side.Size.X, 125, order: 2);

        Image Wall(Picture picture, int order) => new(body, picture, 0, picture.Size.Y / 2 * Unit, Wide, order);
    }

    public Recipe Game { get; }
    public override string Name => Game.Name;
    public bool IsWrapped => present is not null;
    public override Vector2 Extent => walls.Extent;

    /// <summary>As a present it is smaller, and has room between its neighbours.</summary>
    public void Wrap()
    {
        body.Scale = new(0.74f);
        present = new(body, 0, 0.73f * Wide, 1.02f * Wide) { Scale = new(1, 1.2f) };
    }

    /// <summary>Its present is opened, and whoever lives there is glad.</summary>
    public void Unwrap()
    {
        body.ScaleTo(1, 0.3f, ease: Ease.Back);
        Alongside(present!.Open());
        present = null;
        friend.Cheer();
    }

    /// <summary>Hic!</summary>
    public async Task Hiccup()
    {
        Play(Effects.Hiccup, 0.6f, speed: 0.85f + 0.3f * Scene.Loop.Random.NextSingle());
        body.Wobble(3, 0.25f);
        friend.Punch(0.06f);
        smoke.Burst(3);
        sample.Turn = 0;
        await sample.JumpTo(sample.Rest, 90, 0.9f, turn: 360);
        await sample.Squash(0.25f);
    }

    public async Task Greet()
    {
        body.Squash(0.05f, 0.4f);
        await friend.Wave();
    }

    /// <summary>Like a cushion, and its door springs open.</summary>
    public async Task LetIn()
    {
        Play(Effects.Squeak);
        body.Squash(0.16f, 0.7f);
        friend.Cheer(2);
        await After(0.25f);
        Play(Effects.OvenDoor);
        await door.ScaleTo(new Vector2(0.18f, 1), 0.35f, ease: Ease.Bounce);
    }
}
