namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>Pictures float on a pond, and a frog collects them with his tongue, one kind after the other: they are fruit for his cake.</summary>
public sealed class TileMatchGame(App app) : Game(app, Backgrounds.Pond, Faces.Frog, Vessels.PlateYellow, width: 315)
{
    Pond pond = null!;
    Tongue? tongue;                                  // at the party

    public override string EventName => "Tile Match";
    protected override string EndEvent => "N Tile Match  Mode End";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture PartyPlace => Backgrounds.PicnicMeadow;
    protected override Panel[] LayTables() => [pond = new(this)];

    protected override void Touched(Thing? thing, Vector2 place)
    {
        base.Touched(thing, place);
        if (pond.IsVisible && thing is null or { IsFixed: true }) pond.Touches.Enqueue(place);
    }

    /// <summary>The cake stands on a table between them, and is large at once: what is bitten off is measured by that.</summary>
    protected override Task Finale()
    {
        (Pipkin.Position, Guest.Position) = (new(PlaceAtParty(0), 150), new(PlaceAtParty(1), 150));
        (Dish.HasShadow, Dish.Position, Dish.Scale) = (true, new(0, -300), new(3.5f));
        tongue = new(Guest);
        return Task.CompletedTask;
    }

    protected override Tasting Taste(Thing treat) => new Nibbling(treat, treat.Children.OfType<Item>(), Palette.Cream, mouthful: 135);

    /// <summary>He needs nobody to bring it.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend) => friend == Guest ? tongue!.Fetch(mouthful, pace: 2) : base.HandOver(mouthful, friend);

    /// <summary>A fly sits down on the empty plate. Thwip! He has missed her, and the plate sticks to his face until he sneezes.</summary>
    protected internal override async Task LastBite()
    {
        var (place, size) = (Dish.Position, Dish.Scale);
        var fly = new Image(this, Pictures.Fly, -300, 700, 130, order: Layers.Falling);
        Play(Effects.Hum, speed: 1.8f);
        await fly.JumpTo(new(0, -190), 60, 0.7f);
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
}
