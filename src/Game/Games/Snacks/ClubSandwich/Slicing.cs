namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// Ice in the window is a harp that cuts: whatever the child draws along it rings, and comes apart. Its bowl is held under it. And the penguin has another
/// summit to practise on.
/// </summary>
sealed class Slicing(ClubSandwichGame game) : Panel<ClubSandwichGame>(game)
{
    const float Strokes = 900;
    static readonly Cuttable[] kinds = [Cuttable.Onion, Cuttable.Tomato, Cuttable.Cucumber, Cuttable.Chili];
    static readonly Vector2[] places = [new(-735, -185), new(-430, -330), new(430, -330), new(735, -185)];     // as on two slopes
    static readonly Ware woolly = Ware.Small(Palette.Steel, Pictures.WoollyBowlFront);

    protected override async Task Steps()
    {
        var harp = new Harp(this);
        Vessel[] bowls = [.. kinds.Select((_, i) => new Vessel(this, woolly, places[i].X, places[i].Y, 350))];
        Food[] foods = [.. kinds.Zip(bowls, static (kind, bowl) => kind.LieIn(bowl))];
        ComeLater(bowls);
        Stand(pipkin: -460, guest: 460);
        await Game.Guest.Enter();                    // it is he who pulls the rope
        await Enter(bowls);
        Allow(harp.Pressed().TakesBack(), () => harp.Pluck(Scene.Loop.Pointer.Place));
        var climb = Task.CompletedTask;
        for (var left = foods.ToList(); left.Count > 0;)
        {
            var food = await OneOf(left).DroppedOn(harp).Saying(Voices.CutIt).Quietly(left.Count < foods.Length);
            var i = Array.IndexOf(foods, food);
            var sill = new Vector2(110 * (i - 1.5f), 185);
            food.PutOn(this);
            Alongside(food.JumpTo(sill, 60, 0.3f).Yields());
            await Any(food.RubbedOn(harp, Strokes, part => Cut(food, part)), food.Pressed().TakesBack()).Saying(Voices.CutIt);
            if (food.Part < 1) await Slide(food, sill);
            left.Remove(food);
            await bowls[i].DroppedOn(food, harp).Saying(Voices.PutItIn).Quietly(left.Count < foods.Length - 1);
            climb = Catch(food, bowls[i], climb);
        }
        await climb;
        await Game.PlantFlag(Game.Pipkin, ClubSandwichGame.HatTop);  // higher still, white, steep, and full of snow
        Game.Pipkin.Glance(Game.Pipkin.ToScene(ClubSandwichGame.HatTop), 3);
        Game.Pipkin.OpenMouth(1.2f);
        Game.Guest.Cheer();
        await Next();

        // It was only tapped, and plays the whole scale by itself.
        async Task Slide(Food food, Vector2 sill)
        {
            foreach (var (i, place) in harp.Tips.Index())
            {
                await food.MoveToPlace(place, 0.1f, ease: Ease.Linear);
                Cut(food, (i + 1f) / harp.Tips.Length);
            }
            food.MoveTo(sill);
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
    }

    /// <summary>The bowl waits below, the slices let go of the ice, and the penguin's flag stands on one heap after the other.</summary>
    async Task Catch(Food slices, Vessel bowl, Task before)
    {
        const float below = 230;
        slices.NameAloud();
        await bowl.MoveToPlace(slices.Place - new Vector2(0, below), 0.2f);
        await bowl.Catches(slices);
        Cheer(bowl);
        await bowl.GoHome();
        await before;
        await Game.PlantFlag(bowl.Inside, bowl.Middle + new Vector2(0, 105));
        Alongside(Game.Guest.Jump());
    }
}
