namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>How something is placed on what carries it.</summary>
readonly record struct Pose(float X, float Y, float Width, float Turn = 0, int Order = 2);

/// <summary>A vegetable from the tower. Whatever it is, it suits the cat.</summary>
sealed class Vegetable : Image
{
    const float Wide = 170;
    readonly Character cat;
    readonly Pose worn;

    public Vegetable(Tower tower, Character cat, Picture picture, Pose stands, Pose worn) : base(tower, picture, stands.X, stands.Y, Wide, stands.Order) =>
        (this.cat, this.worn, Scale) = (cat, worn, new(stands.Width / Wide));

    public async Task Dress()
    {
        (IsVisible, Order) = (true, worn.Order);
        await this.JumpOnto(cat, worn.X, worn.Y, worn.Width / Wide, turn: worn.Turn);
        Play(Effects.Boing);
        cat.Squash();
        cat.OpenMouth(0.5f);
    }
}
