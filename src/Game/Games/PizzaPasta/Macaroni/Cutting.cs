namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>
/// The onion is chopped, a finger runs along the cucumber, and the tomato is squeezed flat before it bursts. It is a treasure: the fox will dive for it. With each cut there
/// is more water in the galley.
/// </summary>
sealed class Cutting(MacaroniGame game) : Panel<MacaroniGame>(game)
{
    /// <summary>What is cut, and what each cut does to those who watch.</summary>
    /// <param name="Ring">What rolls off at each cut.</param>
    /// <param name="CutUp">What the child does to it.</param>
    /// <param name="Effect">Told the number of the cut.</param>
    sealed record Vegetable(Sound Name, Food Food, Picture Ring, Func<Vegetable, Task> CutUp, Func<int, Task> Effect);

    const float Dry = -850, Higher = 26;             // the sea
    static readonly Ware treasure = new(Pictures.ChestBack, Pictures.ChestFront) { Surface = (0, 0.01f, 0.8f) };
    static readonly (Vector2 To, float Size)[] ways = [(new(-420, -800), 1.2f), (new(460, -820), 1.3f)];

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (audience, cuts) = (new Audience(Game), 0);
        var sea = new Image(this, Pictures.Flood, 0, Dry, 2040, order: 9) { LetsPressesThrough = true, IsFixed = true };
        var board = new KnifeBoard(this, -140, -295, 600, knifeX: 310, knifeY: -290);
        var basket = new Vessel(this, Ware.Basket, 700, -220, 470);
        var chest = new Vessel(this, treasure, -690, -230, 500);
        Vegetable[] harvest =
        [
            new(Voices.Onion, Lay(Vegetables.Onion, -125, 290, Vegetables.OnionCut1, Vegetables.OnionCut2, Pictures.OnionPieces),
                Vegetables.OnionRing, Chop, audience.Cry),
            new(Voices.Cucumber, Lay(Vegetables.Cucumber, 0, 450, Vegetables.CucumberCut1, Vegetables.CucumberCut2, Pictures.CucumberPieces),
                Pictures.CucumberRing, RunAlong, audience.Cool),
            new(Voices.Tomato, Lay(Vegetables.Tomato, 125, 290, Vegetables.TomatoCut2, Pictures.TomatoPieces),
                Pictures.TomatoRing, Squeeze, audience.Splash),
        ];
        harvest[1].Food.Turn = -60;
        harvest[1].Food.Order = 0;
        harvest[0].Food.Order = 2;
        ComeLater(basket, board.Knife, chest);
        Stand(pipkin: -350, guest: 480);
        Game.Goggles.Fog = 0;
        Game.Goggles.PushUp();
        await Enter(chest, basket, board.Knife);
        var hidden = 0;
        await board.CutsAll([.. harvest.Select(static vegetable => (vegetable.Food, vegetable.Name))], async food =>
        {
            await food.DroppedOn(chest).Saying(Voices.PutItIn);
            return Hide(food);
        }, apart: CutUp);
        await Next();

        Food Lay(Picture whole, float x, float width, params Picture[] looks) => new(basket.Inside, whole, x, 90, width) { Looks = looks, Scale = new(0.75f) };

        async Task Hide(Food food)
        {
            food.PutOn(chest.Inside);
            food.Order = hidden;
            food.ScaleTo(0.7f, 0.3f);
            await food.JumpTo(new(112 * (hidden++ - 1), 42), 160, 0.4f);
            Play(Effects.DropSoft);
            chest.Squash(0.12f);
            Cheer(chest);
        }

        Task CutUp(Food food)
        {
            var vegetable = harvest.First(vegetable => vegetable.Food == food);
            return vegetable.CutUp(vegetable);
        }

        Task Chop(Vegetable onion) => board.Knife.WorkOn(onion.Food, () => Watch(onion));

        async Task RunAlong(Vegetable cucumber)
        {
            var (food, count, home) = (cucumber.Food, cucumber.Food.Looks.Length, board.Knife.Home ?? (this, board.Knife.Rest));
            Image[] marks = [.. Enumerable.Range(1, count).Select(i => new Image(food, Vegetables.CutGuide, food.Width * (0.5f - i / (count + 1f)), 0, 36, order: 3))];
            await Each(marks, left => Any([OneOf(left).Played(), OneOf(left).MeantBy(board, board.Knife)])
                .Saying(Voices.CutIt).Quietly(left.Count < count), async mark =>
            {
                await board.Knife.Cut(food, mark.Place);
                mark.Remove();
                food.Part += 1f / count;
                Watch(cucumber);
            }, inTurn: true);
            board.Knife.Home = home;
            board.Knife.GoHome();
        }

        async Task Squeeze(Vegetable tomato)
        {
            var food = tomato.Food;
            await Any(food.HeldFor(0.2f, filling: part => food.Scale = new(1 + 0.3f * part, 1 - 0.2f * part)), food.Pressed().TakesBack(),
                board.Knife.DroppedOn(food).TakesBack()).Saying(Voices.SqueezeIt);
            board.Knife.GoHome();
            Burst(0.5f);
            await Until(() => !Game.Loop.Pointer.IsDown);            // one touch, one splash
            await food.Pressed().Saying(Voices.SqueezeIt).Quietly();
            food.Scale = Vector2.One;
            Burst(1);

            void Burst(float part)
            {
                food.Part = part;
                Play(Effects.Splash);
                Watch(tomato);
            }
        }

        void Watch(Vegetable vegetable)
        {
            var food = vegetable.Food;
            foreach (var (to, size) in ways) Alongside(Roll(new(this, vegetable.Ring, food.Place.X, food.Place.Y, 110, order: 8) { LetsPressesThrough = true }, to, size));
            Play(Effects.Boing, speed: 1.5f);
            food.Wobble();
            sea.MoveTo(0, Dry + Higher * ++cuts, 0.8f, ease: Ease.Back);
            Alongside(vegetable.Effect((int)MathF.Round(food.Part * food.Looks.Length)));
        }
    }

    protected internal override void TidyUp() => Game.Goggles.Clean();

    static async Task Roll(Image ring, Vector2 to, float size)
    {
        var seconds = 0.6f + 0.3f * ring.Scene.Loop.Random.NextSingle();
        var down = ring.Position + new Vector2(MathF.Sign(to.X) * 130, -60);
        ring.TurnTo(-(to.X - ring.Position.X) * 0.8f, seconds + 0.3f, ease: Ease.Linear);
        await ring.JumpTo(down, 110, 0.3f);
        ring.ScaleTo(size, seconds, ease: Ease.In);
        await ring.MoveTo(to, seconds, ease: Ease.In).AndGone();
    }
}
