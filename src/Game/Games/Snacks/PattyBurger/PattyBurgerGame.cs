namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>High up in his tower Pipkin the magician saws a bun in half without touching the knife, and a burger is conjured up from it.</summary>
public sealed class PattyBurgerGame : Game
{
    /// <summary>Not so large that it hides a face.</summary>
    static readonly Picture smallCard = new Collage("small playing card", 1.6f * Pictures.PlayingCard.Size, (Pictures.PlayingCard, 0, 0, Pictures.PlayingCard.Size.X));
    readonly Image glow, cradle;                     // behind a plate that hangs there, and what it hangs on
    Vanishing? stage;
    Snake? snake;

    public PattyBurgerGame(App app) : base(app, Backgrounds.WizardTower, Faces.Rabbit, Vessels.PlateWhite, 660)
    {
        Hat = new(this);
        glow = new(Dish, Interface.Glow, width: 800, order: -3) { LetsPressesThrough = true };
        cradle = new(Dish, Pictures.Cradle, 0, 440, 690, order: -1) { LetsPressesThrough = true };
        Hang(false);
        Pipkin.Left.IsClosed = true;
        _ = new Image(Pipkin.Left.Paw, Pictures.Wand, 20, 130, 260, order: -1) { Turn = 110 };
    }

    /// <summary>The rabbit waits in it for her turn.</summary>
    internal TopHat Hat { get; }
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Iron);
    protected internal override Picture? Herald => Pictures.Dove;
    public override string EventName => "Patty Burger";
    protected override Picture Joy => smallCard;

    protected override View PartyView => new(-290, new(1.6f), 1);
    protected override Tasting Taste(Thing treat) => new Snake.Charming(snake!);

    /// <summary>Light and strings, so that everybody sees what keeps the plate up there.</summary>
    internal void Hang(bool isUpThere) => glow.IsVisible = cradle.IsVisible = isUpThere;

    /// <summary>The magician whistles, and the burger dances for everybody.</summary>
    protected override async Task Finale()
    {
        (Hat.IsVisible, Dish.IsVisible) = (false, false);
        stage = new(this);
        Treat = snake = new(this, Dish.Children.OfType<Stack>().First(), Friends);
        Play(Effects.Whistle, speed: 0.8f);
        await InARow(Friends, 0.3f, stage.Send);
    }

    protected override Panel[] LayTables() => [new Frying(this), new Sawing(this), new Building(this)];

    /// <summary>Out of the hat it jumps.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Sparkle);
        Celebration.Burst(Hat.WayIn, 8);
        await thing.JumpOut(Hat.WayIn, height: 160);
    }

    /// <summary>The smallest cymbal in the world.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Cymbal, speed: 2);

    /// <summary>Out of the hat it comes, and whirls high over the stage.</summary>
    protected internal override async Task Pile(Image layer, Vector2 place, float size)
    {
        Play(Effects.ToasterPop);
        Hat.Squash(0.25f, 0.4f);
        Celebration.Burst(layer.Place, 8);
        layer.ScaleTo(size, 0.3f);
        await layer.JumpTo(place, 130, 0.32f);
        Play(Effects.Drum, speed: 1 + place.Y / 500);
    }

    /// <summary>It flies wherever a mouth is open, and that is gone before it is shut.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 60, 0.35f);
        mouthful.IsVisible = false;
        if (stage is not null) await stage.Send(friend);
    }

    /// <summary>Where is everybody? They have eaten a snake, and now they are two.</summary>
    protected internal override async Task LastBite()
    {
        var last = stage!;
        stage = null;                                // nobody else disappears
        last.Clear();
        Play(Effects.DrumRoll);
        await InARow(Friends, 0.5f, async friend =>
        {
            last.Puff(friend.Place);
            snake!.Become(friend);
            Play(Effects.Whistle, speed: 1.2f);
            friend.OpenMouth(0.5f);
            await After(0.6f);
            friend.Cheer(3);
        });
    }

    /// <summary>The greatest trick of all: what hung in the sky there was a bun. Out of the hat comes the rest of it.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Play(Effects.Cymbal);
        Celebration.Burst(new(0, 100), 60);
        return Serve(Moons.All.InTurn(time), 0, 27, 900, Layers.Friends);
    }
}
