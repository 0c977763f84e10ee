namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Two tins are buttered and get their batter. Then an oven under a striped roof comes down between them, and while they bake, everybody rides round it.</summary>
sealed class Baking : Panel
{
    const float Beside = 690;                        // the middle, where the oven will stand
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront);
    readonly Roundabout Tray;
    readonly Vessel[] Tins, Bowls;
    readonly Dictionary<Vessel, Image> Butter;
    readonly Food[] Cakes;
    readonly Item Brush;
    readonly Canopy Canopy;

    public Baking(FruitCakeGame game) : base(game)
    {
        Tray = new(this, 0, -232, width: 860);
        Canopy = new(Tray);
        Tins = [.. new[] { -215, 215 }.Select(x => new Vessel(this, tin, x, -205, 330, order: 2))];
        Butter = Tins.ToDictionary(static tin => tin, static tin =>
            new Image(tin.Inside, Pictures.TinShine, width: tin.Width) { Fill = 0, FillFrom = FillFrom.Left, IsSoft = true, LetsPressesThrough = true });
        Cakes = [Rise(Tins[0], Vessels.CakeTinFillBatterCocoa, Vessels.CakeTinFillCakeCocoa),
            Rise(Tins[1], Vessels.CakeTinFillBatter, Vessels.CakeTinFillCake)];
        Brush = new(this, Vessels.PastryBrush, 0, -408, 110, order: 6) { Lies = Item.Lying, WorkingEnd = new(0, -125) };
        Bowls = [Stand(Teacup.Pink, -735, Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Chocolate)),
            Stand(Teacup.Lilac, 660, Vessels.BowlFillBatter)];

        static Food Rise(Vessel tin, Picture batter, Picture cake) => new(tin.Inside, batter, 0, 0, tin.Width, order: 2) { Looks = [cake], Opacity = 0 };
    }

    Vessel Stand(Ware ware, float x, Picture batter)
    {
        var bowl = new Vessel(this, ware, x, -240, 320);
        Teacup.AddHandle(bowl);
        bowl.Holds(batter).StandAt(1);
        return bowl;
    }

    protected override async Task Steps()
    {
        Game.Pipkin.IsVisible = true;
        Stand(pipkin: -640, guest: 640);
        for (var left = Tins.ToList(); left.Count > 0;) left.Remove(await Spread(left));
        Alongside(Brush.Leave());
        await Each(Bowls, left => OneOf(left).DroppedOn(Tray).Saying(Voices.PourItIn), Fill);
        foreach (var tin in Tins) await tin.Done();
        Stand(pipkin: -1300, guest: 1300);                    // they have taken their seats
        foreach (var (tin, side) in Tins.Zip([-1, 1])) Alongside(tin.JumpTo(new(side * Beside, -270), 160, 0.5f));
        await Canopy.Comes();
        await Canopy.Oven.Bakes(Tins, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn | ByHand.TurnedOff, Cakes);
        await Next(Tray);
    }

    /// <summary>The child butters one of them, with the brush or with a finger. What it leaves out the brush does by itself.</summary>
    async Task<Vessel> Spread(IReadOnlyList<Vessel> left)
    {
        var touched = await Any([.. left.Select(tin => OneOf<Thing>([Brush, tin]).RubbedOn(tin, 350, filling: part => Butter[tin].Fill = part)),
            OneOf<Thing>([Brush, .. left]).Pressed().TakesBack()]).Saying(Voices.BrushIt).Quietly(left.Count == 1);
        var tin = touched as Vessel ?? left.MaxBy(tin => Butter[tin].Fill)!;
        await Brush.Reach(tin.ToScene(-0.35f * tin.Width, 0), Brush.WorkingEnd, turn: 0, seconds: 0.15f);
        Alongside(Butter[tin].FillTo(1, 0.3f));
        await Brush.Reach(tin.ToScene(0.35f * tin.Width, 0), Brush.WorkingEnd, turn: 0);
        return tin;
    }

    async Task Fill(Vessel bowl)
    {
        var number = Array.IndexOf(Bowls, bowl);
        Alongside(Cakes[number].FadeTo(1, 0.7f, delay: 0.7f));
        await bowl.PourInto(Tins[number], Liquid.Thick(number == 0 ? Palette.Chocolate : Palette.Cream), seconds: 0.7f);
        Alongside(bowl.Leave());
    }
}
