namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Two tins are buttered and get their batter. Then a roof comes down on them: they stand on a merry-go-round, and the child pushes it until they are baked.</summary>
sealed class Baking : Panel
{
    const float Wide = 860;
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront);
    readonly Roundabout Tray;
    readonly Vessel[] Tins, Bowls;
    readonly Coat[] Butter;
    readonly Food[] Cakes;
    readonly Item Brush;
    readonly Canopy Canopy;
    Beacon? beacon;                                  // at the tin that has none yet
    Image[] walls = [];                              // of the tins: the brush works behind them, even in the hand

    public Baking(FruitCakeGame game) : base(game)
    {
        Tray = new(this, 0, -232, Wide) { Pace = 0 };
        Tins = [.. new[] { 180, 0 }.Select(angle => Tray.Seat(new Vessel(Tray, tin, 0, 0, 330), angle, reach: 215))];
        Butter = [.. Tins.Select(static tin => new Coat(tin))];
        Cakes = [Rise(Tins[0], Vessels.CakeTinFillBatterCocoa, Vessels.CakeTinFillCakeCocoa), Rise(Tins[1], Vessels.CakeTinFillBatter, Vessels.CakeTinFillCake)];
        Canopy = new(Tray, Wide);
        Brush = new(this, Vessels.PastryBrush, 0, -408, 110, order: 6) { Lies = Item.Lying, WorksAtFinger = true, WorkingEnd = new(0, -125) };
        Bowls = [Stand(Teacup.Pink, -735, Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Chocolate)), Stand(Teacup.Lilac, 660, Vessels.BowlFillBatter)];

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
        var taken = await Any(OneOf<Thing>([Brush, Tray]).RubbedOn(Tray, 1500, filling: _ => Spread()).Saying(Voices.BrushIt),
            OneOf<Thing>([Brush, Tray]).Pressed().TakesBack(), OneOf<Thing>(Bowls).DroppedOn(Tray).TakesBack());
        beacon?.Remove();
        foreach (var coat in Butter) await coat.Complete(Brush);
        foreach (var wall in walls) wall.Remove();
        Alongside(Brush.Leave());
        var poured = taken is Vessel early ? Fill(early) : Task.CompletedTask;       // who can't wait for the batter needn't
        await Each(Bowls.Where(bowl => bowl != taken), left => OneOf(left).DroppedOn(Tray).Saying(Voices.PourItIn), Fill);
        await poured;
        Game.Say(Voices.TurnIt);
        Stand(pipkin: -1300, guest: 1300);                    // they have taken their seats
        await Canopy.Bakes(Cakes);
        Stand(pipkin: -640, guest: 640);
        Cheer(Tray);
        await Next();
    }

    /// <summary>Where the brush goes, or a finger without it.</summary>
    void Spread()
    {
        if (walls.Length == 0) walls = [.. Tins.Select(static tin => new Image(tin, tin.Ware.Front, width: tin.Width, order: 2) { IsOnTop = true, LetsPressesThrough = true })];
        (Brush.Order, Brush.IsOnTop) = (0, true);
        if (Game.Loop.Pointer.Hand == Tray) Brush.MoveToPlace(Game.Loop.Pointer.Place - Brush.WorkingEnd, 0.05f);
        foreach (var coat in Butter) coat.Touch(Brush.ToScene(Brush.WorkingEnd));
        if (beacon is null && Array.FindIndex(Butter, static coat => !coat.IsSpread) is var other and >= 0 && Butter[1 - other].IsSpread) beacon = new(Tins[other]);
    }

    async Task Fill(Vessel bowl)
    {
        var number = Array.IndexOf(Bowls, bowl);
        Alongside(Cakes[number].FadeTo(1, 0.7f, delay: 0.7f));
        await bowl.PourInto(Tins[number], Liquid.Thick(number == 0 ? Palette.Chocolate : Palette.Cream), seconds: 0.7f);
        Alongside(bowl.Leave());
    }
}
