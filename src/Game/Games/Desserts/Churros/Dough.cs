namespace Pipkin.Games.Desserts.Churros;

/// <summary>Butter melts in hot water, then come flour, vanilla and eggs. The penguin lends a spoon, which dances when the child rocks the pan or taps it.</summary>
sealed class Dough : Panel<ChurrosGame>
{
    const float Lean = 11, Sunk = 0.26f, Way = 2400;
    const int Stamps = 8;
    static readonly Picture lumps = new Collage("a lump of dough", new(700, 400), (Mains.DoughBall, 0, 0, 620));
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Image spoon;
    readonly ProgressBar bar;
    float size = 1;                                  // of the spoon
    Thing? grip;                                     // where the pan is rocked: not at its handle, and not in the fire

    public Dough(ChurrosGame game) : base(game)
    {
        stove = new(this, 0, -240) { Switch = { IsVisible = false } };
        pan = new(stove, y: 120, ware: Ware.Saucepan);
        spoon = new(pan.Inside, Vessels.WoodenSpoon, width: 170, order: Layers.Above) { Fill = 1 - Sunk, FillFrom = FillFrom.Top, IsSoft = true, IsVisible = false };
        _ = new Image(spoon, Pictures.SpoonDancer, 0, 64, 290) { LetsPressesThrough = true };
        bar = new(this, 0, 478);
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        pan.Fill(Palette.Sky).Stand();
        var golden = pan.Fill(Palette.Butter);
        var butterDish = new Item(this, Pantry.ButterDish, 610, -270, 420);
        var butter = new Food(butterDish, Pantry.ButterPat, 0, 60, 150);
        var flour = new Portion(this, Ingredient.Flour, pan, 600, -240);
        var vanilla = new Portion(this, Ingredient.Vanilla, pan, 430, -260);
        var egg1 = new Portion(this, Ingredient.Egg, pan, 590, -280);
        var egg2 = new Portion(this, Ingredient.Egg, pan, 730, -280);
        var (thin, batter, lump) = (pan.Fill(Palette.Cream), pan.Fill(Palette.Shell), pan.Heap(lumps, 0.95f));
        ComeLater(stove, butterDish, flour, vanilla, egg1, egg2);
        Stand(pipkin: -600, guest: 620);
        await stove.Enter();
        await stove.TurnedOn();
        pan.IsHot = true;
        await butterDish.Enter();
        await butter.DroppedOn(pan).Saying(Voices.Butter);
        butterDish.Leave();
        Alongside(golden.Rise(Machine.Seconds));
        await pan.Melt(butter);
        Game.Celebration.Burst(pan.Bottom.Place);
        await Portion.OneByOne(flour);
        butter.IsVisible = false;
        spoon.Position = Standing;
        Alongside(spoon.JumpOut(Game.Guest.Mouth, height: 500));
        await Dance(9, static _ => { }, Rock, thin);
        Cheer(pan);
        await Enter(vanilla, egg1, egg2);
        await Portion.GoIn([vanilla, egg1, egg2], _ => Grow());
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

    /// <summary>That was good: with each helping she is taller, up to the lights.</summary>
    async Task Grow()
    {
        size += 0.17f;
        stove.MoveTo(stove.Position - new Vector2(0, 30), 0.5f);      // else her head would be in the clouds
        Game.Dancer.Clack();
        spoon.MoveTo(Standing, 0.5f, ease: Ease.Back);
        await spoon.ScaleTo(size, 0.5f, ease: Ease.Back).Yields();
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
