/*
 * Shares out the pie among the hedgehog, Pipkin and the worm next door, and hands the suitcase
 * back. Steps cuts the pie into pieces over an empty tin, then lets two things run side by side:
 * Tastes feeds the friends, while TakeIn accepts slices dropped on the worm's house. The
 * hedgehog's tasting sets isPaid and starts HandOver. Once no slice is shown, touching the tin
 * starts Bathe, which moves the worm into it.
 */
namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>It is morning, and the train has arrived. The porter gets his wages. At the first slice he gives the suitcase back.</summary>
sealed class Eating(ApplePieGame game) : Panel<ApplePieGame>(game, Pictures.Morning)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var nextDoor = new Item(this, Worm.NextDoor, 680, -210, 320);
        var worm = new Worm(nextDoor, 10, -50);
        ComeLater(nextDoor);
        var hedgehog = Game.Guest;
        Stand(pipkin: -560);
        hedgehog.SlideTo(x: 120);
        Serve(-60, -300, scale: 1.15f);
        var (pie, tin) = (Game.Pie, Game.Pie.Tin);
        pie.Food.Picture = Pictures.Served;
        var pieces = Quarter.Of(this, Dish, pie.Round, Pie.Wide, filling: Palette.Maple, thick: Pie.Thick);
        // It takes place, scale and colour from the pie's own tin, and so appears in the same spot
        // as the slices go.
        var empty = new Tin(this, 0, 0, order: 1) { Position = tin.Place, Scale = tin.ScaleInScene, Colour = tin.Colour };
        _ = new Image(empty, Pictures.Crumbs, width: Pie.Wide, order: 2) { Scale = new(1, Pie.Flat) };       // nobody eats so neatly
        var (unpacked, bath) = (0, (Bath?)null);
        nextDoor.WhenTouched = () => Alongside(worm.Unpack(ApplePieGame.Belongings.InTurn(unpacked++)));
        empty.WhenTouched = () => Alongside(Bathe());
        await nextDoor.Enter();
        Alongside(worm.LookOut());
        var (left, isPaid) = (pieces.Length, false);
        // Each slice through the door lowers left. At 1 the filter lets no piece pass until isPaid
        // is true, so the worm can't take the hedgehog's wages.
        Allow(OneOf(pieces.Where(_ => isPaid || left > 1)).DroppedOn(nextDoor).TakesBack(), TakeIn);        // one stays for him
        await hedgehog.Tastes(pieces, async () =>
        {
            isPaid = true;
            Alongside(HandOver());
            await Next();
        }, plate: null, Game.Pipkin);

        // Through the worm's door, too, goes a slice as large as his house.
        async Task TakeIn(Thing slice)
        {
            // Counted before the first await, so a slice still on its way is already missing from
            // left.
            left--;
            slice.IsOnTop = true;
            slice.ScaleTo(0.2f, 0.4f);
            await slice.MoveToPlace(worm.Place, 0.4f);
            await Swallow(slice);
            slice.IsVisible = false;
        }

        // What is empty is a bathtub.
        async Task Bathe()
        {
            // TakeIn hides its slices at the end, so those the worm got don't hold up the bath.
            if (pieces.Any(static piece => piece.IsShown)) return;
            Play(Effects.Splash);
            empty.Squash(0.06f);
            // Further touches only splash. The field is set before anything is awaited, so a quick
            // second touch makes no second bath.
            if (bath is not null) return;
            nextDoor.WhenTouched = null;
            bath = new(empty) { Scale = Vector2.Zero };
            // He leaves the window before the bath grows, or he would be seen in both places.
            await worm.GoIn();
            await bath.ScaleTo(1, 0.4f, ease: Ease.Back);
        }

        async Task HandOver()
        {
            var suitcase = Game.Suitcase;
            // As a child of the house, the suitcase jumps to a point measured from there.
            suitcase.PutOn(nextDoor);
            suitcase.Order = 4;
            Play(Effects.WhooshIn);
            await suitcase.JumpTo(new(10, 40), 220, 0.6f);
            await worm.GoIn();
            await Swallow(suitcase);
        }

        // Shared by slice and suitcase. It ends with the worm looking out, which undoes the GoIn
        // of HandOver.
        async Task Swallow(Thing thing)
        {
            await thing.ScaleTo(0, 0.2f, ease: Ease.In);
            Play(Effects.Gulp);
            await nextDoor.Squash(0.2f);
            await worm.LookOut();
        }
    }
}
