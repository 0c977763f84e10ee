namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>What lies on the plate, and who looks out of it in the end.</summary>
sealed class Face
{
    static readonly Vector2 straight = new(2, 8);
    // With each sauce it peeps in another way: how far each eye is open, and where it looks. Nobody is to know that it doesn't sleep.
    static readonly (float Open, Vector2 Way)[][] looks =
    [
        [(1, new(16, -10)), (0, default)], [(1, new(34, 0)), (1, new(-34, 0))], [(1, new(0, 34)), (1, new(0, 34))], [(0, default), (1, new(-20, -16))],
    ];
    // Each leaf grows somewhere else: as a tuft, a mane, eyebrows, or a beard.
    static readonly (float X, float Y, float Turn, float Size)[][] growths =
    [
        [(-80, 250, 30, 1.15f), (80, 250, -30, 1.15f), (0, 275, 0, 1.25f)], [(-365, 70, 84, 1.3f), (365, 70, -84, 1.3f), (0, 300, 0, 1.45f)],
        [(-165, 218, 68, 1.05f), (165, 218, -68, 1.05f), (0, -322, 180, 1)], [(-105, -290, 150, 1.25f), (105, -290, -150, 1.25f), (0, -325, 180, 1.4f)],
    ];
    readonly Image yawn;
    readonly Image[] pupils;
    bool isAwake;

    public Face(Item plate)
    {
        Ears = [new(plate, Mains.BreadSliceToasted, -225, 285, 265, turn: 24), new(plate, Mains.BreadSliceToasted, 225, 285, 265, turn: -24)];
        Eyes = [new(plate, Pantry.EggFried, -168, 86, 380), new(plate, Pantry.EggFried, 168, 86, 380)];
        Moustache = [new(plate, Pictures.KebabFriedLeft, -152, -92, 330), new(plate, Pictures.KebabFried, 152, -92, 330)];
        Smile = new(plate, 0, -216, 330, order: 3);
        Lines = [.. Sauce.Savoury.Select(sauce => new SauceLine(plate, plate, sauce, order: 3))];
        Hair = [Lock(-80, 30), Lock(80, -30), Lock(0, 0)];
        yawn = new(plate, Pictures.Yawn, 0, -190, 190, order: 4) { Scale = Vector2.Zero, LetsPressesThrough = true };
        pupils = [.. Eyes.Select(eye => new Image(eye, Pictures.Pupil, straight.X, straight.Y, 78, order: 2) { Scale = Vector2.Zero, LetsPressesThrough = true })];

        Layer Lock(float x, float turn) => new(plate, x, 265 - MathF.Abs(x) / 4, 180, order: 6) { Turn = turn };
    }

    public Feature[] Ears { get; }
    public Feature[] Eyes { get; }
    public Feature[] Moustache { get; }
    public Layer Smile { get; }
    /// <summary>What the child draws itself, with each of the sauces.</summary>
    public SauceLine[] Lines { get; }
    public Layer[] Hair { get; }

    /// <summary>All of it may be eaten, even while it winks.</summary>
    public IEnumerable<Thing> Food => [.. Parts, Smile];
    Thing[] Parts => [.. Ears, .. Eyes, .. Moustache, .. Hair];

    /// <summary>With a moustache, the plate sleeps, too: that rises and falls with its breath, and both snore by turns, the rabbit high, the plate deep.</summary>
    public async Task Snore(Nap rabbit)
    {
        await rabbit.Pause();
        for (var breath = 0; !isAwake; breath++)
        {
            if (breath % 3 == 0) yawn.Play(Effects.Snore, speed: 0.6f);
            foreach (var half in Moustache) half.Hop(60, 0.8f * Nap.Breath);
            await After(Nap.Breath);
        }
    }

    public void Peep(int sauce)
    {
        foreach (var (pupil, (open, way)) in pupils.Zip(looks[sauce]))
        {
            pupil.MoveTo(straight + way, 0.3f);
            pupil.ScaleTo(open, 0.3f, ease: Ease.Back);
        }
    }

    public void Grow(int leaf)
    {
        yawn.Play(Effects.Boing, speed: 1.3f);
        foreach (var (tuft, (x, y, turn, size)) in Hair.Zip(growths[leaf]))
        {
            tuft.TurnTo(turn, 0.35f);
            tuft.ScaleTo(size, 0.35f, ease: Ease.Back);
            tuft.MoveTo(x, y, 0.35f, ease: Ease.Back);
        }
    }

    /// <summary>Something good lands on it, and it smacks its lips in its sleep.</summary>
    public async Task Smack()
    {
        for (var smack = 0; smack < 3; smack++)
        {
            yawn.Play(Effects.Chew, speed: 0.7f);
            foreach (var half in Moustache) half.Squash(0.25f, 0.25f);
            await After(0.25f);
        }
    }

    /// <summary>All that tickles! It sneezes, and its ears fly up.</summary>
    public async Task Sneeze()
    {
        yawn.Play(Effects.DeepBreath);
        foreach (var part in Parts) part.Squash(-0.12f, 0.5f);
        await After(0.4f);
        yawn.Play(Effects.Sneeze, speed: 0.7f);
        foreach (var (i, part) in Parts.Index()) part.Hop(i < Ears.Length ? 170 : 60);
        await yawn.Parent!.Wobble(9, 0.8f);
    }

    public async Task Yawn()
    {
        isAwake = true;
        yawn.Play(Effects.Yawn);
        foreach (var eye in Eyes) eye.ScaleTo(new Vector2(1.05f, 0.4f), 0.6f);
        foreach (var half in Moustache) half.MoveTo(half.Spot + new Vector2(0, 45), 0.6f);
        foreach (var mouth in (Thing[])[Smile, .. Lines]) mouth.FadeTo(0, 0.2f);
        await yawn.ScaleTo(1, 0.7f);
        await After(0.4f);
        foreach (var half in Moustache) half.MoveTo(half.Spot, 0.3f);
        foreach (var mouth in (Thing[])[Smile, .. Lines]) mouth.FadeTo(1, 0.3f);
        await yawn.ScaleTo(0, 0.3f);
    }

    public void OpenEyes()
    {
        foreach (var pupil in pupils)
        {
            pupil.MoveTo(straight, 0.3f);
            pupil.ScaleTo(1, 0.3f, ease: Ease.Back);
        }
        foreach (var eye in Eyes) eye.ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    /// <summary>Its ears flap, it looks at the party, and blinks now and then.</summary>
    public async Task Watch()
    {
        foreach (var ear in Ears) ear.Wobble(16, 1.4f);
        while (true)
        {
            await After(1.6f);
            Alongside(Wink(pupils[0]));
            await Wink(pupils[1]);
        }
    }

    static async Task Wink(Image pupil)
    {
        await pupil.ScaleTo(new Vector2(1.1f, 0.15f), 0.12f);
        await pupil.ScaleTo(1, 0.2f);
    }
}

/// <summary>A piece of breakfast with its place in the face.</summary>
sealed class Feature(Thing plate, Picture picture, float x, float y, float width, float turn = 0) : Item(plate, picture, x, y, width, order: 2)
{
    readonly Thing plate = plate;

    public Vector2 Spot { get; } = new(x, y);

    public async Task Lie(float height)
    {
        await this.JumpOnto(plate, Spot.X, Spot.Y, height: height);
        HasShadow = false;                           // the plate stands, and beside it is nothing but air
        await TurnTo(turn, 0.2f, ease: Ease.Back);
    }
}
