namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// Milk and eggs, a packet that wants to be snipped open, and a bag whose bow is pulled. All that hops into a small mill by itself, onto the head of the
/// dog on top of it, and the child tips him over: that pours it into the bowl, as out of a teapot.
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
        Bowl = new(this, Ware.BowlRed, 290, -300, 680, order: 2) { Scale = new(0.72f) };
        grinder = new(this, game.Guest, -340, -190);
        Passing(grinder.Sails);
        milk = new(this, Ingredient.Milk, Bowl, 700, -230);
        cap = new(milk, Pantry.MilkBottleCap);
        sugar = new(this, Ingredient.Sugar, Bowl, 660, -270) { Picture = Pantry.SugarPack };
        egg1 = new(this, Ingredient.Egg, Bowl, 660, -330);
        egg2 = new(this, Ingredient.Egg, Bowl, 800, -330);
        flour = new(this, Ingredient.Flour, Bowl, 690, -250) { Picture = Pantry.FlourBagClosed };
        scissors = new(this, 850, -300);
        bow = new(flour, PancakeMaker.Pictures.Bow, 0, 0.2f * flour.Height, 0.75f * flour.Width, order: 3) { HasShadow = false };
        Looks = [Bowl.Fill(Vessels.BowlFillHalfMixed), Bowl.Fill(Vessels.BowlFillBatter)];
        ComeLater(Bowl, milk, egg1, egg2, sugar, flour, scissors);
    }

    public Vessel Bowl { get; }
    /// <summary>What becomes of all this once it is mixed.</summary>
    public Content[] Looks { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: 700, guest: grinder.Seat);
        Alongside(grinder.Mount());
        await using (await bowls.TryOn(Bowl, Sail.Of(3), static bowl => bowl.Whole, ware =>
        {
            if (Bowl.IsVisible) Alongside(Game.Ears.Twirl(colours[ware]));
            Bowl.Ware = ware;
        })) await Tip(milk);
        await Tip(egg1);
        await Tip(egg2);
        await Enter(sugar, scissors);
        await scissors.Opens(sugar, Pantry.SugarPackOpen);
        Alongside(Game.Ears.Jolt());
        scissors.Leave();
        await Tip(sugar);
        await flour.Enter();
        await Any(OneOf<Thing>([bow, flour], goodMove: bow).Pressed(), bow.PulledOut()).Saying(Voices.PullIt);
        bow.PutOn(this);
        bow.Leave();
        flour.Picture = Pantry.FlourBagOpen;
        Play(Effects.Sigh);
        flour.Squash(0.2f, 0.5f);
        Alongside(Game.Ears.Whiten());
        await Tip(flour);
        await Bowl.Done();
        await Next(Bowl);
    }

    /// <summary>What it still does is seen beside the next one.</summary>
    async Task Tip(Portion thing)
    {
        var swallowed = HopIn();
        await grinder.TipsOver(thing).ShownAtOnce(thing == milk);
        if (thing.Kind == Ingredient.Egg) Alongside(Game.Ears.Jolt());
        Alongside(grinder.Pour(thing, Bowl, swallowed));

        async Task HopIn()
        {
            if (!thing.IsVisible) await thing.Enter();
            var bonk = grinder.Swallow(thing);
            await After(0.28f);
            if (thing == milk) Alongside(cap.Pop());           // up there it flies into nobody's face
            await bonk;
        }
    }

    /// <summary>Down again.</summary>
    protected internal override void TidyUp()
    {
        Game.Guest.ComeBack(Game, grinder.Seat);
        Game.Guest.Aloft = 0;
    }
}
