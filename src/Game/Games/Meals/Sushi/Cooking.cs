namespace Pipkin.Games.Meals.Sushi;

/// <summary>Rice for two rolls, and no pot: a cat eats it, swells, and hiccups lumps of it into a tub. Most of a panda is white, and what is black looks out there.</summary>
sealed class Cooking(SushiGame game) : Panel<SushiGame>(game)
{
    const float Wide = 250, Seat = 600;
    static readonly Ware cat = new(Pictures.Cat, Pictures.CatChin) { Surface = (0, -0.1f, 0.38f) };
    static readonly Picture awake = Faces.Panda.Waiting;
    static readonly (float X, float Y, float Turn, float Part)[] looksOut = [(60, -50, -32, 0.28f), (0, 10, 0, 0.4f), (0, 135, 0, 0.65f)];     // an ear, another one, and two eyes
    static readonly Ingredient[] recipe = [Ingredient.RiceBowl, Ingredient.LittleWater];

    protected override async Task Steps()
    {
        const float fat = 1.17f;
        var eater = new Vessel(this, cat, -180, -140, 880);
        var cooked = eater.Heap(Pantry.RiceHeapCooked, 1.05f);
        Particles[] ears = [.. ((int[])[-1, 1]).Select(side => new Particles(eater, Sprays.Steam with { Area = new(20, 5) }, 340 * side, 270, order: -2))];
        Portion[] portions = [.. recipe.Select(kind => new Portion(this, kind, eater, 620, -240) { Scale = new(1.35f), Gives = Feed })];
        var tub = new Vessel(this, Ware.Bowl(Palette.Cream, Pictures.RiceTubFront), Seat, -210, 500);
        var heap = tub.Heap(Pantry.RiceHeapCooked, 0.95f);
        var panda = new Image(tub.Inside, awake, 0, -130, Wide) { FillFrom = FillFrom.Top, IsVisible = false };
        ComeLater([eater, tub, .. portions]);
        Stand(pipkin: -780, guest: Seat);
        Alongside(Game.Guest.Enter());
        await eater.PlumpIn(Effects.DropSoft);
        await Portion.OneByOne(portions);
        await eater.Pressed().Saying(Voices.TurnItOn).ShownAtOnce();
        eater.Ware = cat with { Back = Pictures.CatAwake };
        Play(Effects.StoveOn);
        foreach (var ear in ears) ear.Flows = true;
        Alongside(new Hideout(Game).Swallow(Game.Guest));            // nobody looks at his place now
        var cooking = cooked.Rise(Machine.Seconds);
        foreach (var portion in portions) portion.Placed.FadeTo(0, Machine.Seconds);
        eater.ScaleTo(fat, Machine.Seconds);
        for (var rumble = 0; rumble < 4; rumble++)
        {
            Play(Effects.Bubble, speed: 0.7f + 0.1f * rumble);
            eater.Wobble(2 + rumble, Machine.Seconds / 4);
            await After(Machine.Seconds / 4);
        }
        await cooking;
        Play(Effects.Burp);
        foreach (var ear in ears) ear.Flows = false;
        Cheer(eater);
        await tub.Enter();
        for (var hiccup = 1; hiccup <= looksOut.Length; hiccup++)
        {
            await eater.Pressed().Saying(Voices.PutItIn).Quietly(hiccup > 1);
            await Hiccup(hiccup);
        }
        eater.Leave();
        await tub.MoveTo(0, -170, scale: 1.5f);
        Alongside(ComeBack());
        await Next();

        async Task Feed(Portion food)
        {
            await food.Give();
            Play(Effects.Gulp);
            await eater.SquashDown(0.08f, 0.4f);
        }

        // Hic! Each lump is larger than the one before it.
        async Task Hiccup(int number)
        {
            Play(Effects.Hiccup, speed: 1.3f - 0.2f * number);
            eater.SquashDown(0.1f + 0.05f * number, 0.4f);
            eater.ScaleTo(float.Lerp(fat, 0.95f, number / (float)looksOut.Length), 0.3f);
            Alongside(number == looksOut.Length ? cooked.FadeTo(0) : cooked.Rise(0.3f, to: 1 - number / (float)looksOut.Length));
            var lump = Passing(new Image(this, Pantry.RiceHeapCooked, width: 150 + 55 * number, order: 8) { LetsPressesThrough = true });
            lump.Position = ToLocal(eater.ToScene(eater.Middle));
            await lump.JumpTo(ToLocal(tub.ToScene(tub.Middle)), 130 + 70 * number, 0.45f, turn: 360 * number).AndGone();
            Play(Effects.ButterPlop);
            tub.SquashDown(0.05f * number, 0.4f);
            Alongside(heap.Rise(0.3f, to: number / (float)looksOut.Length));
            await LookOut(number);
        }

        async Task LookOut(int number)
        {
            var (x, y, turn, part) = looksOut[number - 1];
            (panda.IsVisible, panda.Fill) = (true, part);
            panda.TurnTo(turn, 0.3f);
            await panda.MoveTo(x, y, 0.3f, ease: Ease.Back);
            Play(Effects.Pop);
            if (number < looksOut.Length) return;
            panda.Picture = Faces.Panda.Blink;
            await After(0.2f);
            panda.Picture = awake;
        }

        // Plop, he is back at his place, and some rice comes along.
        async Task ComeBack()
        {
            const float seconds = 0.5f;
            var guest = Game.Guest;
            panda.IsVisible = false;
            guest.PutOn(Game);
            (guest.Position, guest.Scale) = (Game.ToLocal(panda.Place), Wide / 330 * panda.ScaleInScene);
            Play(Effects.Boing);
            guest.ScaleTo(1, seconds);
            await guest.JumpTo(new(Seat, 150), 260, seconds);
            guest.Squash();
            await Game.PandaRoll.Collect(Pantry.RiceHeapCooked, tub.Place);
        }
    }
}
