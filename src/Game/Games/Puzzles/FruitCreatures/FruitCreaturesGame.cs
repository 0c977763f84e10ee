namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Somebody lives in this fruit. One only has to knock.</summary>
public sealed class FruitCreaturesGame(App app) : Game(app, Backgrounds.PicnicMeadow, Faces.Rabbit)
{
    public override string Title => "Fruit Creature";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Panel[] Panels => [new Knocking(this)];
}
