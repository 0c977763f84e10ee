namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Oil, tomato, garlic, salt and pepper become a sauce. The pan spits, and the piglet is prepared for it.</summary>
sealed class Cooking : Panel
{
    readonly Umbrella Umbrella;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion[] Portions;
    readonly Mixing Mixing;

    public Cooking(NachosGame game) : base(game)
    {
        Umbrella = game.Umbrella;
        Stove = new(this, -300, -240);
        Pan = new(Stove);
        Ingredient[] recipe = [Ingredient.Oil, Ingredient.TomatoPaste, Ingredient.Garlic, Ingredient.Salt, Ingredient.Pepper];
        Portions = [.. recipe.Select(kind => new Portion(this, kind, Pan, 560, -280))];
        Mixing = new(this, MixingTool.Spoon, Pan, 560, -220, Pan.Holds(Palette.Red))
        {
            Splash = Interface.OilDrop.Recoloured(Palette.Honey, Palette.Red),
        };
        Wait([Stove, .. Portions]);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 120));
        Alongside(Game.Guest.Enter());
        await Stove.Enter();
        await Stove.TurnedOn();
        Pan.IsHot = true;
        await Portion.OneByOne(Portions, _ =>
        {
            Alongside(Pan.Jiggle());
            Alongside(Umbrella.Flinch());
        });
        await Mixing.Run();
        Cheer(Pan);
        await Stove.TurnedOff();
        await Next();
    }
}
