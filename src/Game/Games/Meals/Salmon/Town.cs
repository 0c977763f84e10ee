namespace Pipkin.Games.Meals.Salmon;

/// <summary>A town on stilts, fast asleep. The smell of rice wakes one house after the other, and at last all of them come over in their boat.</summary>
sealed class Town : Thing
{
    const float Wide = 880, High = 458, Small = 0.53f, Sniffs = 1.4f;
    static readonly Vector2 middle = new(80, 262);
    static readonly Faces[] faces = [Faces.Cat, Faces.Rabbit, Faces.Frog, Faces.Fox];
    static readonly Vector2[] houses = [new(-325, -77), new(-113, -77), new(101, -77), new(318, -77)];
    readonly Crop pane;
    readonly Image[] lights;
    float nextSniff;
    int awake, sniffing;

    public Town(Game game) : base(game, middle.X, middle.Y, Layers.Backdrop + 1)
    {
        IsFixed = true;
        pane = new(this, 0, 10, Wide, High) { IsFixed = true };
        _ = new Image(pane, Pictures.Town, width: Wide) { IsFixed = true };
        Moon = new(pane, Pictures.Moon, -40, 150, 120, order: 1) { Turn = -38, LetsPressesThrough = true };
        lights = [.. houses.Select(house => new Image(pane, Pictures.Light, house.X, house.Y, 232, order: 1) { Opacity = 0, LetsPressesThrough = true })];
        Neighbours = [.. houses.Zip(faces, (house, faces) => Live(new(pane, house.X, house.Y, 116, 124, order: 2), faces))];
        foreach (var house in houses) _ = new Image(pane, Pictures.Sash, house.X, house.Y - 4, 145, order: 3) { IsFixed = true };
        _ = new Image(this, Pictures.Boat, 0, -212, 960, order: 1) { WhenTouched = () => Play(Effects.Splash, volume: 0.5f) };
    }

    public Character[] Neighbours { get; }
    public Image Moon { get; }

    /// <summary>As far away as the harbour is seen from there.</summary>
    public void Stand(View view)
    {
        ScaleTo(view.Room.X, 0);
        MoveTo(view.Room.X * middle.X, view.Back + view.Room.X * (middle.Y - Tabletop.Back), 0);
    }

    /// <summary>They have rowed over, up to the jetty.</summary>
    public void Near()
    {
        const float size = 1.2f, hull = 297;         // from its middle down
        ScaleTo(size, 0.6f);
        MoveTo(20, Tabletop.Back + 19 + size * hull, 0.6f);
    }

    static Character Live(Crop home, Faces faces) => new(home, faces, 0, -150, 210) { Scale = new(Small), Likes = static thing => thing is Spoon };

    /// <summary>What smells so good? A light, a nose, and the next one.</summary>
    public async Task Wake(Vessel pot)
    {
        for (; awake < houses.Length; awake++)
        {
            await Waft(pot, houses[awake]);
            Play(Effects.Click);
            lights[awake].FadeTo(1, 0.2f);
            Neighbours[awake].MoveTo(0, -24, 0.5f, delay: 0.2f, ease: Ease.Back);
            await After(0.4f);
        }
    }

    /// <summary>A little cloud of it goes over there.</summary>
    async Task Waft(Vessel pot, Vector2 house)
    {
        var scent = new Image(this, Interface.SteamPuff, width: 130, order: 2) { Position = ToLocal(pot.ToScene(0, pot.Extent.Y)), LetsPressesThrough = true };
        scent.ScaleTo(0.5f, 0.7f);
        await scent.JumpTo(pane.Position + house, 110, 0.7f).AndGone();
    }

    /// <summary>They jump into their boat.</summary>
    public async Task Gather()
    {
        foreach (var (i, neighbour) in Neighbours.Index())
        {
            neighbour.PutOn(pane, 205 * (i - 1.5f), -High);
            (neighbour.Order, neighbour.Scale) = (4, Vector2.One);
            Play(Effects.Boing, speed: 0.9f + 0.15f * i);
            neighbour.MoveTo(neighbour.Position.X, -80, 0.5f, ease: Ease.Back);
            await After(0.25f);
        }
    }

    protected override void Advance(float seconds)
    {
        if (awake == 0 || Scene.Clock.Now < nextSniff) return;
        nextSniff = Scene.Clock.Now + Sniffs;
        Neighbours[sniffing++ % awake].Squash(0.07f, 0.6f);
        Play(Effects.Sniff, volume: 0.35f, speed: 0.9f + 0.1f * (sniffing % 4));
    }
}
