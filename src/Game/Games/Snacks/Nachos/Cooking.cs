namespace Pipkin.Games.Snacks.Nachos;

/// <summary>
/// Oil, tomato, garlic, salt and pepper hang in the sky. A volcano is like rubber: pulled there and let go, it snaps at them. With each it grows, and out comes somebody
/// who stays to watch. The hippo is prepared for what comes of it.
/// </summary>
sealed class Cooking : SimmeringTable
{
    static readonly Ware crater = Ware.Pan(Pictures.CraterBack, Pictures.CraterFront);
    static readonly Picture drop = Pictures.CheeseDrop.Recoloured(Palette.Butter, Palette.Red);
    static readonly Vector2[] rim = [new(-185, 10), new(165, 35), new(-70, -45), new(60, 70)];
    // Who comes out of it, and where they sit down. There is room for two.
    static readonly (Picture Look, float X, float Y, float Width, Sound Voice)[] audience =
    [
        (Pictures.Crab, -790, -235, 300, Effects.Squeak), (Pictures.Turtle, -690, -405, 340, Effects.Burp), (Pictures.Parrot, -800, -225, 225, Effects.Whistle),
        (Pictures.Monkey, -690, -390, 245, Effects.NoseTrumpet), (Pictures.Hermit, -800, -240, 230, Effects.Giggle),
    ];
    // It glows as iron does: hotter from each thing that it swallows, and white-hot from the last bubble.
    static readonly Palette[] flushes =
        [Palette.Brownie, Palette.Maple, Palette.Coral, Palette.Red, Palette.Orange, Palette.Honey, Palette.Butter, Palette.Vanilla, Palette.White];
    // Who surfs on the sauce, once it goes round.
    static readonly (Picture Look, float Wide)[] surfers = [(Vegetables.ChiliRed, 175), (Vegetables.CherryTomato, 150), (Pictures.Hermit, 205)];
    static readonly Vector2 nachos = new(690, -150);
    const float Foot = -440, Least = 0.98f, Most = 1.2f;
    static readonly Vector2 sky = new(650, 190), middle = new(0, -170), reach = new(270, 190);
    readonly Queue<Onlooker> seated = [];
    readonly NachosGame game;
    readonly Around grip;                            // where the child takes the volcano
    int fed, awake, flushed;

    public Cooking(NachosGame game) : base(game, static stove => new FryingPan(stove, x: 0, y: 150, ware: crater) { Scale = new(0.85f) }, Mains.ThickSauce,
        Ingredient.Oil, Ingredient.TomatoPaste, Ingredient.Garlic, Ingredient.Salt, Ingredient.Pepper)
    {
        (this.game, Cook, Stove.Position) = (game, -785, new(0, At(Least)));
        Stove.Scale = new(Least);
        grip = new(this, middle.Y, new(330, 270), order: 5) { IsVisible = false };
        foreach (var portion in Portions)
        {
            _ = new Glider(this, portion, Pan, sky.X, sky.Y, Snap);
            portion.Asks = Pulled;
        }
    }

    /// <summary>How high it is in the middle, if it is so large.</summary>
    static float At(float size) => Foot + 240 * size;

    /// <summary>What the sauce is for stands there already.</summary>
    protected override async Task Steps()
    {
        Serve(680, -330, scale: 0.56f);
        await base.Steps();
    }

    protected override void Added()
    {
        Stove.Heat += 0.09f;                         // the lava runs down further
        Flush();
        Alongside(Pan.Jiggle());
        Alongside(game.Umbrella.Flinch());
        Alongside(Wake());
    }

    void Flush() => Stove.Look = game.Hearth with { Glowing = Pictures.VolcanoAwake.Recoloured(Palette.MeatCooked, flushes[Math.Min(flushed++, flushes.Length - 1)]) };

    float Size => float.Lerp(Least, Most, fed / (float)Portions.Length);

    /// <summary>The volcano is pulled towards what hangs there.</summary>
    Invitation<Portion> Pulled(Choice<Portion> next)
    {
        grip.IsVisible = true;
        return Any(grip.Flung(reach, next.Things.First), grip.PressedFor(next.Things.First).TakesBack(), next.Played().TakesBack());
    }

    protected override void Advance(float seconds)
    {
        if (grip.Position != middle) Stretch(grip.Position - middle);
    }

    /// <summary>So far it goes with the finger, and its foot stays where it stands.</summary>
    void Stretch(Vector2 way)
    {
        var top = new Vector2(0, 480 * Size) + 0.8f * way;
        var (lean, high) = (Math.Clamp(MathF.Atan2(-top.X, MathF.Max(top.Y, 1)), -0.6f, 0.6f), Math.Clamp(top.Length() / 480, 0.6f, 1.7f));
        Stove.Turn = float.RadiansToDegrees(lean);
        Stove.Scale = new(Size, high);
        Stove.Position = new Vector2(0, Foot) + 240 * high * new Vector2(-MathF.Sin(lean), MathF.Cos(lean));
    }

    /// <summary>Back it goes, and is larger: it can hardly wait for more.</summary>
    void Snap()
    {
        grip.Position = middle;
        grip.StayHere();
        Stretch(reach);                              // whoever only taps it sees that, too
        grip.IsVisible = ++fed < Portions.Length;
        Play(Effects.Boing, speed: 1.2f - 0.08f * fed);
        Stove.TurnTo(0, 0.4f, ease: Ease.Back);
        var size = Size;
        Stove.ScaleTo(size, 0.5f, ease: Ease.Back);
        Stove.MoveTo(0, At(size), 0.5f, ease: Ease.Back);
    }

    /// <summary>Somebody has slept in there.</summary>
    async Task Wake()
    {
        var (look, x, y, width, voice) = audience[awake++];
        Play(Effects.ToasterPop, speed: 0.8f + 0.1f * awake);
        if (seated.Count > 1) Alongside(seated.Dequeue().HopOff());
        var friend = new Onlooker(this, look, x, y, width, voice) { Order = 2, IsVisible = false };
        seated.Enqueue(friend);
        _ = new Shadow(friend, friend);
        friend.TurnTo(360, 0.8f);
        await friend.JumpOut(Pan.Place, height: 260);
        Play(voice);
        await friend.Squash(0.2f);
    }

    /// <summary>Who touches the volcano means the spoon.</summary>
    protected override async Task Thicken()
    {
        var mixing = new Mixing(this, MixingTool.Spoon, Pan, 590, -330, Sauce) { Drive = BoilOver };
        await mixing.Tool.Enter();
        await Any(mixing.Tool.DroppedOn(Pan), OneOf<Thing>([mixing.Tool]).MeantBy(Pan, Stove)).Saying(Voices.StirIt);
        await mixing.Mix(words: Voices.StirIt);
        mixing.Tool.Leave();
    }

    /// <summary>
    /// The spoon goes round by itself, and so wildly that all boils over. The child taps the bubbles down: the umbrella is always a moment too late. Out of each comes
    /// somebody who surfs on the sauce, until the last one hurls them all out.
    /// </summary>
    async Task BoilOver(Action<float> stir)
    {
        var (burst, part) = (0, 0f);
        List<Surfer> surfing = [];
        Approach(isNear: true);
        Image[] bubbles = [.. rim.Select((place, i) => new Image(Pan, Pictures.SauceBubble, place.X, place.Y, 190 + 25 * i, order: 3 + i) { Scale = Vector2.Zero })];
        Alongside(InARow(bubbles, 0.2f, Swell));
        for (var tapping = Each(bubbles, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(Stove)).Saying(Voices.PressIt), Burst); !tapping.IsCompleted; stir(part))
        {
            await After(0.05f);
            part = float.Lerp(part, (float)burst / bubbles.Length, 0.2f);
        }
        stir(1);
        Approach(isNear: false);                     // it is a whole volcano that goes to sleep

        async Task Swell(Image bubble)
        {
            Play(Effects.Bubble, speed: 1.2f);
            await bubble.ScaleTo(1, 0.5f, ease: Ease.Back);
        }

        async Task Burst(Image bubble)
        {
            Play(Effects.Burp, speed: 1.6f - 0.2f * ++burst);
            new Particles(Pan, Sprays.Spatter(drop), bubble.Position.X, bubble.Position.Y, order: 8).Burst(10);
            var blob = new Image(Pan, drop, bubble.Position.X, bubble.Position.Y + 60, 50 + 20 * burst, order: 9);
            bubble.Remove();
            Flush();
            Stove.Squash(0.04f, 0.4f);
            if (burst < bubbles.Length)
            {
                var (look, wide) = surfers[burst - 1];
                surfing.Add(new(Pan, look, wide, begin: 2.1f * burst));
                await Hit(blob);
            }
            else
            {
                LetOffSteam();
                foreach (var surfer in surfing) Alongside(surfer.FlyTo(this, nachos));
                await game.Pipkin.Swallow(blob, height: 220);        // who laughs last
            }
        }
    }

    /// <summary>Out of both ears, and all tomatoes that it had left.</summary>
    void LetOffSteam()
    {
        Play(Effects.Whistle, speed: 0.8f);
        Stove.Shake(14, 0.6f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) new Particles(Stove, Sprays.Steam, 250 * side, 130, order: 9).Burst(24);
        var tomatoes = Sprays.Spatter(Vegetables.CherryTomato) with { Width = (110, 70), Speed = (800, 1300), Spread = 30, Life = (1, 1.4f) };
        new Particles(this, tomatoes, 0, Pan.Place.Y, order: 9).Burst(16);
    }

    /// <summary>One looks right into the crater, between two friends, or steps back.</summary>
    void Approach(bool isNear)
    {
        const float near = 1.3f;
        Look(isNear ? View.Closer : View.Usual);
        Stand(pipkin: isNear ? -690 : -480, guest: isNear ? 690 : 480);
        Stove.ScaleTo(isNear ? near : Most, 0.5f);
        Stove.MoveTo(0, isNear ? At(near) - 60 : At(Most), 0.5f);
    }

    async Task Hit(Image blob)
    {
        await game.Guest.Swallow(blob, height: 220);
        await game.Umbrella.Flinch();
    }

    /// <summary>Good night! With a last hiccup the sauce lands in the bowl that it is dipped from.</summary>
    protected override Task Finish()
    {
        Alongside(Hiccup());
        return Task.CompletedTask;
    }

    async Task Hiccup()
    {
        var bowl = new Item(this, Pantry.BowlSmallEmpty, 600, -350, 220) { IsVisible = false };
        await bowl.PopUp();
        Play(Effects.Burp);
        Stove.Squash(0.08f, 0.5f);
        Sauce.ScaleTo(0.3f, 0.8f);
        await InARow(Enumerable.Range(0, 7), 0.07f, _ => new Image(this, drop, 0, Pan.Place.Y, 70, order: 9).JumpTo(bowl.Place + new Vector2(0, 30), 330, 0.6f).AndGone());
        bowl.Picture = Pantry.KetchupBowl;
        Play(Effects.ButterPlop);
        await bowl.Squash(0.2f);
    }
}
