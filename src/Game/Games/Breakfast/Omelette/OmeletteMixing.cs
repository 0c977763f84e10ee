namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>
/// A hen is tickled, and lays milk, two eggs, salt and oregano. Half an eggshell is the bowl, and the child chooses the other half. Now it may be dropped:
/// all in it is shaken up, until it cracks.
/// </summary>
sealed class OmeletteMixing(OmeletteGame game) : Panel<OmeletteGame>(game)
{
    const int Drops = 3;
    static readonly Picture[] shells = [Pictures.GreatShell, Pictures.GreatShellZigzag, Pictures.GreatShellStriped];
    readonly List<Image> cracks = [];

    protected override async Task Steps()
    {
        var hen = new Hen(this, -400, 95) { Scale = new(0.8f) };
        var bowl = new Vessel(this, OmeletteGame.HalfEgg, 335, -225, 540, order: 2) { IsLoose = false };
        var shell = new Image(bowl, Pictures.GreatShell, 0, 208, 540, order: 3) { IsVisible = false };
        Portion[] unborn = [.. new[] { Ingredient.Milk, Ingredient.Egg, Ingredient.Egg, Ingredient.Salt, Ingredient.Herbs }
            .Select(kind => new Portion(this, kind, bowl, 0, 0) { Stays = kind != Ingredient.Egg })];
        var streaks = bowl.Fill(Pictures.BowlFillEgg, Pictures.StreakyEgg);
        var mixture = bowl.Fill(Pictures.BowlFillEgg, Pictures.BeatenEgg);
        var choices = new Tray(this, shells, size: 190) { Key = MixerGrid.Key, Goal = bowl };
        Game.Stored.Set(MixerGrid.Key, 0);
        ComeLater([hen, bowl, .. unborn]);
        Stand(pipkin: -758, guest: 760);             // so that there is room for a hat
        Alongside(Game.Guest.Enter());
        Alongside(hen.PopUp());
        await bowl.PopUp();
        await Each(unborn, left => Any(hen.PressedFor(() => left[0]), bowl.PressedFor(() => left[0]).TakesBack())
            .Saying(left[0].Kind.Name).ShownAtOnce(), Hatch);        // she is asked for milk, and lays it
        await Next();
        Game.App.ShowInterstitial();
        var middle = bowl.Rest;
        Alongside((await choices.TryOn(Close)).EndsOnce(() => cracks.Count > 0));
        while (cracks.Count < Drops)
        {
            await bowl.Flung(new(0, 190)).Saying(Voices.ShakeIt).Quietly(cracks.Count > 0);
            await Fall();
            Crack(shell);
            bowl.Squash(0.05f * cracks.Count, 0.4f);
        }
        Alongside(PutOnHat(shell));
        await Next(bowl);

        // It has flown over the bowl, and there it cracks.
        async Task Hatch(Portion thing)
        {
            using (new Errand(thing, bowl))
            {
                var place = bowl.Position + new Vector2(0, 330);
                Game.Crack(place, Layers.Falling, size: await hen.Lay(place));
                thing.NameAloud();
                thing.Position = place;
                if (thing.Stays) Alongside(Game.Brood.Adopt(thing, bowl));
                thing.IsVisible = true;
            }
            await thing.Give();
        }

        async Task Close(TrayChoice choice)
        {
            shell.Picture = shells[choice.Index];
            foreach (var late in bowl.Visitors) late.FadeTo(0, 0.2f);       // nothing hangs outside
            await shell.DropIn();
        }

        // On its way down all in it is shaken up.
        Moment Fall()
        {
            const float seconds = 0.3f;
            var begun = Game.Clock.Now;
            bowl.JumpTo(middle, 60, seconds);
            return Until(() =>
            {
                var part = MathF.Min(1, (Game.Clock.Now - begun) / seconds);
                bowl.Mix((cracks.Count + part) / Drops, [streaks, mixture], shell);
                return part == 1;
            });
        }
    }

    /// <summary>Each one a little higher than the one before, and so is everybody.</summary>
    void Crack(Image shell)
    {
        Play(Effects.DropSoft);
        Play(Effects.EggCrack, speed: 1 + 0.2f * cracks.Count);
        cracks.Add(new(shell, Pictures.Crack, 170 * (cracks.Count - 1), 60 * (cracks.Count % 2), 190) { Turn = 50 * cracks.Count });
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Hop(35 * cracks.Count);
    }

    /// <summary>Whoever wears an eggshell has just hatched: Pipkin peeps.</summary>
    async Task PutOnHat(Image shell)
    {
        Play(Effects.EggCrack);
        shell.PutOn(Game.Pipkin);
        shell.ScaleTo(0.5f, 0.6f);
        await shell.JumpTo(new(0, 150), 260, 0.6f, turn: -360);
        shell.Turn = 0;
        Game.Pipkin.Squash(0.15f);
        Play(Effects.Squeak);
        await Steal();
    }

    /// <summary>Nobody has counted the eggs, and the raccoon has one left over. It tells on him.</summary>
    async Task Steal()
    {
        var thief = Game.Guest;
        var egg = Passing(new Image(thief.Left.Paw, Pantry.Egg, 0, 62, 105, order: 2));
        await thief.Left.Raise(-190, 20);
        await egg.Wobble(20, 0.4f);
        Game.Crack(egg.Place, Layers.Falling);
        (egg.Picture, egg.Width) = (Pictures.Chick, 130);
        Brood.PutMaskOn(egg);
        Play(Effects.Squeak, speed: 1.8f);
        thief.OpenMouth(1);
        await egg.Hop(50);
    }

    /// <summary>He puts it down.</summary>
    protected internal override void TidyUp() => Alongside(Game.Guest.Left.DrawBack(0));
}
