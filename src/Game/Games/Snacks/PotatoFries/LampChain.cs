namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Lamps on a cable that lies on the table. A finger runs along, each lights up under it, and behind the last one so does the wagon.</summary>
sealed class LampChain : Thing
{
    static readonly Vector2 from = new(235, 20), bend = new(0, -190), to = new(-235, 20);
    static readonly Palette[] colours = [Palette.Coral, Palette.Butter, Palette.Leaf, Palette.Pink, Palette.Orange, Palette.Plum];
    readonly Image[] lamps;
    int lit;

    public LampChain(Panel panel, float x, float y) : base(panel, x, y)
    {
        new Band(this, Palette.Iron, 14) { LetsPressesThrough = true }.Lie(from, bend, to);
        lamps = [.. colours.Select((_, i) => new Image(this, Pictures.Lamp, width: 84, order: 1) { Position = Along((i + 0.5f) / colours.Length) })];
        _ = new Around(this, -50, new(300, 130), order: -1);
    }

    public Invitation<Thing> Lit() => this.Traced(this, [from, .. lamps.Select(static lamp => lamp.Position)], Light).ShownAtOnce();

    void Light(float part)
    {
        for (; lit < (int)(part * lamps.Length + 0.01f); lit++)
        {
            lamps[lit].Picture = Pictures.Lamp.Recoloured(Palette.Steel, colours[lit]);
            lamps[lit].Squash(-0.2f);
            Scene.PlayNote(Effects.GlassRing, lit);
        }
    }

    static Vector2 Along(float part) => Vector2.Lerp(Vector2.Lerp(from, bend, part), Vector2.Lerp(bend, to, part), part);
}
