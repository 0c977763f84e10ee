using Pipkin.Services;
namespace Pipkin;

/// <summary>One picture of the album, large. The arrows lead to the next one, round and round.</summary>
sealed class LargePrint : Popup
{
    const float Away = 1800;
    readonly PhotoRing photos;
    readonly Thing table, closeButton, backArrow, onArrow;
    int place;
    bool isClosed;

    public LargePrint(PhotoRing photos, int place)
    {
        (this.photos, this.place) = (photos, place);
        table = new(this);
        closeButton = new Image(this, Interface.ButtonClose, 875, 455, 120, Layers.Controls);
        backArrow = new Image(this, Interface.ScrollLeft, -860, 0, 130, Layers.Controls) { IsVisible = photos.Count > 1 };
        onArrow = new Image(this, Interface.ScrollRight, 860, 0, 130, Layers.Controls) { IsVisible = photos.Count > 1 };
    }

    protected override IEnumerable<Func<Task>> Stages => [Showing];

    public override void Back() => isClosed = true;

    async Task Showing()
    {
        Allow(Any(closeButton.Pressed(), Shade.Pressed()).TakesBack(), Back);
        Alongside(Leaf());
        await Until(() => isClosed);
        Play(Effects.WhooshOut);
        Shade.FadeTo(0, 0.2f);
        await table.ScaleTo(0, 0.2f, ease: Ease.In);
    }

    async Task Leaf()
    {
        for (var by = 1; ; place = photos.Step(place, by))
        {
            var reading = photos.Read(place, 1, Photo.Large);
            await Until(() => reading.IsCompleted);
            if (reading.Result is not [var image]) { isClosed = true; return; }
            var print = new Print(table, by * Away, 0, 1400) { Turn = by * 12 };
            using var photo = new Photo(print, image);
            Play(Effects.Page);
            print.TurnTo(Random.Shared.Next(-2, 3), 0.5f);
            await print.SlideTo(0, 0.5f, ease: Ease.Back);
            by = await Any(backArrow.Pressed(), onArrow.Pressed()).TakesBack() == onArrow ? 1 : -1;
            await print.SlideTo(-by * Away, 0.3f, ease: Ease.In);
            print.Remove();
        }
    }
}
