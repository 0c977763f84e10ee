namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>Milk and eggs, a packet that wants to be snipped open, and a bag whose bow is pulled. All that pulls the panda up, who sits in a flour sack.</summary>
sealed class Collecting : Panel<PancakeMakerGame>
{
    static readonly Equipment<Ware> bowls = new("PanCake", "Bowl", static bowl => bowl.Whole, Ware.BowlRed, Ware.BowlTeal, Ware.BowlYellow);
    static readonly Dictionary<Ware, Palette> colours = new() { [Ware.BowlRed] = Palette.Red, [Ware.BowlTeal] = Palette.Teal, [Ware.BowlYellow] = Palette.Butter };
    readonly Portion milk, egg1, egg2, sugar, flour;
    readonly Scissors scissors;
    readonly Item bow;
    readonly Hoist hoist;

    public Collecting(PancakeMakerGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, 0, 0, 680, order: 2) { Scale = new(0.8f) };
        hoist = new(game, Bowl);
        foreach (var part in Gondola.Sack(game.Guest)) Passing(part);
        milk = new(this, Ingredient.Milk, Bowl, 500, -230);
        var cap = new Cap(milk, Pantry.MilkBottleCap);
        milk.Gives = milk =>
        {
            Alongside(cap.Pop());
            return milk.Give();
        };
        sugar = new(this, Ingredient.Sugar, Bowl, 460, -270) { Picture = Pantry.SugarPack };       // has the middle of the bowl, and an egg each side
        egg1 = new(this, Ingredient.Egg, Bowl, 480, -330) { Gives = Knock };
        egg2 = new(this, Ingredient.Egg, Bowl, 610, -330) { Gives = Knock };
        flour = new(this, Ingredient.Flour, Bowl, 460, -250) { Picture = Pantry.FlourBagClosed };
        scissors = new(this, 780, -300);
        bow = new(flour, PancakeMaker.Pictures.Bow, 0, 0.2f * flour.Height, 0.75f * flour.Width, order: 3) { HasShadow = false };
        Looks = [Bowl.Fill(Vessels.BowlFillHalfMixed), Bowl.Fill(Vessels.BowlFillBatter)];
        ComeLater(Bowl, milk, egg1, egg2, sugar, flour, scissors);
    }

    public Vessel Bowl { get; }
    /// <summary>What becomes of all this once it is mixed.</summary>
    public Content[] Looks { get; }

    protected override async Task Steps()
    {
        Stand(pipkin: 640, guest: -500);
        Alongside(Game.Guest.Enter());
        await using (await bowls.TryOn(Bowl, Sail.Of(3), ware =>
        {
            if (Bowl.IsVisible) Alongside(Game.Patches.Flip(upwards: 60, colours[ware]));
            Bowl.Ware = ware;
        })) await Portion.OneByOne([milk], Sink);
        await Portion.OneByOne([egg1, egg2], Sink);
        await Enter(sugar, scissors);
        await scissors.Opens(sugar, Pantry.SugarPackOpen);
        Alongside(Game.Patches.Jolt());
        scissors.Leave();
        await Portion.OneByOne([sugar], Sink);
        await flour.Enter();
        await Any(OneOf<Thing>([bow, flour], goodMove: bow).Pressed(), bow.PulledOut()).Saying(Voices.PullIt);
        bow.PutOn(this);
        bow.Leave();
        flour.Picture = Pantry.FlourBagOpen;
        Play(Effects.Sigh);
        flour.Squash(0.2f, 0.5f);
        Alongside(Game.Patches.Whiten());
        await Portion.OneByOne([flour], Sink);
        await Next(Bowl);

        void Sink(int _) => hoist.Sink();
    }

    /// <summary>A panda's head is harder than an egg. It hops from there into the bowl, and is open already.</summary>
    async Task Knock(Portion egg)
    {
        using (new Errand(egg, Bowl))
        {
            egg.IsOnTop = true;
            await egg.JumpTo(egg.Parent!.ToLocal(Game.Patches.ToScene(0, 175)), 160, 0.45f, turn: 360);
            Play(Effects.EggTap);
            egg.Picture = Pantry.EggWhiteCrack;
            Game.Guest.Squash(0.12f);
            Alongside(Game.Patches.Jolt());
        }
        await egg.Plunge(190, 0.45f, turns: 0);
    }

    /// <summary>Down again.</summary>
    protected internal override void TidyUp()
    {
        hoist.Remove();
        Game.Guest.Aloft = 0;
    }
}
