using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>A game to choose: its dish in a frame, with its name. A locked one is wrapped as a present.</summary>
public sealed class Tile : Image
{
    const float Drawn = 360, NameWidth = 252;
    const int LongestLine = 10;
    readonly Image dish;
    readonly float unit;
    Present? present;

    public Tile(Thing parent, Recipe game, float x, float y, float width) : base(parent, game.Kind.Frame, x, y, width)
    {
        (Game, unit) = (game, width / Drawn);
        dish = new(this, game.Tile, 0, 50 * unit, 205 * unit) { LetsPressesThrough = true };
        var space = game.Name.Length > LongestLine ? game.Name.LastIndexOf(' ') : -1;
        var (text, height) = space < 0 ? (game.Name, 36) : ($"{game.Name[..space]}\n{game.Name[(space + 1)..]}", 26);
        var name = new Label(this, text, 0, -82 * unit, height * unit, SKColors.White, Palette.Red.Line);
        name.Scale = new(MathF.Min(1, NameWidth * unit / name.Width));
    }

    public Recipe Game { get; }
    public override string Name => Game.Name;
    public bool IsLocked => present is not null;

    /// <summary>Comes in with a bounce, what is further to the right a little later.</summary>
    public void Arrive()
    {
        var delay = Math.Clamp((Place.X + 500) / 2000, 0, 0.8f);
        Scale = Vector2.Zero;
        ScaleTo(1, 0.6f, delay, ease: Ease.Back);
        if (delay < 0.8f) Scene.Speaker.Play(Effects.Pop, 0.5f, speed: 0.9f + 0.4f * delay, delay: delay);
    }

    public void Lock() => present = new(this, 0, 50 * unit, 190 * unit);

    /// <summary>Its present is opened.</summary>
    public async Task Unlock()
    {
        await present!.Open();
        present = null;
    }

    /// <summary>Catches the eye of a child who can't decide.</summary>
    public void Beckon() => dish.Wobble(12);
}
