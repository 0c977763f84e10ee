/*
 * Moves things about in a Lab scene and checks where they are, how they turn and what is painted.
 * The scene's only script waits for a press that no test gives, so it stays open while the tests
 * change things directly and let time pass through the loop. Position is relative to the parent
 * and Place to the scene, and many tests compare the two. For looks, the scene is painted into a
 * bitmap and single pixels are read at places in the scene.
 */
using SkiaSharp;
namespace Pipkin.Tests;

/// <summary>Where things are, how they move, and how they are drawn.</summary>
public sealed class ThingTests
{
    readonly Loop loop;
    readonly Lab lab;

    public ThingTests() => (loop, lab) = Lab.Open(static async lab => await lab.Button.Pressed());

    [Fact]
    public void What_is_put_elsewhere_stays_there_and_comes_to_rest()
    {
        // The slide is still in its delay when PutOn comes, and must not carry the egg off
        // afterwards.
        lab.Egg.SlideTo(1000, delay: 0.2f);
        lab.Egg.Wobble();
        loop.Wait(0.1f);
        lab.Egg.PutOn(lab.Bowl, 10, 20);
        loop.Wait(1);
        Assert.Equal((new Vector2(10, 20), lab.Bowl.Place + new Vector2(10, 20)), (lab.Egg.Position, lab.Egg.Place));
        Assert.Equal(0, lab.Egg.Sway);
    }

    [Theory]
    [InlineData(70, 1, 1)]
    [InlineData(0, 3, 3)]
    [InlineData(70, -2, 2)]
    public void What_changes_its_parent_stays_as_it_is_seen(float turn, float scaleX, float scaleY)
    {
        (lab.Bowl.Turn, lab.Bowl.Scale, lab.Egg.Turn) = (turn, new(scaleX, scaleY), 30);
        // A point 50 beside the egg's middle moves with any change of turn or scale, which Place
        // alone would not show.
        var place = lab.Egg.ToScene(50, 0);
        lab.Egg.PutOn(new Thing(lab.Bowl) { Turn = 10 });
        Assert.Equal(0, Vector2.Distance(place, lab.Egg.ToScene(50, 0)), 0.01f);
        lab.Egg.PutOn(lab);
        Assert.Equal(0, Vector2.Distance(place, lab.Egg.ToScene(50, 0)), 0.01f);
    }

    [Fact]
    public void What_is_put_on_something_without_size_grows_with_it_and_is_where_it_was()
    {
        var (place, spoon) = (lab.Egg.Place, new Thing(lab.Bowl, 30, 40));
        // At size zero each point of the bowl falls on the same spot, so the egg's place can't be
        // worked back from it. The egg is instead fitted in as if the bowl had its full size,
        // which shows once the bowl has grown and the spoon is back at (30, 40).
        lab.Bowl.Scale = Vector2.Zero;
        lab.Egg.PutOn(spoon);
        spoon.MoveToPlace(place + new Vector2(0, 50), 0.1f);
        loop.Wait(0.2f);
        lab.Bowl.Scale = Vector2.One;
        Assert.Equal((place + new Vector2(0, 50), Vector2.One), (spoon.Place, lab.Egg.ScaleInScene));
        spoon.Position = new(30, 40);
        Assert.Equal(place, lab.Egg.Place);
    }

    [Fact]
    public void Nothing_is_asked_how_fast_it_goes_in_no_time()
    {
        var feather = new Speedometer(lab);
        loop.Frame(0);
        var popup = new Practice();
        _ = new Speedometer(popup);
        loop.Open(popup);
        loop.Frame(0.1f);
        Assert.All([feather, .. popup.Children.OfType<Speedometer>()], static thing => Assert.Equal(0, thing.Speed));
    }

    sealed class Speedometer(Thing parent) : Thing(parent)
    {
        public float Speed { get; private set; }
        /// <summary>
        /// Position.X is 0 here, so a step of no time gives 0 / 0, which is NaN and stays in the
        /// sum for good; one such step is enough to fail the test.
        /// </summary>
        protected override void Advance(float seconds) => Speed += Position.X / seconds;
    }

    /// <summary>
    /// Less than a circle goes the shorter way: 350 to 10 is 20 degrees, and 1000 to 0 is 80, as
    /// 1000 is 280 after two circles. 0 to 720 whirls twice, and so does asking for 720 again.
    /// </summary>
    [Theory]
    [InlineData(0, -90, 90)]
    [InlineData(350, 10, 20)]
    [InlineData(1000, 0, 80)]                        // after it has been spinning
    [InlineData(360, 450, 90)]
    [InlineData(0, 360, 360)]
    [InlineData(-5.3f, 354.7f, 360)]
    [InlineData(0, 720, 720)]
    [InlineData(720, 720, 720)]                      // and once more
    public void Turns_take_the_short_way_and_whirl_from_a_circle_on(float from, float to, float expected)
    {
        if (from == 720) { lab.Egg.TurnTo(from); loop.Wait(1); }
        else lab.Egg.Turn = from;
        lab.Egg.TurnTo(to, 1);
        var way = 0f;
        // 70 frames are about 1.17 seconds, enough for a turn of 1 second.
        for (var i = 0; i < 70; i++)
        {
            var before = lab.Egg.Turn;
            loop.Frame(1 / 60f);
            // Brings each step into -180 to 180, so a jump by whole circles adds nothing: from 359
            // to 1 counts as 2 degrees.
            way += MathF.Abs(MathF.IEEERemainder(lab.Egg.Turn - before, 360));
        }
        Assert.Equal(expected, way, 0.1f);
    }

    [Fact]
    public void What_was_removed_stays_away()
    {
        lab.Egg.Remove();
        // If one of these three calls took effect, the egg would turn up again among the children
        // of the bowl or the scene.
        lab.Egg.Order = 7;
        lab.Egg.PutOn(lab.Bowl);
        lab.Egg.GoHome();
        Assert.Empty(lab.Bowl.Children);
        Assert.DoesNotContain(lab.Egg, lab.Children);
    }

    [Fact]
    public void Time_goes_on_after_days()
    {
        // One frame of 0.1 seconds now counts as a million. Floats of that size lie 0.0625 apart,
        // so adding 1/60 to one would change nothing and the clock would stand still; the 0.2
        // allowed below leaves room for rounding in Now.
        lab.Clock.Rate = 1e7f;
        loop.Frame(0.1f);
        lab.Clock.Rate = 1;
        var before = lab.Clock.Now;
        loop.Wait(10);
        Assert.Equal(10, lab.Clock.Now - before, 0.2f);
    }

    [Fact]
    public void What_has_no_size_is_not_touched()
    {
        // With order 9 the wall would lie above the egg if it had any size.
        var wall = new Image(lab, Art.Backgrounds.Kitchen, order: 9) { Scale = Vector2.Zero };
        Assert.Same(lab.Egg, lab.TopmostAt(lab.Egg.Place));
        Assert.False(wall.Covers(wall.Place));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_squeezed_picture_is_as_low_as_it_should_be(bool isPixelTrue)
    {
        lab.Egg.Scale = new(1, 0.5f);
        Assert.Equal((true, false), (IsPainted(lab.Egg.Place + new Vector2(0, 30), isPixelTrue), IsPainted(lab.Egg.Place + new Vector2(0, 60), isPixelTrue)));
    }

    /// <summary>
    /// Points 40 from the middle are compared with their opposites. Bottom turns with the egg, so
    /// at 180 degrees the upper half is seen; Ground stays level and shows the lower half whatever
    /// the turn.
    /// </summary>
    [Theory]
    [InlineData(FillFrom.Left, 0, -40, 0)]
    [InlineData(FillFrom.Right, 0, 40, 0)]
    [InlineData(FillFrom.Top, 0, 0, 40)]
    [InlineData(FillFrom.Bottom, 180, 0, 40)]
    [InlineData(FillFrom.Ground, 180, 0, -40)]
    [InlineData(FillFrom.Ground, 70, 0, -40)]
    public void What_is_half_uncovered_is_seen_on_that_side_and_a_liquid_stays_level(FillFrom from, float turn, float x, float y)
    {
        (lab.Egg.FillFrom, lab.Egg.Fill, lab.Egg.Turn) = (from, 0.5f, turn);
        foreach (var isSoft in new[] { false, true })
        {
            lab.Egg.IsSoft = isSoft;
            Assert.Equal((true, false), (IsPainted(lab.Egg.Place + new Vector2(x, y)), IsPainted(lab.Egg.Place - new Vector2(x, y))));
        }
    }

    [Fact]
    public void What_is_carried_is_seen_on_something_that_is_carried_but_not_on_something_that_has_faded()
    {
        var spoon = new Image(lab.Egg, new Box("Spoon"), y: 200) { IsOnTop = true };
        lab.Egg.IsOnTop = true;
        Assert.Equal((true, spoon), (IsPainted(spoon.Place), lab.TopmostAt(spoon.Place)));
        // The spoon keeps its own opacity, yet goes with its parent, both for the eye and for the
        // touch.
        lab.Egg.Opacity = 0;
        Assert.Equal((false, null), (IsPainted(spoon.Place), lab.TopmostAt(spoon.Place)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_film_is_seen_where_it_was_rubbed_or_wiped_off_there(bool isWipedOff)
    {
        var film = new Smear(lab, y: 100, thickness: 40) { ShowsOutside = isWipedOff };
        _ = new Image(film, new Box("Film"), width: 400);
        Assert.Equal(isWipedOff, IsPainted(default));
        film.Touch(default);
        // Touch takes places in the scene, though the film lies at y 100. The stroke runs from (0,
        // 0) to (50, 0) and reaches 20 to each side, so (20, 10) is in it and (20, 60) is not.
        film.Touch(new(50, 0));
        Assert.Equal((!isWipedOff, isWipedOff), (IsPainted(new(20, 10)), IsPainted(new(20, 60))));
        Assert.Null(lab.TopmostAt(default));
    }

    [Fact]
    public void A_snapshot_keeps_the_moment_without_what_lies_higher()
    {
        (lab.Egg.Opacity, lab.Egg.Tint, lab.Egg.Turn, lab.Button.Order) = (0.5f, SKColors.Yellow, 20, 7);
        var (egg, between) = (lab.Egg.Place, (lab.Egg.Place + lab.Bowl.Place) / 2);
        var expected = Pixel(egg);
        var snapshot = new Snapshot(lab, highest: 6);
        lab.Egg.Position = between;
        // Without this, an egg that was never painted would match an empty snapshot.
        Assert.NotEqual(0, expected.Alpha);
        // The snapshot shows the egg where it was, nothing where it has gone since, and nothing of
        // the button, whose order 7 is above the highest of 6.
        Assert.Equal([expected, SKColors.Empty, SKColors.Empty], new[] { egg, between, lab.Button.Place }.Select(place => Pixel(place, snapshot.Draw)));
    }

    bool IsPainted(Vector2 place, bool isPixelTrue = false) => Pixel(place, isPixelTrue).Alpha > 0;

    SKColor Pixel(Vector2 place, bool isPixelTrue = false) => Pixel(place, canvas =>
    {
        using var pictures = new PictureStore(waits: true);
        using var painter = new Painter(pictures);
        // Puts the middle of the scene in the middle of the bitmap. Snapshots are drawn without
        // this shift.
        canvas.Translate(960, 540);
        painter.Paint(lab, canvas, isPixelTrue);
    });

    static SKColor Pixel(Vector2 place, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(1920, 1080);
        using var canvas = new SKCanvas(bitmap);
        paint(canvas);
        // The bitmap counts downwards from the top, so y is turned over: (0, 40) is read at (960,
        // 500). Places must lie within -960 to 959 and -539 to 540.
        return bitmap.GetPixel(960 + (int)place.X, 540 - (int)place.Y);
    }
}
