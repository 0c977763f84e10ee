namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A jelly as clear as glass. It leans after the finger, and so does everybody who is seen through it.</summary>
sealed class ClearJelly : Reed
{
    const float Wide = 540, Farthest = 270, Inner = 0.94f;     // sauce leaves the jelly's outline free
    static readonly Vector2[] sunk = [new(-74, -168), new(80, -160), new(4, -68)];
    readonly Lens glass;
    readonly Image[] inside;
    readonly Image skin, face;
    readonly Mask top;
    readonly Thing crown;
    bool isHeld;
    Spring lean = new(0), wave = new(0);

    public ClearJelly(Thing plate, float foot) : base(plate, order: 1)
    {
        glass = new(this, Pictures.BearStanding, width: Wide);
        skin = new(this, Pictures.ClearBear, width: Wide, order: 1);
        face = new(this, Pictures.BearFace, width: Wide, order: 1);
        inside = [.. sunk.Select(place => new Image(this, Sweets.Mango, place.X, place.Y, 130, order: 1) { Turn = place.X / 5, Opacity = 0.7f })];
        top = new(this, Pictures.BearStanding, width: Inner * Wide, order: 2) { LetsPressesThrough = true };
        crown = new(top);
        Sauce = new(crown, 0, 0, 0.9f * Wide);
        Scarf = new(this, 8, -20, 305, order: 3);
        (Position, IsVisible) = (new(0, foot + Extent.Y), false);
    }

    /// <summary>What runs over it from its top.</summary>
    public Layer Sauce { get; }
    /// <summary>Who has a neck may wear one.</summary>
    public Layer Scarf { get; }
    /// <summary>How far it leans after a finger.</summary>
    public float Softness { private get; set; } = 0.22f;
    /// <summary>Shows how it is pulled.</summary>
    public Thing? Hand { private get; set; }
    public override Vector2 Extent => skin.Extent;

    public void Wear(Shape shape, Flavour flavour)
    {
        (glass.Shape, top.Shape, skin.Picture) = (shape.Standing, shape.Standing, shape.Clear.Recoloured(Palette.Berry, flavour.Colour));
        face.IsVisible = shape.Face is not null;
        if (shape.Face is { } look) face.Picture = look.Recoloured(Palette.Berry, flavour.Colour);
        foreach (var piece in inside) piece.Picture = flavour.Inside;
        (crown.Position, crown.Scale) = (new(0, shape.Crown * Wide), shape.Cap);
    }

    /// <summary>Somebody was in its way: he is in there now, and seen through it. Who has a face has him in its tummy.</summary>
    public void Catch(Character friend)
    {
        const float clear = 0.62f;
        var (low, small) = face.IsVisible ? (-98, 0.46f) : (-42, 0.8f);
        foreach (var piece in inside) piece.IsVisible = false;       // there is no room for both
        Play(Effects.ButterPlop);
        friend.PutOn(this, 0, low);
        (friend.Order, friend.Scale, friend.Opacity, friend.LetsPressesThrough, friend.IsOnItsFeet) = (1, new(small), clear, true, false);
        friend.Cheer();
    }

    public void LetGo(Character friend)
    {
        (friend.Opacity, friend.LetsPressesThrough, friend.IsOnItsFeet) = (1, false, true);
        foreach (var piece in inside) piece.IsVisible = true;
    }

    /// <summary>Something has landed on it.</summary>
    public void Quiver(float by = 900)
    {
        lean.Speed += by;
        wave.Speed -= by;
    }

    protected override float Bend(float height) => lean.Value * height * height + 0.5f * wave.Value * MathF.Sin(MathF.Tau * height);

    /// <summary>Nobody eats who has a face, or wool.</summary>
    public void LoseFace() => face.IsVisible = Scarf.IsVisible = false;

    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        isHeld = pointer.IsDown && (isHeld || Vector2.LessThanAll(Vector2.Abs(ToLocal(pointer.Place)), Extent));
        var pull = isHeld ? ToLocal(pointer.Place) : Hand is { } hand ? ToLocal(hand.Place) : default;
        (lean.Aim, wave.Aim) = (Math.Clamp(Softness * pull.X, -Farthest, Farthest), 0.12f * Math.Clamp(pull.Y, -Extent.Y, Extent.Y));
        lean.Pull(170, 3, seconds);
        wave.Pull(320, 4, seconds);
        glass.Offset = new(1.5f * lean.Value, 0);
    }
}
