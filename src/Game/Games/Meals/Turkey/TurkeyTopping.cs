namespace Pipkin.Games.Meals.Turkey;

/// <summary>Salad, orange, cherry and tomato round the turkey, and small things wherever there is room.</summary>
sealed class TurkeyTopping(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    // On both sides of the turkey, from behind to the front.
    static readonly (Picture Picture, float X, float Y, float Width)[] garnishes =
        [(Vegetables.SaladMix, 305, 95, 180), (Sweets.OrangeSlice, 362, 28, 120), (Sweets.Cherries, 205, -48, 125), (Vegetables.TomatoHalf, 292, -22, 125)];
    static readonly Picture[] bits = [Vegetables.CherryTomato, Vegetables.Carrot, Vegetables.BroccoliFloret, Vegetables.ParsleyLeaf, Sweets.LemonWedge];

    /// <summary>That single pea had a home, with room for so many things. Like peas they are run out of it with a finger.</summary>
    static TrayLook Pod(int count, float x)
    {
        const float apart = 132;
        return new(Pictures.Pod, (count + 1.15f) * apart, new(x, -400), new(x, -900), Size: 112, TrayLook.Row(count, apart))
            { Height = 182, Sway = 0.7f, Noise = Effects.Boing, IsPlayed = true };
    }

    protected internal override View View => View.Down;

    protected override async Task Steps()
    {
        var pea = Passing(new Runaway(Game, this));
        var round = new Tray(this, [.. garnishes.Select(garnish => garnish.Picture)], Pod(garnishes.Length, x: -600)) { Chosen = Pop };
        var small = new Tray(this, bits, Pod(bits.Length, x: 175)) { Chosen = Pop };
        Garnish[] laid =
            [.. garnishes.Select(garnish => new Garnish(Dish, garnish.Width, (garnish.X, garnish.Y), (-garnish.X, garnish.Y)) { ComesTogether = true, Lands = Hide })];
        var strewn = new Garnish(Dish, 100, (-140, -32), (-70, -38), (0, -40), (70, -38), (140, -32), (-105, -68), (-35, -74), (35, -74), (105, -68)) { Lands = Hide };
        foreach (var bone in Game.Bones)
        {
            bone.PutOn(Dish);
            bone.Order = Game.Chicken.Order - 1;
        }
        Serve(0, -40, scale: 1.2f);
        Stand(pipkin: -470, guest: 560);
        Alongside(round.TakeAll(choice => laid[choice.Index].Lay(choice)));
        await Until(() => round.Left.Count() < garnishes.Length);
        await using (await small.TryOn(strewn.Lay, Voices.DecorateIt)) await Next(withCamera: true);

        void Hide(Bit bit) => Alongside(pea.LookOut(bit, 0, 0.5f * bit.Height));
        void Pop(int number) => Play(Effects.Pop, speed: 0.8f + 0.12f * number);
    }
}
