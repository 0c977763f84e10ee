using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>A game to choose: its dish in a frame, with its name. A locked one has a present before it.</summary>
public sealed class Tile : Image
{
    const float Drawn = 360, NameWidth = 252;
    const int LongestLine = 10;
    static readonly SKColor asleep = new(0xC4, 0xBC, 0xDE);
    readonly Image dish;
    readonly float unit;
    Image? padlock, present;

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
    public bool IsLocked => padlock is not null;

    /// <summary>Comes in with a bounce, what is further to the right a little later.</summary>
    public void Arrive()
    {
        var delay = Math.Clamp((Place.X + 500) / 2000, 0, 0.8f);
        Scale = Vector2.Zero;
        ScaleTo(1, 0.6f, delay, ease: Ease.Back);
        if (delay < 0.8f) Scene.Speaker.Play(Effects.Pop, 0.5f, speed: 0.9f + 0.4f * delay, delay: delay);
    }

    public void Lock()
    {
        dish.Tint = asleep;
        present = new Image(this, Interface.PresentClosed, 62 * unit, 32 * unit, 146 * unit, order: 1) { LetsPressesThrough = true };
        padlock = new Image(this, Interface.PadlockClosed, -120 * unit, 118 * unit, 96 * unit, order: 2) { LetsPressesThrough = true };
    }

    /// <summary>What locked it falls off.</summary>
    public async Task Unlock()
    {
        Scene.Speaker.Play(Effects.Unlock);
        Alongside(dish.TintTo(SKColors.White));
        new Particles(this, Sprays.Stars, present!.Position.X, present.Position.Y, order: 3).Burst(24);
        Alongside(present.ScaleTo(0, 0.3f, ease: Ease.In));
        padlock!.Picture = Interface.PadlockOpen;
        await padlock.Punch(0.3f);
        Alongside(padlock.TurnTo(60, 0.5f));
        await padlock.JumpTo(padlock.Position - new Vector2(60, 900), 300, 0.5f);
        padlock.Remove();
        padlock = present = null;
    }

    /// <summary>Catches the eye of a child who can't decide.</summary>
    public void Beckon() => (present ?? dish).Wobble(12);
}
