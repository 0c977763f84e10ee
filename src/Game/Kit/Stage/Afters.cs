namespace Pipkin.Kit;

/// <summary>
/// What comes when all is eaten and the last joke is told: so large that friends bite into it again and again. Once nothing is left of it there is one more.
/// </summary>
sealed class Afters(Game game)
{
    Thing? dish;
    Tasting? tasting;
    Task coming = Task.CompletedTask;                // until it stands there, nobody finds anything to eat on it
    int served, mouthfuls;                           // dishes, and what is on its way to a mouth

    public bool IsServed => tasting is not null;

    public void Serve()
    {
        dish?.Remove();
        dish = game.ServeAfters(served++);
        tasting = dish is null ? null : Tasting.Of(dish, null);
        if (dish is not null) Alongside(coming = dish.PopUp());
    }

    public bool Has(Thing? thing) => dish is not null && thing?.IsPartOf(dish) == true;

    /// <summary>What the child tears off.</summary>
    public Thing? Take(Vector2 place) => tasting?.Take(place);

    public async Task Give(Character friend, Vector2? near)
    {
        mouthfuls++;
        await Until(() => coming.IsCompleted);
        await tasting!.Give(friend, near);
        if (--mouthfuls == 0 && tasting.IsOver) Serve();
    }
}
