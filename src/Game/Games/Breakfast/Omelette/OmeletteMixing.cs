namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// Milk, two eggs, salt and oregano go into the bowl, and the child chooses an eggshell for it. Now it is an egg, too: it is shaken until it
/// cracks, and out comes the omelette.
/// </summary>
sealed class OmeletteMixing(OmeletteGame game) : Panel<OmeletteGame>(game)
{
    const int Cracks = 3;
    static readonly Picture[] shells = [Pictures.GreatShell, Pictures.GreatShellZigzag, Pictures.GreatShellStriped];
    readonly List<Image> cracks = [];

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.BowlGlass, 0, -200, 600, order: 2) { IsLoose = false };     // it moves with the hand that shakes it
        var shell = new Image(bowl, Pictures.GreatShell, 0, 230, 600, order: 3) { IsVisible = false };
        var milk = new Portion(this, Ingredient.Milk, bowl, 480, -210) { Stays = true };
        var salt = new Portion(this, Ingredient.Salt, bowl, 680, -260) { Stays = true };
        var eggPlate = new Item(this, Vessels.PlateBlue, -640, -330, 400);
        var egg1 = new Portion(eggPlate, Ingredient.Egg, bowl, -65, 75);
        var egg2 = new Portion(eggPlate, Ingredient.Egg, bowl, 65, 65);
        var oregano = new Portion(this, Ingredient.Herbs, bowl, 850, -260) { Stays = true };
        var streaks = bowl.Fill(Pictures.BowlFillEgg, Pictures.StreakyEgg);
        var mixture = bowl.Fill(Pictures.BowlFillEgg, Pictures.BeatenEgg);
        var choices = new Tray(this, shells, size: 190) { Key = MixerGrid.Key, Goal = bowl };
        var slosh = new Noise(bowl, Loops.Stir);
        Game.Stored.Set(MixerGrid.Key, 0);
        _ = new Item(this, Pictures.Nest, 0, -372, 570, order: 4) { LetsPressesThrough = true };
        ComeLater(bowl, milk, salt, oregano, eggPlate);
        Game.Lay(milk, eggPlate, salt, oregano);
        Stand(pipkin: -570, guest: 620);
        Alongside(Game.Guest.Enter());
        await bowl.Enter();
        foreach (var packet in new[] { milk, salt, oregano }) Alongside(Game.Brood.Adopt(packet, bowl));
        await Portion.OneByOne(milk, egg1, egg2, salt, oregano);
        eggPlate.Leave();
        await Next();
        Game.App.ShowInterstitial();
        var (middle, shaken) = (bowl.Rest, 0f);
        Alongside((await choices.TryOn(Close)).EndsOnce(() => shaken > 0));
        await bowl.RubbedOn(bowl, 2400, filling: Shake, doing: isHeld => slosh.IsOn = isHeld).Saying(Voices.ShakeIt).ShownAtOnce();
        bowl.MoveTo(middle, 0.2f);
        bowl.TurnTo(0, 0.2f);
        Alongside(Hatch(shell));
        await Next(bowl);

        async Task Close(TrayChoice choice)
        {
            shell.Picture = shells[choice.Index];
            await shell.DropIn();
        }

        void Shake(float part)
        {
            shaken = part;
            bowl.Mix(part, [streaks, mixture], shell);
            var way = Math.Clamp((Game.Loop.Pointer.Place.X - middle.X) / 300, -1, 1);
            (bowl.Position, bowl.Turn) = (middle + new Vector2(70 * way, 0), -12 * way);
            if (part > (cracks.Count + 1f) / (Cracks + 1)) Crack(shell);
        }
    }

    /// <summary>Each one a little higher than the one before.</summary>
    void Crack(Image shell)
    {
        Play(Effects.EggCrack, speed: 1 + 0.2f * cracks.Count);
        cracks.Add(new(shell, Pictures.Crack, 170 * (cracks.Count - 1), 60 * (cracks.Count % 2), 190) { Turn = 50 * cracks.Count });
        Game.Guest.Hop(20 * cracks.Count);
    }

    /// <summary>Whoever wears an eggshell has just hatched: Pipkin peeps, and the rabbit has another child.</summary>
    async Task Hatch(Image shell)
    {
        Play(Effects.EggCrack);
        shell.PutOn(Game.Pipkin);
        shell.ScaleTo(0.5f, 0.6f);
        await shell.JumpTo(new(0, 150), 260, 0.6f, turn: -360);
        shell.Turn = 0;
        Game.Pipkin.Squash(0.15f);
        Play(Effects.Squeak);
        Game.Guest.Hop(60);
    }
}
