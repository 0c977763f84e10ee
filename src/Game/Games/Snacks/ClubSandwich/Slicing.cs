namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// Ice along the roof is a harp that cuts: whatever the child draws along it rings, and comes apart piece by piece. A snowman below has been waiting for just that: now he gets
/// earmuffs, a medal, a belt and a necklace. And the penguin has another summit to practise on.
/// </summary>
sealed class Slicing(ClubSandwichGame game) : Panel<ClubSandwichGame>(game)
{
    const float Stroke = 330, Foot = -433, Middle = 237;        // where the snowman stands, and how high above that his middle is
    const float Large = 1.25f;                       // he stretches for it, nearly up to the roof
    static readonly (Cuttable Kind, Garment Garment, Vector2 Place)[] kinds =
    [
        (Cuttable.Onion, Garment.Earmuffs, new(-815, -325)), (Cuttable.Tomato, Garment.Medal, new(-530, -365)),
        (Cuttable.Cucumber, Garment.Belt, new(535, -390)), (Cuttable.Chili, Garment.Necklace, new(815, -300)),
    ];

    /// <summary>There is more roof than table.</summary>
    protected internal override View View => new(-200, new(1.5f), 0.95f);

    protected override async Task Steps()
    {
        var harp = new Harp(this);
        var snowman = new Snowman(this, 0, Foot + Middle * Large) { Scale = new(Large) };
        Food[] foods = [.. kinds.Select(kind => new Food(this, kind.Kind.Whole, kind.Place.X, kind.Place.Y, 1.3f * kind.Kind.Width) { Looks = kind.Kind.Looks })];
        ComeLater([snowman, .. foods]);
        Stand(pipkin: -765, guest: 765);
        Alongside(Game.Guest.Enter());               // it is he who pulls the rope
        Alongside(snowman.Enter());
        await Enter(foods);
        Allow(harp.Pressed().TakesBack(), () => harp.Pluck(Scene.Loop.Pointer.Place));
        for (var left = foods.ToList(); left.Count > 0;)
        {
            var food = await OneOf(left).DroppedOn(harp).Saying(Voices.CutIt).Quietly(left.Count < foods.Length);
            var i = Array.IndexOf(foods, food);
            var sill = new Vector2(i % 2 == 0 ? -440 : 440, 175);      // beside him
            food.PutOn(this);
            food.ScaleTo(1.5f, 0.25f);
            Alongside(food.JumpTo(sill, 60, 0.25f).Yields());
            CutOff(food);                            // the ice is as sharp as that
            while (food.Part < 1)
            {
                await Any(food.RubbedOn(harp, Stroke, _ => harp.Ring(food.Place)), food.Pressed().TakesBack(), harp.Pressed().TakesBack())
                    .Saying(Voices.CutIt).Quietly(left.Count < foods.Length);
                CutOff(food);
            }
            Alongside(food.MoveTo(sill, 0.15f).Yields());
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

        void CutOff(Food food)
        {
            harp.Ring(food.Place);
            food.TakeNextLook();
            food.Squash(0.1f, 0.3f);
            Play(Effects.Slice);
            Game.Celebration.Burst(food.Place, 5);
        }
    }
}
