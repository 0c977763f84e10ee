/*
 * Runs the freezing step between Stirring and Topping. It takes the bowl that Stirring leaves, has
 * it poured into a tin, sends the tin through the snow cloud and then the yeti's arms, and leaves
 * it standing for the next panel. Movements that may overlap are started first and awaited later,
 * just before something depends on them.
 */
namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>The mixture is poured into a tin, a snow cloud chews that until it is cold, and a yeti hugs it until it is hard.</summary>
sealed class Freezing(FruitIceCreamGame game, Stirring stirring) : Panel<FruitIceCreamGame>(game)
{
    static readonly Ware loafTin = new(Vessels.LoafTinBack, Vessels.LoafTinFront) { Surface = (0, 0.15f, 0.75f) };

    /// <summary>
    /// Null until Steps has begun, so whoever is given this panel earlier must wait before reading
    /// it.
    /// </summary>
    public Vessel Tin { get; private set; } = null!;

    protected override async Task Steps()
    {
        var (mixed, colour) = (stirring.Bowl, Game.Flavour.Colour);
        Tin = new(this, loafTin, -540, -265, 680, order: 2);
        // Liquid, ice, froth and snow are put into the tin beforehand and appear in turn: the
        // liquid with the pouring, the froth while the cloud works, ice and snow in Freeze.
        var liquid = Tin.Fill(Game.Mixed(Pictures.TinFill.Recoloured(Palette.Pink, colour)));
        var ice = Tin.Fill(Game.Mixed(Pictures.TinIce.Recoloured(Palette.Pink, colour)));
        Content[] froth = [.. Enumerable.Range(0, 5).Select(_ => Tin.Heap(Game.Flavour.Scoop, 0.42f))];
        var cloud = new SnowCloud(this, 215, -110, Game.Guest, Game.Pipkin)
        {
            Meanwhile = () => InARow(froth, 0.3f, static heap => Alongside(heap.Rise(0.6f))),
            Stops = _ => Tin.Flung(new(-350, 130)).ShownAtOnce().OrPressed(Tin),
        };
        Content[] snow = [.. Enumerable.Range(0, 4).Select(_ => Tin.Heap(Appliances.SnowCap, 0.5f))];
        var yeti = new Yeti(this, 105, -40);
        ComeLater(Tin, cloud, yeti);
        mixed.PutOn(this, 200, -222);
        mixed.Scale = new(0.85f);
        Stand(pipkin: -640, guest: 800);
        Game.Float(15, 35);
        // The child may pick up the bowl while the tin is still arriving, but the pouring waits
        // until it stands.
        var standing = Tin.Enter();
        await mixed.DroppedOn(Tin).Saying(Voices.PourItIn);
        await standing;
        var coming = cloud.Enter();                 // where the bowl was
        await mixed.PourInto(Tin, Liquid.Thick(colour), liquid, seconds: 0.3f);
        mixed.Leave();
        await coming;
        await Hasten(Tin.Done());
        await Tin.DroppedOn(cloud).OrPressed(cloud).Saying(Voices.PutItIn);
        await cloud.Swallows(Tin);
        Stand(pipkin: -290, guest: 290);             // between its teeth
        await cloud.TurnedOn(Voices.ShakeIt);
        await cloud.Work();
        await cloud.TurnedOff();
        var landing = Tin.JumpOnto(this, -540, -265);
        cloud.Opens();
        Stand(pipkin: -640, guest: 800);
        cloud.Leave();
        // Goes on beside the yeti's part, and is awaited at the very end so that the panel doesn't
        // finish before it.
        var rehearsal = Game.Unicorn.Rehearse(yeti);
        Alongside(rehearsal);
        await Task.WhenAll(landing, yeti.Enter());
        Cheer(Tin);
        await yeti.Takes(Tin);
        await yeti.Hugs();
        await Freeze();
        foreach (var heap in snow) heap.FadeTo(0, 0.4f);
        Alongside(yeti.LetsGo());
        Alongside(Tin.JumpOnto(this, -100, -240, scale: 1.2f));
        yeti.Leave();
        await Next();
        await Hasten(rehearsal);

        // Ice fades in over the same 0.2 seconds in which the froth fades out, so one passes into
        // the other. The four snow caps share that time, 0.05 seconds apart.
        Task Freeze()
        {
            const float seconds = 0.2f;
            ice.Stand(0.01f);
            ice.FadeTo(1, seconds);
            foreach (var heap in froth) heap.FadeTo(0, seconds);
            return InARow(snow, seconds / snow.Length, static heap => Alongside(heap.Rise(0.5f)));
        }
    }
}
