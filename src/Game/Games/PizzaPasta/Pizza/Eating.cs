/*
 * Shares out the quarters of the pizza between the guest and Pipkin, and leaves a cheese picture
 * on each eater. Steps ties a thread to every slice beforehand, and Eat snaps it and shows the
 * next picture.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four slices, for whom the child likes. Their cheese stays: a moustache, eyebrows, a beard, and at last a wig.</summary>
sealed class Eating(PizzaGame game) : Panel<PizzaGame>(game)
{
    static readonly Picture[] mess = [Pictures.CheeseMoustache, Pictures.CheeseEyebrows, Pictures.CheeseBeard, Pictures.CheeseWig];
    int eaten;

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -500);
        Alongside(Game.Lean(x: 60));
        Serve(0, -275, scale: 1.1f);
        var slices = Game.Pie.FallApart();
        var threads = slices.ToDictionary(slice => slice, slice => new CheeseThread(this, slice));
        Game.Guest.Likes = Game.Pipkin.Likes = static thing => thing is Quarter;
        // A slice can be dropped on either friend, but one that is merely pressed goes to the
        // guest.
        await Each(slices, left => Any([OneOf(left).DroppedOn(OneOf([Game.Guest, Game.Pipkin])), .. left.Select(slice => slice.PressedFor(() => (slice, Game.Guest)).TakesBack())])
            .Saying(left.Count == slices.Length ? Voices.IAmHungry : Voices.MorePlease), (slice, eater) => Eat(slice, eater, threads[slice]));
        await Next(withCamera: true);
    }

    async Task Eat(Quarter slice, Character eater, CheeseThread thread)
    {
        var meal = eater.Eat(slice);
        // The meal is already running and is awaited only at the end, so the thread snaps as soon
        // as the slice vanishes.
        await Until(() => !slice.IsVisible);
        await thread.Snap(eater.Mouth);
        // The count is shared by both eaters, and mess has pictures for four slices only.
        var cheese = Passing(new Image(eater, mess[eaten++], width: 2 * eater.Extent.X, order: 3) { LetsPressesThrough = true, IsVisible = false });
        Game.Celebration.Burst(eater.Place, 10);
        eater.ShakeHead();
        (eater == Game.Pipkin ? Game.Guest : Game.Pipkin).Cheer(2);
        await cheese.PopUp();
        await meal;
    }
}
