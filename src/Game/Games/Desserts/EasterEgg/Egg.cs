using SkiaSharp;
namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>It sleeps until a wet brush wakes it, and each part of it is ticklish in its own way. Behind it are two long ears, and when it laughs they show.</summary>
sealed class Egg : Thing
{
    const float Wide = 400, Round = 90, Highest = 420, Low = -95, Way = 330;      // lying, and how far it rolls
    static readonly Spray dripping = Sprays.Dripping(Pictures.Paint) with { Width = (34, 20), Life = (0.4f, 0.8f), Area = new(150, 20) };
    readonly Vessel nest;
    readonly Thing foot;                             // the middle of its round end, about which it leans in the nest
    readonly Image face, pupils;
    readonly Image[] ears;
    readonly Mask skin;                              // what is stuck on ends where the shell ends
    Picture look = Pictures.Face1;
    float moodEnds;
    int hops, felt, trips, shed;                     // of its parts, from its head down

    public Egg(Thing plate, float x, float y) : base(plate, x, y, order: 3)
    {
        nest = new(this, new(Pictures.NestBack, Pictures.NestFront), 0, -235, 620);
        foot = new(this, 0, -Round);
        Shell = new(foot, 0, Round);
        ears = [.. new[] { -1, 1 }.Select(side => new Image(Shell, Pictures.Ear, 48 * side, 60, 110, order: -1) { Scale = new(side, 1), Turn = -7 * side })];
        Parts = [.. new[] { Pictures.EggPart1, Pictures.EggPart2, Pictures.EggPart3 }.Select(part => new Image(Shell, part, width: Wide))];
        _ = new Image(Shell, Pictures.EggOutline, width: Wide, order: 2) { LetsPressesThrough = true };
        face = new(Shell, look, 0, 65, 250, order: 6) { IsVisible = false, LetsPressesThrough = true };
        pupils = new(face, Pictures.Pupils, width: 250) { LetsPressesThrough = true };
        skin = new(Shell, new Collage("shell", Pictures.EggPart1, Pictures.EggPart2, Pictures.EggPart3), width: Wide, order: 5);
        foot.PutOn(nest.Inside);
    }

    public Thing Shell { get; }
    /// <summary>Out of its nest, on its side: it rolls after the finger.</summary>
    public bool IsLying { get; private set; }
    public Image[] Parts { get; }
    /// <summary>How far it is out of its nest, in the scene: who taps it then means the place on it.</summary>
    public Vector2 Away => Shell.Place - foot.ToScene(0, Round);
    public override Vector2 Extent => new(Wide / 2, 0.64f * Wide);

    /// <summary>This is how it looks from now on.</summary>
    public Task Wear(Picture chosen)
    {
        look = chosen;
        return Laugh();
    }

    /// <summary>Here it has been touched with a wet brush: on its head it is astonished, on its belly it laughs, and on its foot that is cold.</summary>
    public Task Feel(Image painted, Palette colour)
    {
        if (Parts.Contains(painted)) Alongside(Coat(painted, colour));
        else painted.TintTo(colour.Base, 0.3f);
        if (painted == Parts[0]) foreach (var ear in ears) ear.TintTo(colour.Base);
        return Array.IndexOf(Parts, painted) switch { 0 => Wonder(), 1 => Laugh(), 2 => Sneeze(), _ => Feel(painted) };
    }

    /// <summary>With one stroke from side to side: the old colour gives way, and the new one is so thick that it drips.</summary>
    async Task Coat(Image part, Palette colour)
    {
        var drops = new Particles(Shell, dripping, y: 110 - 130 * Array.IndexOf(Parts, part), order: 3);
        drops.Burst(9, look: Pictures.Paint.Recoloured(Palette.Red, colour));
        var old = new Image(Shell, part.Picture, width: Wide, order: 1) { Tint = part.Tint, FillFrom = FillFrom.Right, IsSoft = true, LetsPressesThrough = true };
        part.Tint = colour.Base;
        await old.FillTo(0, 0.4f).AndGone();
        await After(0.6f);
        drops.Remove();
    }

    /// <summary>It lies down, or stands in its nest again.</summary>
    public async Task Lie(bool isDown)
    {
        IsLying = false;
        trips++;
        Play(Effects.Boing);
        foreach (var part in nest.Children.OfType<Image>()) part.FadeTo(isDown ? 0 : 1, 0.12f);
        Shell.TurnTo(isDown ? 90 : 0, 0.4f);
        await Shell.JumpTo(new(0, isDown ? Low : Round), 120, 0.4f);
        IsLying = isDown;
    }

    /// <summary>It has rolled over something wet.</summary>
    public async Task Print(Bit print, Vector2 place)
    {
        print.Position = place;
        Play(Effects.ButterPlop);
        await print.Punch(0.3f, 0.2f);
    }

    /// <summary>Out of its nest it throws itself on a sticker, so that this is stuck on here, and back it jumps with it.</summary>
    public async Task LieOn(Bit sticker, Vector2 place)
    {
        const float seconds = 0.25f;
        var trip = ++trips;
        Shell.IsOnTop = Shell.LetsPressesThrough = true;             // there may be more to tap below it
        Shell.MoveTo(Shell.Position + sticker.Position - place, seconds, ease: Ease.Linear);
        sticker.MoveTo(place, seconds, ease: Ease.Linear);           // it lies still: only the egg moves
        await After(seconds);
        Play(Effects.ButterPlop);
        if (trip == trips) Alongside(ComeBack(trip));
    }

    async Task ComeBack(int trip)
    {
        await Shell.JumpTo(new(0, Round), 200, 0.4f).Yields();
        if (trip == trips) Shell.IsOnTop = Shell.LetsPressesThrough = false;
    }

    /// <summary>What is stuck on is felt, too.</summary>
    public void Notice(Bit sticker)
    {
        sticker.PutOn(skin);
        Alongside(Feel(sticker));
    }

    /// <summary>A heart makes it swell with love, a star makes it dizzy, and all else tickles. Each is felt more than the one before, and the fourth makes it jump.</summary>
    async Task Feel(Image print)
    {
        var strong = 1 + felt++ % 4;
        Pull(print.Picture == Pictures.Heart ? Pictures.Face2 : Pictures.Face4, 0.8f);
        if (print.Picture == Pictures.Heart)
        {
            Play(Effects.Kiss, speed: 1.2f - 0.1f * strong);
            await Shell.Grow(0.07f * strong, 0.5f);
        }
        else if (print.Picture == Pictures.Star)
        {
            Play(Effects.Sparkle);
            await foot.Wobble(7 * strong, 0.5f);
        }
        else
        {
            Play(Effects.Giggle, speed: 1 + 0.1f * strong);
            await Shell.Squash(0.06f * strong, 0.5f);
        }
        if (strong == 4) await Laugh();
    }

    /// <summary>The nearest place to this where nothing hides its face, and the nest hides nothing.</summary>
    public static Vector2 BesideFace(Vector2 place)
    {
        Vector2 shell = new(140, 205), face = new(150, 98), middle = new(0, 65);
        place /= MathF.Max(1, (place / shell).Length());
        var way = (place - middle) / face;
        if (way.Length() < 1) place = middle + face * (way == default ? -Vector2.UnitY : Vector2.Normalize(way));
        return new(place.X, MathF.Max(place.Y, -92));
    }

    public async Task Laugh()
    {
        Pull(Pictures.Face2, 1);
        Peep();
        Hop();
        for (var i = 0; i < 3; i++)
        {
            Play(Effects.Giggle, speed: 1.1f + 0.1f * i);
            await Shell.Squash(0.12f, 0.3f);
        }
    }

    async Task Wonder()
    {
        Pull(Pictures.Face4, 1);
        Play(Effects.Squeak);
        await foot.Wobble(16, 0.8f);
    }

    public async Task Sneeze()
    {
        Pull(Pictures.Face4, 1.2f);
        await Shell.Grow(0.14f, 0.4f);
        Play(Effects.Sneeze);
        Peep();
        await Hop();
    }

    /// <summary>Out of its nest and back, higher each time. Every third time it turns a somersault, if it isn't lying.</summary>
    public Motion Hop()
    {
        const float seconds = 0.6f;
        Play(Effects.Boing, speed: 0.9f + 0.05f * Math.Min(++hops, 8));
        if (hops % 3 == 0 && !IsLying)
        {
            Shell.Turn %= 360;
            Shell.TurnTo(360, seconds);
        }
        return Shell.Hop(MathF.Min(60 * hops, Highest), seconds);
    }

    /// <summary>So high that nobody sees it any more. Down it comes with a thump, and its shell bursts.</summary>
    public async Task HopAway()
    {
        Pull(Pictures.Face2, 3);
        Play(Effects.Whee);
        await Shell.Hop(1300, 1.6f);
        Play(Effects.Drum);
        nest.Squash(0.1f);
        Alongside(Burst());
        await Shell.Squash(0.3f, 0.7f);
    }

    /// <summary>The rest of its painted shell flies off. Below that it is iced, with its face and all that was stuck on.</summary>
    async Task Burst()
    {
        _ = new Image(Shell, Pictures.Icing, width: Wide, order: 1) { LetsPressesThrough = true };
        while (shed < Parts.Length) Crack();
        await Laugh();
    }

    /// <summary>One more piece of its painted shell flies off, from its head down, and below that it is chocolate.</summary>
    public void Crack()
    {
        var (part, side) = (Parts[shed], shed++ % 2 == 0 ? -1 : 1);
        Play(Effects.EggCrack);
        var piece = new Image(Shell, part.Picture, width: Wide, order: 7) { Tint = part.Tint, LetsPressesThrough = true };
        part.Tint = Palette.Chocolate.Base;
        if (part == Parts[0]) foreach (var ear in ears) ear.TintTo(part.Tint);
        Alongside(piece.JumpTo(new(900 * side, -300), 650 - 150 * shed, 0.8f, turn: -540 * side).AndGone());
    }

    /// <summary>Up come its ears, and they stay.</summary>
    public async Task BecomeRabbit()
    {
        Pull(Pictures.Face4, 1.5f);
        foreach (var ear in ears)
        {
            ear.TintTo(Parts[0].Tint);
            _ = new Image(ear, Pictures.EarFoil, width: ear.Width) { LetsPressesThrough = true };
        }
        await InARow(ears, 0.25f, ear =>
        {
            Play(Effects.Pop);
            return ear.MoveTo(1.15f * ear.Position.X, 300, 0.4f, ease: Ease.Back);
        });
    }

    void Roll(float seconds)
    {
        var hand = Scene.Loop.Pointer;
        var goal = hand.Held?.IsPartOf(this) == true ? Math.Clamp(foot.ToLocal(hand.Place).X, -Way, Way) : 0;
        var way = (goal - Shell.Position.X) * Ease.Follow(9 * seconds);
        Shell.Position += new Vector2(way, 0);
        Shell.Turn -= float.RadiansToDegrees(way / (Wide / 2));
    }

    void Peep()
    {
        foreach (var ear in ears) ear.Hop(190, 0.7f);
    }

    void Pull(Picture mood, float seconds) => (face.IsVisible, face.Picture, moodEnds) = (true, mood, Scene.Clock.Now + seconds);

    /// <summary>It looks at the finger.</summary>
    protected override void Advance(float seconds)
    {
        if (Scene.Clock.Now >= moodEnds) face.Picture = look;
        if (IsLying) Roll(seconds);
        var way = face.ToLocal(Scene.Loop.Pointer.Place);
        pupils.Position = Vector2.Lerp(pupils.Position, way / MathF.Max(way.Length(), 250) * 14, Ease.Follow(10 * seconds));
    }
}
