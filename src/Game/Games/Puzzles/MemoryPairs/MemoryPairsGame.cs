namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>Every dish is there twice, under its cover: who remembers where?</summary>
public sealed class MemoryPairsGame(App app) : Game(app, Backgrounds.PuzzleBoard, Faces.Panda)
{
    public override string EventName => "Memory Match";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture PartyPlace => Backgrounds.PicnicMeadow;
    protected override Panel[] LayTables() => [new MemoryBoard(this)];
    /// <summary>There is little of it at first: friends take small bites.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, ((Vessel)treat).Inside.Children, crumb: null, mouthful: 52);
}
