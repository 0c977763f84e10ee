namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>A drop of paint for each cup, and then its batter.</summary>
sealed class Loading(MuffinCupcakeGame game) : Panel<MuffinCupcakeGame>(game)
{
    static readonly Palette[] colours = [Palette.Red, Palette.Sky, Palette.Butter, Palette.Chocolate, Palette.Pink];
    // Of a face, where paint lands: the nose comes last.
    static readonly Vector2[] spots = [new(-104, -58), new(108, 74), new(100, -66), new(-112, 62), new(6, -128), new(0, -22)];

    readonly List<Image> blots = [];
    bool isIn;                                       // it has come, and rolls to whichever wagon is next
    Train Train => Game.Train;
    // Any may be painted again, but the machine child, the hint and whoever only taps begin with those that have none.
    IEnumerable<Wagon> Barest => Train.Wagons.OrderBy(static wagon => wagon.Drops);

    protected override async Task Steps()
    {
        var tanks = new Tray(this, [.. colours.Select(static colour => Pantry.ColourDropRed.Recoloured(Palette.Red, colour))], HighLine.Train(Pictures.TankWagon, colours.Length))
            { Goal = Game.Train };
        var crane = new Crane(this, Train.Wagons, Game.Pipkin);
        Stand(pipkin: -560);
        Train.PutOn(this, 0, 0);
        Train.Scale = new(Train.Close);
        Train.Position = new(Train.Showing(Train.Wagons[0]), 0);
        Train.Mount(Game.Guest);
        await Train.Enter();
        isIn = true;
        Train.Whistle();
        tanks.Open();
        Alongside(Spatter());
        using (Allow(OneOf(tanks.Choices).Pressed().TakesBack(), drop => Paint(drop, Barest.First())))
        using (Allow(OneOf(tanks.Choices).DroppedOn(OneOf(Barest)).Saying(Voices.ChooseOne).Quietly(), drop => Paint(drop.Item, drop.Target)))
            await Until(() => Train.Wagons.All(static wagon => wagon.IsPainted));
        Cheer(Train);
        tanks.Close();
        Alongside(Bathe());
        await crane.Fill(Fill);
        Game.Pipkin.ComeBack(Game, -560);
        Alongside(Game.Pipkin.PlumpIn(Effects.Boing));
        isIn = false;                                // and all of it once more
        Train.ScaleTo(Train.Near, 0.5f);
        Train.SlideTo(x: 0);
        Alongside(Settle());
        await Next();
        Train.PutOn(Game);

        Task Fill(Wagon wagon)
        {
            var filling = wagon.Cup.Fill();
            Train.Strain(wagon);
            Alongside(Puff(wagon));
            return filling;
        }

        // Each whistles one note higher, in its own colour, and louder.
        async Task Puff(Wagon wagon)
        {
            var number = Train.Wagons.Count(static wagon => wagon.Cup.IsFull);
            Game.PlayNote(Effects.Whistle, number, 0.5f);
            var colour = wagon.Cup.Colour == Palette.Chocolate ? Palette.White : wagon.Cup.Colour;         // nothing is burnt
            var puff = new Image(wagon, Pictures.Cloud.Recoloured(Palette.Pink, colour), 0, 130, 75 + 17 * number, order: 40) { Scale = new(0.2f), LetsPressesThrough = true };
            puff.ScaleTo(1, 0.4f, ease: Ease.Back);
            puff.MoveTo(0, 190 + 12 * number, 1.6f);
            await After(1.2f);
            await puff.FadeTo(0, 0.5f).AndGone();
        }

        async Task Settle()
        {
            await After(0.9f);
            Train.Settle();
            Train.Whistle();
            await Game.Overflow();
        }

        // Another drop lies ready in its tank at once.
        async Task Paint(TrayChoice drop, Wagon wagon)
        {
            tanks.Take(drop);
            wagon.Drops++;
            (await drop.FlyTo(wagon, default, 100, order: 5)).Remove();
            wagon.Paint(colours[drop.Index]);
        }
    }

    /// <summary>Each new colour splashes further: the stationmaster gets some of all of them.</summary>
    async Task Spatter()
    {
        List<Wagon> seen = [];
        while (seen.Count < spots.Length)
        {
            var fresh = Train.Wagons.Where(wagon => wagon.IsPainted && !seen.Contains(wagon));
            await Until(fresh.Any);
            var wagon = fresh.First();
            seen.Add(wagon);
            Alongside(Splash(wagon, seen.Count));
        }
    }

    async Task Splash(Wagon wagon, int number)
    {
        var master = Game.Pipkin;
        var from = master.ToLocal(wagon.Place);
        var blot = Passing(new Image(master, Pictures.Blot.Recoloured(Palette.Red, wagon.Cup.Colour), from.X, from.Y, 62 + 11 * number, order: 9)
            { Scale = new(0.4f), Turn = 70 * number, LetsPressesThrough = true });
        blots.Add(blot);
        blot.ScaleTo(1, 0.4f);
        await blot.JumpTo(spots[number - 1], 160, 0.4f);
        Game.PlayNote(Effects.ButterPlop, number);
        blot.Squash(0.3f);
        master.Squash(0.05f + 0.02f * number);
        if (number == spots.Length) master.Cheer();
    }

    /// <summary>In batter all of it comes off again.</summary>
    async Task Bathe()
    {
        await After(0.8f);
        foreach (var blot in blots) blot.FadeTo(0, 0.4f);
    }

    /// <summary>A drop that is led along the train colours every bare cup that it passes.</summary>
    protected override void Advance(float seconds)
    {
        if (isIn && (Train.Wagons.Find(static wagon => !wagon.IsPainted) ?? Train.Wagons.Find(static wagon => !wagon.Cup.IsFull)) is { } next)
            Train.Position = Train.Position with { X = float.Lerp(Train.Position.X, Train.Showing(next), Ease.Follow(7 * seconds)) };
        if (!IsVisible || Game.Loop.Pointer.Held is not TrayChoice drop) return;
        if (Train.Wagons.FirstOrDefault(wagon => !wagon.IsPainted && wagon.Covers(Game.Loop.Pointer.Held.Place)) is not { } bare) return;
        bare.Drops++;
        bare.Paint(colours[drop.Index]);
    }

    protected internal override void TidyUp()
    {
        Train.Settle();
        Train.Scale = Vector2.One;
        Game.Guest.ComeBack(Game, 0);
    }
}
