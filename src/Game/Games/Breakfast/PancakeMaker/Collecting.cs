namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// Milk and eggs, a packet that wants to be snipped open, and a bag whose bow is pulled. All that falls on the panda's head, who sits on top of a small mill,
/// goes through it, and shoots out into the bowl.
/// </summary>
sealed class Collecting : Panel<PancakeMakerGame>
{
    static readonly Equipment<Ware> bowls = new("PanCake", "Bowl", Ware.BowlRed, Ware.BowlTeal, Ware.BowlYellow);
    static readonly Dictionary<Ware, Palette> colours = new() { [Ware.BowlRed] = Palette.Red, [Ware.BowlTeal] = Palette.Teal, [Ware.BowlYellow] = Palette.Butter };
    readonly Portion milk, egg1, egg2, sugar, flour;
    readonly Scissors scissors;
    readonly Item bow;
    readonly Cap cap;
    readonly Grinder grinder;

    public Collecting(PancakeMakerGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, 150, -300, 680, order: 2) { Scale = new(0.72f) };
        grinder = new(this, game.Guest, -340, -190);
        Passing(grinder.Sails);
        milk = Thrown(Ingredient.Milk, 560, -230);
        cap = new(milk, Pantry.MilkBottleCap);
        sugar = Thrown(Ingredient.Sugar, 530, -270);
        sugar.Picture = Pantry.SugarPack;
        egg1 = Thrown(Ingredient.Egg, 540, -330);
        egg2 = Thrown(Ingredient.Egg, 680, -330);
        flour = Thrown(Ingredient.Flour, 540, -250);
        flour.Picture = Pantry.FlourBagClosed;
        scissors = new(this, 800, -300);
        bow = new(flour, PancakeMaker.Pictures.Bow, 0, 0.2f * flour.Height, 0.75f * flour.Width, order: 3) { HasShadow = false };
        Looks = [Bowl.Fill(Vessels.BowlFillHalfMixed), Bowl.Fill(Vessels.BowlFillBatter)];
        ComeLater(Bowl, milk, egg1, egg2, sugar, flour, scissors);

        Portion Thrown(Ingredient kind, float x, float y) => new(this, kind, Bowl, x, y) { Asks = things => things.DroppedOn(grinder), Gives = Grind };
    }

    public Vessel Bowl { get; }
    /// <summary>What becomes of all this once it is mixed.</summary>
    public Content[] Looks { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: 700, guest: grinder.Seat);
        Alongside(Game.Guest.Enter());
        await using (await bowls.TryOn(Bowl, Sail.Of(3), static bowl => bowl.Whole, ware =>
        {
            if (Bowl.IsVisible) Alongside(Game.Patches.Flip(upwards: 60, colours[ware]));
            Bowl.Ware = ware;
        })) await Portion.OneByOne(milk);
        await Portion.OneByOne(egg1, egg2);
        await Enter(sugar, scissors);
        await scissors.Opens(sugar, Pantry.SugarPackOpen);
        Alongside(Game.Patches.Jolt());
        scissors.Leave();
        await Portion.OneByOne(sugar);
        await flour.Enter();
        await Any(OneOf<Thing>([bow, flour], goodMove: bow).Pressed(), bow.PulledOut()).Saying(Voices.PullIt);
        bow.PutOn(this);
        bow.Leave();
        flour.Picture = Pantry.FlourBagOpen;
        Play(Effects.Sigh);
        flour.Squash(0.2f, 0.5f);
        Alongside(Game.Patches.Whiten());
        await Portion.OneByOne(flour);
        await Next(Bowl);
    }

    Task Grind(Portion thing)
    {
        if (thing == milk) Alongside(cap.Pop());
        if (thing.Kind == Ingredient.Egg) Alongside(Game.Patches.Jolt());
        return grinder.Grind(thing, Bowl);
    }

    /// <summary>Down again.</summary>
    protected internal override void TidyUp() => Game.Guest.Aloft = 0;
}
