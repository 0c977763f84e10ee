/*
 * Shows a recipe's picture and name on the frame of its kind, all laid out in the constructor in
 * proportion to the given width.
 */
using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>A dish in a frame, with its name.</summary>
sealed class Tile : Image
{
    const float Drawn = 360, NameWidth = 252;
    const int LongestLine = 10;

    public Tile(Thing parent, Recipe game, float width) : base(parent, game.Kind.Frame, width: width)
    {
        var unit = width / Drawn;
        _ = new Image(this, game.Tile, 0, 50 * unit, 205 * unit) { LetsPressesThrough = true };
        // Names of up to 10 characters, and longer ones without a space (-1), keep one line at 36;
        // the others break at their last space and use 26.
        var space = game.Name.Length > LongestLine ? game.Name.LastIndexOf(' ') : -1;
        var (text, height) = space < 0 ? (game.Name, 36) : ($"{game.Name[..space]}\n{game.Name[(space + 1)..]}", 26);
        var name = new Label(this, text, 0, -82 * unit, height * unit, SKColors.White, Palette.Red.Line);
        name.Scale = new(MathF.Min(1, NameWidth * unit / name.Width));
    }
}
