namespace Pipkin.Games.Snacks.Samosa;

/// <summary>A ball of dough is rolled out, cut in two, filled and folded: two samosas.</summary>
sealed class Making(SamosaGame game) : Panel<SamosaGame>(game)
{
    static readonly Craft slicing = Craft.Cutting with { Turn = 90 };        // along its cut

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard.Recoloured(Palette.Crust, Palette.Teal), -90, -272, 860);
        var doughBowl = new Vessel(this, SamosaGame.Runway, -700, -270, 380);
        doughBowl.Fill(Vessels.BowlFillDoughLumps).Stand();
        var ball = new Food(doughBowl.Inside, Mains.DoughBall, 0, 100, 300, order: Layers.Surface)
            { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3] };
        var pin = new Tool(this, Craft.Rolling, 640, -330);
        var knife = new Tool(this, slicing, 740, -240);
        var fillingBowl = new Vessel(this, Ware.SmallBowlTeal, 750, -330, 380);
        fillingBowl.Heap(Vegetables.VegetableMix, 0.95f).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Pictures.SpoonFilling, 600, -110, 110) { From = fillingBowl, Sound = Effects.DropSoft };
        Food[] halves = [Half(1), Half(-1)];
        ComeLater(board, doughBowl, pin, knife, fillingBowl, spoon, halves[0], halves[1]);
        Stand(pipkin: -190, guest: 360);
        await Enter(board, doughBowl);
        await ball.DroppedOn(board).Saying(Voices.Dough);
        await ball.JumpOnto(board, 0, 30, scale: 1.2f);
        doughBowl.Leave();
        await pin.Enter();
        await pin.WorkOn(ball, each: () =>
        {
            Game.WaveIn(0.4f);                       // it taxies already
            ball.Scale = new(1.2f + 0.3f * ball.Part, 1.2f - 0.5f * ball.Part);
        });
        pin.Leave();
        await knife.Enter();
        await Any(knife.DroppedOn(ball), ball.Pressed().TakesBack()).Saying(Voices.CutIt);
        await knife.Cut(ball, ball.Place);
        ball.IsVisible = false;
        foreach (var half in halves)
        {
            var place = half.Position;
            (half.IsVisible, half.Position) = (true, ball.Position);
            half.MoveTo(place);
        }
        knife.Leave();
        await Enter(fillingBowl, spoon);
        await spoon.FillsEach(halves, half => half.Become(Mains.SamosaFilled));
        Leave(fillingBowl, spoon);
        Alongside(Fetch(-600, -320, scale: 0.75f));
        board.ScaleTo(1.12f, 0.3f);
        foreach (var (half, side) in halves.Zip([-1, 1]))            // beside each other there is more room
        {
            half.ScaleTo(new Vector2(1.1f, -1), 0.3f);
            half.MoveTo(185 * side, -15, 0.3f);
        }
        await board.SlideTo(x: 330, seconds: 0.3f);  // who taps on one spot folds it to the end
        await Task.WhenAll(halves.Select(Fold));
        board.Leave();
        await Next();
        await Game.AllLanded();
        Game.Stored.Set("next", 1);                  // two more are to be made

        // Behind the cut, or before it.
        Food Half(int side) => new(board, Mains.SamosaDough, 0, 70 * side, 345, order: 3)
            { Scale = new(1.35f, -0.67f * side), HasShadow = false, Looks = [Mains.SamosaFold1, Mains.SamosaFold2, Mains.SamosaRaw] };
    }

    /// <summary>Each corner snaps over, sharp as paper; then it stands, and at the last tap it takes off.</summary>
    async Task Fold(Food half)
    {
        var wide = new Around(half, 0, new(190, 150), order: 0);      // as it was at first
        await half.FoldedUp(Voices.FoldIt, tap =>
        {
            Game.ShowWayOut(tap);
            if (tap == half.Looks.Length) half.Scale = new(0.95f);
        });
        await Game.Fly(half, Mains.SamosaFried);
        wide.Remove();
    }
}
