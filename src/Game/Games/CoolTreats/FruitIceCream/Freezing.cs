namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>The mixture is poured into a tin, shaken, and frozen hard.</summary>
sealed class Freezing : Panel
{
    static readonly Ware loafTin = new(Vessels.LoafTinBack, Vessels.LoafTinFront) { Surface = (0, 0.15f, 0.75f) };
    readonly FruitIceCreamGame game;
    readonly Vessel Mixed;
    readonly Shaker Shaker;
    readonly Freezer Freezer;

    /// <param name="mixed">The bowl in which all was mixed.</param>
    public Freezing(FruitIceCreamGame game, Vessel mixed) : base(game)
    {
        (this.game, Mixed) = (game, mixed);
        Tin = new(this, loafTin, -440, -300, 520, order: 2);
        Shaker = new(this, 300, -310, game.Guest, game.Pipkin);
        Freezer = new(this, 310, -130);
        ComeLater(Tin, Shaker, Freezer);
    }

    public Vessel Tin { get; }

    protected override async Task Steps()
    {
        Mixed.PutOn(this, 300, -222);
        Stand(pipkin: -640, guest: 770);
        var colour = game.Flavour.Colour;
        var liquid = Tin.Holds(Pictures.TinFill.Recoloured(Palette.Pink, colour));
        var ice = Tin.Holds(Pictures.TinIce.Recoloured(Palette.Pink, colour));
        await Tin.Enter();
        await Mixed.DroppedOn(Tin).Saying(Voices.PourItIn);
        await Mixed.PourInto(Tin, Liquid.Thick(colour), liquid);
        Alongside(Mixed.Leave());
        await Shake();
        Cheer(Tin);
        var rehearsal = game.Unicorn.Rehearse();
        Alongside(rehearsal);
        await Freeze(ice);
        await Next();
        await rehearsal;
    }

    async Task Shake()
    {
        await Shaker.Enter();
        await Tin.Done();
        await Any(Tin.DroppedOn(Shaker), Shaker.Pressed().TakesBack()).Saying(Voices.PutItIn);
        await Tin.JumpOnto(Shaker.Plate, 0, 90, scale: 0.85f);
        await Shaker.TurnedOn(Voices.ShakeIt);
        await Shaker.Work();
        await Shaker.TurnedOff();
        await Tin.JumpOnto(this, -440, -300);
        Alongside(Shaker.Leave());
    }

    async Task Freeze(Content ice)
    {
        Freezer.Meanwhile = Freeze;
        await Freezer.Enter();
        await Freezer.Bakes(Tin, ByHand.Opened | ByHand.Shut);
        Alongside(Freezer.Leave());

        Task Freeze()
        {
            Alongside(Freezer.FrostOver(Game.Loop.Pointer.Place));
            ice.Stand(0.01f);
            return ice.FadeTo(1, Machine.Seconds);
        }
    }
}
