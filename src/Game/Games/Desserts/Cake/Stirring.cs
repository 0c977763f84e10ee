namespace Pipkin.Games.Desserts.Cake;

/// <summary>A hat box, and six guests in party hats who dance round it: no frog would think of a cake. When he peeps they stand quite still.</summary>
sealed class Stirring : Panel
{
    const float Foot = -425, Beat = 0.55f;
    static readonly Ingredient flour = Ingredient.Flour with { Emptied = null, Flow = new Spooned(Vessels.TableSpoonFlour, Pantry.FlourGrains) };
    static readonly Ingredient vanilla = Ingredient.Vanilla with { Heap = (Pantry.OilPuddle, 0.3f), Flow = new Dripping() };
    static readonly Palette[] colours = [Palette.Pink, Palette.Teal, Palette.Butter, Palette.Sky, Palette.Red, Palette.Leaf];
    readonly CakeGame game;
    readonly Vessel Box;
    readonly Portion[] Guests;
    readonly Mixing Mixing;

    public Stirring(CakeGame game) : base(game)
    {
        this.game = game;
        Box = new(this, CakeGame.HatBox, 0, -215, 520);
        Guests =
        [
            Stand(flour, -425, 215), Stand(Ingredient.LittleMilk, 415, 150), Stand(Ingredient.Butter, -640, 215),
            Stand(Ingredient.Salt, 560, 125), Stand(Ingredient.Egg, -815, 100), Stand(vanilla, 715, 150),
        ];
        foreach (var (guest, colour) in Guests.Zip(colours)) _ = new PartyHat(guest, colour);
        Mixing = new(this, MixingTool.HandMixer, Box, 560, -180, Box.Holds(Vessels.BowlFillHalfMixed), Box.Holds(Vessels.BowlFillBatter));
        Wait([Box, .. Guests]);
    }

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, Box, x, Foot, width);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Game.Guest.Enter());
        await Box.Enter();
        Alongside(Dance());
        await Portion.InRounds(Guests);
        await Mixing.Run();
        Cheer(Box);
        await Next();
    }

    async Task Dance()
    {
        while (Guests.Any(IsGuest))
        {
            await After(Beat);
            if (game.Napkin.IsPeeping) continue;
            foreach (var guest in Guests.Where(IsGuest)) Alongside(guest.Hop(16, 0.8f * Beat));
        }

        static bool IsGuest(Portion portion) => portion.Children.OfType<PartyHat>().Any();
    }
}
