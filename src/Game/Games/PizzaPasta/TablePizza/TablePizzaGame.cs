namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Eight tables trot in like ponies, and the dog has sugar for them. Who got some doesn't leave his side until the next one comes.</summary>
public sealed class TablePizzaGame : RoundPizzaGame
{
    readonly Image grass, night;
    readonly Image[] country;                        // one place after the other
    Image here;
    Image? follower;

    public TablePizzaGame(App app) : base(app, Backgrounds.Paddock, Faces.Dog, tin: Palette.Crust)
    {
        country = [.. new[] { Backgrounds.Paddock, Pictures.Brook, Pictures.Tulips, Pictures.BigTop, Pictures.Evening, Pictures.Tomatoes }
            .Select(place => new Image(Wall!, place, width: 1920) { IsFixed = true, IsVisible = false })];
        (here = country[0]).IsVisible = true;
        _ = new Onlooker(Wall!, Pictures.Hen, -165, 150, 120, Effects.Squeak);
        night = new(this, Pictures.Moon, width: 1920, order: Layers.Backdrop + 1) { IsFixed = true, Opacity = 0 };
        grass = new(this, Pictures.Grass, 0, -265, 1920) { IsFixed = true };
        Pie.Base.Picture = Mains.PizzaBase;
        Pie.Cheese.Looks = [Mains.PizzaCheeseMelted, new Collage("browned cheese", Mains.PizzaCheeseMelted, PizzaDecoration.Pictures.Browned)];
        Guest.Position = new(300, 150);
    }

    /// <summary>Whoever camps has to pump first.</summary>
    protected internal override Hearth Hearth { get; } = new(Art.Appliances.StoveCamping, Art.Appliances.StoveCampingGlowing)
    {
        Knob = Pictures.Pump, Seat = (-20, -105, 185), On = 0, Lit = Pumped,
    };

    static Invitation<Thing> Pumped(Machine stove)
    {
        const int strokes = 3;
        var (pump, foot) = (stove.Switch, stove.Switch.Position.Y - stove.Switch.Extent.Y);
        return pump.RubbedOn(pump, 300, part =>
        {
            pump.Scale = new(1, 1 - 0.35f * MathF.Abs(MathF.Sin(part * strokes * MathF.PI)));
            pump.Position = pump.Position with { Y = foot + pump.Extent.Y };
        }, stove.Heard(Effects.DeepBreath)).ShownAtOnce();
    }

    /// <summary>Whoever rides has one, and it is as deep as a bowl.</summary>
    internal static Ware RidingHat(Palette colour) => Ware.Bowl(colour, Pictures.RidingHat.Recoloured(Palette.Teal, colour));
    internal Ware Bowl { get; set; } = RidingHat(Palette.Teal);
    /// <summary>A jockey.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plum);
    protected internal override Picture? Herald => Pictures.Hen;
    protected internal override bool ServesFlat => true;
    protected override Panel[] LayTables() =>
    [
        new Choosing(this), new Kneading(this), new Simmering(this), new Painting(this),
        new Topping(this), new Baking(this), new Squirting(this), new Eating(this),
    ];

    /// <summary>The tables have legs, and all go for a walk with them: the country passes by. Only the hen is always there already.</summary>
    internal void WalkTo(Picture place)
    {
        const float seconds = 0.9f;
        var next = country.First(other => other.Picture == place);
        if (next == here) return;
        here.MoveTo(-1920, 0, seconds, ease: Ease.InOut);
        (next.Position, next.IsVisible) = (new(1920, 0), true);
        next.MoveTo(0, 0, seconds, ease: Ease.InOut);
        here = next;
        foreach (var friend in (ReadOnlySpan<Character>)[Pipkin, Guest]) friend.Wobble(5, seconds);
    }

    /// <summary>From wherever the child sees a table, there is a meadow round it.</summary>
    internal void SpreadGrass(View view) => (grass.Scale, grass.Position) = (new(1, Pony.Deep(view)), new(0, Pony.Lie(-265, view)));

    /// <summary>There is nothing but the sky and the moon, or the meadow again.</summary>
    internal void Dream(bool isAsleep)
    {
        night.FadeTo(isAsleep ? 1 : 0, 0.5f);
        grass.FadeTo(isAsleep ? 0 : 1, 0.5f);
    }

    /// <summary>Sugar for a well-behaved table. Whatever is thrown, a dog has to catch it: the first lump never gets there.</summary>
    internal async Task Reward(Pony pony)
    {
        Guest.OpenMouth(0.6f);
        Alongside(Catch());
        await After(0.25f);
        await Lump().JumpTo(pony.Mouth, 160, 0.6f).AndGone();
        pony.Crunch();

        async Task Catch()
        {
            Guest.Hop(90, 0.5f);
            await Lump().JumpTo(Guest.Mouth + new Vector2(0, 60), 210, 0.4f).AndGone();
            Play(Effects.BiteCrunchy);
            Guest.Cheer();
        }

        Image Lump() => new(this, Pantry.SugarCube, width: 70, order: Layers.Controls) { Position = Guest.ToScene(95, -60), LetsPressesThrough = true };
    }

    /// <summary>This one hopes for another lump, and the one before it makes room.</summary>
    internal void Follow(Palette cloth)
    {
        if (follower is not null) Alongside(follower.ScaleTo(0, 0.2f).AndGone());
        follower = new(Guest, Pony.Head(cloth), -215, -60, 165, order: -1) { IsVisible = false };
        _ = new Image(follower, Pictures.PonyHooves, -15, -122, 141);
        Alongside(follower.PopUp());
    }

    /// <summary>Where a table needs all the room, it puts its head down and grazes.</summary>
    internal void Graze() => follower?.MoveTo(follower.Position.X, -510);

    /// <summary>This flies to who looks out behind him: snap.</summary>
    internal async Task Feed(Image slice)
    {
        var pony = follower!;
        await slice.JumpTo(slice.Parent!.ToLocal(pony.ToScene(0.36f * pony.Width, 0.12f * pony.Width)), 260, 0.5f).AndGone();
        Play(Effects.BiteCrunchy);
        await pony.Wobble(12);
    }

    /// <summary>Her friends have trotted home: the last pony is the party.</summary>
    protected override Task Finale()
    {
        follower!.IsVisible = false;          // one pony has the meadow to itself
        SpreadGrass(PartyView);
        return ((Rodeo)Treat!).Mount();
    }

    protected override Tasting Taste(Thing treat) => new Rodeo.Ride((Rodeo)treat);

    /// <summary>And each touch pins another tail on the pony.</summary>
    protected internal override async Task LastBite()
    {
        var rodeo = (Rodeo)Treat!;
        await rodeo.LeapOverTheMoon();
        Invite(rodeo.PinOn);
    }

    /// <summary>What it lands on is a planet, and a pizza. They eat the ground from under its hooves, and it has to leap to the next one.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var planet = Serve(Planets.All.InTurn(time), 0, -324, 2112);
        Alongside(((Rodeo)Treat!).LandOn(planet));
        return planet;
    }

    /// <summary>As planets do: it is too wide to be seen growing.</summary>
    protected internal override async Task ShowAfters(Thing dish)
    {
        var place = dish.Position;
        dish.Position = place - new Vector2(0, 520);
        Play(Effects.WhooshIn);
        await dish.MoveTo(place, 0.5f, ease: Ease.Out);
    }
}
