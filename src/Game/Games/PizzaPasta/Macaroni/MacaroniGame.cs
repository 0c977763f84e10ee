namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Macaroni with kebabs, and an onion that makes everybody cry.</summary>
public sealed class MacaroniGame : Game
{
    public MacaroniGame(App app) : base(app, Backgrounds.Kitchen, Faces.Fox, Vessels.PlateBlue, 860)
    {
        Goggles = new(Guest);
        Plant = new(this);
    }

    internal Goggles Goggles { get; }
    internal Plant Plant { get; }
    protected internal override Hearth Hearth { get; } = new(Pictures.GalleyStove, Pictures.GalleyStoveGlowing);
    public override string EventName => "Macroni";       // the log has always called it so
    protected override Panel[] LayTables() => [new KebabTable(this, KebabTable.Lay(Dish)) { CoolsFirst = true }, new Cutting(this), new Cooking(this)];

    /// <summary>The fox sets it on the table at the end of a very long arm: it might be an onion.</summary>
    protected override Task Bring(Thing thing) => Guest.ArmTowards(thing.Place).Bring(thing);

    /// <summary>One careful sniff, from far away.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Sniff);
}
