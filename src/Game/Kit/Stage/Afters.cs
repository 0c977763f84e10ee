namespace Pipkin.Kit;

/// <summary>
/// What comes when all is eaten and the last joke is told: so large that friends bite into it again and again. Before it looks like leftovers there is one more.
/// </summary>
sealed class Afters(Game game)
{
    const float Crust = 0.5f;                        // of a dish: the rest goes at once, where there is one more
    const int Enough = 14;                           // mouthfuls, however large it is
    Thing? dish;
    Tasting? tasting;
    Task coming = Task.CompletedTask;                // until it stands there, nobody finds anything to eat on it
    int served, mouthfuls, sips;                     // dishes, bites into this one, and who drinks

    public bool IsServed => tasting is not null;
    bool IsEaten => mouthfuls >= Enough || tasting!.IsOver || tasting is Sipping { IsLow: true }
        || Heaps is [_, ..] heaps && Array.TrueForAll(heaps, static heap => heap.Left < Crust);
    Bites[] Heaps => [.. dish!.AllVisible().OfType<Bites>()];

    /// <param name="glutton">Takes what is left of the last one in one go, if anybody does.</param>
    public void Serve(Character? glutton = null)
    {
        if (glutton is not null) foreach (var rest in Heaps) Alongside(Devour(rest, glutton));
        dish?.Remove();
        mouthfuls = 0;
        dish = game.ServeAfters(served++);
        tasting = dish is null ? null : Tasting.Of(dish, null);
        if (dish is not null) Alongside(coming = game.ShowAfters(dish));
    }

    public bool Has(Thing? thing) => dish is not null && thing?.IsPartOf(dish) == true;

    /// <summary>What comes off there. After the last good bite the next dish is there before anybody has chewed.</summary>
    /// <param name="friend">Who gets it, as it looks.</param>
    public Thing? Take(Vector2 place, Character friend)
    {
        if (!coming.IsCompleted || tasting?.Take(place) is not { } piece) return null;
        piece.PutOn(game);
        if (Heaps is [var rest, ..]) game.ShareAfters(rest, ++mouthfuls);
        if (IsEaten) Serve(friend);
        return piece;
    }

    async Task Devour(Bites rest, Character friend)
    {
        const float seconds = 0.45f;
        rest.PutOn(game);
        (rest.IsOnTop, rest.LetsPressesThrough) = (true, true);
        friend.OpenMouth(seconds);
        rest.ScaleTo(0.1f * rest.Scale, seconds, ease: Ease.In);
        await rest.MoveTo(friend.Mouth, seconds, ease: Ease.In).AndGone();
        friend.Play(Effects.Gulp, speed: 0.8f);
        friend.Squash(0.2f);
    }

    public async Task Give(Character friend, Vector2? near)
    {
        await Until(() => coming.IsCompleted && (sips == 0 || !IsEaten));        // who comes too late for this one gets some of the next
        if (Take(near ?? friend.Place, friend) is { } piece)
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
