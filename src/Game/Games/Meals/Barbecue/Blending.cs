namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chili, garlic, ginger, salt, spices and water become a marinade. The panda wants more chili.</summary>
sealed class Blending : Panel
{
    readonly Blender Blender;
    readonly Portion Chili, Garlic, Ginger, Salt, Spices, Water;
    readonly Content Marinade;

    public Blending(BarbecueGame game) : base(game)
    {
        Blender = new(this, -260, -65);
        Chili = Bring(Ingredient.Chili);
        Garlic = Bring(Ingredient.Garlic);
        Ginger = Bring(Ingredient.Ginger);
        Salt = Bring(Ingredient.Salt);
        Spices = Bring(Ingredient.Spices);
        Water = Bring(Ingredient.Water);
        Marinade = Blender.Jug.Holds(BarbecueGame.Fiery);
        ComeLater(Blender, Chili, Garlic, Ginger, Salt, Spices, Water);
    }

    Portion Bring(Ingredient kind) => new(this, kind, Blender.Jug, 480, -290);

    protected override async Task Steps()
    {
        Stand(pipkin: 130);
        Alongside(Game.Guest.Enter());
        await Blender.Enter();
        await Portion.OneByOne(Chili);
        Game.Guest.Cheer();
        Game.Speaker.Say(Voices.MorePlease);
        await Portion.OneByOne(Garlic, Ginger, Salt, Spices, Water);
        await Blender.Closed();
        await Blender.Blend(Marinade);
        await Blender.TurnedOff();
        Cheer(Blender);
        await Next();
    }
}
