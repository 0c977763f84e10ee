namespace Pipkin.Kit;

/// <summary>Somebody who isn't at the counter eats, too: whenever the child touches the dish, a piece is for them.</summary>
sealed class Sharing(Nibbling eating, Func<Thing, Task> other) : Tasting
{
    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    public override Thing? Take(Vector2 touched) => eating.Take(touched);
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);

    public override Task Give(Character friend, Vector2? near)
    {
        var theirs = near is { } place && eating.Take(place) is { } piece ? other(piece) : Task.CompletedTask;
        return Task.WhenAll(theirs, eating.Give(friend, near));
    }
}
