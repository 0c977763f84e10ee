namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// The second one brings oil, salt, flour and water. Its back is a trampoline: pressed down and let go, it throws one of them into the bowl, higher each time.
/// Then comes what makes the dough yellow, green, pink, blue or purple: what the child likes hovers above the bowl. All of it gets into its hair.
/// Its mother treads the dough: as long as a finger is down, so are her hooves, one after the other. Each leaves a heart in it, and at last it rises to her chin.
/// </summary>
sealed class Kneading : PonyTable
{
    const int Stamps = 12;
    const float Lifted = 700, Trodden = 290;         // how high her legs are
    static readonly Palette[] colours = [Palette.Honey, Palette.Leaf, Palette.Pink, Palette.Sky, Palette.Plum];
    static readonly Palette[] splashes = [Palette.Butter, Palette.Steel, Palette.Cream, Palette.Sky];      // of oil, salt, flour and water
    // Soft dough, pale as dough is: the powder is seen in it as specks.
    static readonly Palette[] doughs = [Palette.Vanilla, Palette.Pistachio, Palette.Blush, Palette.Mist, Palette.Lilac];
    static readonly Vector2[] places = [new(-560, -400), new(-800, -350), new(-700, -190), new(500, -400), new(760, -400)];        // of the colours
    static readonly Vector2 above = new(-40, 330);                                // the bowl
    readonly Vessel bowl;
    readonly Portion[] portions, dyes;
    readonly ForSale shop;
    readonly ProgressBar bar;
    readonly List<Portion> waiting;                  // on the trampoline
    int stamps;
    bool isSpringy;

    public Kneading(TablePizzaGame game) : base(game, Palette.Teal, Pictures.Brook)
    {
        bowl = new(this, Game.Bowl, -40, -190, 790, order: 2);
        portions = [new(this, Ingredient.Oil, bowl, -540, -340), new(this, Ingredient.Salt, bowl, 480, -370), new(this, Ingredient.Flour, bowl, -770, -290),
            new(this, Ingredient.LittleWater, bowl, 700, -330)];
        dyes = [.. colours.Select((colour, i) => new Portion(this, Powder(colour), bowl, places[i].X, places[i].Y))];
        foreach (var thing in portions.Concat(dyes)) thing.Order = 4;
        waiting = [.. portions];
        foreach (var thing in portions)
            (thing.Asks, thing.Gives) = (left => Any(OneOf<Thing>([this]).HeldFor(0.15f, () => left.Things.First()), left.Pressed().TakesBack(), left.MeantBy(this)), Bounce);
        bar = new(this, 0, 460) { Part = 0 };
        shop = new(game, dyes, firstLock: 3) { Shows = Hold };
        ComeLater(dyes);
    }

    // Green powder would look like mould. Whatever it is, the flour takes its colour at once.
    static Ingredient Powder(Palette colour) =>
        Ingredient.InBowl(colour == Palette.Leaf ? Vegetables.BasilLeaf.Heaped() : Pantry.CocoaHeap.Recoloured(Palette.Chocolate, colour), Voices.PutItIn) with
        {
            Width = 220, Heap = (Vessels.BowlFillDoughLumps.Recoloured(Palette.Cream, colour), 1),
        };

    protected override async Task Steps()
    {
        bowl.Ware = Game.Bowl;
        Stand(pipkin: -630, guest: 425);             // what pours has room between them
        Game.Graze();
        await TrotIn();
        bar.Show();
        isSpringy = true;
        await Portion.GoIn(portions, portion =>
        {
            bar.Part += 0.25f;
            Pony.Dye(splashes[Array.IndexOf(portions, portion)]);
            return Task.CompletedTask;
        });
        isSpringy = false;
        this.MoveTo(0, 0, 0.1f);
        bar.Hide();
        Cheer(bowl);
        await Enter(dyes);
        Portion powder;
        using (await shop.Choose(bowl))
            powder = bowl.Covers(Game.Loop.Pointer.Place, Pointer.Finger) ? dyes[shop.Chosen]        // carried there at once
                : await Any(Chosen().DroppedOn(bowl), Chosen().MeantBy(bowl)).Saying(Voices.PutItIn).ShownAtOnce();
        var colour = colours[Array.IndexOf(dyes, powder)];      // whoever is quick may have chosen another one since
        Leave([.. dyes.Except([powder])]);
        await powder.Give();
        var ribbon = Pictures.Swirl.Recoloured(Palette.Pink, colour);        // all that is left of it in the oven: golden dough makes hungry, and green dough doesn't
        Game.Pie.Base.Picture = new Collage("base with a ribbon", Mains.PizzaBase.Recoloured(Palette.Cream, PaleOf(colour)), ribbon);
        Game.Pie.Base.Looks = [new Collage("baked base with a ribbon", Mains.PizzaBaseBaked, ribbon)];
        await Tread(colour);
        Cheer(bowl);
        await TrotOff();

        Choice<Portion> Chosen() => OneOf(dyes.Where((_, i) => i == shop.Chosen));
    }

    static Palette PaleOf(Palette colour) => doughs[Array.IndexOf(colours, colour)];

    /// <summary>One more touch, and it is in. What was there before goes back.</summary>
    void Hold(int chosen)
    {
        Pony.Dye(colours[chosen]);
        foreach (var (i, dye) in dyes.Index())
        {
            dye.HasShadow = i != chosen;
            if (dye.Rest != (i == chosen ? above : places[i])) dye.JumpTo(i == chosen ? above : places[i], 160, 0.4f);
        }
    }

    /// <summary>It gives under the finger.</summary>
    protected override void Advance(float seconds)
    {
        const float deep = -85;
        if (isSpringy) Position = Vector2.Lerp(Position, new(0, Game.Loop.Pointer.Held == this ? deep : 0), Ease.Follow(20 * seconds));
    }

    /// <summary>Whoever stands on the table or behind it jumps, too.</summary>
    async Task Bounce(Portion thing)
    {
        waiting.Remove(thing);
        await Until(() => !Game.Loop.Pointer.IsDown);
        var bounce = portions.Length - waiting.Count;
        Play(Effects.Boing, speed: 0.8f + 0.15f * bounce);
        this.Hop(25 * bounce, 0.4f);
        foreach (var other in waiting) other.Hop(70 * bounce, 0.5f);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) friend.Hop(25 * bounce, 0.4f);
        await thing.JumpTo(bowl.Position + new Vector2(MathF.CopySign(220, thing.Position.X), 330), 50 * bounce, 0.4f, turn: 360);
        thing.Turn = 0;
        await thing.Give();
    }

    /// <summary>Faster and faster, and what she treads in splashes higher each time.</summary>
    async Task Tread(Palette dough)
    {
        const float seconds = 2.6f, soon = 5;        // before long it is one soft ball
        var pale = PaleOf(dough);
        var ball = bowl.Fill(Pictures.Dough.Recoloured(Palette.Pink, dough).Recoloured(Palette.Cream, pale));
        var legs = ((int[])[-1, 1]).Select(side =>
            new Image(bowl.Inside, Pony.Mitten(dough), 205 * side, 1200, 300, Layers.Above)).ToArray();
        foreach (var leg in legs) _ = new Image(leg, Pictures.PonyArm, 0, 535, 186) { LetsPressesThrough = true };       // from beyond the top of the picture
        var head = new Image(bowl.Inside, Pictures.PonyFace.Recoloured(Palette.Pink, dough), 0, 1300, 300, Layers.Above - 1);
        var drops = new Particles(bowl, Sprays.Spatter(Pictures.HeartDent.Recoloured(Palette.Cream, pale)) with { Area = new(200, 20) }, 0, 150, order: 3);
        Play(Effects.NoseTrumpet, speed: 0.6f);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) friend.Glance(new(0, 500));
        foreach (var leg in legs) leg.MoveTo(leg.Position.X, Lifted, 0.35f, ease: Ease.Back);
        head.MoveTo(head.Position.X, 530, 0.6f, ease: Ease.Back);            // whose they are
        await OneOf<Thing>([.. legs, bowl]).Pressed().Saying(Voices.MixIt).ShownAtOnce();
        Alongside(Stamp(legs[stamps++], drops, pale));
        await OneOf<Thing>([bowl, .. legs]).HeldFor(seconds, filling: part =>
        {
            bowl.Mix(MathF.Min(1, soon * part), [ball], legs[0]);
            if (part * Stamps <= stamps) return;
            Alongside(Stamp(legs[stamps++ % 2], drops, pale));
            head.Wobble(4 + stamps, 0.3f);
        }).Saying(Voices.MixIt).ShownAtOnce();
        await bowl.Done();
        foreach (var leg in legs) leg.MoveTo(leg.Position.X, 1300, 0.3f, ease: Ease.In);
        Alongside(Rise(ball, head));
    }

    /// <summary>So much air was trodden into it that it comes up, and lifts her chin.</summary>
    async Task Rise(Content dough, Image head)
    {
        const float seconds = 0.5f, higher = 0.3f;
        Play(Effects.Boing, speed: 0.6f);
        dough.ScaleTo(new Vector2(1, 1 + higher), seconds, ease: Ease.Back);
        dough.MoveTo(dough.Position + new Vector2(0, 0.2f * higher * bowl.Width), seconds, ease: Ease.Back);
        head.Wobble(10, seconds);
        await head.MoveTo(head.Position + new Vector2(0, 150), seconds, ease: Ease.Back);
        await After(1);
        await head.MoveTo(head.Position.X, 1300, 0.5f, ease: Ease.In);
    }

    async Task Stamp(Image leg, Particles drops, Palette dough)
    {
        const float down = 0.09f;
        leg.MoveTo(leg.Position.X, Trodden, down, ease: Ease.In);
        await After(down);
        Play(Effects.ButterPlop, speed: 0.6f + 0.05f * stamps);
        drops.Burst(3 + stamps);
        bowl.Squash(0.08f, 0.25f);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) friend.Hop(12 + 5 * stamps, 0.25f);
        leg.MoveTo(leg.Position.X, Lifted, 0.3f);
        var heart = new Image(bowl.Inside, Pictures.HeartDent.Recoloured(Palette.Cream, dough), leg.Position.X, 165, 190, Layers.Above - 2) { Scale = new(1, 0.7f) };
        await heart.FadeTo(0, 0.5f, delay: 0.6f).AndGone();
    }
}
