using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>An invitation to one of the game's own dishes.</summary>
sealed class DishCard : Thing
{
    /// <param name="width">Of its tile.</param>
    public DishCard(Thing parent, Recipe game, float x, float y, float width) : base(parent, x, y)
    {
        _ = new Tile(this, game, width);
        _ = new Label(this, game.Kind == Kind.Puzzles ? "Let's play!" : "Let's cook!", 0, width * 0.58f, width * 0.13f, SKColors.White, Palette.Plum.Line, order: 1) { Turn = 4 };
    }
}
