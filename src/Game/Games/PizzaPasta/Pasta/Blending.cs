namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// Five vegetables and some water become a sauce. The blender is a glutton with a face: as long as a finger is on it, it breathes in, and the next of them flies into it.
/// Later its lid rattles, and whoever takes it off lets out what waits below it.
/// </summary>
sealed class Blending : Panel<PastaGame>
{
    static readonly Spray fountain = new(Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Red), Vegetables.CherryTomato, Vegetables.Basil)
    {
        Width = (50, 60), Life = (0.9f, 1.3f), Speed = (700, 1050), Spread = 40, Gravity = 1900, Area = new(60, 5),
    };
    readonly Blender blender;
    readonly Portion[] portions;
    readonly Vessel bowl, pasta;                     // that waits for its sauce
    readonly Content blended, sauce;
    readonly Particles splashes;
    readonly Image face;                             // the blender's
    readonly Image beard;                            // Pipkin's, for a while
    Portion? wanted;                                 // next

    public Blending(PastaGame game) : base(game)
    {
        blender = new(this, -200, 0) { Scale = new(1.35f), Colour = Palette.Honey, Meanwhile = HoldDown };
        face = new(blender.Jug, Pictures.Glutton, 0, -45, 215, order: 3) { LetsPressesThrough = true };
        portions =
        [
            Lay(Vegetables.Tomato, Voices.Tomato, 70, -230, 250), Lay(Vegetables.ChiliRed, Voices.Chili, 200, -395, 240),
            Lay(Vegetables.Garlic, Voices.Garlic, 350, -230, 220), Lay(Vegetables.Onion, Voices.Onion, 480, -360, 215),
            Lay(Vegetables.Basil, Voices.Herbs, 600, -215, 205), new(this, Ingredient.Water with { Colour = Palette.Red }, blender.Jug, 815, -320, 270, order: 2),
        ];
        foreach (var thing in portions) (thing.Asks, thing.Gives) = (BreathesIn, Swallow);
        bowl = new(this, Ware.BowlTeal, -640, -345, 440);
        pasta = new(this, PastaGame.Tin, -815, -165, 270, order: 0);
        (blended, sauce) = (blender.Jug.Fill(Palette.Red), bowl.Fill(Palette.Red));
        splashes = new(blender.Jug, fountain, 0, blender.Jug.Extent.Y, order: 3);
        beard = Passing(new Image(game.Pipkin, Vegetables.Basil, 0, -150, 190, order: 2) { IsVisible = false, LetsPressesThrough = true });
        Passing(blender.Lid);
        ComeLater([blender, .. portions]);
    }

    Portion Lay(Picture whole, Sound name, float x, float y, float width) =>
        new(this, new(whole, width, name, new Whole()) { Heap = (whole, 0.5f) }, blender.Jug, x, y, order: y < -300 ? 2 : 1);

    protected internal override View View => View.Nearer;

    protected override async Task Steps()
    {
        Stand(pipkin: -690);
        pasta.Heap(Game.Shape.Heap, 0.95f).Stand();
        Alongside(Game.Tower.Tempt());
        await blender.Enter();
        await Enter(portions);
        Alongside(Crave());
        var swallowed = 0;
        await Portion.GoIn(portions, _ => Hiccup(++swallowed));
        using (Allow(blender.Switch.Pressed().TakesBack(), Splash)) await blender.Closed();
        await blender.Blend(blended);
        await blender.TurnedOff();
        blender.SlideTo(x: 90);          // its jug pours away from its handle
        bowl.SlideTo(x: -400);                       // under its spout
        await OneOf<Thing>([blender.Lid, blender.Jug]).Pressed().Saying(Voices.OpenIt);
        Alongside(Erupt());
        await blender.Jug.DroppedOn(bowl).Saying(Voices.PourItIn);
        await Until(() => blender.Position == blender.Rest);       // who is quick has taken it off a blender that still slides
        await blender.Jug.PourInto(bowl, Liquid.Thick(Palette.Red), sauce);
        Alongside(blender.Jug.ReturnHome());
        await Next(bowl);
    }

    /// <summary>A touch is a short breath.</summary>
    Invitation<Portion> BreathesIn(Choice<Portion> left)
    {
        var next = wanted = left.Things.First();
        return Any(OneOf<Thing>([blender]).HeldFor(0.4f, () => next, Draw), left.Pressed().TakesBack(), left.MeantBy(blender));

        // What it wants can hardly keep its place.
        void Draw(float part)
        {
            blender.Jug.Scale = new(1 - 0.1f * part, 1 + 0.14f * part);
            face.Picture = Pictures.GluttonHungry;
            (next.Turn, next.Scale) = (14 * MathF.Sin(25 * part), new(1 + 0.3f * part, 1 - 0.15f * part));
        }
    }

    /// <summary>Its mouth waters, and what it looks at can't keep still.</summary>
    async Task Crave()
    {
        const float pause = 1.2f, seconds = 0.5f;
        while (!blender.Lid.IsVisible)
        {
            await After(pause);
            if (wanted is not { } next || Game.Loop.Pointer.Held is not null) continue;
            face.Picture = Pictures.GluttonHungry;
            next.Wobble(14, seconds);
            await next.Hop(70, seconds);
            if (wanted == next) face.Picture = Pictures.Glutton;
        }
    }

    async Task Swallow(Portion thing)
    {
        const float seconds = 0.35f;
        wanted = null;
        Play(Effects.DeepBreath, speed: 1.5f);
        face.Picture = Pictures.GluttonHungry;
        blender.Jug.ScaleTo(1, seconds, ease: Ease.Back);
        thing.IsOnTop = true;
        thing.ScaleTo(0.7f, seconds);
        await thing.JumpTo(ToLocal(blender.Jug.ToScene(blender.Jug.Opening)) + new Vector2(0, 110), 60, seconds, turn: 720);
        thing.Turn = 0;
        await thing.Give();
    }

    /// <summary>So much at once! It gets worse with each, and the whole tower feels it.</summary>
    Task Hiccup(int times)
    {
        Play(Effects.Hiccup, speed: 0.8f + 0.08f * times);
        face.Picture = Pictures.Glutton;
        face.Squash(0.06f * times);
        blender.Hop(14 * times, 0.3f);
        splashes.Burst(times);
        Game.Tower.Wobble(times);
        return Task.CompletedTask;
    }

    /// <summary>It shakes the whole tower, and the lid rattles so nicely that the cat has to hold it down.</summary>
    async Task HoldDown()
    {
        Game.Tower.Shake(7, 2.2f);
        face.Picture = Pictures.GluttonDizzy;
        await Game.Guest.Left.Poke(blender.Lid.ToScene(blender.Lid.Extent.X, 0));
        await Until(() => !blender.IsOn);
        face.Picture = Pictures.Glutton;
        Alongside(Game.Guest.Left.DrawBack());
        Game.Guest.Glance(new(480, 900), 2);
    }

    /// <summary>Whoever turns it on without its lid.</summary>
    async Task Splash()
    {
        Play(Effects.Splash);
        blender.Jug.Hop(60);
        splashes.Burst(16);
        await After(0.4f);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) friend.ShakeHead();
    }

    /// <summary>Pop: up it all goes, and Pipkin gets it.</summary>
    async Task Erupt()
    {
        var lid = blender.Lid;
        Play(Effects.ToasterPop);
        splashes.Burst(16);
        Alongside(ThrowBeard());
        await lid.JumpOnto(Game.Pipkin, 0, 185, height: 200);
        lid.LetsPressesThrough = true;
        Play(Effects.Cymbal);
        await Game.Pipkin.Squash(0.15f);
    }

    /// <summary>Upside down, herbs are a beard.</summary>
    async Task ThrowBeard()
    {
        var chin = beard.Position;
        (beard.Position, beard.IsVisible) = (Game.Pipkin.ToLocal(blender.Lid.Place), true);
        await beard.JumpTo(chin, 300, 0.9f, turn: 540);
        Play(Effects.Boing);
        Game.Pipkin.OpenMouth(0.8f);
        await beard.Squash(0.3f);
    }
}
