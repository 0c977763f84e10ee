namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>What goes into the machine, and the colour that comes out.</summary>
public sealed record Juice(Picture Whole, Palette Colour);

/// <summary>It hangs on the rim, stands in the glass, or lies on top of it.</summary>
enum Trimming { Slice, Straw, Top }

/// <summary>A machine that makes juice, stripe by stripe, and a glass that is dressed up for it. Place, guest and joke are the game's own.</summary>
public abstract class JuiceGame : Game
{
    protected JuiceGame(App app, Picture place, Faces guest, Ware? ware = null) : base(app, place, guest)
    {
        Treat = Glass = new(this, ware ?? Ware.Glass, 0, 0, 205) { IsVisible = false };
        Stripes = new(Glass);
    }

    internal Vessel Glass { get; }
    public Stripes Stripes { get; }

    internal abstract JuiceMachine MachineOn(Panel panel, float x, float y);
    /// <summary>Six kinds lie where they can be pressed.</summary>
    internal abstract (Image Thing, Juice Juice)[] LayOut(Panel panel);
    /// <summary>What may hang on the rim, stand in the glass, and lie on top of it.</summary>
    internal abstract (Picture[] Slices, Picture[] Straws, Picture[] Tops) Garnish { get; }

    /// <summary>Where that is offered.</summary>
    internal abstract TabsLook Stand { get; }

    /// <summary>Another stripe is in the glass: what happens then is told at home.</summary>
    internal abstract Task Celebrate(Juice juice);
    /// <summary>The glass wears this now.</summary>
    internal virtual void Show(Picture garnish, Trimming kind) { }

    protected override Panel[] LayTables() => [new Pressing(this), new Garnishing(this)];
}
