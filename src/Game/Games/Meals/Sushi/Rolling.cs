/*
 * Spreads three spoonfuls of rice on the seaweed, tips the fillings onto it one by one, and has
 * the child roll the mat in two holds. Everything laid down hangs under the mat's Laid, so the mat
 * can cover it and then hide it. The panda's PandaRoll gets the same goal as the mat, and both
 * follow it in their own Advance.
 */
namespace Pipkin.Games.Meals.Sushi;

/// <summary>Rice and four fillings on seaweed. Then the child rolls the mat, and somebody rolls with it.</summary>
sealed class Rolling(SushiGame game) : Panel<SushiGame>(game)
{
    /// <summary>
    /// The seaweed has one look for each spoonful, so a fourth would read past the end of Looks.
    /// </summary>
    const int Spoonfuls = 3;
    static readonly Picture full = Spoon.With(Pantry.RiceHeapCooked);

    protected internal override View View { get; } = new(185, new(1, 1.6f), 0.8f);

    protected override async Task Steps()
    {
        var mat = new Mat(this, -180, -120) { Scale = new(1.5f) };
        var rice = new Vessel(this, Ware.Bowl(Palette.Cream, Pictures.RiceTubFront), 720, -250, 440);
        var heap = rice.Heap(Pantry.RiceHeapCooked, 0.95f);
        var spoon = new Spoon(this, Vessels.TableSpoon, full, 720, 60, 120) { From = rice, Sound = Effects.ButterPlop };
        (Filling Kind, Vessel Bowl, Image Row)[] fillings = [.. Filling.All.Select((kind, i) =>
        {
            var bowl = new Vessel(this, kind.Ware, 720, -250, 380);
            bowl.Heap(kind.Vegetable.Heap, 0.9f).Stand();
            // The rows lie at 55, 13, -29 and -71, each drawn over the one before. As children of
            // Laid they are hidden again by Open.
            return (kind, bowl, new Image(mat.Laid, kind.Row, 0, 55 - 42 * i, 500, order: 2 + i) { IsVisible = false });
        })];
        foreach (var (_, bowl, _) in fillings) ComeLater(bowl);
        ComeLater(mat, rice, spoon);
        heap.Stand();
        Stand(pipkin: -560, guest: 270);
        await Enter(mat, rice, spoon);
        for (var spoonful = 1; spoonful <= Spoonfuls; spoonful++)
        {
            Alongside(Scoop(spoonful));
            await spoon.EmptiedOn([mat], _ => mat.Seaweed.Become(mat.Seaweed.Looks[spoonful - 1], 0.6f), Voices.SpreadIt);
        }
        Cheer(mat);
        Leave(rice, spoon);
        foreach (var (i, (kind, bowl, row)) in fillings.Index())
        {
            await (i % 2 == 0 ? bowl.Enter() : Game.Guest.Right.Bring(bowl));        // the panda can't wait to see it rolled
            await bowl.DroppedOn(mat).Saying(kind.Name);
            Alongside(Spread(kind, bowl, row));
        }
        await mat.Done();
        await Roll(0, 0.5f);
        await Roll(0.5f, 1);
        // This waits until the panda is rolled up. The mat needs the same 1.2 seconds for a full
        // roll, so it has covered the fillings before Open puts the finished roll there.
        await Game.PandaRoll.RollUp();
        await mat.Open();
        Cheer(mat);
        Game.Guest.Cheer(3);
        await Next(withCamera: true);

        // So much less is left in there.
        async Task Scoop(int spoonful)
        {
            await Until(() => spoon.Picture == full);
            // The heap sinks to about 0.67, then 0.33, and fades with the last spoonful.
            Alongside(spoonful == Spoonfuls ? heap.FadeTo(0) : heap.Rise(0.3f, to: 1 - spoonful / (float)Spoonfuls));
        }

        // Who only taps gets on, too.
        async Task Roll(float from, float to) => await mat.HeldFor(0.9f, filling: part => Game.PandaRoll.Goal = mat.Goal = float.Lerp(from, to, part), round: new(0, 130))
            .Saying(Voices.RollIt).Quietly(from > 0);
    }

    /// <summary>The next bowl comes meanwhile.</summary>
    async Task Spread(Filling kind, Vessel bowl, Image row)
    {
        await bowl.TipOnto(row, kind.Slice);
        bowl.Leave();
    }
}
