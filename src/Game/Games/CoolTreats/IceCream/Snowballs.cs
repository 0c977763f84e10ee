namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Nobody needs a spoon: the tower is thrown, scoop by scoop, into mouths that are hardly wide enough. Whoever has got one is snowed under.</summary>
sealed class Snowballs(Tower tower, Character[] friends) : Tasting
{
    readonly Queue<Thing> balls = new(tower.TakenApart());
    bool isShown;

    public override bool IsOver => balls.Count == 0;
    public override Vector2 Nearest(Vector2 place) => balls.TryPeek(out var ball) ? ball.Place : place;

    public override int Swing => 1;

    public override async Task Shown(Thing hand)
    {
        var ball = Nearest(tower.Place);
        await hand.MoveTo(ball - new Vector2(160, 40), 0.4f);
        await hand.MoveTo(ball + new Vector2(260, 90), 0.3f, ease: Ease.In);
        if (!isShown) Alongside(Give(friends[^1], near: null));      // the rest is for the child
        isShown = true;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (!balls.TryDequeue(out var ball)) return;
        tower.Push(0.35f);
        tower.Play(Effects.Whee, speed: 1.2f);
        ball.PutOn(friend.Parent!);
        await friend.Swallow(ball, height: 260, seconds: 0.6f);
        tower.Play(Effects.FlourPuff);
        await Snowball.SnowUnder(friend);
        friend.Thank();
    }
}
