/*
 * Hides a burger and eleven smaller finds under lettuce and hands them out one at a time. The
 * constructor lays the finds, then the lettuce over them, with two bites already gone. Digging
 * works on the mound's own list and lettuce: Lead digs under the finger and reports when a free
 * find is near, and Give takes one out for a friend to taste. It is over as soon as the list is
 * empty.
 */
namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>In this garden burgers grow under a hill of lettuce. A finger digs them out, and whoever is hungry gets what comes to light.</summary>
sealed class Mound : Thing
{
    const float Wide = 930, Foot = -550, Paw = 92, Step = 50, Reach = 260;
    readonly Bites lettuce;
    readonly List<Thing> finds = [];

    /// <param name="small">What grows there.</param>
    public Mound(Thing bed, Stack burger, Picture small) : base(bed)
    {
        const float middle = Foot + Wide / 3;
        IsFixed = true;
        _ = new Image(this, Pictures.MoundBack, 0, middle, Wide);
        // The scale set next fits its height plus 60 into 370: a burger 310 high keeps scale 1,
        // one 680 high gets 0.5.
        burger.ServeOn(this, Foot + 85);
        (burger.Scale, burger.Order) = (new(370 / (burger.High + 60)), 1);
        finds.Add(burger);
        foreach (var (x, y, turn) in new[] { (0, 15, 8), (-195, -140, -14), (195, -145, 12), (-285, -320, 10), (285, -320, -12) })
            finds.Add(new Image(this, small, x, y, 215, order: 1) { Turn = turn });
        foreach (var (food, x, y) in new[] { (Vegetables.Tomato, 108, -45), (Vegetables.CapsicumYellow, 365, -455) })
            foreach (var side in (int[])[-1, 1]) finds.Add(new Image(this, food, side * x, y, food.WidthIn(140), order: 1));
        foreach (var x in (int[])[-142, 142]) finds.Add(new Image(this, Vegetables.Carrot, x, -330, Vegetables.Carrot.WidthIn(170), order: 1) { Turn = x / 8f });
        lettuce = new(this, 0, middle, Paw, order: 2) { Crumb = Palette.Lettuce };
        _ = new Image(lettuce, Pictures.Mound, width: Wide);
        foreach (var x in (int[])[150, 225]) lettuce.BiteOff(ToScene(x, -135), isHeld: true).Remove();       // so that everybody sees what is in there
    }

    /// <summary>
    /// Free means that no lettuce is left at all, or that the nearest is more than 92 / 5 = 18.4
    /// from the find's middle. Its rim may still be covered.
    /// </summary>
    bool IsFree(Thing find) => lettuce.Nearest(find.MiddleInScene()) is not { } left || Vector2.Distance(left, find.MiddleInScene()) > Paw / 5;

    void Dig(Vector2 place)
    {
        // Where no lettuce lies within 92 there is nothing to bite off, and no sound either.
        if (lettuce.Nearest(place) is not { } near || Vector2.Distance(near, place) > Paw) return;
        Play(Effects.Sprinkle, speed: 0.8f);
        lettuce.BiteOff(place, isHeld: true).Remove();
    }

    /// <summary>Wherever the finger rubs, it digs. A tap finds something at once.</summary>
    public sealed class Digging(Mound mound) : Leading
    {
        public override bool IsOver => mound.finds.Count == 0;
        public override Vector2 Nearest(Vector2 place) => mound.ToScene(0, -150);
        protected override Vector2[] Way => [.. new Vector2[] { new(-60, 20), new(90, -40), new(-130, -130), new(120, -190), new(-90, -260) }.Select(mound.ToScene)];

        protected override bool Lead(Vector2 finger)
        {
            if (!HasGone(Step)) return false;
            // Dig before looking, so that a find laid bare by this very stroke counts already.
            mound.Dig(finger);
            return mound.finds.Exists(find => Vector2.Distance(find.MiddleInScene(), finger) < Reach && mound.IsFree(find));
        }

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            var place = near ?? friend.Place;
            // Free finds come first, the nearest of them in front. If none is free, the nearest
            // covered one is taken, which is how a tap succeeds without rubbing.
            var find = mound.finds.OrderBy(find => mound.IsFree(find) ? 0 : 1).ThenBy(find => Vector2.Distance(find.MiddleInScene(), place)).First();
            // Taken off the list before the wait below, so that another call can't give the same
            // find twice.
            mound.finds.Remove(find);
            mound.Dig(find.MiddleInScene());
            mound.Play(Effects.Pop);
            await friend.Taste(find);
        }
    }
}
