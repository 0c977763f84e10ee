namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The filling goes into the pie. Dough unrolls over it like ribbon, wherever the child leads it.</summary>
sealed class Latticing(ApplePieGame game) : Panel<ApplePieGame>(game, Pictures.Compartment)
{
    // Each strip, by how many degrees it is turned and how far it lies from the middle: first those that lean to the left.
    const float Apart = 0.2f * Pie.Wide, Flat = 0.5f;
    static readonly (float Turn, float Aside)[] strips = [(45, -Apart), (45, 0), (45, Apart), (-45, -Apart), (-45, 0), (-45, Apart)];

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var above = new Vector2(1, 1.55f);           // all of it lies flat
        var pie = Game.Pie;
        var board = new Item(this, Pictures.Sledge, -430, -160, 820) { Scale = above };
        var plate = new Item(this, Vessels.PlateCoral, 60, -340, 340);
        var dough = new Food(plate, Mains.DoughBall, 0, 45, 430) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.PastrySheet], Scale = new(0.75f, 0.75f * Flat) };
        var (pin, knife) = (new Tool(this, Craft.Rolling, -450, -180), new Tool(this, Craft.Cutting, -180, -180));
        ComeLater(plate, board, pin, knife);
        Stand(pipkin: -170, guest: 560);
        pie.PutOn(this, -160, -125);
        pie.Scale = 1.3f * above;
        pie.Tin.Depth = 0.86f;
        await Fill(pie);
        pie.ScaleTo(1.05f * above);
        pie.SlideTo(x: 590);
        await Enter(board, plate);
        await dough.DroppedOn(board).Saying(Voices.Dough);
        await dough.JumpOnto(board, 0, 30, flat: Flat);
        plate.Leave();
        await pin.Enter();
        Alongside(new Worm(pin, 0, 20).LookOut());                   // he rides on it
        await Roll(pin, dough);
        pin.Leave();
        await knife.Enter();
        dough.Looks = [Mains.PastrySheetCut1, Mains.PastrySheetCut3, Mains.PastrySheetCut5];
        dough.Picture = Mains.PastrySheet;
        await knife.WorkOn(dough);
        Leave(knife, board);
        pie.ScaleTo(1.35f * above);
        await pie.MoveTo(0, -125);
        foreach (var (turn, aside) in strips) await Lay(pie, turn, aside);
        await pie.Become(Pictures.Lattice, 0.3f);
        foreach (var part in pie.Round.Children.Where(part => part != pie.Food).ToArray()) part.Remove();
        await Next(pie);
    }

    /// <summary>Pulled back and let go, it shoots over the dough and comes back: whee!</summary>
    async Task Roll(Tool pin, Food dough)
    {
        const float seconds = 0.25f;
        var home = pin.Position;
        dough.Spreads = true;
        for (var ride = 1; ride <= dough.Looks.Length; ride++)
        {
            await Any(pin.Flung(new(0, -130)), pin.RubbedOn(pin, 500).TakesBack()).Saying(Voices.RollIt).Quietly(ride > 1);
            Play(Effects.Whee, speed: 0.9f + 0.1f * ride);
            await pin.MoveTo(home + new Vector2(0, 190), seconds);
            dough.Part = (float)ride / dough.Looks.Length;
            Game.Celebration.Burst(dough.Place, 8);
            await pin.MoveTo(home, seconds);
        }
    }

    async Task Fill(Pie pie)
    {
        var bowl = new Vessel(this, ApplePieGame.Hat, 690, -240, 460) { IsVisible = false };
        bowl.Fill(Palette.Honey).Stand();
        foreach (var x in new[] { -90, 0, 90 }) bowl.Piece(Pictures.GoldenApple, 150, new(x, 10)).Stand();
        await bowl.Enter();
        await bowl.DroppedOn(pie).Saying(Voices.PourItIn);
        var filling = new Image(pie.Round, Pie.Look(Mains.PieFilled, pie.Colour), width: Pie.Wide, order: 1) { IsVisible = false, LetsPressesThrough = true };
        await bowl.TipOnto(filling, Pictures.GoldenApple);
        bowl.Leave();
        await pie.Done();
        Cheer(pie);
    }

    /// <summary>One strip, along its dotted line.</summary>
    async Task Lay(Pie pie, float turn, float aside)
    {
        const float reach = 0.34f * Pie.Wide;
        var length = MathF.Sqrt(reach * reach - aside * aside);
        var middle = Vector2.Transform(new(aside, 0), Matrix3x2.CreateRotation(float.DegreesToRadians(turn)));
        var strip = new Thing(pie.Round, middle.X, middle.Y, order: 2) { Turn = turn };
        var (place, dough) = (Ribbon(strip, length), Ribbon(strip, length));
        (place.Opacity, dough.Fill) = (0.5f, 0);
        var guide = new Image(place, Vegetables.CutGuide, width: 70, order: 1);
        guide.Scale = new(1, 0.9f * place.Height / guide.Height);
        var roll = new Image(strip, Pictures.Roll, 0, length, 110, order: 3);
        Vector2[] line = [.. Enumerable.Range(0, 9).Select(i => pie.ToLocal(strip.ToScene(0, length * (1 - i / 4f))))];
        await pie.Traced(pie, line, filling: part =>
        {
            dough.Fill = part;
            roll.Position = new(0, length * (1 - 2 * part));
            roll.Scale = new(1 - 0.4f * part);
        }).Saying(Voices.Dough).Quietly(aside > -Apart);
        Play(Effects.ButterPlop);
        place.Remove();
        roll.Remove();
        Game.Celebration.Burst(strip.ToScene(0, -length), 6);
    }

    static Image Ribbon(Thing strip, float length)
    {
        var ribbon = new Image(strip, Pictures.Strip, width: 64) { FillFrom = FillFrom.Top };
        ribbon.Scale = new(1, 2 * length / ribbon.Height);
        return ribbon;
    }
}
