namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Ice in the window is a harp that cuts: whatever the child draws along it rings, and comes apart. And the penguin has another summit to practise on.</summary>
sealed class Slicing : Panel
{
    const float Strokes = 1300;
    static readonly Vector2 sill = new(0, 185);
    static readonly Cuttable[] kinds = [Cuttable.Tomato, Cuttable.Chili, Cuttable.Onion, Cuttable.Cucumber];
    static readonly Ware woolly = Ware.Small(Palette.Steel, Pictures.WoollyBowlFront);
    readonly Harp harp;
    readonly Vessel[] bowls;
    readonly Food[] foods;
    readonly Practice practice;

    public Slicing(ClubSandwichGame game) : base(game)
    {
        (harp, practice) = (new(this), new(game, kinds.Length));
        bowls = [.. kinds.Select((_, i) => new Vessel(this, woolly, 340 * (i - 1.5f), -290, 290))];
        foods = [.. kinds.Zip(bowls, Lay)];
        ComeLater(bowls);
    }

    static Food Lay(Cuttable kind, Vessel bowl)
    {
        var foot = kind.Whole.DrawnAround(kind.Width).Bottom;        // it lies behind the front rim, and what is flat looks out, too
        return new(bowl.Inside, kind.Whole, 0, 0.65f * foot + 8, kind.Width) { Looks = kind.Looks };
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 480);
        await Game.Guest.Enter();                    // it is he who pulls the rope
        await Enter(bowls);
        Allow(harp.Pressed().TakesBack(), () => harp.Ring(Scene.Loop.Pointer.Place));
        var falling = new List<Task>();
        for (var left = foods.ToList(); left.Count > 0;)
        {
            var food = (Food)await Any([.. left.Select(food => food.RubbedOn(harp, Strokes, part => Cut(food, part))), OneOf<Thing>(left).Pressed().TakesBack()])
                .Saying(Voices.CutIt).Quietly(falling.Count > 0);
            if (food.Part < 1) await Glide(food);
            if (food.Part < 1) continue;
            left.Remove(food);
            var i = Array.IndexOf(foods, food);
            food.Home = (this, sill);                // who lets go finds it in the snow
            await food.DroppedOn(bowls[i]).Saying(Voices.PutItIn).Quietly(falling.Count > 0);
            falling.Add(PutBack(food, bowls[i]));
        }
        await Task.WhenAll(falling);
        await Next();
    }

    void Cut(Food food, float part)
    {
        harp.Ring(food.Place);
        var cuts = MathF.Floor(part * food.Looks.Length + 0.01f) / food.Looks.Length;
        if (cuts <= food.Part) return;
        food.Part = cuts;
        food.Squash(0.1f, 0.3f);
        Play(Effects.Slice);
        Game.Celebration.Burst(food.Place, 5);
    }

    /// <summary>Who only taps it sends it along the ice once, for one cut, and it waits in the snow.</summary>
    async Task Glide(Food food)
    {
        food.PutOn(this);
        foreach (var x in (int[])[-200, -70, 70, 200])
        {
            await food.MoveToPlace(harp.Place + new Vector2(x, 0), 0.1f);
            harp.Ring(food.Place);
        }
        Cut(food, food.Part + 1f / food.Looks.Length);
        await food.MoveTo(sill, 0.15f);
    }

    /// <summary>What is cut takes off like a ski jumper, and the penguin climbs the heap.</summary>
    async Task PutBack(Food slices, Vessel bowl)
    {
        slices.NameAloud();
        slices.Hop(120, 0.35f);
        slices.TurnTo(slices.Turn - 360, 0.35f);
        await bowl.Catches(slices);
        Cheer(bowl);
        await practice.Climb(bowl);
    }
}
