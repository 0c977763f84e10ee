namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>
/// A cocoon sleeps on two threads, and butterflies carry all that belongs into it. Beside it is a cat who can't help it: wherever the child dangles a feather she leaps, and
/// stuffs the cocoon with what hangs there. Its wings grow with each of that. With a mixer in her paw she chases the feather round in it: that tickles, and out hatches dough.
/// </summary>
sealed class Teasing : Panel
{
    const int Hanging = 3;                           // before the threads of the cocoon
    const float Beside = 330, Beyond = 430, Lair = 580, Rubbed = 2600, Wide = 600;        // Beyond: nothing hangs before her face there
    static readonly Vector2[] places = [new(-570, 240), new(-330, 290), new(-90, 240)];       // of the mixers
    static readonly Vector2[] rim = [new(-285, 135), new(285, 140), new(-190, 205), new(190, 210), new(0, 235)];
    static readonly Palette[] colours = [Palette.Butter, Palette.Pink, Palette.Sky, Palette.Orange, Palette.Plum];
    // One eye opens, then both; that tastes good, and now its cheeks are full.
    static readonly Picture[] looks = [Pictures.CocoonPeeking, Pictures.CocoonAwake, Pictures.CocoonGrinning, Pictures.CocoonStuffed];
    readonly List<Image> carriers = [];
    readonly Vessel bowl;
    readonly Image face, growing;                    // growing: its wings
    readonly Portion[] portions;
    readonly Mixing[] mixers;
    readonly Feather feather;
    readonly Rope thread;
    Item? whisk;                                     // in her paw
    bool isHunting;
    int leaps, visitors;
    Image? wings, flour;                             // of the dough, and on the cat

    public Teasing(FarfalleGame game) : base(game)
    {
        bowl = new(this, Ware.Bowl(Palette.Pink, Pictures.CocoonFront), -90, -65, Wide, order: 2) { HasShadow = false };
        growing = new(this, Pictures.Wings, -90, 0, 1000) { Scale = default, LetsPressesThrough = true };
        face = new(bowl, Pictures.CocoonAsleep, 0, -150, 290, order: 2);
        portions = [Hang(Ingredient.Flour, -690, -170, 330), Hang(Ingredient.LittleWater, -500, -520, 320), Hang(Ingredient.Salt, -470, 150, 165),
            Hang(Ingredient.Egg, -260, 210, 165), Hang(Ingredient.Egg, -40, 230, 165)];
        Content[] dough = [bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough)];
        mixers = [.. MixerGrid.Mixers.Zip(places, (kind, place) => new Mixing(this, kind, bowl, place.X, place.Y, dough) { Splash = Pantry.FlourPuff, Drive = Chase })];
        foreach (var mixing in mixers) mixing.Tool.Order = Hanging;
        feather = Passing(new Feather(this, 175, 270) { HasShadow = false });
        thread = new(game, Palette.Berry, 5);
        ComeLater([bowl, .. portions, feather]);
    }

    Portion Hang(Ingredient kind, float x, float foot, float width)
    {
        var portion = Portion.Standing(this, kind, bowl, x, foot, width);
        (portion.HasShadow, portion.Order) = (false, Hanging);
        carriers.Add(new(portion, Garden.Butterfly.Recoloured(Palette.Plum, colours[carriers.Count]), 0, portion.Extent.Y - 20, 150, order: 3) { LetsPressesThrough = true });
        return portion;
    }

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        Game.Stored.Set(MixerGrid.Key, 0);
        Stand(pipkin: -1500);
        Alongside(Game.Guest.Enter());
        await Enter([bowl, .. portions]);
        await Dangle();
        await Each(portions, left => Tease(left, static portion => portion.Kind.Name).Quietly(left.Count < portions.Length), Bat);
        await Mix();
        Alongside(Catch());
        await Next();
    }

    /// <summary>Where the feather is, the cat is. She comes for a finger, too.</summary>
    Invitation<T> Tease<T>(IReadOnlyList<T> things, Func<T, Sound> words) where T : Thing =>
        Any([.. things.Select(thing => feather.DroppedOn(OneOf([thing])).Saying(words(thing))), OneOf(things).Pressed().Saying(words(things[0]))]);

    async Task Dangle()
    {
        thread.Hold(feather);
        await feather.PopUp();
        isHunting = true;
    }

    async Task Bat(Portion portion)
    {
        Alongside(Leap(portion.Place));
        await After(0.25f);
        carriers[Array.IndexOf(portions, portion)].FadeTo(0, 0.2f);
        Alongside(Visit(visitors++));
        Alongside(Swallow(portion, visitors));       // the mixer waits for that, not the child
    }

    /// <summary>All of it at once! It gets fatter each time, and is wider awake, until it can't keep it in.</summary>
    async Task Swallow(Portion portion, int meal)
    {
        Play(Effects.Hiccup, speed: 0.9f + 0.1f * meal);
        if (whisk is null) face.Picture = looks[Math.Min(meal, looks.Length) - 1];
        face.Punch(0.1f * meal);
        growing.ScaleTo(0.5f + 0.07f * meal, 0.4f, ease: Ease.Back);
        await portion.Plunge(height: 110, seconds: 0.3f);
        bowl.ScaleTo(new Vector2(1 + 0.05f * meal, 1 + 0.02f * meal), 0.3f, ease: Ease.Back);
        bowl.Wobble(3 * meal, 0.9f);
        if (meal == portions.Length) Sneeze();
    }

    /// <summary>Now the cat is white.</summary>
    void Sneeze()
    {
        Play(Effects.Sneeze);
        new Particles(this, Sprays.Cloud(Interface.FlourDust) with { Direction = 40, Spread = 70 }, bowl.Position.X, bowl.Position.Y + 190, order: 5).Burst(14);
        flour = new(Game.Guest, Pictures.FlourCap, 0, 112, 200, order: 2) { LetsPressesThrough = true };
        Alongside(flour.PopUp());
        Game.Guest.HoldBreath(0.6f);
    }

    protected internal override void TidyUp() => flour?.Remove();

    /// <summary>Dough that will have wings is visited by whoever has some already.</summary>
    async Task Visit(int number)
    {
        var butterfly = new Image(bowl, Garden.Butterfly.Recoloured(Palette.Plum, colours[number]), 1500 * (number % 2 - 0.5f), 800, 120, order: 3) { LetsPressesThrough = true };
        butterfly.TurnTo(-20 * MathF.Sign(rim[number].X), 0.9f);
        await butterfly.MoveTo(rim[number], 0.9f, ease: Ease.InOut);
        for (; ; await After(1.5f)) butterfly.Squash(0.3f, 0.5f);
    }

    async Task Leap(Vector2 place)
    {
        var lure = place + new Vector2(0, 170);      // above it
        feather.Lure = lure;
        await After(0.12f);
        var (cat, arm) = (Game.Guest, Game.Guest.ArmTowards(place));
        leaps++;
        cat.OpenMouth(0.6f);
        cat.Hop(80);
        await arm.Poke(place, 0.25f);
        Play(Effects.Boing);
        Alongside(arm.DrawBack());
        if (feather.Lure == lure) feather.Lure = null;
        leaps--;
    }

    async Task Mix()
    {
        Item[] tools = [.. mixers.Select(static mixing => mixing.Tool)];
        foreach (var one in tools) Alongside(one.PopUp());       // no thread across the faces
        var tool = await Tease(tools, static _ => Voices.ChooseOne);
        var chosen = Array.IndexOf(tools, tool);
        Game.Stored.Set(MixerGrid.Key, chosen);
        foreach (var other in tools) if (other != tool) other.Leave();
        Alongside(Leap(tool.Place));
        whisk = tool;
        feather.ScaleTo(0.6f, 0.3f);                 // the cocoon's face is seen behind it
        await mixers[chosen].Mix();
        whisk = null;
        Alongside(Game.Guest.Left.DrawBack());
        tool.Leave();
        await Hatch();
    }

    /// <summary>It can't hold it any longer.</summary>
    async Task Hatch()
    {
        Play(Effects.ToasterPop);
        Game.Celebration.Burst(bowl.Place, 40);
        var dough = new Image(this, Mains.DoughBall, bowl.Position.X, bowl.Position.Y, 430, order: 4) { Scale = new(0.3f) };
        wings = new(dough, Pictures.Wings, 0, 50, 980, order: -1);
        _ = new Image(dough, Pictures.CocoonTickled, 0, 10, 230);
        bowl.ScaleTo(new Vector2(1.3f, 0), 0.25f, ease: Ease.In);
        dough.ScaleTo(1.35f, 0.5f, ease: Ease.Back);
        Play(Effects.Whee, speed: 1.3f);
        await dough.MoveTo(-300, -110, 0.4f, ease: Ease.Back);
        bowl.IsVisible = growing.IsVisible = false;
        Cheer(dough);
    }

    /// <summary>It wriggles, and laughs.</summary>
    async Task Chase(Action<float> show)
    {
        face.Picture = Pictures.CocoonTickled;
        await OneOf<Thing>([feather, bowl]).RubbedOn(bowl, Rubbed, filling: part =>
        {
            show(part);
            var wriggle = MathF.Sin(part * 9 * MathF.Tau);
            (bowl.Turn, bowl.Scale) = (9 * wriggle, new(1.22f + 0.12f * wriggle, 1.06f - 0.1f * wriggle));
        }).Saying(Voices.MixIt);
    }

    async Task Catch()
    {
        (isHunting, Game.Guest.Turn) = (false, 0);
        Alongside(thread.LetGo());
        await feather.JumpOnto(Game.Guest, -20, -178, scale: 0.53f, turn: 75);
        Game.Guest.Cheer(3);
    }

    protected override void Advance(float seconds)
    {
        growing.Turn = 4 * MathF.Sin(7 * Game.Clock.Now);
        wings?.Scale = new(0.75f + 0.25f * MathF.Sin(11 * Game.Clock.Now), 1);
        for (var i = 0; i < carriers.Count; i++) carriers[i].Scale = new(0.65f + 0.35f * MathF.Abs(MathF.Sin(9 * Game.Clock.Now + i)), 1);
        if (!isHunting || leaps > 0) return;
        var cat = Game.Guest;
        var way = (whisk is null && feather.IsAway ? Math.Clamp(feather.Place.X + Beside, Beyond, Lair) : Lair) - cat.Position.X;
        cat.Position += new Vector2(way * Ease.Follow(12 * seconds), 0);
        cat.Turn = Math.Clamp(-0.04f * way, -14, 14);
        if (whisk is not null) cat.Left.Creep(whisk.ToScene(0, 0.7f * whisk.Extent.Y), 1);
    }
}
