namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>Somebody lives in this fruit. One only has to knock.</summary>
public sealed class FruitCreaturesGame(App app) : Game(app, Backgrounds.PicnicMeadow, Faces.Rabbit)
{
    public override string EventName => "Fruit Creature";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Panel[] LayTables() => [new Knocking(this)];
    protected override Tasting Taste(Thing treat) => new Peekaboo((Fruit)treat);

    /// <summary>Nobody eats who lives there. It is gone for a moment, and they laugh.</summary>
    sealed class Peekaboo(Fruit fruit) : Tasting
    {
        bool isGone;

        public override async Task Give(Character friend, Vector2? near)
        {
            friend.Cheer();
            if (isGone) return;
            isGone = true;
            await fruit.Hide();
            await fruit.LookOut();
            await fruit.Laugh();
            isGone = false;
        }
    }
}
