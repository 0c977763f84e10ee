namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>What a spoon leaves on the dough: drops where a full one is carried, and horseshoes where a wooden horse gallops.</summary>
sealed class Hoofprints(PizzaPie pie, Spoon spoon) : Thing(pie, order: 2)
{
    /// <summary>The dough, before it is trodden flat.</summary>
    public const float Small = 0.75f;
    const float Stride = 100, Apart = 80, Round = 230, Turns = 3, Reach = 300, Near = 0.6f;
    Vector2 last = new(float.MaxValue), tip;
    int steps;

    // The child pours wherever it goes with the spoon.
    protected override void Advance(float seconds)
    {
        var end = spoon.ToScene(0, -0.4f * spoon.Height);
        if (Scene.Loop.Pointer.Held != spoon || !pie.Base.Covers(end)) return;
        var place = ToLocal(pie.Base.NearestPlace(end, inside: 100));
        if (!Children.Any(drop => Vector2.Distance(drop.Position, place) < Apart)) Leave(place, pie.Sauce.Picture, 150);
    }

    public Task Takes()
    {
        var finger = Scene.Loop.Pointer.Place;
        tip = 0.4f * ToLocal(pie.Base.NearestPlace(pie.Base.Covers(finger) ? finger : pie.Base.FreePlace(Scene.Loop.Random), inside: 60));      // one pool
        var puddle = new Image(this, pie.Sauce.Picture, tip.X, tip.Y, 400) { Scale = default, LetsPressesThrough = true };
        return spoon.Empty(puddle, async () => await puddle.ScaleTo(1, 0.4f, ease: Ease.Back));
    }

    /// <summary>It gallops where the finger is, round and round, and treads the dough flat and red.</summary>
    /// <param name="part">How much of that is done.</param>
    public void Gallop(Image horse, float part)
    {
        var size = float.Lerp(Small, 1, part);
        var (sin, cos) = MathF.SinCos(part * Turns * MathF.Tau);
        var (pointer, high) = (Scene.Loop.Pointer, new Vector2(0, 0.45f * horse.Height));
        var goal = ToLocal(pointer.Place - (pointer.Held == horse ? high : default)) + Round * new Vector2(cos, sin);
        tip = Vector2.Lerp(tip, goal * MathF.Min(1, Reach * size / MathF.Max(1, goal.Length())), Near);
        horse.Position = horse.Parent!.ToLocal(ToScene(tip)) + high;
        (pie.Base.Scale, pie.Sauce.IsVisible, pie.Sauce.Scale) = (new(size), true, new(float.Lerp(0.6f, 1, part) * size));
        if (Leave(tip, Pictures.Hoofprint, 150) is not { } print) return;
        Alongside(print.FadeTo(0, 0.5f, delay: 0.7f).AndGone());          // by then it lies in the sauce
        Play(Effects.KnockOnce, speed: ++steps % 2 == 0 ? 1.7f : 1.4f);
        horse.Hop(45, 0.16f);
        horse.Wobble(steps % 2 == 0 ? 9 : -9, 0.2f);
    }

    /// <summary>One a stride, in the direction of its way.</summary>
    Image? Leave(Vector2 place, Picture picture, float width)
    {
        var way = place - last;
        if (way.Length() < Stride) return null;
        last = place;
        var print = new Image(this, picture, place.X, place.Y, width) { Turn = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)), LetsPressesThrough = true };
        print.Punch(0.4f, 0.25f);
        return print;
    }
}
