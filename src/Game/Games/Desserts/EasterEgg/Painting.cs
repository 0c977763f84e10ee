using SkiaSharp;
namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>The egg is painted part by part, and gets a pattern, which is painted, too: with colours out of a rainbow.</summary>
sealed class Painting : Panel<EasterEggGame>
{
    const int Page = 8, Stamps = 4;
    static readonly Vector2 inGlass = new(15, -70);
    static readonly Palette[] colours =
    [
        Palette.Red, Palette.Orange, Palette.Butter, Palette.Leaf, Palette.Teal, Palette.Sky, Palette.Plum, Palette.Pink,
        Palette.Coral, Palette.Honey, Palette.Lettuce, Palette.Cream, Palette.Chocolate, Palette.Berry, Palette.White, Palette.Steel,
    ];
    // Its colours lie along the arch.
    static TrayLook Rainbow { get; } = new(Pictures.Rainbow, 1080, new(110, 372), new(110, 900), 94,
        [.. Enumerable.Range(0, Page).Select(static i => MathF.SinCos(0.163f * (i - 3.5f))).Select(static way => new Vector2(637 * way.Sin, 637 * way.Cos - 562))])
        { Noise = Effects.Sparkle };
    static readonly Picture[] callers = [Pictures.Bee, Art.Garden.Butterfly, Pictures.Lodger];
    readonly List<Image> visitors = [];
    readonly Egg egg;
    readonly Vessel glass;
    readonly Item brush;
    readonly Image handle;
    readonly Tray colourTray, rainbow, moreColours, designs;
    readonly Garnish pattern;
    readonly Image arrow, splash, evening;
    Palette wet = Palette.Red;
    int dabs;
    bool isAlone;                                    // again
    float? level;                                    // at which the finger paints the egg, as long as it is down

    public Painting(EasterEggGame game) : base(game)
    {
        egg = Game.Egg;
        glass = new(this, Ware.Glass, 640, -330, 190) { IsLoose = false };
        glass.Fill(Palette.Cream).StandAt(0.6f);
        brush = new(glass.Inside, Pictures.Paint, inGlass.X, inGlass.Y, 60, order: 5) { Turn = 12, Fill = 0, WorksAtFinger = true };      // the drop at its tip
        handle = new(brush, Pictures.Brush, 0, 192, 92);
        splash = new(Game.Pipkin, Pictures.Paint, -112, 2, 50, order: 3) { IsVisible = false, LetsPressesThrough = true };
        var paints = colours.Select(static colour => (Picture)Pictures.Glaze.Recoloured(Palette.Red, colour)).ToArray();
        colourTray = new(this, paints[..Page], EggBox.Box(Page));
        (rainbow, moreColours) = (new(this, paints[..Page], Rainbow), new(this, paints[Page..], Rainbow));
        designs = new(this, [Pictures.Dot, Pictures.Heart, Pictures.Star, Pictures.Flower], EggBox.Box(4)) { Goal = egg };
        pattern = new(egg.Shell, 96) { Lands = Keep, Stands = Egg.BesideFace };
        arrow = new(this, Interface.ScrollRight, 585, 440, 92, Layers.Controls);
        evening = new(Game, Pictures.HillsideEvening, width: 1920, order: Layers.Backdrop) { IsFixed = true };
        View.Show(evening);
        ComeLater(glass, arrow, evening);
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -600);
        Alongside(Game.Hide(720));
        await Fetch(110, -290, scale: 1.08f);        // beside the box
        await glass.Enter();
        await colourTray.Open();
        await Paint(egg.Parts, "selectedColor");
        await colourTray.Close();
        Game.App.ShowInterstitial();
        (evening.IsVisible, evening.Opacity) = (true, 0);
        evening.FadeTo(1, 0.6f);                      // painting takes all day
        Dish.MoveTo(60, -296, 0.6f, scale: 1.32f);    // so near that each print is seen
        (Dish.Picture, Dish.HasShadow) = (Pictures.Puddles, false);
        await Stamp();
        await Next();
        await CloseOffers();                         // from now on they stay where they are
        Alongside(egg.Lie(false));
        (Dish.Picture, Dish.HasShadow) = (Pictures.Slice, true);
        Dish.MoveTo(110, -296, 0.4f, scale: 1.1f);
        await designs.Close();
        await rainbow.Open();
        await arrow.PopUp();
        Alongside(Beckon());
        using (Allow(arrow.Pressed().TakesBack(), TurnPage))
            await Paint([.. pattern.Bits.Cast<Image>()], "selectedColor2");
        arrow.ScaleTo(0, 0.2f);
        moreColours.Close();
        await rainbow.Close();
    }

    /// <summary>A stamp, and the egg lies down on it. Wherever it is rolled or touched then is its print.</summary>
    async Task Stamp()
    {
        var any = Any(OneOf(designs.Choices).Pressed(), OneOf(designs.Choices).LetGoOn(egg));
        var prints = 0;
        designs.Open();
        Alongside(egg.Lie(true));
        Take(await any.Saying(Voices.ChooseOne));
        Allow(any.TakesBack(), Take);
        var touch = OneOf(pattern.Bits.Prepend(egg), goodMove: egg).Pressed();
        var rolled = egg.RubbedOn(egg, 200).Saying(Voices.RollIt).ShownAtOnce();
        using (Allow(Any(rolled, touch.TakesBack()), Press)) await new WishingStar(this).Fills(Stamps, () => prints);
        Allow(touch.TakesBack(), Press);

        void Press(Thing _) => Print(designs.Again(Game.Loop.Pointer.Place));

        void Take(TrayChoice stamp)
        {
            if (designs.Take(stamp).Dropped is not null) Print(stamp);
        }

        void Print(TrayChoice stamp)
        {
            prints++;
            Alongside(pattern.Lay(stamp));
        }
    }

    /// <summary>Where there is no more room, it takes the place of those beneath.</summary>
    void Keep(Bit print)
    {
        const float near = 70;
        foreach (var hidden in pattern.Bits.Where(other => other != print && Vector2.Distance(other.Rest, print.Rest) < near).ToArray())
        {
            pattern.Forget(hidden);
            Game.Forget(hidden);
            hidden.Remove();
        }
        egg.Notice(print);
        Game.Copy(print, print.Tint);
    }

    /// <summary>A colour, and whatever the brush or a finger touches then takes it. Each may have another one.</summary>
    async Task Paint(Image[] parts, string key)
    {
        var any = OneOf(parts == egg.Parts ? colourTray.Choices : rainbow.Choices.Concat(moreColours.Choices));
        var bare = parts.ToList();
        Func<Image, Task> paint = parts == egg.Parts ? Sweep : Flick;
        Dip(await any.Pressed().Saying(Voices.ChooseOne));
        var beside = egg.PressedFor(() => parts.MinBy(part => Vector2.Distance(part.Place, Game.Loop.Pointer.Place))!);
        using (Allow(any.Pressed().TakesBack(), Dip))
        using (Allow(brush.RubbedOn(egg, float.PositiveInfinity, filling: _ => Stroke()).TakesBack(), static () => { }))
        {
            if (parts == egg.Parts) await Tickle();
            using (Allow(Any(OneOf(parts).Played(), beside).TakesBack(), part => Alongside(paint(part))))
            {
                using (Allow(OneOf(bare).Played().Saying(Voices.PaintIt), part => Alongside(paint(part))))
                    await Until(() => bare.Count == 0 || parts.Length - bare.Count >= Stamps);
                await Next();
            }
        }

        // The shell takes a real stroke: to and fro over each of its parts.
        async Task Tickle()
        {
            var rubbed = Any([.. parts.Select(part => OneOf(bare.Where(left => left == part)).RubbedOn(part, 250))]);
            using (Allow(rubbed.Saying(Voices.PaintIt).ShownAtOnce(), part => Alongside(Sweep(part)))) await Until(() => bare.Count == 0);
        }

        void Dip(TrayChoice choice)
        {
            var colour = choice.Index + (choice.Parent == moreColours ? Page : 0);
            Game.Stored.Set(key, colour);
            wet = colours[colour];
            handle.Picture = Pictures.Brush.Recoloured(Palette.Red, wet);
            brush.Squash();
            Play(Effects.ButterPlop);
        }

        void Stroke()
        {
            if (Array.FindLast(parts, part => part.Covers(brush.Place)) is { } part && part.Tint != wet.Base) Colour(part);
        }

        // One stroke goes all across the egg, and soon after the brush isn't needed any more it is back in its glass.
        async Task Sweep(Image part)
        {
            Colour(part);
            var (dab, finger, half) = (++dabs, Game.Loop.Pointer.Place, 0.35f * part.Width);
            brush.IsOnTop = brush.LetsPressesThrough = true;
            await brush.MoveToPlace(finger with { X = part.Place.X - half }, 0.08f).Yields();
            if (dab == dabs) await brush.MoveToPlace(finger with { X = part.Place.X + half }, 0.4f).Yields();
            if (dab != dabs) return;
            brush.MoveTo(inGlass, 0.3f);
            await After(0.3f);
            if (dab == dabs) brush.IsOnTop = brush.LetsPressesThrough = false;
        }

        // Prints are small: the brush stays in its glass, and flicks a drop at each.
        async Task Flick(Image print)
        {
            bare.Remove(print);
            var drop = new Image(this, Pictures.Paint.Recoloured(Palette.Red, wet), glass.Position.X, glass.Position.Y + 130, 54, Layers.Controls - 2);
            Play(Effects.Twang);
            brush.Wobble(24, 0.4f);
            await drop.JumpTo(ToLocal(print.Place), 190, 0.25f).AndGone();
            Play(Effects.ButterPlop);
            Colour(print);
            Alongside(Call(print));
        }

        // A level stroke stays on its part, however the egg hops under it.
        void Colour(Image part)
        {
            var height = Game.Loop.Pointer.Place.Y;
            if (parts == egg.Parts && level is { } start && MathF.Abs(height - start) < 70) return;
            level = height;
            bare.Remove(part);
            Alongside(egg.Feel(part, wet));
            Game.Copy(part, wet.Base);
            if (part == egg.Parts[^1]) Alongside(Splash());
            if (parts == egg.Parts) Alongside(Game.Guest.LickLips());        // it is icing
        }
    }

    /// <summary>Each print that has its colour calls somebody: a bee, a butterfly, and a bee who has brought her suitcase. The fourth is too much, and the egg sneezes.</summary>
    async Task Call(Image print)
    {
        if (visitors.Count < callers.Length)
        {
            var place = egg.Shell.ToLocal(print.Place);
            var side = place.X < 0 ? -1 : 1;
            var visitor = Passing(new Image(egg.Shell, callers[visitors.Count], 900 * side, 500, 105 + 20 * visitors.Count, order: 8) { LetsPressesThrough = true });
            visitor.Scale = new(side, 1);            // they look at the egg
            visitors.Add(visitor);
            Play(Effects.Hum, speed: 1 + 0.2f * visitors.Count);
            await visitor.JumpTo(new(side * (190 + 25 * visitors.Count), place.Y + 60), 120, 0.6f).Yields();
            await visitor.Wobble(12, 1);
        }
        else if (!isAlone)
        {
            isAlone = true;
            await egg.Sneeze();
            foreach (var (number, visitor) in visitors.Index()) visitor.JumpTo(new(700 * (number - 1), 900), 300, 0.9f, turn: 720);
        }
    }

    protected override void Advance(float seconds) => level = Game.Loop.Pointer.IsDown ? level : null;

    /// <summary>Whoever sneezes with wet paint on him...</summary>
    async Task Splash()
    {
        await After(0.4f);
        splash.Picture = Pictures.Paint.Recoloured(Palette.Red, wet);
        Game.Pipkin.Duck();
        await splash.PopUp();
    }

    protected internal override void TidyUp() => evening.IsVisible = false;

    /// <summary>There are more colours.</summary>
    async Task Beckon()
    {
        for (; arrow.Scale.X > 0.5f; await After(4)) await arrow.Wobble(14, 0.8f);
    }

    void TurnPage()
    {
        var isSecond = arrow.Picture == Interface.ScrollLeft;
        arrow.Picture = isSecond ? Interface.ScrollRight : Interface.ScrollLeft;
        (isSecond ? moreColours : rainbow).Close();
        (isSecond ? rainbow : moreColours).Open();
    }
}
