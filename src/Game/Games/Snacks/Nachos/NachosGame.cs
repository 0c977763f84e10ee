namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A mountain of chips with too much cheese on it, and a hippo who has brought an umbrella.</summary>
public sealed class NachosGame : Game
{
    public NachosGame(App app) : base(app, Backgrounds.VolcanoIsland, Faces.Hippo, Vessels.PlateTeal, 860)
    {
        Mountain = new(Dish);
        Volcano = new(Mountain);
        Umbrella = new(Guest);
        chips = new(this, Sprays.Spatter(Pictures.Chip) with { Width = (90, 60), Speed = (700, 1300), Spread = 50, Life = (1.2f, 1.6f) }, order: Layers.Friends + 1);
        Guest.Position = new(-470, 150);             // no volcano snaps so far
    }

    readonly Particles chips;
    Boat[] boats = [];
    Spitting? spitting;
    Glutton? glutton;

    internal Mountain Mountain { get; }
    internal Volcano Volcano { get; }
    internal Umbrella Umbrella { get; }
    /// <summary>A volcano sleeps until somebody touches it. Then its brows dance, and lava runs down.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.VolcanoAsleep, Pictures.VolcanoAwake)
        { Flames = (Pictures.VolcanoLava, Pictures.VolcanoBrows), Knob = Vegetables.ChiliRed, Seat = (0, -88, 215) };
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Cream);
    protected internal override Picture? Herald => Pictures.Crab;
    public override string EventName => "Nachos";
    protected override Panel[] LayTables() =>
        [new Cooking(this) { IsFollowedByBreak = false }, new Baking(this) { IsFollowedByBreak = false }, new Topping(this)];

    /// <summary>A small one, wide awake.</summary>
    internal static Item AddVolcano(Thing to, Vector2 place, float wide, int order = 1)
    {
        var volcano = new Item(to, Pictures.VolcanoAwake, place.X, place.Y, wide, order);
        foreach (var part in (Picture[])[Pictures.VolcanoLava, Pictures.VolcanoBrows]) _ = new Image(volcano, part, width: 0.69f * wide, order: 1) { LetsPressesThrough = true };
        return volcano;
    }

    /// <summary>It sails down under a paper umbrella. The hippo opens his own: today things come from above.</summary>
    protected override async Task Bring(Thing thing)
    {
        Alongside(Umbrella.Flinch());
        var handle = new Rope(this, Palette.Crust, 5) { Top = 300 };
        _ = new Image(handle, Pictures.UmbrellaPaper, 0, 0, 330) { LetsPressesThrough = true };
        await thing.SwingIn(handle);
        Play(Effects.DropSoft);
    }

    /// <summary>As light as paper.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Sigh);

    /// <summary>Today things come from above.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) => piece.RideTo(place, Pictures.UmbrellaPaper, 230, above: 110, seconds: 0.5f);

    /// <summary>From above, but not so high that the umbrella is out of sight.</summary>
    internal static View Valley { get; } = View.Over with { Back = 100 };
    protected override View PartyView => Valley;
    /// <summary>In a crater full of tomato sauce.</summary>
    protected override Picture PartyPlace => Pictures.SalsaLake;
    protected override Tasting Taste(Thing treat) => spitting = new(this, new Nibbling(treat, [Mountain], crumb: null, mouthful: 74));

    /// <summary>Each touch is an eruption, and somebody comes for what flies up.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.ToasterPop, 0.6f, speed: 0.8f + 0.4f * Loop.Random.NextSingle());
        chips.Burst(7, chips.ToLocal(mouthful.Place));
        if (glutton is not null) glutton.Chuckle();
        else if (spitting is not null)
        {
            Dish.Squash(0.05f, 0.3f);
            mouthful.PutOn(this);
            mouthful.IsOnTop = true;
            await mouthful.JumpTo(spitting.Aim, 170, 0.4f, turn: 360);
            mouthful.IsOnTop = false;
        }
        await base.HandOver(mouthful, friend);
    }

    /// <summary>Nothing is left that could fall on him. Away with the umbrella! But who comes up there, right through the plate, and licks his lips?</summary>
    protected internal override async Task LastBite()
    {
        Alongside(Umbrella.FlyAway());
        Play(Effects.Bubble, speed: 0.6f);
        glutton = new(this, chips, boats);
        await glutton.Devour(Dish);
    }

    /// <summary>From then on all chips come out of him.</summary>
    protected internal override Thing ServeAfters(int time) => glutton!.Hurl(Peaks.All.InTurn(time));

    /// <summary>The crater is full of tomato sauce: all aboard the chips! When a hippo falls back into his, there are waves.</summary>
    protected override async Task Finale()
    {
        Hold(new(0, -190), 1.22f);
        Play(Effects.Splash);
        boats = [new(this, Pipkin, -715), new(this, Guest, 715, Shudder)];
        await Volcano.Rumble();
        Umbrella.Open();
    }

    /// <summary>The hippo is no feather.</summary>
    internal void Shudder()
    {
        foreach (var thing in (Thing[])[Dish, Pipkin]) thing.Hop(60, 0.35f);
    }
}
