using SkiaSharp;
namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A hotel by night, and the finger is a torch. Everybody who sleeps there is there twice: who remembers behind which shutters?</summary>
public sealed class MemoryPairsGame : Game
{
    public MemoryPairsGame(App app) : base(app, Pictures.NightHotel, Faces.Sheep) => Treat = Den = new(this);

    internal Den Den { get; }
    public override string EventName => "Memory Match";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture Joy => Pictures.Nightcap;
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Sky);
    protected internal override Picture? Herald => Pictures.Bat;
    protected override Picture PartyPlace => Pictures.UnderTheBlanket;
    protected override Panel[] LayTables() => [new MemoryBoard(this)];
    protected internal override Spot PlaceAtParty(int friend) => new(1260 * friend - 630, 180, 1.12f);

    protected override Task Finale()
    {
        Den.Open();
        return Task.CompletedTask;
    }

    /// <summary>Nobody is eaten who was found: he is hungry, too.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, Den.Food, crumb: null, isLoose: true);

    protected internal override bool IsFedByHand => true;

    /// <summary>Up before the torch, and then into a mouth.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Den.Light(mouthful);
        await mouthful.JumpTo(friend.ToLocal(new(0, -180)), 140, 0.3f);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 140, 0.35f);
    }

    protected internal override Task LastBite() => Den.Startle(Friends);

    /// <summary>It was no shadow of a little bear. After him the moon looks in, and that is of cheese, and somebody snores on all the beds of jelly that there are.</summary>
    protected internal override Thing ServeAfters(int time) => (time % 3) switch
    {
        0 => new GreatGummy(this, time / 3), 1 => Serve(Pictures.CheeseMoon, 0, 95, 980, Layers.Friends - 1), _ => Serve(Pictures.JellyBeds, 0, 95, 1000, Layers.Friends - 1),
    };
    protected internal override Task ShowAfters(Thing dish) => Den.Reveal(Friends, dish);

    /// <summary>With each pair that is awake the night is a little lighter.</summary>
    /// <param name="part">Of them all.</param>
    internal void Brighten(float part)
    {
        Wall!.TintTo(Light(part), part > 0 ? 0.8f : 0);
        static SKColor Light(float part) => new((byte)(112 + 143 * part), (byte)(118 + 137 * part), (byte)(190 + 65 * part));
    }
}
