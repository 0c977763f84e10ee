using Pipkin.Games;
namespace Pipkin;

/// <summary>A game to choose: its dish in a frame, with its name. A locked one has a present before it.</summary>
public sealed class Tile : Image
{
    const float Drawn = 360, NameWidth = 236, NameHeight = 30;
    static readonly SkiaSharp.SKColor asleep = new(0xC4, 0xBC, 0xDE);
    readonly Image dish;
    readonly float unit;
    Thing? padlock, present;

    public Tile(Thing parent, Recipe game, float x, float y, float width) : base(parent, game.Kind.Frame, x, y, width)
    {
        (Game, unit) = (game, width / Drawn);
        dish = new(this, game.Tile, 0, 50 * unit, 205 * unit) { LetsPressesThrough = true };
        var name = new Label(this, game.Name, 0, -82 * unit, NameHeight * unit, SkiaSharp.SKColors.White, Palette.Red.Line);
        name.Scale = new(MathF.Min(1, NameWidth * unit / name.Width));
    }

    public Recipe Game { get; }
    public override string Name => Game.Name;
    public bool IsLocked => padlock is not null;

    /// <summary>Comes in with a bounce, what is further to the right a little later.</summary>
    public void Arrive()
    {
        Scale = Vector2.Zero;
        ScaleTo(1, 0.6f, delay: Math.Clamp((Place.X + 500) / 2000, 0, 0.8f), ease: Ease.Back);
    }

    public void Lock()
    {
        Tint = dish.Tint = asleep;
        padlock = new Image(this, Interface.PadlockClosed, -92 * unit, 92 * unit, 84 * unit, order: 1) { LetsPressesThrough = true };
        present = new Image(this, Interface.PresentClosed, 92 * unit, 8 * unit, 124 * unit, order: 2) { LetsPressesThrough = true };
    }

    /// <summary>What locked it falls off.</summary>
    public async Task Unlock()
    {
        Scene.Speaker.Play(Effects.Unlock);
        Alongside(TintTo(SkiaSharp.SKColors.White));
        Alongside(dish.TintTo(SkiaSharp.SKColors.White));
        Alongside(present!.ScaleTo(0, 0.3f));
        await padlock!.MoveTo(padlock.Position - new Vector2(0, 900), 0.6f, ease: Ease.In);
        padlock.Remove();
        padlock = present = null;
    }

    /// <summary>Catches the eye of a child who can't decide.</summary>
    public void Beckon() => (present ?? dish).Wobble(12);
}
