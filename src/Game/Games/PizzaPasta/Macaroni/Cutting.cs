namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>
/// A giant octopus holds the vegetables, and a swordfish has room for them on its sword: pushed along it, they fall into rings. Those are a treasure: the
/// crocodile will dive for it. With each cut there is more water in the galley.
/// </summary>
sealed class Cutting(MacaroniGame game) : Panel<MacaroniGame>(game)
{
    /// <summary>What is cut, and what each cut does to those who watch.</summary>
    /// <param name="Effect">Told the number of the cut.</param>
    /// <param name="Move">How the fish cuts it, more boldly each time.</param>
    sealed record Vegetable(Sound Name, Food Food, Picture Ring, Func<int, Task> Effect, Action<int> Move);

    const float Dry = -850, Higher = 26;             // the sea
    static readonly Ware treasure = new(Pictures.ChestBack, Pictures.ChestFront) { Surface = (0, 0.01f, 0.8f) };

    protected internal override View View { get; } = new(-50, new(1.2f), 1.05f);

    protected override async Task Steps()
    {
        var (audience, cuts, hidden) = (new Audience(Game), 0, 0);
        var sea = new Image(this, Pictures.Flood, 0, Dry, 2040, order: 9) { LetsPressesThrough = true, IsFixed = true };
        var fish = new Swordfish(this, -440, -146);
        var chest = new Vessel(this, treasure, 545, -392, 335, order: 10);
        var octopus = new Image(this, Pictures.GiantOctopus, 570, 290, 700);
        Vegetable[] harvest =
        [
            new(Voices.Onion, Lay(Vegetables.Onion, -274, 240, Vegetables.OnionCut1, Vegetables.OnionCut2, Pictures.OnionPieces), Vegetables.OnionRing, audience.Cry,
                cut => fish.Dodge(45 * cut * MathF.Sign(fish.Scale.X), 0.4f)),
            new(Voices.Cucumber, Lay(Vegetables.Cucumber, 0, 320, Vegetables.CucumberCut1, Vegetables.CucumberCut2, Pictures.CucumberPieces),
                Pictures.CucumberRing, audience.Cool, cut => fish.Shake(9 * cut, 0.5f)),
            new(Voices.Tomato, Lay(Vegetables.Tomato, 274, 235, Vegetables.TomatoCut2, Pictures.TomatoPieces), Pictures.TomatoRing, audience.Splash, cut => fish.Hop(55 * cut)),
        ];
        Stand(pipkin: -540, guest: -185);
        Game.Octopus.IsVisible = false;              // it has come in
        Game.Goggles.Fog = 0;
        Game.Goggles.PushUp();
        var falling = Task.CompletedTask;
        for (var left = harvest.ToList(); left.Count > 0;)
        {
            var next = left[0];
            var taken = await OneOf(left.Select(static vegetable => vegetable.Food).ToArray(), goodMove: next.Food).DroppedOn(fish).Saying(next.Name);
            var vegetable = left.Find(vegetable => vegetable.Food == taken)!;
            if (vegetable != next) Game.Say(vegetable.Name);
            left.Remove(vegetable);
            octopus.Squash(0.08f);
            await falling;
            await fish.Spears(taken);
            for (var cut = 1; cut <= taken.Looks.Length; cut++)
            {
                await fish.Pushes(taken).Saying(Voices.CutIt).Quietly(cuts > 0);
                taken.TakeNextLook();
                fish.Slices(taken, vegetable.Ring);
                vegetable.Move(cut);
                sea.MoveTo(0, Dry + Higher * ++cuts, 0.8f, ease: Ease.Back);
                Alongside(vegetable.Effect(cut));
            }
            await fish.Tips(chest).Saying(Voices.PutItIn);
            falling = Hide(taken, isLast: left.Count == 0);
        }
        await falling;
        await Next();

        Food Lay(Picture whole, float x, float width, params Picture[] looks) => new(octopus, whole, x, -200, width, order: 1) { Looks = looks, IsLoose = true, HasShadow = false };

        async Task Hide(Food food, bool isLast)
        {
            await fish.EmptyInto(chest);
            food.PutOn(chest.Inside, 105 * (hidden - 1), 42);
            food.Order = hidden++;
            Play(Effects.DropSoft);
            chest.ScaleTo(1 + 0.1f * hidden, 0.3f, ease: Ease.Back);         // it is fuller and fuller, and gladder
            chest.Hop(45 * hidden);
            Cheer(chest);
            food.ScaleTo(0.6f, 0.2f, ease: Ease.Back);
            if (isLast) return;
            chest.SlideTo(x: -chest.Position.X, 0.3f);
            await fish.TurnRound();
        }
    }

    protected internal override void TidyUp()
    {
        Game.Octopus.IsVisible = true;
        Game.Goggles.Clean();
    }
}
