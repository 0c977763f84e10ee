namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Two eggs with milk, salt and herbs, beaten, fried and tossed.</summary>
public sealed class OmeletteGame : Game
{
    readonly Glutton dragon;
    readonly Souffle souffle;
    Image? egg;                                      // a very small one

    public OmeletteGame(App app) : base(app, Backgrounds.HenHouse, Faces.Raccoon, Vessels.PlateWhite, 640)
    {
        (Brood, dragon) = (new(this), new(this));
        souffle = new(this, dragon);
        foreach (var friend in new[] { Pipkin, Guest }) _ = new Image(friend, Pictures.Nest, 0, -258, 384, order: 4) { LetsPressesThrough = true };      // everybody broods here
        foreach (var (x, y) in new[] { (-520, 330), (-810, 90), (520, 330), (810, 90) })         // in their boxes
            _ = new Onlooker(Wall!, Pictures.PerchHen, x, y, 190, Effects.Squeak) { Order = 1 };
    }

    internal Brood Brood { get; }
    /// <summary>Who has looked out of the omelette last, and is nobody's meal.</summary>
    internal Image? Nestling { private get; set; }
    /// <summary>Half an egg, and a very large one.</summary>
    internal static Ware HalfEgg { get; } = Ware.Bowl(Palette.White, Pictures.ShellBowl);
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Chick;
    public override string EventName => "Omlete";
    /// <summary>Somebody holds it up.</summary>
    protected internal override bool PartyHangs => true;
    protected override Panel[] LayTables() => [new OmeletteMixing(this), new OmeletteBaking(this)];

    /// <summary>An egg cracks, and out hatches whatever is needed.</summary>
    protected override async Task Bring(Thing thing)
    {
        var nest = thing.Place - new Vector2(0, 0.5f * thing.Extent.Y);
        Crack(nest);
        await thing.JumpOut(nest, height: 170);
    }

    /// <param name="size">Of a large egg there are large shells.</param>
    internal void Crack(Vector2 nest, int order = 1, float size = 1)
    {
        Play(Effects.EggCrack);
        Alongside(Fall(Pantry.EggWhiteShellLeft, -1));
        Alongside(Fall(Pantry.EggWhiteShellRight, 1));

        async Task Fall(Picture half, int side)
        {
            var shell = new Image(this, half, nest.X + 45 * size * side, nest.Y, 130 * size, order) { LetsPressesThrough = true };
            await shell.JumpTo(nest + new Vector2(130 * side, -20), 60, 0.5f, turn: -70 * side);
            await shell.FadeTo(0).AndGone();
        }
    }

    /// <summary>A last bit of shell ticks down.</summary>
    protected override void Taken(Thing thing) => Play(Effects.EggTap);

    /// <summary>Who has fried it is hungry, too.</summary>
    protected override Tasting Taste(Thing treat) => new Serving(this, new((Nibbling)base.Taste(treat)!, dragon.Snap), dragon);

    /// <summary>Last of all comes a very small egg. Whoever wanted to steal one sits down beside it, and waits.</summary>
    protected override async Task Finale()
    {
        if (Nestling is { } nestling) Alongside(nestling.HopOff());
        new Image(Wall!, Pictures.HenHouseEvening, width: 1920) { IsFixed = true, Opacity = 0 }.FadeTo(1, 2);
        egg = new(Dish, Pantry.Egg, 0, 60, 74, order: 1);
        Play(Effects.Pop);
        Guest.SlideTo(x: 650);            // there is room for a nest
        await egg.JumpTo(new(0, 165), 130, 0.5f);
        var nest = new Item(this, Pictures.Nest, 790, -200, 250, order: 2) { IsVisible = false };      // beside the plate
        Alongside(nest.PopUp());
        egg.PutOn(nest);
        egg.Order = -1;
        await egg.JumpTo(new(0, 45), 170, 0.5f, turn: 360);
        Play(Effects.EggTap);
        Alongside(Brood.Queue(new(725, -95)));
        Alongside(dragon.PopUp());
        Guest.Squash(0.2f);
        await Guest.Wobble(6, 0.8f);
    }

    /// <summary>A mouthful hatches, too, and hops on.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Crack(mouthful.Place, Layers.Falling);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 170, 0.6f);
    }

    /// <summary>He has waited long enough: a chick hatches. And who broods like that in his nest finds out that he can lay eggs himself.</summary>
    protected internal override async Task LastBite()
    {
        foreach (var rest in Dish.AllVisible().OfType<Bites>().ToArray()) Alongside(dragon.Gulp(rest));
        var nest = egg!.Parent!;
        dragon.SitDown();
        Play(Effects.Knock);
        await egg.Wobble(25, 0.3f);
        Crack(egg.Place);
        egg.IsVisible = false;
        var chick = new Image(nest, Pictures.Chick, 0, 85, 150, order: -1) { IsVisible = false };
        Brood.PutMaskOn(chick);                      // there is no doubt whose it is
        chick.WhenTouched = () => Brood.Peep(chick, number: 3);
        Alongside(chick.PopUp());
        var clutch = new Clutch(this);
        await InARow(Friends, 0.2f, clutch.Lay);
        clutch.Begin();
    }

    protected internal override Thing ServeAfters(int time) => souffle.Rise(time);

    protected internal override void ShareAfters(Bites rest, int mouthful) => souffle.Sink(rest, mouthful);
}
