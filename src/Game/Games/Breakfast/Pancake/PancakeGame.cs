namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Three pancakes from the first egg to the last crumb, and the bill.</summary>
public sealed class PancakeGame : Game
{
    /// <summary>Whatever hops into it is tossed.</summary>
    internal static Ware Trampoline { get; } = Ware.Bowl(Palette.Butter, Pictures.TrampolineFront);
    public PancakeGame(App app) : base(app, Backgrounds.KitchenSunny, Faces.Piglet) => (Pancakes, Beggar) = (new(Dish), new(this));

    /// <summary>Fried in one panel, decorated in the next, and eaten as they are then.</summary>
    public PancakeStack Pancakes { get; }
    protected override Picture Lid => Pictures.BowlLid;
    /// <summary>There is a lot of it.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, [Pancakes], crumb: Palette.Cream, mouthful: 85);
    internal Beggar Beggar { get; }
    Item? LastPlate { get; set; }
    public override string EventName => "PanCake";
    protected override Panel[] LayTables() =>
    [
        new Tossing(this), new Frying(this) { IsFollowedByBreak = false }, new Decorating(this),
        new Eating(this) { IsFollowedByBreak = false }, new Payment(this, Faces.Rabbit, Sweets.Strawberry) { IsStillHungry = true },
    ];

    /// <summary>Pipkin has been practising, and everything is still up in the air. It turns over once, and lands on its feet.</summary>
    protected override async Task Bring(Thing thing)
    {
        Pipkin.Glance(new(thing.Place.X, 900), 0.4f);
        thing.TurnTo(thing.Turn + 360, 0.35f);
        await thing.DropIn();
    }

    /// <summary>The piglet has put his plate down and doesn't look any more.</summary>
    protected override async Task Finale()
    {
        LastPlate = new Item(this, Vessels.PlateYellow, 790, -190, 210) { IsVisible = false };
        await LastPlate.PopUp();
    }

    /// <summary>The berry that always missed it hops off the pancakes, turns over once, and lands right on his plate: plink. Gulp!</summary>
    protected internal override async Task FirstBite()
    {
        var top = LastPlate!.ToLocal(Dish.ToScene(120, 170));
        var berry = new Image(LastPlate, Sweets.Strawberry, top.X, top.Y, 62, order: 1);
        await berry.JumpTo(new(0, 34), 260, 0.9f, turn: 360);
        Play(Effects.GlassRing);
        LastPlate.Squash();
        Guest.Glance(LastPlate.Place, 1);
        await After(0.7f);
        await Guest.Swallow(berry);
    }

    /// <summary>The bowl is tossed like everything here, and forgets to come down.</summary>
    protected internal override async Task Uncover(Image cover)
    {
        Play(Effects.WhooshIn);
        cover.TurnTo(540, 0.7f, ease: Ease.Linear);
        await cover.MoveTo(cover.Position + new Vector2(0, 1300), 0.7f);
    }

    /// <summary>Out of a pan, over and over, and into the mouth.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var pan = new Image(friend, Vessels.FryingPan, width: 380) { Position = mouthful.Position - new Vector2(0, 20), IsOnTop = true, LetsPressesThrough = true };
        pan.Hop(70, 0.3f);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 230, 0.65f, turn: 720);
        pan.Remove();
    }

    /// <summary>The largest of all was still up there. It comes down on everybody, and who has been hungry all the time eats his way out first.</summary>
    protected internal override async Task LastBite()
    {
        const float wide = 2150, face = 215;
        Play(Effects.Whistle, speed: 0.7f);
        foreach (var friend in Friends) friend.Glance(new(0, 900));
        var pancake = new Bites(this, 0, 1500, face, order: 5) { Crumb = Palette.Cream };
        _ = new Image(pancake, Pictures.GreatPancake, width: wide);
        _ = new Image(pancake, Pantry.ButterPat, 0, 40, 480, order: 1);
        await pancake.MoveTo(0, 0, 0.9f, ease: Ease.In);
        Play(Effects.DropPlate);
        await pancake.Squash(0.06f, 0.5f);
        await After(0.5f);                           // not a sound
        foreach (var friend in Friends.Reverse())
        {
            pancake.Open(pancake.ToLocal(friend.Place + new Vector2(0, 30)), face + 30);
            await friend.Munch();
            friend.Cheer(3);
        }
    }
}
