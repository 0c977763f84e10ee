namespace Pipkin.Kit;

/// <summary>The first table of many recipes: one after the other, ingredients go into a bowl, and are mixed.</summary>
public abstract class MixingTable : Panel
{
    const float Side = 500, Foot = -330, Beside = 190;      // all come to one place: soon the hand knows it blind
    readonly Content[] looks;
    readonly Portion[] portions;

    /// <param name="looks">What the mixture becomes, drawn in register with the bowl.</param>
    protected MixingTable(Game game, Ware bowl, Picture[] looks, params Ingredient[] recipe) : base(game)
    {
        Bowl = new(this, bowl, 0, -210, 580, order: 2);
        portions = [.. recipe.Select((kind, i) => Stand(kind, Side + (i > 0 && recipe[i - 1] == kind ? Beside : 0)))];
        this.looks = [.. looks.Select(look => Bowl.Fill(look))];
        ComeLater(Bowl);
    }

    protected Vessel Bowl { get; }

    Portion Stand(Ingredient kind, float x)
    {
        var portion = Portion.Standing(this, kind, Bowl, x, Foot);
        portion.IsVisible = false;
        return portion;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -640);
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        await Portion.OneByOne(portions);
        await Mix(looks);
        await Next(Bowl);
    }

    /// <summary>All is in the bowl, and becomes one mixture.</summary>
    protected abstract Task Mix(Content[] looks);
}
