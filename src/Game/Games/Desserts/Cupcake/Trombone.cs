namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Full of icing. Each pull at its slide is a note, and blows more of it out.</summary>
sealed class Trombone : Piper
{
    const float Wide = 370, Longest = 80;
    const int Notes = 8;
    readonly Image slide;
    Trickle? icing;
    Task dry = Task.CompletedTask;                   // once the last of it has come down

    public Trombone(Panel panel) : base(panel, Pictures.Trombone, Wide)
    {
        IsFixed = true;
        slide = new(this, Pictures.TromboneSlide, width: Wide, order: -1) { IsFixed = true };
    }

    /// <summary>What it looks like with this in it: on a tray, say.</summary>
    public static Picture Look(Palette colour) =>
        new Collage("trombone", Pictures.TromboneSlide.Recoloured(Palette.Pink, colour), Pictures.Trombone.Recoloured(Palette.Pink, colour));

    protected override Vector2 Mouth => new(-0.223f * Wide, -0.45f * Height);

    public override Task Come(Palette colour, Vector2 foot)
    {
        slide.Picture = Pictures.TromboneSlide.Recoloured(Palette.Pink, colour);
        return base.Come(colour, foot);
    }

    public override bool Pipe(Image layer, float part)
    {
        icing ??= new(this, Liquid.Thick(Colour), Mouth, () => ToLocal(layer.ToScene(0, 0.25f * layer.Height)).Y) { Width = 64 };
        var isNew = layer.Fill == 0 || (int)(Notes * part) > (int)(Notes * layer.Fill);
        layer.Fill = part;
        if (!isNew) return false;
        Scene.PlayNote(Effects.NoseTrumpet, (int)(Notes * part));
        if (Scene.Loop.Pointer.Held != this) slide.MoveTo(slide.Position.X > 0 ? 0 : Longest, 0, 0.1f);
        Squash(0.05f, 0.15f);
        return true;
    }

    /// <summary>Nobody blows any longer.</summary>
    public Task Stop()
    {
        if (icing is not null) dry = icing.RunDry();
        icing = null;
        return dry;
    }

    public override async Task Go()
    {
        await Stop();
        await base.Go();
    }

    // The slide follows the finger.
    protected override void Advance(float seconds)
    {
        if (Scene.Loop.Pointer is { Held: var hand, Place: var finger } && hand == this) slide.Position = new(Math.Clamp(ToLocal(finger).X - 0.2f * Wide, 0, Longest), 0);
    }
}
