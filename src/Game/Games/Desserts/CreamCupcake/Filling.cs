namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Five paper cups take their places on the tray, and get a spoon of batter each.</summary>
sealed class Filling : Panel
{
    static readonly Palette[] colours = [Palette.Pink, Palette.Sky, Palette.Butter, Palette.Plum, Palette.Leaf];
    readonly Tray Shelf;
    readonly Item Tin;
    readonly List<PaperCup> Cups = [];
    readonly Vessel Bowl;
    readonly Spoon Spoon;
    int Landed;

    public Filling(CreamCupcakeGame game) : base(game)
    {
        Shelf = new(this, [.. colours.Select(static colour => Sweets.CupcakeCaseWhiteFront.Recoloured(Palette.White, colour))], size: 170);
        Tin = new(this, Vessels.BakingTray, -120, -240, 840);
        Bowl = new(this, Ware.BowlRed, 660, -150, 400) { IsLoose = false };       // the spoon is in it
        Bowl.Holds(Vessels.BowlFillBatter).StandAt(1);
        Spoon = new(Bowl.Inside, Vessels.TableSpoon, Vessels.TableSpoonBatter, 40, 135, 120, order: 50) { From = Bowl, Turn = -15 };
        Wait(Tin, Bowl);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -480));
        Alongside(Game.Guest.Enter());
        await Tin.Enter();
        await Shelf.TakeAll(Lay);
        await Until(() => Landed == colours.Length);
        Cheer(Tin);
        Alongside(Game.Guest.SlideTo(x: 180));
        await Bowl.Enter();
        while (Empty.Any()) await Spoon.EmptiedOn(Empty, static cup => cup.Fill());
        await Bowl.Leave();
        await Next();
    }

    IEnumerable<PaperCup> Empty => Cups.Where(static cup => !cup.IsFull);

    async Task Lay(TrayChoice choice)
    {
        var cup = new PaperCup(Tin, 0, 0, 210, order: 2 + choice.Index % 2) { Colour = colours[choice.Index], Position = Tin.ToLocal(choice.Place) };
        Cups.Add(cup);
        await cup.JumpTo(new(-270 + 135 * choice.Index, 35 + 40 * (choice.Index % 2)), 120, 0.6f);
        Game.Play(Effects.DropSoft);
        Landed++;
    }
}
