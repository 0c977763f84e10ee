namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A night festival: lanterns and vegetables burst. Where a dragon has the hiccups, whatever has a fuse is lit.</summary>
public sealed class NoodlesGame(App app) : Game(app, Backgrounds.TempleHill, Faces.Dragon, Vessels.PlateCoral, 780)
{
    // What is always left in the bowl.
    static readonly Picture rest = new Collage("the last noodles", Mains.NoodlesCooked.Size, (Mains.NoodlesCooked.Recoloured(Palette.Cream, Palette.Honey), 0, 0, 423),
        (Pantry.EggBoiledHalf, -76, 52, 130), (Vegetables.CarrotSlice, 52, 84, 88), (Vegetables.CapsicumGreenSlice, 8, 16, 84), (Vegetables.CarrotSlice, 112, 26, 88));
    static readonly (Picture Food, float Y, float Width)[] homes = [(Pictures.GreatNoodles, -165, 1040), (Pictures.NoodleTemple, -95, 1010), (Pictures.NoodleLantern, -80, 880)];
    Image? nest;
    Flight? flight;

    /// <summary>A clay one that is longer than the table holds the wok before its own mouth. It sleeps until somebody touches its pearl.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.DragonAsleep, Pictures.DragonAwake)
    {
        Knob = Pictures.Pearl, Seat = (-235, -165, 130), Flames = (Pictures.BreathBack, Pictures.BreathFront),
    };

    /// <summary>Whoever makes fireworks has a lantern on his head.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Teal);
    protected internal override Picture? Herald => Pictures.Hatchling;
    public override string EventName => "Noodles";

    protected override View PartyView => View.Near;
    protected internal override int AtOnce => 2;
    protected override Panel[] LayTables() => [new Kneading(this), new Pulling(this), new Boiling(this), new Launching(this), new Tossing(this)];

    /// <summary>Out of the night sails a paper kite with it, lets go, and is off again. The dragon opens his mouth, just in case.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.WhooshIn);
        Guest.OpenMouth(0.7f);
        var line = new Rope(this, Palette.Cream, 4) { Top = 420 };
        _ = new Image(line, Pictures.Kite, 0, 60, 210) { LetsPressesThrough = true };
        await thing.SwingIn(line);
        Play(Effects.DropSoft);
    }

    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);

    /// <summary>One dragon was left at the bottom of the bowl, and has eaten too much: wherever it flies, it spits fireworks.</summary>
    protected internal override async Task LastBite()
    {
        nest!.Squash(-0.3f, 0.4f);
        Dish.MoveTo(0, -900, 0.5f, ease: Ease.In);
        flight = new(this, Friends);
        await flight.Begin();
        var mouth = flight.Head.ToScene(190, -80);
        var sky = new Sky(this, mouth) { Order = Layers.Controls - 1 };
        var fire = new Particles(this, Firework.Flames with { Direction = 50 }, mouth.X, mouth.Y, Layers.Controls - 2);
        foreach (var (rocket, x) in ((float[])[0, 260, -260, 420, -420]).Index())
        {
            Play(Effects.Burp, speed: 1 + 0.1f * rocket);
            flight.Head.Squash(-0.1f, 0.3f);
            fire.Burst(8);
            Alongside(sky.Rocket(rocket, new(x, 430)));
            await After(0.25f);
        }
    }

    /// <summary>It takes them home, to a nest as high as the roof, to its temple, and to its lantern. What would a dragon of noodles build them of?</summary>
    protected internal override Thing ServeAfters(int time)
    {
        if (time == 0) flight!.Land();
        var (food, y, width) = homes.InTurn(time);
        var home = Serve(food, 0, y, width, Layers.Controls - 4);
        _ = new Onlooker(home, Pictures.Hatchling, 0, -70, 420, Effects.Hiccup) { Order = -1 };
        _ = new Particles(home, Sprays.Steam, y: 300) { Flows = true };
        return home;
    }

    /// <summary>However much they eat, there is a nest at the bottom, for somebody sits in it.</summary>
    protected override Tasting? Taste(Thing treat)
    {
        if (base.Taste(treat) is not Nibbling heap) return null;
        _ = new Image(Dish, Pictures.Broth, 0, 140, 640, order: 1) { LetsPressesThrough = true };
        nest = new(Dish, rest, 0, 85, 520, order: 1) { LetsPressesThrough = true };
        var rim = Ware.BowlRed.Surface.Y * Dish.Width;
        return new Hoisting(this, new Slurping(heap, Palette.Honey, 0.45f, Dish, rim), new(0, rim));
    }
}
