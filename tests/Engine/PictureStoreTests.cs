/*
 * Pins down when PictureStore draws, reuses and drops images, and what Painter makes it draw. The
 * tests share the counting Square, whose Drawings tells how often the store really drew; xunit
 * makes a new instance of the class for each case, so the count starts at zero. A store with
 * waits: true answers within the call, while the others must be left to finish, watched through
 * IsBusy, before they are asked again.
 */
using SkiaSharp;
namespace Pipkin.Tests;

public sealed class PictureStoreTests
{
    readonly Square picture = new();

    [Fact]
    public void A_picture_comes_late_once_and_is_then_sharpened_without_a_gap()
    {
        using var store = new PictureStore();
        // The first request finds nothing but orders the drawing. The width is rounded up, so 99.5
        // gives 100.
        Assert.Null(store.Find(picture, 99.5f));
        Assert.Equal((100, 50), Drawn(store, 99.5f));
        // 108 is near enough to 100 to be served by it. Nothing is ordered, or the count at the
        // end would be 3.
        Assert.Equal((100, 50), Drawn(store, 108));
        // Here 100 is too coarse: the call orders 200 and hands out the old image meanwhile.
        Assert.Equal(100, store.Find(picture, 200)?.Width);
        Assert.Equal((200, 100), Drawn(store, 200));
        Assert.Equal((100, 50), Drawn(store, 100));
        Assert.Equal(2, picture.Drawings);
    }

    [Fact]
    public void A_store_that_waits_has_the_picture_at_once_and_never_a_huge_one()
    {
        using var store = new PictureStore(waits: true);
        Assert.Equal(30, store.Find(picture, 30)?.Width);
        Assert.Equal(60, store.Find(picture, 60)?.Width);
        Assert.Equal(10, store.Find(picture, 10)?.Width);
        // Widths stop at 4096, so both oversized requests end at the same image.
        Assert.Equal(4096, store.Find(picture, 1e6f)?.Width);
        Assert.Same(store.Find(picture, 1e6f), store.Find(picture, 2e6f));
    }

    [Fact]
    public void A_sweep_drops_what_nobody_asked_for_since_the_last()
    {
        using var store = new PictureStore(waits: true);
        store.Prepare(picture, 30);
        // Prepare counts as asking, so the first sweep keeps the image, and the Find after it
        // carries it past the second. Nobody asks before the third, which drops it, and the last
        // Find draws again.
        store.Sweep();
        store.Find(picture, 30);
        store.Sweep();
        Assert.Equal(1, picture.Drawings);
        store.Sweep();
        store.Find(picture, 30);
        Assert.Equal(2, picture.Drawings);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1500, true)]                        // it may slide in at any moment
    [InlineData(9000, false)]
    public void Of_a_long_row_only_what_is_near_the_view_is_drawn(float x, bool isDrawn)
    {
        using var store = new PictureStore(waits: true);
        using var painter = new Painter(store);
        using var surface = SKSurface.Create(new SKImageInfo(10, 10));
        var (_, lab) = Lab.Open();
        _ = new Image(lab, picture, x);
        painter.Prepare(lab);
        // Checked before and after Paint: what is near must be drawn by Prepare already, and what
        // is far by neither. The lab's own boxes are other pictures and don't count.
        Assert.Equal(isDrawn, picture.Drawings > 0);
        painter.Paint(lab, surface.Canvas, isPixelTrue: false);
        Assert.Equal(isDrawn, picture.Drawings > 0);
    }

    [Theory]
    [InlineData(0, 30, 0, 2)]                        // once upright, and once as it lies
    [InlineData(0.97f, 0, 0, 2)]                     // the window is a little smaller than it was
    [InlineData(0, 30, 1, 1)]                        // it turns
    public void What_lies_still_is_drawn_exactly_as_it_lies(float smaller, float turn, float turning, int drawings)
    {
        using var store = new PictureStore(waits: true);
        using var painter = new Painter(store);
        using var surface = SKSurface.Create(new SKImageInfo(10, 10));
        var (_, lab) = Lab.Open();
        var image = new Image(lab, picture, width: 100) { Turn = turn };
        painter.Paint(lab, surface.Canvas, isPixelTrue: true);
        // Scaled once, before the loop, because SKCanvas multiplies each scale onto the last and
        // the size would change with every frame.
        if (smaller > 0) surface.Canvas.Scale(smaller);
        // The image moves by (1, 1) each frame in all cases, so moving alone doesn't hinder the
        // exact drawing, but turning does: the third case stays at the one drawing from before the
        // loop.
        for (var frame = 0; frame < 30; frame++, image.Turn += turning, image.Position += Vector2.One) painter.Paint(lab, surface.Canvas, isPixelTrue: true);
        Assert.Equal(drawings, picture.Drawings);
    }

    [Fact]
    public void The_look_before_is_seen_until_the_next_is_drawn()
    {
        using var store = new PictureStore();
        using var painter = new Painter(store);
        using var surface = SKSurface.Create(new SKImageInfo(10, 10));
        var (_, lab) = Lab.Open();
        var (image, next) = (new Image(lab, picture), new Square());
        // Four paints in turn: nothing is ready, picture is ready, next is only ordered so picture
        // stays, next is ready. The wait after each paint lets its order finish before the
        // following one.
        Assert.Equal([null, picture, picture, next], new[] { picture, picture, next, next }.Select(look =>
        {
            image.Picture = look;
            painter.Paint(lab, surface.Canvas, isPixelTrue: false);
            SpinWait.SpinUntil(() => !store.IsBusy, TimeSpan.FromSeconds(20));
            return image.Seen;
        }));
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        using var store = new PictureStore(waits: true);
        // Draws the picture and gets one-time allocations over with before measuring.
        for (var frame = 0; frame < 2; frame++) store.Find(picture, 30);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++) store.Find(picture, 30);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    (int, int) Drawn(PictureStore store, float width)
    {
        // Lets earlier orders finish first, so the Find below sees their result. After 20 seconds
        // the test fails instead of hanging.
        Assert.True(SpinWait.SpinUntil(() => !store.IsBusy, TimeSpan.FromSeconds(20)));
        var image = store.Find(picture, width)!;
        return (image.Width, image.Height);
    }

    sealed class Square : Picture
    {
        public int Drawings;
        public override string Name => "square";
        /// <summary>
        /// Twice as wide as high, hence the expected 100 by 50.
        /// </summary>
        public override Vector2 Size => new(20, 10);
        public override bool Covers(Vector2 point, float margin = 0) => true;
        /// <summary>
        /// Leaves no ink and only counts, atomically, since the store may draw on a thread other
        /// than the test's.
        /// </summary>
        public override void Draw(SKCanvas canvas) => Interlocked.Increment(ref Drawings);
    }
}
