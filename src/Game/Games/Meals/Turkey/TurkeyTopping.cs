namespace Pipkin.Games.Meals.Turkey;

/// <summary>All that goes with it stands up behind the turkey like the tail of a peacock, which it has always wanted to be.</summary>
sealed class TurkeyTopping(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    // On both sides of its tail, from below to the top.
    static readonly (Picture Picture, float Angle, float Width)[] garnishes =
        [(Vegetables.SaladMix, 14, 215), (Sweets.OrangeSlice, 37, 165), (Sweets.Cherries, 59, 170), (Vegetables.TomatoHalf, 79, 165)];
    static readonly Picture[] bits = [Vegetables.CherryTomato, Vegetables.Carrot, Vegetables.BroccoliFloret, Vegetables.ParsleyLeaf, Sweets.LemonWedge];
    static readonly Vector2 middle = new(0, 130), inner = new(400, 300), outer = new(505, 400);

    /// <summary>That single pea had a home, with room for so many things. Like peas they are run out of it with a finger.</summary>
    static TrayLook Pod(int count)
    {
        const float apart = 165, x = -190, y = -435;
        return new(Pictures.Pod, (count + 1.15f) * apart, new(x, y), new(x, 2 * y), Size: 140, TrayLook.Row(count, apart))
            { Height = 175, Sway = 0.7f, Noise = Effects.Boing, IsPlayed = true };
    }

    protected override async Task Steps()
    {
        var pea = Passing(new Runaway(Game, this));
        var round = new Tray(this, [.. garnishes.Select(garnish => garnish.Picture)], Pod(garnishes.Length)) { Chosen = Pop };
        var small = new Tray(this, bits, Pod(bits.Length)) { Chosen = Pop };
        Garnish[] laid = [.. garnishes.Select(garnish => Feathers(garnish.Width, inner, garnish.Angle, 180 - garnish.Angle))];
        var tips = Feathers(115, outer, 8, 26, 48, 69, 90, 111, 132, 154, 172);
        var tail = new Image(Dish, Pictures.Tail, middle.X, middle.Y + 220, 1200, order: -1) { IsVisible = false, LetsPressesThrough = true };
        foreach (var bone in Game.Bones)
        {
            bone.PutOn(Dish);
            bone.Order = 1;
        }
        Serve(0, -175);
        Stand(pipkin: -700, guest: 730);
        Alongside(round.TakeAll(choice => laid[choice.Index].Lay(choice)));
        await Until(() => round.Left.Count() < garnishes.Length);
        Alongside(tail.PopUp());
        await Until(() => !round.Left.Any());        // one pod after the other
        await using (await small.TryOn(tips.Lay, Voices.DecorateIt)) await Next(withCamera: true);

        Garnish Feathers(float size, Vector2 reach, params float[] angles) =>
            new(Dish, size, [.. angles.Select(angle => Tip(reach, angle))]) { ComesTogether = angles.Length == 2, Ground = (middle, outer + new Vector2(20)), Lands = Spread };

        // Behind it, each leaning outwards, and something looks out there.
        void Spread(Bit feather)
        {
            var way = feather.Position - middle;
            feather.Order = way.Length() > inner.X + 20 || way.Y > inner.Y + 30 ? 2 : 3;
            feather.TurnTo(-way.X / 9);
            Alongside(pea.LookOut(feather, 0, 0.5f * feather.Height));
        }

        void Pop(int number) => Play(Effects.Pop, speed: 0.8f + 0.12f * number);
    }

    static (float X, float Y) Tip(Vector2 reach, float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return (middle.X + reach.X * cos, middle.Y + reach.Y * sin);
    }
}
