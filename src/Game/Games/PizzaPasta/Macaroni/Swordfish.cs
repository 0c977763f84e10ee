namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>As long as the table, and friends ride on its back. What is put on its sword is pushed along it like a bead, and leaves rings behind.</summary>
sealed class Swordfish : Image
{
    const float Root = 452, Tip = 720, Start = Tip - 90, Mouth = 120, Middle = (Start + Mouth) / 2, Dip = -15;
    static readonly (Vector2 Place, float Reach)[] eyes = [(new(248, 71), 26), (new(352, 67), 22)];
    readonly Thing sword;
    readonly Image[] pupils;
    readonly List<Image> rings = [];
    float bead = Start;

    public Swordfish(Panel panel, float x, float y) : base(panel, Pictures.GiantSwordfish, x, y, 1000, order: 2)
    {
        (IsFixed, Opening, sword) = (true, new(Root + Start, 0), new(this, Root, 0, order: -1));
        _ = new Image(sword, Pictures.Sword, Tip / 2 - 20, 0, Tip + 40);
        pupils = [.. eyes.Select(eye => new Image(this, Pictures.Pupil, eye.Place.X, eye.Place.Y, 54, order: 1) { LetsPressesThrough = true })];
    }

    /// <summary>Towards its mouth. Whoever can't push yet taps it.</summary>
    public Invitation<Thing> Pushes(Food food) => Any(food.Traced(food, new(60, 0), new(-120, 0)), food.RubbedOn(food, 110).TakesBack(), Touched(food));

    /// <summary>The rings are led down into this, and the sword with them. A touch on any of it will do.</summary>
    public Invitation<Thing> Tips(Thing chest) => Any(this.Traced(this, new(Root + Middle, 0), new(Root + Middle, -190)), Touched(chest));

    Invitation<Thing> Touched(Thing thing) => Any(this.RubbedOn(this, 110), OneOf([thing, this]).Pressed()).TakesBack();

    /// <summary>Right through.</summary>
    public async Task Spears(Food food)
    {
        (food.IsLoose, food.HasShadow, food.Order, bead) = (false, false, 3, Start);
        await food.JumpOnto(sword, Start, 0, scale: 1.25f, height: 40);
        Play(Effects.Thwip);
        this.Squash(0.05f);
    }

    /// <summary>Zing! Two more rings hang where it was, and at last there are only rings.</summary>
    public void Slices(Food food, Picture ring)
    {
        Play(Effects.Slice, speed: 0.8f + 0.5f * food.Part);
        foreach (var x in (float[])[bead, bead - 75])
        {
            var slice = new Image(sword, ring, x, 0, 285, order: 2) { Scale = new(0.1f, 0.8f) };
            slice.ScaleTo(new Vector2(0.6f, 1), 0.3f, ease: Ease.Back);
            rings.Add(slice);
        }
        bead = float.Lerp(Start, Mouth, food.Part);
        food.MoveTo(bead, 0, 0.15f);
        if (food.Part == 1) food.ScaleTo(0, 0.15f);
    }

    /// <summary>Down slides all that is on it, one ring after the other.</summary>
    public async Task EmptyInto(Vessel chest)
    {
        Image[] all = [.. rings];
        rings.Clear();
        Play(Effects.Whistle);
        sword.TurnTo(Dip, 0.15f);
        await InARow(all, 0.06f, async ring =>
        {
            await ring.MoveTo(Tip, 0, 0.2f, ease: Ease.In);
            ring.PutOn(Parent!);
            await ring.JumpTo(chest.Position + new Vector2(0, 60), 60, 0.2f).AndGone();
            Play(Effects.Pop);
        });
        sword.TurnTo(0, 0.4f, ease: Ease.Back);
    }

    /// <summary>One leap, and it looks the other way.</summary>
    public async Task TurnRound()
    {
        Play(Effects.Splash);
        Scale = new(-Scale.X, 1);
        await this.JumpTo(new(-Position.X, Position.Y), 120, 0.3f);
    }

    // It can't take its eyes off what comes towards them.
    protected override void Advance(float seconds)
    {
        for (var i = 0; i < eyes.Length; i++)
        {
            var (eye, reach) = eyes[i];
            pupils[i].Position = Vector2.Lerp(pupils[i].Position, eye + reach * Vector2.Normalize(new Vector2(Root + bead, 0) - eye), Ease.Follow(9 * seconds));
        }
    }
}
