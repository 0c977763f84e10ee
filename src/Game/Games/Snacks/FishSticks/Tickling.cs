namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>The octopus is ticklish. The more it is rubbed the more it laughs, and fish fingers leap out of the boat on its head.</summary>
sealed class Tickling(FishSticksGame game, Image octopus, Tasting eating) : Leading
{
    const float Stroke = 250;
    float calm;
    int laughs;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    protected override Vector2[] Way => [new(-190, -130), new(190, -150), new(-190, -170), new(190, -190)];
    public override Vector2 Nearest(Vector2 place) => octopus.Place;

    protected override bool Lead(Vector2 finger) => HasGone(Stroke);

    public override async Task Give(Character friend, Vector2? near)
    {
        Alongside(Laugh());
        await eating.Give(friend, friend.Place);
    }

    async Task Laugh()
    {
        calm = game.Clock.Now + 0.7f;
        octopus.Picture = Pictures.GiantLaughing;
        game.Play(Effects.Giggle, speed: 0.6f + 0.05f * (++laughs % 8));
        octopus.Squash(0.07f, 0.35f);
        game.Dish.Hop(45 + 12 * (laughs % 5), 0.35f);
        await Until(() => game.Clock.Now >= calm);
        octopus.Picture = Pictures.Giant;
    }
}
