namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>Nobody waits to be fed: friends slip behind the canvas, and bite through it wherever the child touches the pizza.</summary>
/// <param name="hole">Where the pizza is gone.</param>
sealed class BitingThrough(Game game, Nibbling pizza, Mask hole) : Tasting
{
    const float Quick = 0.15f, Deep = 420;
    readonly Hideout below = new(game);
    Character? guest;                                // who is in there: it has room for one head

    public override bool IsOver => pizza.IsOver;
    public override Vector2 Nearest(Vector2 place) => pizza.Nearest(place);

    public override async Task Give(Character friend, Vector2? near)
    {
        await Until(() => guest is null);
        if (IsOver) return;
        guest = friend;
        var (home, size, place) = (friend.Position, friend.Scale, pizza.Nearest(near ?? hole.Place));
        await below.Swallow(friend, Quick);
        friend.PutOn(hole);
        var goal = hole.ToLocal(place) - friend.Scale * friend.Opening;
        friend.Position = goal - new Vector2(0, Deep);
        friend.OpenMouth(2 * Quick);
        for (var piece = pizza.Take(place); piece is not null; piece = piece is Bit ? pizza.Take(place) : null) piece.IsVisible = false;       // toppings go along
        await friend.MoveTo(goal, Quick, ease: Ease.Back);
        await friend.Munch();
        friend.Thank();
        await friend.MoveTo(goal - new Vector2(0, Deep), Quick, ease: Ease.In);
        guest = null;
        await below.GiveBack(friend, home, 2 * Quick, size);
    }
}
