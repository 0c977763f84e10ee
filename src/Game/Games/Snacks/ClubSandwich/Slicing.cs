namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// Ice in the window is a harp that cuts: whatever the child draws along it rings, and comes apart. A snowman below has been waiting for just that: now he gets
/// glasses, a nose, buttons and a smile. And the penguin has another summit to practise on.
/// </summary>
sealed class Slicing(ClubSandwichGame game) : Panel<ClubSandwichGame>(game)
{
    const float Strokes = 900;
    static readonly (Cuttable Kind, Garment Garment, Vector2 Place)[] kinds =
    [
        (Cuttable.Onion, Garment.Glasses, new(-740, -190)), (Cuttable.Tomato, Garment.Nose, new(-450, -320)),
        (Cuttable.Cucumber, Garment.Buttons, new(480, -320)), (Cuttable.Chili, Garment.Smile, new(770, -190)),
    ];

    /// <summary>Near enough for two noses at the window.</summary>
    protected internal override View View => new(-200, new(1.5f), 1.4f);

    protected override async Task Steps()
    {
        var harp = new Harp(this);
        var snowman = new Snowman(this, 0, -160) { Scale = new(1.15f) };
        Food[] foods = [.. kinds.Select(kind => new Food(this, kind.Kind.Whole, kind.Place.X, kind.Place.Y, 1.3f * kind.Kind.Width) { Looks = kind.Kind.Looks })];
        ComeLater([snowman, .. foods]);
        Stand(pipkin: -620, guest: 620);
        await Game.Guest.Enter();                    // it is he who pulls the rope
        await snowman.Enter();
        await Enter(foods);
        Allow(harp.Pressed().TakesBack(), () => harp.Pluck(Scene.Loop.Pointer.Place));
        for (var left = foods.ToList(); left.Count > 0;)
        {
            var food = await Any(OneOf(left).RubbedOn(harp, Strokes, Cut), OneOf(left).LetGoOn(harp).TakesBack(), OneOf(left).Pressed().TakesBack())
                .Saying(Voices.CutIt).Quietly(left.Count < foods.Length);
            var i = Array.IndexOf(foods, food);
            if (food.Part < 1) await Slide(food, new(110 * (i - 1.5f), 185));
            left.Remove(food);
            food.NameAloud();
            await food.DroppedOn(snowman).Saying(Voices.DecorateIt).Quietly(left.Count < foods.Length - 1);
            food.IsVisible = false;
            Alongside(snowman.Wear(kinds[i].Garment, food.Place));
            Cheer(snowman);
            Alongside(Game.Guest.Jump());
        }
        await Game.PlantFlag(snowman, new(60, 290));
        await Game.PlantFlag(Game.Pipkin, ClubSandwichGame.HatTop);  // higher still, white, steep, and full of snow
        Game.Pipkin.Glance(Game.Pipkin.ToScene(ClubSandwichGame.HatTop), 3);
        Game.Pipkin.OpenMouth(1.2f);
        Game.Guest.Cheer();
        await Next();

        // It was only tapped, or let go there, and plays the whole scale by itself.
        async Task Slide(Food food, Vector2 sill)
        {
            food.PutOn(this);
            foreach (var (i, place) in harp.Tips.Index())
            {
                await food.MoveToPlace(place, 0.1f, ease: Ease.Linear);
                CutOff(food, (i + 1f) / harp.Tips.Length);
            }
            food.MoveTo(sill);
        }

        void Cut(float part)
        {
            if (Game.Loop.Pointer.Held is Food food) CutOff(food, part);
        }

        void CutOff(Food food, float part)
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
}
