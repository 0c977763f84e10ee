namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>As long as there is cream on a cupcake, nobody bites into the sponge: it fills its paper until then.</summary>
sealed class CreamFirst : Tasting
{
    readonly Nibbling cream, sponge;

    /// <param name="cake">On it are the paper cup and all that is eaten first.</param>
    public CreamFirst(Thing cake, float mouthful)
    {
        var cup = cake.Children.OfType<PaperCup>().Single();
        var rest = cake.Children.Where(part => part != cup && part is not (Shadow or Particles) && !Leavings.Are(part));
        cream = new(cake, rest.OrderByDescending(static part => part.Order), crumb: null, mouthful);      // before the cup
        sponge = new(cake, [cup], crumb: null, mouthful);
    }

    public override bool IsOver => cream.IsOver && sponge.IsOver;

    public override Task Give(Character friend, Vector2? near) =>
        (cream.Take(near ?? friend.Place) ?? sponge.Take(near ?? friend.Place)) is { } piece ? friend.Taste(piece) : Task.CompletedTask;
}
