namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Whoever laughs too much can't hold it. All of the picture is black, and a finger wipes it clear: then it is seen who has got a moustache.</summary>
sealed class Ink : Thing
{
    const float Apart = 270, Wide = 450, Cloth = 240, Patience = 1.6f;
    readonly List<Image> blots = [];
    readonly Thing octopus;
    Vector2 finger;
    int squeaks;

    public Ink(Game game, Thing octopus) : base(game, order: Layers.Controls - 2) => (this.octopus, LetsPressesThrough) = (octopus, true);

    /// <summary>From its mouth, everywhere.</summary>
    public void Squirt()
    {
        Play(Effects.Splash, speed: 0.6f);
        Play(Effects.RudeStutter);
        finger = Scene.Loop.Pointer.Place;
        for (var y = -2; y <= 2; y++)
        {
            for (var x = -3; x <= 3; x++)
            {
                var place = Apart * new Vector2(1.15f * x, 0.9f * y);
                var blot = new Image(this, Pictures.Ink, octopus.Place.X, octopus.Place.Y, Wide) { Turn = 12 * (x % 2 + y % 2), Scale = new(0.1f), LetsPressesThrough = true };
                blot.MoveTo(place, 0.35f);
                blot.ScaleTo(1, 0.5f, ease: Ease.Back);
                blots.Add(blot);
            }
        }
    }

    /// <summary>What nobody wipes off runs down by itself.</summary>
    public async Task Clear()
    {
        var latest = Scene.Clock.Now + Patience;
        await Until(() => blots.Count == 0 || Scene.Clock.Now >= latest);
        foreach (var blot in blots.ToArray()) Wipe(blot, new(0, -1));
        Alongside(FadeTo(0, 0.4f).AndGone());
    }

    protected override void Advance(float seconds)
    {
        var place = Scene.Loop.Pointer.Place;
        if (place == finger) return;
        var way = place - finger;
        foreach (var blot in blots.Where(blot => IsOn(blot.Position)).ToArray()) Wipe(blot, way);
        finger = place;

        // However fast the finger runs, it leaves nothing out.
        bool IsOn(Vector2 blot) => Vector2.Distance(blot, finger + way * Math.Clamp(Vector2.Dot(blot - finger, way) / way.LengthSquared(), 0, 1)) < Cloth;
    }

    void Wipe(Image blot, Vector2 way)
    {
        blots.Remove(blot);
        Play(Effects.Squeak, 0.7f, speed: 0.8f + 0.06f * (++squeaks % 8));
        blot.MoveTo(blot.Position + 260 * Vector2.Normalize(way), 0.4f);
        blot.ScaleTo(0, 0.4f, ease: Ease.In);
    }
}
