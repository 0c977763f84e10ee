namespace Pipkin.Games.Desserts.Cake;

/// <summary>The batter rises in a tin that the child likes. The oven is just one more present, and what comes out of it is soon under a hat.</summary>
sealed class Baking : Panel
{
    static readonly Palette[] colours = [Palette.Steel, Palette.Teal, Palette.Pink, Palette.Butter, Palette.Plum];
    static readonly Masonry present = new(Pictures.PresentOven, Appliances.OvenLight, Wrapped(Appliances.OvenDoorClosed), Wrapped(Appliances.OvenDoorOpen)) { Rack = Appliances.OvenRack };
    readonly CakeGame game;
    readonly Vessel Bowl;
    readonly Oven Oven;
    readonly Tray Tins;
    readonly Vessel Tin;
    readonly Item Hat;

    public Baking(CakeGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, CakeGame.HatBox, -420, -220, 540, order: 2);
        Bowl.Holds(Vessels.BowlFillBatter).Stand();
        Tins = new(this, [.. colours.Select(static colour => new Collage($"tin {colour}", Look(Vessels.CakeTinBack, colour), Look(Vessels.CakeTinFront, colour)))], size: 170);
        Tins.Lock(last: 2);
        Tin = new(this, Painted(colours[0]), 240, -290, 500);
        Oven = new(this, 190, -60, present) { Meanwhile = () => game.Peep(Oven!.Place) };
        Hat = new(this, Pictures.GreatHat, 170, -40, 560);
        Wait(Bowl, Tin, Oven, Hat);
    }

    static Drawing Wrapped(Drawing door) => door.Recoloured(Palette.Coral, Palette.Plum).Recoloured(Palette.Steel, Palette.Butter);

    static Ware Painted(Palette colour) => new(Look(Vessels.CakeTinBack, colour), Look(Vessels.CakeTinFront, colour)) { Surface = (0, 0.04f, 0.86f), Floor = 0.15f };

    static Picture Look(Drawing drawing, Palette colour) => drawing.Recoloured(Palette.Steel, colour);

    protected override async Task Steps()
    {
        await Bowl.Enter();
        var batter = new Food(Tin.Inside, Vessels.CakeTinFillBatter, 0, 0, Tin.Width) { Looks = [Vessels.CakeTinFillCake], Opacity = 0, LetsPressesThrough = true };
        await using (await Tins.TryOn(Bring)) await Bowl.DroppedOn(Tin).Saying(Voices.PourItIn);
        Alongside(batter.FadeTo(1, 1.6f, delay: 0.9f));
        await Bowl.PourInto(Tin, Liquid.Thick(Palette.Cream));
        await Bowl.Leave();
        Cheer(Tin);
        await Tin.SlideTo(x: -420);
        await Oven.Enter();
        game.Blindfold.Creep();                                    // quick, shut it!
        await Oven.Bakes(Tin, ByHand.Shut, batter);
        await Oven.Leave();
        await game.Hide(Tin, Hat);
        Cheer(Tin);
        await Next();
    }

    Task Bring(TrayChoice tin)
    {
        Tin.Ware = Painted(colours[tin.Index]);
        return Tin.PopUpAnew();
    }
}
