namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A hotel at night. Everybody who sleeps there is there twice: who remembers behind which shutters?</summary>
public sealed class MemoryPairsGame : Game
{
    public MemoryPairsGame(App app) : base(app, Pictures.NightHotel, Faces.Panda) => Treat = Bed = new(this);

    internal Bed Bed { get; }
    public override string EventName => "Memory Match";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture Joy => Pictures.Nightcap;
    protected override Picture PartyPlace => Pictures.NightBed;
    protected override Panel[] LayTables() => [new MemoryBoard(this)];

    /// <summary>Nobody is in bed without a nightcap.</summary>
    protected override Task Finale()
    {
        _ = new Image(Pipkin, Pictures.Nightcap.Recoloured(Palette.Berry, Palette.Sky), 0, 183, 235, order: 2) { LetsPressesThrough = true };
        Bed.Fill(Friends);
        return Task.CompletedTask;
    }

    /// <summary>Nobody is eaten who was found: he is tucked in.</summary>
    protected override Tasting Taste(Thing treat) => new Bed.TuckingIn(Bed);

    protected internal override Task LastBite() => Bed.SayGoodNight(Friends);
}
