namespace Pipkin.Kit;

/// <summary>
/// What comes when all is eaten and the last joke is told: so large that friends bite into it again and again. Before it looks like leftovers there is one more.
/// </summary>
sealed class Afters(Game game)
{
    const float Crust = 0.5f;                        // of a dish: the rest is left, where there is one more
    Thing? dish;
    Tasting? tasting;
    Task coming = Task.CompletedTask;                // until it stands there, nobody finds anything to eat on it
    int served, mouthfuls, sips;                     // dishes, bites into this one, and who drinks

    public bool IsServed => tasting is not null;
    bool IsEaten => tasting!.IsOver || tasting is Sipping { IsLow: true }
        || dish!.AllVisible().OfType<Bites>().ToArray() is [_, ..] heaps && Array.TrueForAll(heaps, static heap => heap.Left < Crust);

    public void Serve()
    {
        dish?.Remove();
        mouthfuls = 0;
        dish = game.ServeAfters(served++);
        tasting = dish is null ? null : Tasting.Of(dish, null);
        if (dish is not null) Alongside(coming = game.ShowAfters(dish));
    }

    public bool Has(Thing? thing) => dish is not null && thing?.IsPartOf(dish) == true;

    /// <summary>What comes off there. After the last good bite the next dish is there before anybody has chewed.</summary>
    public Thing? Take(Vector2 place)
    {
        if (!coming.IsCompleted || tasting?.Take(place) is not { } piece) return null;
        piece.PutOn(game);
        if (dish!.AllVisible().OfType<Bites>().FirstOrDefault() is { } rest) game.ShareAfters(rest, ++mouthfuls);
        if (IsEaten) Serve();
        return piece;
    }

    public async Task Give(Character friend, Vector2? near)
    {
        await Until(() => coming.IsCompleted && (sips == 0 || !IsEaten));        // who comes too late for this one gets some of the next
        if (Take(near ?? friend.Place) is { } piece)
        {
            await friend.Taste(piece);
            return;
        }
        sips++;                                      // out of a glass, or the last of the sauce
        var served = tasting;
        await tasting!.Give(friend, near);
        if (--sips == 0 && served == tasting && IsEaten) Serve();
    }
}
