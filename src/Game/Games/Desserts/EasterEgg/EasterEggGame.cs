using SkiaSharp;
namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>An egg that is ticklish, and a rabbit who practises hiding.</summary>
public sealed class EasterEggGame : Game
{
    const float Hidden = 285, Far = -270;            // degrees that the egg timer is wound
    readonly Hideout meadow;
    readonly FalseEars ears;
    static readonly (float X, float Y)[] onEars = [(-82, 192), (124, 160), (-62, 140), (66, 192)];
    static readonly (Picture Home, float Y)[] homes = [(Pictures.GreatEgg, -110), (Pictures.EggHouse, -110), (Pictures.CarrotRocket, -60)];
    Meadow? hunt;
    readonly Dictionary<Thing, Image> copies = [];

    public EasterEggGame(App app) : base(app, Pictures.Hillside, Faces.Rabbit, Pictures.Slice, 900)
    {
        meadow = new(this);
        ears = new(Pipkin);
        _ = new Onlooker(Wall!, Pictures.Bee, -275, 385, 120, Effects.Hum);
        Egg = new(Dish, 0, 300);
        Egg.WhenTouched = () => Egg.Hop();
    }

    internal Egg Egg { get; }
    public override string EventName => "Easter Egg";
    protected internal override Hearth Hearth { get; } = new(Appliances.StoveCamping, Appliances.StoveCampingGlowing) { Knob = Pictures.EggTimer, On = Far };
    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Sky, Palette.White);
    protected internal override Picture? Herald => Pictures.Chick;
    protected override Panel[] LayTables() => [new Boiling(this), new Painting(this), new Dressing(this)];

    protected override Picture PartyPlace => Pictures.Meadow;
    protected override View PartyView { get; } = new(-540, Vector2.One, 1);     // there is no table, and no wall
    protected override Tasting Taste(Thing treat) => new Meadow.Hunt(hunt!, Egg);

    /// <summary>Who paints eggs hides them, too.</summary>
    internal void OpenMeadow() => Treat = hunt = new(this);

    protected override Task Finale()
    {
        hunt!.Seat(Egg);
        Dish.IsVisible = false;
        hunt.Invite(Friends);
        Alongside(Egg.BecomeRabbit());
        return hunt.HideEggs();
    }

    /// <summary>No sticker comes to the egg: it goes and gets them, or rolls over them.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) => Egg.IsLying ? Egg.Print(piece, place) : Egg.LieOn(piece, place);

    protected override void Taken(Thing thing) => ears.Wag();

    /// <summary>Eggs hop as rabbits do.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        ears.Wag();
        mouthful.IsOnTop = true;                     // not down in the burrow
        await mouthful.BounceTo(friend, times: 2, low: 40);
    }

    /// <summary>
    /// All eggs are found, and who has ears like that can hop, too: out of the picture. It comes down so hard that the last of its shell bursts: it was chocolate all
    /// the time.
    /// </summary>
    protected internal override async Task LastBite()
    {
        foreach (var friend in Friends) friend.Hop(80);
        ears.Wag();
        await Egg.HopAway();
        foreach (var friend in Friends) Alongside(friend.Jump());
    }

    /// <summary>And what does an Easter rabbit bring? It looks out of the largest of all eggs, then out of one where chicks have moved in, and then out of a carrot.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (home, y) = homes.InTurn(time);
        return Serve(home, 0, y, 780, order: 2);
    }

    /// <summary>She hopes to pass for an egg: the prints it has and their colours are on her ears, too.</summary>
    internal void Copy(Image print, SKColor colour)
    {
        if (copies.TryGetValue(print, out var copy)) copy.TintTo(colour);
        else if (print is Bit && copies.Count < onEars.Length)
        {
            var (x, y) = onEars.First(place => copies.Values.All(copy => copy.Position != new Vector2(place.X, place.Y)));
            copies[print] = new(Guest, print.Picture, x, y, 44, order: 9);
            Alongside(copies[print].PopUp());
        }
    }

    /// <summary>It is no longer on the egg, and makes room for the next.</summary>
    internal void Forget(Thing print)
    {
        if (copies.Remove(print, out var copy)) copy.Remove();
    }

    /// <summary>She ducks behind the blanket, but her ears always stick out.</summary>
    internal async Task Hide(float x)
    {
        meadow.Take(Guest, x, Hidden);
        while (true)
        {
            await After(0.8f);
            if (Guest.Parent != meadow) return;      // the party has found her
            await Guest.MoveTo(Guest.Position.X, meadow.Height(sunk: 0), 0.5f, ease: Ease.Back);
            await After(3 + 2 * Loop.Random.NextSingle());
            if (Guest.Parent != meadow) return;
            Play(Effects.Squeak);
            await Guest.MoveTo(Guest.Position.X, meadow.Height(Hidden), 0.2f, ease: Ease.In);
        }
    }
}
