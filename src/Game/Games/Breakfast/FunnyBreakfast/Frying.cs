namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>
/// Whoever holds the sleeping rabbit lets her breathe in so deeply that her breakfast hangs on her nose. Let go, she snores it into the pan, higher each
/// time. That stands on a radio, and as soon as it plays all of them dance.
/// </summary>
sealed class Frying(BreakfastGame game) : Panel<BreakfastGame>(game)
{
    static readonly Ingredient egg = Ingredient.Egg with { Heap = (Pantry.EggYolk, 0.2f) };

    /// <summary>Nobody sleeps more beautifully.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var stove = new Stove(this, -180, -205) { Scale = new(1.42f) };
        _ = new Image(stove, Pictures.Antenna, -235, 235, 110, order: -4) { LetsPressesThrough = true };
        var notes = new Particles(stove, Sprays.Notes, y: -110, order: 3);
        var pan = new FryingPan(stove);
        var butter = new Food(pan.Bottom, Pantry.ButterPat, 0, 10, 150) { LetsPressesThrough = true };
        var kebabPlate = new Item(this, Vessels.PlateYellow, 640, -330, 520);
        Food[] kebabs = [Kebab(Pictures.KebabLeft, Pictures.KebabFriedLeft, -100), Kebab(Pictures.Kebab, Pictures.KebabFried, 100)];
        var eggPlate = new Item(this, Vessels.PlateCoral, 640, -330, 480);
        Portion[] eggs = [new(eggPlate, egg, pan, -75, 85, 135), new(eggPlate, egg, pan, 75, 75, 135)];
        EggWhite[] whites = [new(pan, -116, -36), new(pan, 116, -36)];
        ComeLater(stove, kebabPlate, eggPlate);
        Game.Guest.IsVisible = true;
        var station = 0;
        _ = new Hatch(this, Game.Pipkin);
        Stand(guest: 640);
        await Enter(stove, kebabPlate);
        var radio = Allow(stove.Switch.Pressed().TakesBack(), Crackle);
        var places = new Places(pan.Bottom, (-104, 26), (104, 26));
        await Each(kebabs, left => Snored(left, Voices.Kebab), async kebab =>
        {
            await Game.Nap.Snore(kebab);
            await places.Lay(kebab, 0.9f, Game.Nap.Strength);
        });
        kebabPlate.Leave();
        Game.Daybreak.GoOn();
        await eggPlate.Enter();
        await Each(eggs, left => Snored(left, Voices.Egg), async egg =>
        {
            await Game.Nap.Snore(egg);
            await egg.Plunge(Game.Nap.Strength, 0.5f);
            Alongside(whites[Array.IndexOf(eggs, egg)].Spread(egg.Placed));       // the stove may be turned on meanwhile
        });
        eggPlate.Leave();
        Game.Daybreak.GoOn();
        Allow(Game.Guest.Pressed().TakesBack(), Game.Nap.Burst);
        radio.Dispose();
        await stove.TurnedOn();
        Alongside(pan.Melt(butter));
        Alongside(Game.Nap.Sniff());
        stove.Meanwhile = Dance;
        await pan.Cook([.. kebabs, .. whites.Select(static white => white.Skirt)]);
        Alongside(Game.Nap.Sniff());
        Game.Daybreak.GoOn();
        await stove.TurnedOff();
        await Next();

        // A short touch is a short breath.
        Invitation<T> Snored<T>(IReadOnlyList<T> left, Sound name) where T : Item =>
            Any(OneOf<Thing>([Game.Guest, left[0]]).HeldFor(0.7f, () => left[0], part => Game.Nap.BreatheIn(left[0], part)), OneOf(left).Pressed().TakesBack(),
                OneOf(left).MeantBy(Game.Guest, pan)).Saying(name);

        // Before there is anything to fry it only looks for its music.
        void Crackle()
        {
            Game.PlayNote(Effects.La, ++station);
            stove.Switch.Wobble(40);
            stove.Squash(0.04f);
            notes.Burst(3);
            Alongside(Game.Nap.Dance(station));
        }

        // La, la, la, and whoever sleeps snores in time.
        async Task Dance()
        {
            const int beats = 8;
            Thing[] dancers = [kebabs[0], whites[0], kebabs[1], whites[1]];
            for (var beat = 0; beat < beats; beat++)
            {
                if (beat % 4 == 3) Play(Effects.Snore);
                else Game.PlayNote(Effects.La, 2 * beat);
                Alongside(Game.Nap.Dance(beat));
                if (beat % 2 == 0) Game.Pipkin.Hop(30, 0.25f);
                foreach (var side in new[] { -190, 190 }) notes.Burst(1, new(side, 0));
                foreach (var (i, dancer) in dancers.Index()) dancer.Hop(i % 2 == beat % 2 ? 60 : 20, Machine.Seconds / beats);
                stove.Heat = beat % 2 == 0 ? 1.4f : 0.8f;
                await After(Machine.Seconds / beats);
            }
            stove.Heat = 1;
        }

        Food Kebab(Picture raw, Picture fried, float x) => new(kebabPlate, raw, x, 40, 200) { Looks = [fried] };
    }
}
