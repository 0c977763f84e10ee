namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>A silk cloth over a magician's stove. Drawn away: there is fire. Laid over it again: there is none.</summary>
sealed class Silk : Item
{
    static readonly Vector2 over = new(0, -78), folded = new(-800, -385);
    readonly PattyBurgerGame game;

    public Silk(Stove stove, PattyBurgerGame game) : base(stove, Pictures.Silk, over.X, over.Y, 690, order: 4) => (this.game, HasShadow) = (game, false);

    public async Task FlyOff(Panel table)
    {
        Tada();
        PutOn(table);
        ScaleTo(0.32f, 0.35f);
        await JumpTo(folded, 200, 0.4f, turn: 360);
    }

    public async Task Cover(Stove stove)
    {
        PutOn(stove);
        ScaleTo(1, 0.25f);
        await MoveTo(over, 0.3f, ease: Ease.Back);
        Tada();
    }

    void Tada()
    {
        Play(Effects.Cymbal);
        game.Celebration.Burst(Place, 30);
    }
}
