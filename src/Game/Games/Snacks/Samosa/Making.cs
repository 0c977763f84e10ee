namespace Pipkin.Games.Snacks.Samosa;

/// <summary>A ball of dough is rolled out, cut in two, filled and folded: two samosas.</summary>
/// <param name="isAloft">The stall has taken off with all that is on it, and this dough is green.</param>
sealed class Making(SamosaGame game, bool isAloft = false) : Panel<SamosaGame>(game)
{
    static readonly Craft slicing = Craft.Cutting with { Turn = 90 };        // along its cut

    protected override async Task Steps()
    {
        var board = new Item(this, Vessels.CuttingBoard.Recoloured(Palette.Crust, Palette.Teal), -90, -272, 860);
        var doughBowl = new Vessel(this, SamosaGame.Runway, -700, -270, 380);
        doughBowl.Fill(Dough(Vessels.BowlFillDoughLumps)).Stand();
        var ball = new Food(doughBowl.Inside, Dough(Mains.DoughBall), 0, 100, 300, order: Layers.Surface)
            { Looks = [Dough(Mains.DoughFlat1), Dough(Mains.DoughFlat2), Dough(Mains.DoughFlat3)] };
        var pin = new Tool(this, Craft.Rolling, 640, -330);
        var knife = new Tool(this, slicing, 740, -240);
        var fillingBowl = new Vessel(this, Ware.SmallBowlTeal, 750, -330, 380);
        fillingBowl.Heap(Vegetables.VegetableMix, 0.95f).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Pictures.SpoonFilling, 600, -110, 110) { From = fillingBowl, Sound = Effects.DropSoft };
        Food[] halves = [Half(1), Half(-1)];
        ComeLater(board, doughBowl, pin, knife, fillingBowl, spoon, halves[0], halves[1]);
        Stand(pipkin: -190, guest: 360);
        if (isAloft) Alongside(Game.Flight.TakeOff());
        await Enter(board, doughBowl);
        await ball.DroppedOn(board).Saying(Voices.Dough);
        await ball.JumpOnto(board, 0, 30, scale: 1.2f);
        doughBowl.Leave();
        await pin.Enter();
        await pin.WorkOn(ball, each: () => ball.Scale = new(1.2f + 0.3f * ball.Part, 1.2f - 0.5f * ball.Part));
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
        await spoon.FillsEach(halves, half => half.Become(Dough(Mains.SamosaFilled)));
        Leave(fillingBowl, spoon);
        Alongside(Fetch(-480, -320));
        await board.SlideTo(x: 390, seconds: 0.3f);  // who taps on one spot folds it to the end
        await Task.WhenAll(halves.Select(Fold));
        board.Leave();
        await Next();
        await Game.AllLanded();
        Game.Stored.Set("next", Game.Samosas.Count == halves.Length ? 1 : 0);    // whether two more are to be made

        // Behind the cut, or before it.
        Food Half(int side)
        {
            Picture[] looks = [Dough(Mains.SamosaFold1), Dough(Mains.SamosaFold2), Dough(Mains.SamosaRaw)];
            var (ground, y) = isAloft ? (new Hovering(board, 70 * side), 0) : ((Thing)board, 70 * side);
            return new(ground, Dough(Mains.SamosaDough), 0, y, 345, order: 3) { Scale = new(1.35f, -0.67f * side), HasShadow = false, Looks = looks };
        }
    }

    Picture Dough(Drawing look) => isAloft ? look.Recoloured(Palette.Cream, Palette.Pistachio) : look;

    /// <summary>Each corner snaps over, sharp as paper; then it stands, and at the last tap it takes off.</summary>
    async Task Fold(Food half)
    {
        var wide = new Around(half, 0, new(262, 80), order: 0);      // as it was at first
        await half.FoldedUp(Voices.FoldIt, tap =>
        {
            Game.ShowWayOut(tap);
            if (tap == half.Looks.Length) half.Scale = new(0.9f);
        });
        await OneOf([half]).Played().Saying(Voices.PressIt).Quietly();
        wide.Remove();
        half.Looks = [isAloft ? Mains.SamosaFried.Recoloured(Palette.Honey, Palette.Lettuce).Recoloured(Palette.Orange, Palette.Lettuce) : Mains.SamosaFried];
        await Game.Fly(half);
    }
}
