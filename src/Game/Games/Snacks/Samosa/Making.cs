namespace Pipkin.Games.Snacks.Samosa;

/// <summary>A ball of dough is rolled out, cut in two, filled and folded: two samosas.</summary>
sealed class Making : Panel<SamosaGame>
{
    static readonly Vector2 flat = new(1, 0.5f);
    readonly Item Board;
    readonly Vessel DoughBowl, FillingBowl;
    readonly Food Ball;
    readonly Tool Pin, Knife;
    readonly Spoon Spoon;
    readonly Food[] Halves;

    public Making(SamosaGame game) : base(game)
    {
        Board = new(this, Vessels.CuttingBoard, -90, -272, 860);
        DoughBowl = new(this, SamosaGame.Runway, -700, -270, 380);
        DoughBowl.Holds(Vessels.BowlFillDoughLumps).Stand();
        Ball = new(DoughBowl.Inside, Mains.DoughBall, 0, 100, 300, order: 900) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3] };
        Pin = new(this, Craft.Rolling, 640, -330);
        Knife = new(this, Craft.Cutting, 740, -240);
        FillingBowl = new(this, Ware.SmallBowlTeal, 750, -330, 380);
        FillingBowl.Holds(Vegetables.VegetableMix, 0.95f).Stand();
        Spoon = new(this, Vessels.TableSpoon, Pictures.SpoonFilling, 600, -110, 110) { From = FillingBowl, Sound = Effects.DropSoft };
        Halves = [Half(-175), Half(175)];
        ComeLater(Board, DoughBowl, Pin, Knife, FillingBowl, Spoon, Halves[0], Halves[1]);
    }

    Food Half(float x) =>
        new(Board, Mains.SamosaDough, x, 10, 345, order: 3) { Scale = flat, HasShadow = false, Looks = [Mains.SamosaFold1, Mains.SamosaFold2, Mains.SamosaRaw] };

    protected override async Task Steps()
    {
        Stand(pipkin: -190, guest: 360);
        await Enter(Board, DoughBowl);
        await Ball.DroppedOn(Board).Saying(Voices.Dough);
        await Ball.JumpOnto(Board, 0, 30, scale: 1.2f);
        await DoughBowl.Leave();
        await Pin.Enter();
        await Pin.WorkOn(Ball, each: () => Ball.Scale = new(1.2f + 0.3f * Ball.Part, 1.2f - 0.5f * Ball.Part));
        Alongside(Pin.Leave());
        await Knife.Enter();
        await Any(Knife.DroppedOn(Ball), Ball.Pressed().TakesBack()).Saying(Voices.CutIt);
        await Knife.Cut(Ball, Ball.Place);
        Ball.IsVisible = false;
        foreach (var half in Halves)
        {
            var place = half.Position;
            (half.IsVisible, half.Position) = (true, Ball.Position);
            Alongside(half.MoveTo(place));
        }
        Alongside(Knife.Leave());
        await Enter(FillingBowl, Spoon);
        for (var left = Halves.ToList(); left.Count > 0;) left.Remove(await Spoon.EmptiedOn(left, static half => half.Become(Mains.SamosaFilled)));
        Alongside(Leave(FillingBowl, Spoon));
        Alongside(Fetch(-480, -320));
        await Board.SlideTo(x: 390, seconds: 0.3f);  // who taps on one spot folds it to the end
        await Task.WhenAll(Halves.Select(Fold));
        Alongside(Board.Leave());
        await Next();
        await Game.AllLanded();
        Game.Stored.Set("next", Game.Samosas.Count == Halves.Length ? 1 : 0);    // whether two more are to be made
    }

    /// <summary>Each corner snaps over, sharp as paper; then it stands, and at the last tap it takes off.</summary>
    async Task Fold(Food half)
    {
        await half.FoldedUp(Voices.FoldIt, tap => half.Scale = tap < half.Looks.Length ? flat : Vector2.One);
        await half.Pressed().Saying(Voices.PressIt).Quietly();
        await Game.Fly(half);
    }
}
