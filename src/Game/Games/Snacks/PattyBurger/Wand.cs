namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>It flies to the finger and does all the work: a magician touches nothing.</summary>
sealed class Wand : Thing
{
    public Wand(Panel panel, float x, float y) : base(panel, x, y, order: 8)
    {
        _ = new Image(this, Pictures.Wand, 104, -60, 280) { Turn = 150 };
        _ = new Image(this, Interface.StarYellow, width: 74);
        _ = new Follower(this, Vector2.Zero);
    }
}
