namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Who has eyes isn't eaten: friends pick out what is between the jaws, and what lies round them.</summary>
sealed class Picking(Thing plate, Taco[] tacos) : Tasting
{
    // The uppermost come last.
    IEnumerable<Thing> Left => tacos.SelectMany(static taco => taco.Inside.Children).Concat(plate.Children.Where(static thing => thing is not (Taco or Shadow or Particles)))
        .Where(static piece => piece.IsVisible);

    public override async Task Give(Character friend, Vector2? near)
    {
        var place = near ?? friend.Place;
        var piece = Left.LastOrDefault(piece => piece.Covers(place)) ?? Left.MinBy(piece => Vector2.Distance(piece.Place, place));
        var eaten = piece is null ? Task.CompletedTask : friend.Taste(piece);
        Alongside(tacos.MinBy(taco => Vector2.Distance(taco.Place, place))!.GiveWay());
        await eaten;
    }
}
