namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The filling goes into the pie. Dough unrolls over it like ribbon, wherever the child leads it.</summary>
sealed class Latticing : Panel
{
    readonly Pie Pie;
    readonly Vessel Bowl;
    readonly Image Filling;
    readonly Food Sheet;
    readonly Tool Knife;

    public Latticing(ApplePieGame game) : base(game)
    {
        Pie = game.Pie;
        Bowl = new(this, Ware.BowlTeal, 640, -250, 460);
        Filling = new(Pie.Round, Mains.PieFilled, width: Pie.Wide, order: 1) { IsVisible = false, LetsPressesThrough = true };
        Sheet = new(this, Mains.PastrySheet, -640, -300, 400) { Looks = [Mains.PastrySheetCut1, Mains.PastrySheetCut3, Mains.PastrySheetCut5], Scale = new(1, 0.5f) };
        Knife = new(this, Craft.Cutting, -420, -110);
        Wait(Bowl, Sheet, Knife);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -170));
        Alongside(Game.Guest.SlideTo(x: 560));
        Pie.PutOn(this, 0, -280);
        await Fill();
        await Sheet.Enter();
        await Knife.Enter();
        await Knife.WorkOn(Sheet);
        await Knife.Leave();
        Alongside(Sheet.Leave());
        Alongside(Pie.ScaleTo(1.4f));
        await Pie.MoveTo(0, -230);
        await Weave();
        await Pie.Become(Mains.PieLattice, 0.3f);
        foreach (var strip in Pie.Round.Children.OfType<Image>().Where(part => part != Pie.Food).ToArray()) strip.Remove();
        Cheer(Pie);
        await Next();
    }

    async Task Fill()
    {
        foreach (var x in new[] { -90, 0, 90 }) Bowl.Holds(Sweets.AppleChopped, 130, new(x, 10)).Stand();
        await Bowl.Enter();
        await Bowl.DroppedOn(Pie).Saying(Voices.PourItIn);
        Filling.Picture = Pie.Look(Mains.PieFilled, Pie.Colour);
        await Bowl.TipOnto(Filling, Sweets.AppleChopped);
        await Bowl.Leave();
        Cheer(Pie);
    }

    /// <summary>Three strips down, three across, each along its dotted line.</summary>
    async Task Weave()
    {
        const float reach = 0.34f * Pie.Wide, apart = 0.2f * Pie.Wide;
        for (var i = 0; i < 6; i++)
        {
            var (side, isAcross) = (apart * (i % 3 - 1), i >= 3);
            var length = MathF.Sqrt(reach * reach - side * side);
            var strip = new Thing(Pie.Round, isAcross ? 0 : side, isAcross ? -side : 0, order: 2) { Turn = isAcross ? 90 : 0 };
            await Lay(strip, length, isFirst: i == 0);
        }
    }

    async Task Lay(Thing strip, float length, bool isFirst)
    {
        var guide = new Image(strip, Vegetables.CutGuide, width: 18, order: 2) { LetsPressesThrough = true };
        guide.Scale = new(1, 2 * length / guide.Height);
        var dough = new Image(strip, Pictures.Strip, width: 64) { Fill = 0, FillFrom = FillFrom.Top };
        dough.Scale = new(1, 2 * length / dough.Height);
        var roll = new Image(strip, Pictures.Roll, 0, length, 92, order: 3);
        Vector2[] line = [.. Enumerable.Range(0, 9).Select(i => Pie.ToLocal(strip.ToScene(0, length * (1 - i / 4f))))];
        await Pie.Traced(Pie, line, filling: part =>
        {
            dough.Fill = part;
            roll.Position = new(0, length * (1 - 2 * part));
            roll.Scale = new(1 - 0.4f * part);
        }).Saying(Voices.Dough).Quietly(!isFirst);
        Game.Play(Effects.ButterPlop);
        guide.Remove();
        roll.Remove();
        Game.Celebration.Burst(strip.ToScene(0, -length), 6);
    }
}
