namespace Pipkin.Kit;

/// <summary>How friends taste at the party what the child has made.</summary>
public abstract class Tasting
{
    /// <summary>Somebody gets some of it.</summary>
    /// <param name="near">Where the child has touched it, if it has.</param>
    public abstract Task Give(Character friend, Vector2? near);

    /// <summary>What the child tears off there, if that is possible.</summary>
    public virtual Thing? Take(Vector2 touched) => null;

    /// <summary>The hand shows it, if it isn't by taps that the child feeds them.</summary>
    public virtual Task? Shown(Thing hand) => null;

    /// <summary>Which way it flies when the child pulls at it: 1 is with the finger, and -1 as out of a sling. Else it is for whoever is hungriest.</summary>
    public virtual int Swing => 0;

    /// <summary>The place nearest to this one where something is left, as far as that matters.</summary>
    public virtual Vector2 Nearest(Vector2 place) => place;

    /// <summary>Whether nothing is left of it.</summary>
    public virtual bool IsOver => false;

    /// <summary>Whether several of them fit into a mouth at once.</summary>
    public virtual bool ComesInPieces => false;

    /// <summary>A drink is sipped, all else is bitten into, and out of a bowl comes what is in it.</summary>
    /// <param name="crumb">What it is like inside, if all of it is alike.</param>
    internal static Tasting Of(Thing treat, Palette? crumb)
    {
        var vessels = treat.AllVisible().OfType<Vessel>().Where(static vessel => !vessel.Children.Any(Leavings.ArePaper)).ToArray();
        if (Array.Find(vessels, static vessel => vessel.HoldsDrink) is { } glass) return new Sipping(glass);
        if (treat.AllVisible().OfType<Bites>().FirstOrDefault() is { } whole) return new Nibbling(whole.Parent!, whole.Children, crumb);
        var box = treat.AllVisible().FirstOrDefault(Leavings.AreBoxes)?.Parent;
        var dish = box ?? (vessels is [var bowl, ..] ? bowl.Inside : treat);
        return new Nibbling(dish, dish.Children.Where(static part => part is not (Shadow or Character or Onlooker or Crop or Particles) && !Leavings.Are(part)), crumb);
    }
}

/// <summary>All has been eaten at a table, and nobody eats again: whoever is touched does something of the game's own.</summary>
/// <param name="times">After so many the last joke is told.</param>
public sealed class Encore(int times, Func<Character, Task> act) : Tasting
{
    int played, done;

    /// <summary>Where there is room for but one, the next waits until that is done.</summary>
    public bool IsInTurn { get; init; }
    /// <summary>What the hand does, if it doesn't tap.</summary>
    public Func<Thing, Task>? Shows { get; init; }
    public override Task? Shown(Thing hand) => Shows?.Invoke(hand);
    public override bool IsOver => played >= times;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;                          // somebody else has just begun with the last
        var before = played++;
        if (IsInTurn) await Until(() => done == before);
        await act(friend);
        done++;
    }
}

/// <summary>Through a straw that is long enough for everybody. Out of an empty glass they eat what was in the drink, and what hangs on its rim.</summary>
sealed class Sipping(Vessel glass) : Tasting
{
    const int Sips = 5;
    int sips;
    Motion? sinking;

    public bool IsDry => sips == Sips;
    /// <summary>There is a last sip in it.</summary>
    public bool IsLow => sips >= Sips - 1;
    public override bool ComesInPieces => IsDry;
    public override bool IsOver => IsDry && !glass.AllVisible().Any(IsFood);

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsDry)
        {
            await sinking!;
            if (glass.AllVisible().LastOrDefault(IsFood) is { } piece) await friend.Taste(piece);
            return;
        }
        var straw = new LongStraw(glass, friend);
        straw.Own?.Opacity = 0;                      // this is it
        await straw.Reach();
        Sink();
        await friend.Gulp(2);
        await straw.DrawBack();
        if (!glass.Children.OfType<LongStraw>().Any()) straw.Own?.Opacity = 1;
        friend.Thank();
    }

    // What has been drunk is flat.
    static bool IsFood(Thing part) => part is Image and not (Shadow or Content) && part.ScaleInScene.Y > 0 && !Leavings.Are(part);

    /// <summary>So much less is in the glass.</summary>
    public Motion Sink()
    {
        sips = Math.Min(Sips, sips + 1);
        if (IsDry && glass.Ware.Rest > 0) foreach (var soup in glass.Inside.Children.OfType<Content>().Where(static content => !content.Floats)) soup.FadeTo(0, 1);
        return sinking = glass.SinkTo(float.Lerp(1, glass.Ware.Rest, sips / (float)Sips), seconds: 1);
    }
}
