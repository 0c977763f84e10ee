namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>What goes into the machine, and the colour that comes out.</summary>
public sealed record Juice(Picture Whole, Palette Colour);

/// <summary>It hangs on the rim, stands in the glass, or lies on top of it.</summary>
enum Trimming { Slice, Straw, Top }

/// <summary>A machine that makes juice, stripe by stripe, and a glass that is dressed up for it. Place, guest and joke are the game's own.</summary>
public abstract class JuiceGame : Game
{
    /// <param name="isThick">Its juices swirl into each other under froth, and don't lie in stripes under ice.</param>
    protected JuiceGame(App app, Picture place, Faces guest, Ware? ware = null, bool isThick = false) : base(app, place, guest)
    {
        Treat = Glass = new(this, ware ?? Ware.Glass, 0, 0, 205) { IsVisible = false };
        Stripes = new(Glass, isThick);
    }

    internal Vessel Glass { get; }
    public Stripes Stripes { get; }
    /// <summary>What the glass wears.</summary>
    internal Dictionary<Trimming, Layer> Finery { get; } = [];

    /// <summary>From where the child sees that.</summary>
    internal virtual View Outlook => View.Usual;
    internal abstract JuiceMachine MachineOn(Panel panel);
    /// <summary>Where Pipkin stands beside it.</summary>
    internal abstract float Lookout { get; }
    /// <summary>Six kinds lie where they can be pressed.</summary>
    internal abstract (Image Thing, Juice Juice)[] LayOut(Panel panel);
    /// <summary>What the hand does with them.</summary>
    internal virtual Invitation<Image> Taken(Choice<Image> things) => things.Pressed();
    /// <summary>Another one like it is where that was taken.</summary>
    internal virtual void PutBack(Image thing) { }
    /// <summary>Another stripe is in the glass: what happens then is told at home.</summary>
    internal abstract Task Celebrate(Juice juice);

    /// <summary>The glass stands there, large, and wants to be dressed up.</summary>
    internal void Present(Panel table, float size, float x = 0)
    {
        Glass.PutOn(table, x, -420 + size * Glass.Extent.Y);
        Glass.Scale = new(size);
    }
}
