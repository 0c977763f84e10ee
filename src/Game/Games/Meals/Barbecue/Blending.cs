namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chili, garlic, ginger, salt, spices and water become a marinade. The panda wants more chili.</summary>
sealed class Blending : Panel
{
    static readonly Ingredient[] recipe = [Ingredient.Chili, Ingredient.Garlic, Ingredient.Ginger, Ingredient.Salt, Ingredient.Spices, Ingredient.Water];
    readonly Blender Blender;
    readonly Portion[] Portions;
    readonly Content Marinade;

    public Blending(BarbecueGame game) : base(game)
    {
        Blender = new(this, -260, -65);
        Portions = [.. recipe.Select(kind => new Portion(this, kind, Blender.Jug, 480, -290))];
        Marinade = Blender.Jug.Holds(BarbecueGame.Fiery);
        ComeLater([Blender, .. Portions]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 130);
        Alongside(Game.Guest.Enter());
        await Blender.Enter();
        await Portion.OneByOne(Portions[0]);
        Game.Guest.Cheer();
        Game.Speaker.Say(Voices.MorePlease);
        await Portion.OneByOne(Portions[1..]);
        await Blender.Closed();
        await Blender.Blend(Marinade);
        await Blender.TurnedOff();
        Cheer(Blender);
        await Next();
    }
}
