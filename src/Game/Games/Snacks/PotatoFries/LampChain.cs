namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Lamps on a cable that lies on the table. A finger runs along, each lights up under it, and after the last one so does the wagon.</summary>
sealed class LampChain : Thing
{
    static readonly Vector2 from = new(215, 20), bend = new(0, -170), to = new(-215, 20);
    static readonly Palette[] colours = [Palette.Coral, Palette.Butter, Palette.Leaf, Palette.Pink, Palette.Orange, Palette.Plum];
    readonly List<Image> dark;

    public LampChain(Panel panel, float x, float y) : base(panel, x, y)
    {
        new Band(this, Palette.Iron, 14) { LetsPressesThrough = true }.Lie(from, bend, to);
        dark = [.. colours.Select((_, i) => new Image(this, Pictures.Lamp, width: 80, order: 1) { Position = Along((i + 0.5f) / colours.Length) })];
        _ = new Around(this, -50, new(260, 120), order: -1);
    }

    public Invitation<Thing> Lit() => this.RubbedOn(this, 400, Light).ShownAtOnce();

    /// <summary>Always the one that is nearest to the finger.</summary>
    void Light(float part)
    {
        for (var lit = colours.Length - dark.Count; lit < (int)(part * colours.Length + 0.01f); lit++)
        {
            var lamp = dark.MinBy(lamp => Vector2.Distance(lamp.Place, Scene.Loop.Pointer.Place))!;
            dark.Remove(lamp);
            lamp.Picture = Pictures.Lamp.Recoloured(Palette.Steel, colours[lit]);
            lamp.Squash(-0.2f);
            Scene.PlayNote(Effects.GlassRing, lit);
        }
    }

    static Vector2 Along(float part) => Vector2.Lerp(Vector2.Lerp(from, bend, part), Vector2.Lerp(bend, to, part), part);
}
