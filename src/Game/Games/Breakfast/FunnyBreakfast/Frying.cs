namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Two kebabs and two eggs go into the pan. It stands on a radio, and as soon as that plays all of them dance.</summary>
sealed class Frying(BreakfastGame game) : Panel<BreakfastGame>(game)
{
    static readonly Ingredient egg = Ingredient.Egg with { Heap = (Pantry.EggYolk, 0.2f) };

    /// <summary>Nobody sleeps more beautifully.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var stove = new Stove(this, -330, -225) { Scale = new(1.2f) };
        _ = new Image(stove, Pictures.Antenna, -235, 235, 110, order: -4) { LetsPressesThrough = true };
        var notes = new Particles(stove, Sprays.Notes, y: -110, order: 3);
        var pan = new FryingPan(stove);
        var kebabPlate = new Item(this, Vessels.PlateYellow, 530, -290, 520);
        Food[] kebabs = [Kebab(Pictures.KebabLeft, Pictures.KebabFriedLeft, -100), Kebab(Pictures.Kebab, Pictures.KebabFried, 100)];
        var eggPlate = new Item(this, Vessels.PlateCoral, 640, -330, 480);
        Portion[] eggs = [new(eggPlate, egg, pan, -75, 85, 135), new(eggPlate, egg, pan, 75, 75, 135)];
        EggWhite[] whites = [new(pan, -78, -14), new(pan, 78, -14)];
        ComeLater(stove, kebabPlate, eggPlate);
        Game.Guest.IsVisible = true;
        _ = new Burrow(this, Game.Pipkin);
        Stand(guest: 430);
        Allow(Game.Guest.Pressed().TakesBack(), Game.Nap.Burst);
        await Enter(stove, kebabPlate);
        await new Places(pan.Bottom, (-70, 38), (70, 38)).Take(kebabs, Voices.Kebab, onto: pan, scale: 0.7f);
        kebabPlate.Leave();
        Game.Daybreak.GoOn();
        Game.Guest.SlideTo(640);
        stove.MoveTo(-215, -205, 0.5f, scale: 1.42f);             // it is worth a look now
        await eggPlate.Enter();
        await Portion.GoIn(eggs, async egg => Alongside(whites[Array.IndexOf(eggs, egg)].Spread(egg.Placed)));      // the stove may be turned on meanwhile
        eggPlate.Leave();
        Game.Daybreak.GoOn();
        await stove.TurnedOn();
        Alongside(Game.Nap.Sniff());
        stove.Meanwhile = Dance;
        await pan.Cook([.. kebabs, .. whites.Select(static white => white.Skirt)]);
        Alongside(Game.Nap.Sniff());
        Game.Daybreak.GoOn();
        await stove.TurnedOff();
        await Next();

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
