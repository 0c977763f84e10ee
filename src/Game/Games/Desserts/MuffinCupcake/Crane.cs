namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>
/// The batter hangs over the train, in a tender with a hole in its floor, and a friend bathes in it. Each cup that the child touches calls it; led along, it fills one
/// after the other.
/// </summary>
sealed class Crane : Thing
{
    const float Ready = -330, Sight = 430, Away = 900, High = 175, Deep = 205, Above = 198, Near = Train.Close * Wagon.Wide / 2;
    readonly List<Wagon> empty, called = [];
    readonly Queue<Wagon> passed = [];
    readonly Vessel tender;
    readonly Character bather;
    readonly Thing floor;                            // on which he stands
    int poured;
    float x = Ready, y = Away, height = Away;        // where it hangs, and where it shall

    public Crane(Panel panel, IEnumerable<Wagon> wagons, Character bather) : base(panel)
    {
        this.bather = bather;
        empty = [.. wagons];
        tender = new(panel, MuffinCupcakeGame.Tender, x, y, 340, order: 4);
        tender.Fill(Vessels.BowlFillBatter).StandAt(1);
        floor = new(tender.Inside, order: Layers.Above);
        new Rope(tender, Palette.Iron).Hold(tender);
    }

    /// <summary>Comes, and goes when all have got their batter.</summary>
    public async Task Fill(Func<Wagon, Task> then)
    {
        List<Task> pours = [];
        var bare = empty.Except(called);
        height = High;
        Alongside(bather.GetOn(floor, new(0, Deep), 0.62f, order: 0));
        using (Allow(OneOf(bare).Played().Saying(Voices.FillIt), called.Add))
        using (Allow(OneOf(new[] { tender }.Where(_ => bare.Any())).DroppedOn(OneOf(bare)).TakesBack(), given => called.Add(given.Target)))
            for (var cups = empty.Count; cups > 0; cups--)
            {
                await Until(() => passed.Count > 0);
                pours.Add(Pour(passed.Dequeue()));
            }
        await Task.WhenAll(pours);
        height = Away;

        async Task Pour(Wagon wagon)
        {
            tender.GiveSpoonful();
            floor.MoveTo(0, -9 * ++poured, 0.3f, ease: Ease.Back);       // there is less and less of it, and he pushes more and more through the hole
            Play(Effects.PourThick);
            var drop = new Image(wagon, Pictures.Dollop, 0, Above, 60 + 23 * poured, order: 50) { Scale = new(0.4f), LetsPressesThrough = true };
            drop.ScaleTo(1, 0.15f);
            await drop.MoveTo(0, 70, 0.3f, ease: Ease.In);
            Play(Effects.ButterPlop);
            Alongside(drop.ScaleTo(new Vector2(1.3f, 0.1f), 0.15f).AndGone());
            await then(wagon);
        }
    }

    // It can't leave its cable, wherever the finger goes.
    protected override void Advance(float seconds)
    {
        var (before, isLed) = (x, Scene.Loop.Pointer is { IsTap: false, Held: var held } && held == tender);
        x = isLed ? tender.Position.X : float.Lerp(x, called.Find(IsNear) is { } next ? next.Place.X : Ready, Ease.Follow(16 * seconds));
        y = float.Lerp(y, height, Ease.Follow(10 * seconds));
        tender.Position = new(x, y);
        foreach (var wagon in empty.Where(IsMeant).ToArray())
        {
            empty.Remove(wagon);
            called.Remove(wagon);
            passed.Enqueue(wagon);
        }

        // The others have to roll up first.
        static bool IsNear(Wagon wagon) => MathF.Abs(wagon.Place.X) < Sight;

        bool IsMeant(Wagon wagon) =>
            (isLed || called.Contains(wagon) && IsNear(wagon)) && wagon.Place.X > MathF.Min(before, x) - Near && wagon.Place.X < MathF.Max(before, x) + Near;
    }
}
