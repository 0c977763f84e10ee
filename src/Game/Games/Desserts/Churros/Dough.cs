namespace Pipkin.Games.Desserts.Churros;

/// <summary>
/// Butter, flour, vanilla and eggs have horns, and charge into the pan when the child whisks the red cape aside. The cow lends a spoon, which dances when the child rocks
/// the pan or taps it.
/// </summary>
sealed class Dough : Panel<ChurrosGame>
{
    const float Lean = 11, Sunk = 0.26f, Way = 1700;
    const int Stamps = 8;
    static readonly Picture lumps = new Collage("a lump of dough", new(700, 400), (Mains.DoughBall, 0, 0, 620));
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Image spoon;
    readonly ProgressBar bar;
    readonly Cape cape;
    float size = 1;                                  // of the spoon
    int charges;
    Thing? grip;                                     // where the pan is rocked: not at its handle, and not in the fire

    public Dough(ChurrosGame game) : base(game)
    {
        stove = new(this, 0, -240) { Switch = { IsVisible = false } };
        pan = new(stove, y: 120, ware: Ware.Saucepan);
        spoon = new(pan.Inside, Vessels.WoodenSpoon, width: 170, order: Layers.Above) { Fill = 1 - Sunk, FillFrom = FillFrom.Top, IsSoft = true, IsVisible = false };
        _ = new Image(spoon, Pictures.SpoonDancer, 0, 64, 290) { LetsPressesThrough = true };
        bar = new(this, 0, 478);
        cape = new(this, game.Guest, new(375, 20));
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        pan.Fill(Palette.Sky).Stand();
        var golden = pan.Fill(Palette.Butter);
        var butter = new Food(this, Pantry.ButterPat, 730, -330, 230);
        var flour = new Portion(this, Ingredient.Flour, pan, 740, -270);
        var vanilla = new Portion(this, Ingredient.Vanilla, pan, 680, -280);
        var egg1 = new Portion(this, Ingredient.Egg, pan, 790, -330);
        var egg2 = new Portion(this, Ingredient.Egg, pan, 895, -330);
        var horns = Cape.PutHornsOn(butter);
        foreach (var bull in (Food[])[flour, vanilla, egg1, egg2]) Cape.PutHornsOn(bull);
        var (thin, batter, lump) = (pan.Fill(Palette.Cream), pan.Fill(Palette.Shell), pan.Heap(lumps, 0.95f));
        ComeLater(stove, butter, flour, vanilla, egg1, egg2);
        Stand(pipkin: -600, guest: 700);
        await stove.Enter();
        await stove.TurnedOn();
        pan.IsHot = true;
        await cape.Hold();
        await butter.Enter();
        await Lure([butter], Voices.Butter);
        await Charge(butter);
        await butter.JumpTo(ToLocal(pan.ToScene(0, 0.4f * pan.Width)), 120, 0.3f);
        horns.PopOff();
        Alongside(golden.Rise(Machine.Seconds));
        butter.FadeTo(0, 0.8f * Machine.Seconds, ease: Ease.In);      // into the golden pan
        await pan.Melt(butter);
        Game.Celebration.Burst(pan.Bottom.Place);
        await flour.Enter();
        await Lure([flour], Voices.Flour);
        await Rush(flour);
        cape.PutAway();
        butter.IsVisible = false;
        spoon.Position = Standing;
        Alongside(spoon.JumpOut(Game.Guest.Mouth, height: 500));
        await Dance(9, static _ => { }, Rock, thin);
        Cheer(pan);
        await Enter(vanilla, egg1, egg2);
        await cape.Hold();
        List<Task> rushing = [];
        for (List<Portion> herd = [vanilla, egg1, egg2]; herd.Count > 0;)
        {
            var bull = await Lure(herd, herd[0].Kind.Name);
            herd.Remove(bull);
            if (herd.Count == 0) cape.PutOn(bull);
            rushing.Add(Rush(bull));
            Alongside(Grow());
            if (herd.Count == 0) Alongside(Infect());
        }
        await Task.WhenAll(rushing);
        await Dance(Stamps, Thicken, Stamp, batter, lump);
        spoon.PopOff();
        await Next();

        // All of it is in the lumps at last, and they have caught the rhythm. She leaps out of them, head over heels and higher each time.
        void Thicken(float part)
        {
            spoon.Hop(320 * part, 0.35f);
            if (part > 0.5f) spoon.Scale = spoon.Scale with { X = -spoon.Scale.X };
            if (part > 0.75f) batter.Stand(4 * (1 - part));
            lump.Hop(250 * part, 0.3f);
        }
    }

    /// <summary>The next that sees red. Who is touched itself comes as well.</summary>
    async Task<T> Lure<T>(IReadOnlyList<T> herd, Sound name) where T : Food
    {
        var touched = await Any(cape.Shaken, OneOf<Thing>(herd).Pressed().TakesBack(), OneOf<Thing>(herd).DroppedOn(pan).TakesBack()).Saying(name).Quietly(charges > 0);
        cape.Fly();
        Game.Dancer.Snort();
        Game.Dancer.Clack();
        Game.Pipkin.Hop(40 + 20 * charges++, 0.3f);
        return touched as T ?? herd[0];
    }

    /// <summary>Under the cape, and with a leap over the rim.</summary>
    static async Task Charge(Food bull)
    {
        bull.IsOnTop = true;
        await bull.MoveTo(bull.Position with { X = 400 }, 0.15f, ease: Ease.In);
    }

    /// <summary>Each turns over more often than the one before.</summary>
    async Task Rush(Portion bull)
    {
        using var errand = new Errand(bull, pan);
        await Charge(bull);
        await bull.Plunge(60, 0.5f, turns: charges / 2);
    }

    /// <summary>That was good: with each helping she is taller, up to the lights.</summary>
    async Task Grow()
    {
        size += 0.17f;
        stove.MoveTo(stove.Position - new Vector2(0, 30), 0.5f);      // else her head would be in the clouds
        Game.Dancer.Clack();
        spoon.MoveTo(Standing, 0.5f, ease: Ease.Back);
        await spoon.ScaleTo(size, 0.5f, ease: Ease.Back).Yields();
    }

    /// <summary>So many bulls, and now Pipkin has horns of his own. It was about time: he has hopped higher with each.</summary>
    async Task Infect()
    {
        var horns = Passing(new Image(Game.Pipkin, Pictures.Horns, 0, 172, 250, order: 4) { LetsPressesThrough = true });
        await horns.PopUp();
        Play(Effects.Moo);
        await Game.Dancer.Twirl();
    }

    Vector2 Standing => pan.Middle + new Vector2(0, (0.5f - Sunk) * size * spoon.Height);

    /// <summary>With each clack it is mixed a little more.</summary>
    /// <param name="steps">What the child does for that.</param>
    async Task Dance(int clacks, Action<float> each, Func<Thing, Action<float>, Task> steps, params Content[] looks)
    {
        await pan.Done();
        bar.Part = 0;
        bar.Show();
        var clack = Game.Dancer.Clacks(clacks, each);
        grip = new Around(pan, 0, 0.27f * new Vector2(pan.Width, pan.Width), order: 9) { Position = pan.Middle };
        await steps(grip, part =>
        {
            bar.Part = part;
            pan.Mix(part, looks, spoon);
            clack(part);
        });
        grip.Remove();
        bar.Hide();
    }

    /// <summary>To and fro.</summary>
    static async Task Rock(Thing grip, Action<float> show) => await grip.RubbedOn(grip, Way, filling: show).Saying(Voices.StirIt).ShownAtOnce();

    /// <summary>She knows how it goes: each tap is a stamp of her foot.</summary>
    async Task Stamp(Thing grip, Action<float> show)
    {
        for (var stamp = 1; stamp <= Stamps; stamp++)
        {
            await grip.Pressed().Saying(Voices.StirIt).ShownAtOnce();
            pan.Squash(0.08f, 0.25f);
            show((float)stamp / Stamps);
        }
    }

    /// <summary>The pan leans after the finger, and the spoon knocks on its other side.</summary>
    protected override void Advance(float seconds)
    {
        var pointer = Game.Loop.Pointer;
        var goal = pointer.Held is { } held && held == grip ? Math.Clamp((pan.Place.X - pointer.Place.X) / 12, -Lean, Lean) : 0;
        pan.Turn = float.Lerp(pan.Turn, goal, Ease.Follow(16 * seconds));
        spoon.Turn = -2.5f * pan.Turn;
    }
}
