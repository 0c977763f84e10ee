namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>The dish swims, and so do they: whoever is hungry dives, comes up wherever the child has touched it, and bites right there.</summary>
sealed class Surfacing(MacaroniGame game, Nibbling food) : Tasting
{
    const float Apart = 360;
    readonly HashSet<Character> diving = [];
    readonly Dictionary<Character, float> goals = new() { [game.Pipkin] = -620, [game.Guest] = 620 };

    public override bool IsOver => food.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => food.Nearest(place);

    public override async Task Give(Character friend, Vector2? near)
    {
        var (place, other) = (food.Nearest(near ?? friend.Place), friend == game.Pipkin ? game.Guest : game.Pipkin);
        var way = place.X - goals[other];
        if (diving.Add(friend))
        {
            goals[friend] = goals[other] + MathF.Max(Apart, MathF.Abs(way)) * (way < 0 ? -1 : 1);
            await game.Diving.Glide(friend, goals[friend]);
            diving.Remove(friend);
        }
        else await Until(() => !diving.Contains(friend));        // a large mouth takes several pieces
        if (food.Take(place) is { } piece) await friend.Taste(piece);
    }
}
