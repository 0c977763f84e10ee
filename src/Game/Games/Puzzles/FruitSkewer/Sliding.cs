using SkiaSharp;
namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>
/// Inside a wave of chocolate as high as the picture, the cat is a swordfish: whom a finger touches or runs over, she chases and spears, and he slides down the skewer to her
/// nose. After seven she sees stars.
/// </summary>
sealed class Sliding : Panel<FruitSkewerGame>
{
    const float Foam = 330;
    /// <summary>Who sits in the wall of the wave, and where: the swordfish surfs in the middle.</summary>
    static readonly (Picture Fruit, float X, float Y)[] swimmers =
    [
        (Sweets.Strawberry, -520, 335), (Sweets.Orange, 520, 335), (Sweets.KiwiHalf, -790, 90), (Sweets.Plum, 790, 90),
        (Sweets.Peach, -800, -215), (Sweets.LimeSlice, 650, -215), (Sweets.Raspberry, -540, -425), (Sweets.LemonSlice, 330, -400),
    ];
    readonly Swordfish cat;
    readonly Supply[] supplies;
    readonly Image binButton;
    readonly Particles drops;
    readonly Image wave;
    readonly List<Image> sent = [];                  // touched, and not taken back
    readonly Queue<Image> prey = [];
    bool isDone;                                     // nobody goes on with an empty skewer

    public Sliding(FruitSkewerGame game) : base(game)
    {
        wave = new(this, Pictures.Tube, width: 2200, order: -50) { IsFixed = true, Tint = TintOf(Palette.Chocolate) };
        _ = new Image(this, Pictures.CreamRing, width: 2200, order: -49) { IsFixed = true };
        supplies = [.. swimmers.Select(one =>
        {
            var foam = new Supply(this, one.Fruit, one.X, one.Y, Foam, Pictures.FoamBack) { Order = one.Y < -300 ? 65 : 0 };
            _ = new Image(foam, Pictures.FoamFront, width: Foam, order: 2) { LetsPressesThrough = true };
            return foam;
        })];
        cat = new(this, game.Guest);
        drops = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Chocolate)), order: 70);
        binButton = new(this, Interface.ButtonBin, 860, 440, 140, Layers.Controls);
        ComeLater([.. supplies, binButton]);
    }

    /// <summary>Through the wave, on the beach.</summary>
    protected internal override View View { get; } = new(Tabletop.Back, new(1.3f), 1);

    protected override async Task Steps()
    {
        Stand(pipkin: 0);
        Alongside(cat.SwimIn());
        await Enter(supplies);
        var fruit = OneOf(supplies.Select(static supply => supply.Ready).Where(_ => sent.Count < Glass.Room)).Played();
        Allow(binButton.Pressed().TakesBack(), () => Alongside(TakeBack()));
        while (sent.Count < Glass.Room) Send(await fruit.Saying(Voices.PutItIn).Quietly());
        Allow(fruit, Send);                          // the child may still change its mind
        Allow(OneOf(supplies.Select(static supply => supply.Ready).Where(_ => sent.Count == Glass.Room)).Pressed().TakesBack(), TossUp);
        isDone = true;
        await Until(AreAllSpeared);
        Game.Stars.IsVisible = true;
        Game.Guest.Wobble(14, 3);
        await Next();
        await Until(AreAllSpeared);
        await cat.Throw();
    }

    protected internal override void TidyUp()
    {
        Game.Glass.Take(cat.Pile);
        Game.Guest.ComeBack(Game, 600);
    }

    // Its own shades are darker.
    static SKColor TintOf(Palette flavour) => flavour == Palette.Chocolate ? Palette.Brownie.Base : flavour.Base;

    bool AreAllSpeared() => prey.Count == 0 && cat.Pile.Count == sent.Count;

    void Send(Image fruit)
    {
        Refill(fruit);
        fruit.PutOn(this);
        fruit.Order = fruit.Position.Y < -300 ? 66 : 40;
        sent.Add(fruit);
        Alongside(Chase(fruit));
        if (!binButton.IsVisible) Alongside(binButton.PopUp());
    }

    void Refill(Image fruit) => supplies.Single(supply => supply.Ready == fruit).Refill();

    /// <summary>One after the other. Whoever waits hops for fear.</summary>
    async Task Chase(Image fruit)
    {
        prey.Enqueue(fruit);
        Play(Effects.Squeak, speed: 1.5f);
        fruit.Hop(130, 0.4f);
        await Until(() => prey.Peek() == fruit);
        if (sent.Contains(fruit)) await cat.Chase(fruit.Place);
        drops.Burst(14, fruit.Place);
        if (sent.Contains(fruit)) Alongside(cat.Spear(fruit));
        wave.TintTo(TintOf(cat.Flavour), 0.7f);      // with each of them it is of another flavour
        if (cat.Pile.Count >= 3) Game.Pipkin.Duck(); // the longer the skewer, the more it splashes
        prey.Dequeue();
        if (prey.Count == 0) cat.Wait();
    }

    /// <summary>There is no room left on the skewer. But in Pipkin!</summary>
    async Task TossUp(Image fruit)
    {
        Refill(fruit);
        fruit.PutOn(this);
        Play(Effects.Boing);
        await Game.Pipkin.Taste(fruit);
    }

    async Task TakeBack()
    {
        if (sent.Count <= (isDone ? 1 : 0)) { cat.Wobble(); return; }
        var last = sent[^1];
        sent.Remove(last);
        cat.GiveBack(last);
        last.PutOn(this);
        Play(Effects.Select);
        await last.JumpTo(binButton.Position, 300, 0.5f).AndGone();
        Play(Effects.Burp, speed: 1.5f);
        binButton.Squash(0.3f);
    }
}
