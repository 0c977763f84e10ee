namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>Pictures float on a pond, and a frog collects them with his tongue, one kind after the other: they are fruit for his cake.</summary>
public sealed class TileMatchGame(App app) : Game(app, Backgrounds.Pond, Faces.Frog, Vessels.PlateYellow, width: 315)
{
    Pond pond = null!;
    Tongue? tongue;                                  // at the party

    public override string EventName => "Tile Match";
    protected override string EndEvent => "N Tile Match  Mode End";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture PartyPlace => Pictures.Shore;
    protected override Panel[] LayTables() => [pond = new(this)];

    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        if (pond.IsVisible && thing is null or { IsFixed: true }) pond.Touches.Enqueue(place);
    }

    protected internal override int PartySide => 1;

    /// <summary>The cake stands on a table beside them, and is large at once: what is bitten off is measured by that.</summary>
    protected override Task Finale()
    {
        (Pipkin.Position, Guest.Position) = (new(PlaceAtParty(0), 150), new(PlaceAtParty(1), 150));
        (Dish.HasShadow, Dish.Position, Dish.Scale) = (true, new(330, -300), new(3.5f));
        tongue = new(Guest);
        return Task.CompletedTask;
    }

    protected override Tasting Taste(Thing treat) => new Nibbling(treat, treat.Children.OfType<Item>(), Palette.Cream, mouthful: 135);

    /// <summary>He needs nobody to bring it.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend) => friend == Guest ? tongue!.Fetch(mouthful, pace: 2) : base.HandOver(mouthful, friend);

    /// <summary>With each star somebody else comes to the empty plate. And at last there is water in it, and the ducklings swim: whoever touches it feeds them.</summary>
    protected internal override async Task LastBite()
    {
        await ((Stored.Get("TileLevels", 0, 0, int.MaxValue) % 3) switch { 1 => MissFly(), 2 => KissFish(), _ => CallMother() });
        var ducks = Guest.Children.OfType<Image>().Where(static part => part.Picture == Pictures.Duck).ToArray();
        Play(Effects.PourWater);
        await new Image(Dish, Pictures.PlateWater, 0, 12, 236, order: 1).PopUp();
        await InARow(ducks.Index(), 0.25f, one => Bathe(one.Item, 140 * ((one.Index + 0.5f) / ducks.Length - 0.5f)));
        var biscuit = new Image(Dish, Sweets.CookieRound, width: 28, order: 1) { LetsPressesThrough = true, Opacity = 0 };
        Dish.WhenTouched = () => Feed(ducks, biscuit);
    }

    /// <summary>It falls into the water where the finger is, and whoever is nearest swims there.</summary>
    void Feed(Image[] ducks, Image biscuit)
    {
        const float seconds = 0.5f;
        (biscuit.Position, biscuit.Opacity) = (Vector2.Clamp(Dish.ToLocal(Loop.Pointer.Place), new(-80, 0), new(80, 14)), 1);
        Play(Effects.Splash, 0.6f);
        ducks.MinBy(duck => Vector2.Distance(duck.Rest, biscuit.Position))!.MoveTo(biscuit.Position + new Vector2(0, 10), seconds);
        biscuit.FadeTo(0, 0.1f, delay: seconds);
        Play(Effects.Squeak, speed: 1.4f, delay: seconds);
    }

    /// <summary>A fly sits down on it. Thwip! He has missed her, and the plate sticks to his face until he sneezes.</summary>
    async Task MissFly()
    {
        var (place, size) = (Dish.Position, Dish.Scale);
        var fly = new Image(this, Pictures.Fly, -300, 700, 130, order: Layers.Falling);
        Play(Effects.Hum, speed: 1.8f);
        await fly.JumpTo(new(place.X, -190), 60, 0.7f);
        fly.JumpTo(new(Pipkin.Position.X, 400), 200, 0.8f);
        await tongue!.Fetch(Dish);
        Dish.PutOn(Guest, 0, 10);
        Dish.Scale = new(1.1f, 2.2f);                // it is round, seen from below
        Play(Effects.DropPlate);
        await Dish.Squash(0.15f, 1);
        Play(Effects.Sneeze);
        Guest.Shake();
        Dish.PutOn(this);
        Dish.ScaleTo(size, 0.5f);
        await Dish.JumpTo(place, 200, 0.5f);
        Dish.IsOnTop = false;
        fly.Hop();
        Play(Effects.Giggle, speed: 1.6f);
    }

    /// <summary>A fish leaps out of it, gives Pipkin a wet kiss, and the frog another one.</summary>
    async Task KissFish()
    {
        var fish = new Image(this, Pictures.Fish, Dish.Position.X, Dish.Position.Y, 230, order: Layers.Falling);
        foreach (var friend in Friends)
        {
            await Leap(friend.Mouth);
            Play(Effects.Kiss);
            friend.Shake(8, 0.4f);
            await Leap(Dish.Position);
        }
        fish.Remove();

        async Task Leap(Vector2 goal)
        {
            var side = goal.X < fish.Position.X ? -1 : 1;
            (fish.Scale, fish.Turn) = (new(side, 1), 50 * side);
            Play(Effects.Splash);
            await fish.JumpTo(goal, 240, 0.6f, turn: -50 * side);
        }
    }

    /// <summary>Somebody has been looking for her children: there they are, on a frog!</summary>
    async Task CallMother()
    {
        var mother = new Image(Dish, Pictures.Duck, -350, 45, 120, order: 1);
        for (var step = 1; step <= 5; step++)
        {
            Play(Effects.Squeak, speed: 0.7f);
            await mother.JumpTo(new(-350 + 70 * step, 45), 12, 0.3f);
        }
        Guest.HoldBreath(0.5f);
    }

    async Task Bathe(Image duckling, float x)
    {
        duckling.PutOn(Dish);
        duckling.Order = 2;
        duckling.ScaleTo(2.6f * duckling.Scale.Y, 0.6f);
        await duckling.JumpTo(new(x, 20), 60, 0.6f);
        Play(Effects.Squeak, speed: 1.4f);
        Alongside(Bob());

        async Task Bob()
        {
            while (true) await duckling.Hop(4, 0.8f);
        }
    }
}
