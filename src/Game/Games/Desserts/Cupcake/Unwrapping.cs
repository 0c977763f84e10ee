namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>At the party friends take the cakes out of their papers, one by one. The papers have the voices, and sing on.</summary>
sealed class Unwrapping(IEnumerable<Cup> cups) : Tasting
{
    readonly Cup[] cups = [.. cups];

    public override bool IsOver => !cups.Any(static cup => cup.HasCake);

    public override async Task Give(Character friend, Vector2? near)
    {
        var cup = cups.OrderBy(static cup => !cup.HasCake).ThenBy(cup => Vector2.Distance(cup.Place, near ?? friend.Place)).First();
        Alongside(cup.Sing(0.6f));
        if (cup.HasCake) await friend.Taste(cup.Unwrap());
    }
}
