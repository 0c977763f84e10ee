namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chili, garlic, ginger, salt, spices and water become a marinade. The panda wants more chili.</summary>
sealed class Blending(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    static readonly Ingredient[] recipe = [Ingredient.Chili, Ingredient.Garlic, Ingredient.Ginger, Ingredient.Salt, Ingredient.Spices, Ingredient.Water];

    protected override async Task Steps()
    {
        var blender = new Blender(this, -260, -65);
        Portion[] portions = [.. recipe.Select(kind => new Portion(this, kind, blender.Jug, 480, -290))];
        portions[1].Gives = static garlic => garlic.Plunge(150, 0.45f);
        portions[2].Gives = static ginger => ginger.Somersault(170, 0.5f);
        portions[4].Gives = static spices => spices.Plunge(260, 0.6f, turns: 2, bounce: 600);
        var marinade = blender.Jug.Fill(BarbecueGame.Fiery);
        ComeLater([blender, .. portions]);
        var boast = Passing(new Boast(Game.Guest));
        Stand(pipkin: 130);
        Alongside(Game.Guest.Enter());
        await blender.Enter();
        await Portion.OneByOne([portions[0]], Add);
        Game.Speaker.Say(Voices.MorePlease);
        await Portion.OneByOne(portions[1..], count => Add(count + 1));
        boast.End();
        await blender.Closed();
        await blender.Blend(marinade);
        await blender.TurnedOff();
        await Next(blender);

        void Add(int count)
        {
            if (count < portions.Length) portions[count - 1].Placed.FloatOnTop();         // it is seen through the water
            boast.Smell(count);
        }
    }
}
