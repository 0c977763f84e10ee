namespace Pipkin.Games.Meals.Sushi;

/// <summary>A ring with a fan: onion, chili, carrot and cucumber fly up in it, and each wave cuts them smaller. The panda wants a slice of each, too.</summary>
sealed class Cutting(SushiGame game) : Panel<SushiGame>(game)
{
    static readonly Vector2[] bowlsAt = [new(-790, -120), new(-600, -355), new(790, -120), new(545, -355)];
    static readonly Vector2 air = new(-65, 165);
    // One sees a wind by what flies in it.
    static readonly Spray petals = Sprays.Steam with { Pictures = [Pictures.Petal], Width = (34, 46), Speed = (200, 420), Spin = 240, Opacity = 1 };

    protected override async Task Steps()
    {
        _ = new Image(this, Pictures.Ring, air.X, -275, 1120, order: -1) { LetsPressesThrough = true };
        var fan = new Item(this, Pictures.Fan, air.X, -280, 540) { Turn = 180, Scale = new(1, 0.7f) };     // it lies there
        var wind = new Particles(this, petals, air.X, -150, order: 2);
        (Filling Kind, Vessel Bowl, Food Food)[] vegetables = [.. Filling.All.Zip(bowlsAt, (kind, place) =>
        {
            var bowl = new Vessel(this, kind.Ware, place.X, place.Y, 290);
            return (kind, bowl, new Food(bowl.Inside, kind.Vegetable.Whole, 0, 60, kind.Vegetable.Width) { Looks = kind.Vegetable.Looks });
        })];
        var bowls = vegetables.Select(static vegetable => vegetable.Bowl).ToArray();
        ComeLater([fan, .. bowls]);
        Stand(pipkin: -430, guest: 300);
        Alongside(Enter(bowls));
        await fan.Enter();
        wind.Flows = true;
        fan.WhenTouched = () => wind.Burst(1);       // a puff
        var beside = new List<Task>();
        for (var left = vegetables.ToList(); left.Count > 0;)
        {
            var food = await OneOf(left.Select(static vegetable => vegetable.Food), left[0].Food).DroppedOn(fan).Saying(left[0].Kind.Name);
            var taken = left.Find(vegetable => vegetable.Food == food);
            if (taken != left[0]) Game.Speaker.Say(taken.Kind.Name);
            left.Remove(taken);
            food.PutOn(this);
            food.IsOnTop = true;
            food.ScaleTo(1.6f, 0.35f);
            food.JumpTo(air, 60, 0.35f);
            Alongside(Hover(food));
            var blown = Task.CompletedTask;
            for (var gust = 1; gust <= food.Looks.Length; gust++)
            {
                // A wave or a tap, and it is one cut.
                await Any(fan.RubbedOn(fan, 160), OneOf<Thing>([fan, food]).Pressed().TakesBack()).Saying(Voices.CutIt).Quietly(gust > 1 || left.Count < 3).ShownAtOnce();
                blown = Blow(food, gust, blown);
            }
            await blown;
            await food.DroppedOn(taken.Bowl).Saying(Voices.PutItIn);
            beside.Add(Sail(food, taken.Bowl, taken.Kind.Slice));
        }
        wind.Flows = false;
        fan.Leave();
        await Next();
        await Task.WhenAll(beside);                  // nobody is left with his mouth full

        // Who fans faster than that is not forgotten.
        async Task Blow(Food food, int gust, Task before)
        {
            await before;
            Play(Effects.WhooshOut, speed: 0.8f + 0.2f * gust);
            fan.Wobble(9 * gust, 0.4f);
            wind.Burst(3 * gust);
            Alongside(food.Become(food.Looks[gust - 1], 0.15f));
            if (gust == food.Looks.Length)
            {
                Game.Pipkin.Dodge(-90);
                Game.Guest.Dodge(90);
            }
            await food.JumpTo(air, 50 * gust, 0.2f + 0.04f * gust, turn: 360 * gust);
        }
    }

    /// <summary>As long as it is in the air.</summary>
    async Task Hover(Food food)
    {
        while (food.Parent == this) await food.Hop(18, 1);
    }

    async Task Sail(Food slices, Vessel bowl, Picture slice)
    {
        slices.ScaleTo(1, 0.25f);
        await slices.JumpTo(ToLocal(bowl.ToScene(0, 130)), 120, 0.25f, turn: slices.Turn + 360);
        await bowl.Catches(slices);
        Cheer(bowl);
        await Game.PandaRoll.Collect(slice, bowl.Place);
    }
}
