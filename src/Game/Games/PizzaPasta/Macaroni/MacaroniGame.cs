namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Macaroni with kebabs, and an onion that makes everybody cry, a crocodile most of all.</summary>
public sealed class MacaroniGame : Game
{
    static readonly Picture[] sunken = [Pictures.MacaroniSubmarine, Pictures.MacaroniTreasure, Pictures.MacaroniShip];
    Deep? deep;                                      // at the party
    WhaleBall? whale;                                // when it is over

    public MacaroniGame(App app) : base(app, Backgrounds.SubmarineGalley, Faces.Crocodile, Vessels.PlateDots, 860)
    {
        Octopus = new(Wall!, Pictures.Octopus, -35, 205, 170, Effects.Bubble);
        Goggles = new(Guest);
        Plant = new(this);
        Diving = new(this);
        Kebabs = KebabTable.Lay(Dish);
    }

    internal Onlooker Octopus { get; }
    internal Goggles Goggles { get; }
    internal Plant Plant { get; }
    internal Diving Diving { get; }
    internal Food[] Kebabs { get; }
    /// <summary>A submarine with a hotplate on its tower, and a valve that is turned open and shut.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.Submarine, Pictures.SubmarineGlowing)
    {
        Knob = Pictures.Valve, Seat = (0, -70, 215), On = 0, Lit = static boat => Turned(boat, -360), PutOut = static boat => Turned(boat, 360),
    };
    /// <summary>The captain.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White, Palette.Sky);
    protected internal override Picture? Herald => Pictures.Octopus;
    public override string EventName => "Macroni";       // the log has always called it so
    protected override Panel[] LayTables() => [new Frying(this), new Cutting(this), new Cooking(this)];

    static Invitation<Thing> Turned(Machine boat, float way) =>
        boat.Switch.RubbedOn(boat.Switch, 150, part => boat.Switch.Turn = way * part % 360, boat.Heard(Effects.Squeak)).ShownAtOnce();

    /// <summary>The crocodile sets it on the table at the end of a very long arm: it might be an onion.</summary>
    protected override Task Bring(Thing thing) => Guest.ArmTowards(thing.Place).Bring(thing);

    /// <summary>One careful sniff, from far away.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Sniff);

    protected override Picture PartyPlace => Pictures.Deep;
    protected internal override Spot PlaceAtParty(int friend) => Deep.Place(friend);
    protected override Task Finale() => Deep.Dive(this);
    protected override Tasting? Taste(Thing treat) => base.Taste(treat) is Nibbling food ? deep = new Deep(this, food) : null;
    protected internal override async Task LastBite() => whale = await deep!.Blow();

    /// <summary>What lies on the ground of the sea is all macaroni, and cheese: a submarine, a treasure, and the ship that has lost it.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var dish = Serve(sunken.InTurn(time), 0, 0, 950, Layers.Controls - 3);
        whale!.Carry(dish);
        return dish;
    }
}
