namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The filling goes into the pie. Dough unrolls over it like ribbon, wherever the child leads it.</summary>
sealed class Latticing : Panel<ApplePieGame>
{
    // Each strip, by how many degrees it is turned and how far it lies from the middle: first those that lean to the left.
    const float Apart = 0.2f * Pie.Wide, Flat = 0.5f;
    static readonly (float Turn, float Aside)[] strips = [(45, -Apart), (45, 0), (45, Apart), (-45, -Apart), (-45, 0), (-45, Apart)];
    readonly Pie Pie;
    readonly Vessel Bowl;
    readonly Image Filling;
    readonly Item Plate, Board;
    readonly Food Dough;
    readonly Tool Pin, Knife;

    public Latticing(ApplePieGame game) : base(game)
    {
        Pie = game.Pie;
        Bowl = new(this, Ware.BowlTeal, 640, -250, 460);
        Filling = new(Pie.Round, Mains.PieFilled, width: Pie.Wide, order: 1) { IsVisible = false, LetsPressesThrough = true };
        Board = new(this, Vessels.CuttingBoard, -450, -285, 680);
        Plate = new(this, Vessels.PlateCoral, 60, -340, 340);
        Dough = new(Plate, Mains.DoughBall, 0, 45, 430) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.PastrySheet], Scale = new(0.75f, 0.75f * Flat) };
        Pin = new(this, Craft.Rolling, -450, -110);
        Knife = new(this, Craft.Cutting, -180, -110);
        ComeLater(Bowl, Plate, Board, Pin, Knife);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -170, guest: 560);
        Pie.PutOn(this, 0, -280);
        await Fill();
        Pie.SlideTo(x: 590);
        await Enter(Board, Plate);
        await Dough.DroppedOn(Board).Saying(Voices.Dough);
        await Dough.JumpOnto(Board, 0, 30, flat: Flat);
        Plate.Leave();
        await Pin.Enter();
        await Pin.WorkOn(Dough);
        Pin.Leave();
        await Knife.Enter();
        Dough.Looks = [Mains.PastrySheetCut1, Mains.PastrySheetCut3, Mains.PastrySheetCut5];
        Dough.Picture = Mains.PastrySheet;
        await Knife.WorkOn(Dough);
        Leave(Knife, Board);
        Pie.ScaleTo(1.4f);
        await Pie.MoveTo(0, -195);
        foreach (var (turn, aside) in strips) await Lay(turn, aside);
        await Pie.Become(Pictures.Lattice, 0.3f);
        foreach (var part in Pie.Round.Children.Where(part => part != Pie.Food).ToArray()) part.Remove();
        await Next(Pie);
    }

    async Task Fill()
    {
        Bowl.Holds(Palette.Honey).Stand();
        foreach (var x in new[] { -90, 0, 90 }) Bowl.Holds(Sweets.AppleChopped, 130, new(x, 10)).Stand();
        await Bowl.Enter();
        await Bowl.DroppedOn(Pie).Saying(Voices.PourItIn);
        Filling.Picture = Pie.Look(Mains.PieFilled, Pie.Colour);
        await Bowl.TipOnto(Filling, Sweets.AppleChopped);
        Bowl.Leave();
        await Pie.Done();
        Cheer(Pie);
    }

    /// <summary>One strip, along its dotted line.</summary>
    async Task Lay(float turn, float aside)
    {
        const float reach = 0.34f * Pie.Wide;
        var length = MathF.Sqrt(reach * reach - aside * aside);
        var middle = Vector2.Transform(new(aside, 0), Matrix3x2.CreateRotation(turn * (MathF.PI / 180)));
        var strip = new Thing(Pie.Round, middle.X, middle.Y, order: 2) { Turn = turn };
        var (place, dough) = (Ribbon(strip, length), Ribbon(strip, length));
        (place.Opacity, dough.Fill) = (0.5f, 0);
        var guide = new Image(place, Vegetables.CutGuide, width: 70, order: 1);
        guide.Scale = new(1, 0.9f * place.Height / guide.Height);
        var roll = new Image(strip, Pictures.Roll, 0, length, 110, order: 3);
        Vector2[] line = [.. Enumerable.Range(0, 9).Select(i => Pie.ToLocal(strip.ToScene(0, length * (1 - i / 4f))))];
        await Pie.Traced(Pie, line, filling: part =>
        {
            dough.Fill = part;
            roll.Position = new(0, length * (1 - 2 * part));
            roll.Scale = new(1 - 0.4f * part);
        }).Saying(Voices.Dough).Quietly(aside > -Apart);
        Game.Play(Effects.ButterPlop);
        place.Remove();
        roll.Remove();
        Game.Celebration.Burst(strip.ToScene(0, -length), 6);
        Alongside(Game.Wages.Wrap(strip.ToScene(0, -length)));
    }

    static Image Ribbon(Thing strip, float length)
    {
        var ribbon = new Image(strip, Pictures.Strip, width: 64) { FillFrom = FillFrom.Top };
        ribbon.Scale = new(1, 2 * length / ribbon.Height);
        return ribbon;
    }
}
