namespace Pipkin.Games.Meals.Sushi;

/// <summary>Rice and four fillings on seaweed. Then the child rolls the mat, and somebody rolls with it.</summary>
sealed class Rolling : Panel<SushiGame>
{
    readonly Mat Mat;
    readonly Vessel Rice;
    readonly Content Heap;
    readonly Spoon Spoon;
    readonly (Filling Kind, Vessel Bowl, Image Row)[] Fillings;

    public Rolling(SushiGame game) : base(game)
    {
        Mat = new(this, -120, -265);
        Rice = new(this, Ware.BowlRed, 620, -290, 440);
        Heap = Rice.Holds(Pantry.RiceHeapCooked, 0.95f);
        Spoon = Spoonfuls.SpoonOn(this, 440, -95);
        Fillings = [.. Filling.All.Select((kind, i) =>
        {
            var bowl = new Vessel(this, kind.Ware, 640, -290, 360);
            bowl.Holds(kind.Vegetable.Heap, 0.9f).Stand();
            return (kind, bowl, new Image(Mat.Laid, kind.Row, 0, 55 - 42 * i, 500, order: 2 + i) { IsVisible = false });
        })];
        foreach (var (_, bowl, _) in Fillings) ComeLater(bowl);
        ComeLater(Mat, Rice, Spoon);
    }

    protected override async Task Steps()
    {
        Heap.Stand();
        Stand(pipkin: -560, guest: 270);
        await Enter(Mat, Rice, Spoon);
        for (var spoonful = 1; spoonful <= Spoonfuls.All; spoonful++)
        {
            await Spoon.Scoop(spoonful, Rice, Heap);
            await Spoon.EmptiedOn([Mat], _ => Mat.Seaweed.Become(Mat.Seaweed.Looks[spoonful - 1], 0.6f), Voices.SpreadIt);
        }
        Cheer(Mat);
        Alongside(Leave(Rice, Spoon));
        foreach (var (kind, bowl, row) in Fillings)
        {
            await bowl.Enter();
            await bowl.DroppedOn(Mat).Saying(kind.Name);
            Alongside(Spread(kind, bowl, row));
        }
        await Mat.Done();
        await Roll(0, 0.5f);
        await Roll(0.5f, 1);
        await Game.PandaRoll.RollUp();
        await Mat.Open();
        Cheer(Mat);
        Game.Guest.Cheer(3);
        await Next(withCamera: true);
    }

    /// <summary>The next bowl comes meanwhile.</summary>
    async Task Spread(Filling kind, Vessel bowl, Image row)
    {
        await bowl.TipOnto(row, kind.Slice);
        await bowl.Leave();
    }

    /// <summary>Who only taps gets on, too.</summary>
    async Task Roll(float from, float to) => await Mat.HeldFor(0.9f, filling: part => Game.PandaRoll.Goal = Mat.Goal = float.Lerp(from, to, part), round: new(0, 70))
        .Saying(Voices.RollIt).Quietly(from > 0);
}
