namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>What was a caterpillar is one again: the sandwich lies on its side, has a head and boots, and carries everybody through the grass.</summary>
sealed class Crawler : Thing
{
    const int Boots = 7;
    const float Long = 960, Thick = 0.86f, Low = 45, Size = 0.78f;
    readonly Thing body;
    readonly Image head;
    readonly Image[] boots;
    readonly float back;                             // how high its riders sit
    readonly Dictionary<Character, float> riders = [];
    int sneezes;

    public Crawler(Panel panel, Stack sandwich) : base(panel, -60, -455, order: 2)
    {
        var wide = Thick * sandwich.Width;
        body = new(this);
        sandwich.PutOn(body, -Long / 2, Low + wide / 2);
        (sandwich.IsVisible, sandwich.Turn, sandwich.Scale, sandwich.Order) = (true, -90, new(Thick, Long / sandwich.High), 2);
        back = Low + wide - 55 + 290 * Size;
        _ = new Image(body, Pictures.CaterpillarPart, -Long / 2 - 30, Low + 0.4f * wide, 210, order: 1) { LetsPressesThrough = true };
        head = new(body, Pictures.CaterpillarHead, Long / 2 + 95, Low + 0.65f * wide, 350, order: 4);
        boots = [.. Enumerable.Range(0, Boots).Select(i => new Image(this, Pictures.Boot, width: 120, order: i % 2 == 0 ? 3 : -1) { LetsPressesThrough = true })];
    }

    /// <summary>Under which something tickles.</summary>
    public Vector2 Nose => head.ToScene(20, -40);

    public async Task TakeOn(Character friend, float x)
    {
        riders[friend] = x;
        await friend.GetOn(body, new(x, back), Size, order: -2);
        Play(Effects.Boing);
        body.Squash(0.05f);
        friend.Cheer();
    }

    /// <summary>Ah... ah... it grows longer and longer, and then it is short, and all who sit on it are in the air. The second time they come down on each other's place.</summary>
    public async Task Sneeze()
    {
        const float seconds = 0.6f;
        sneezes++;
        Play(Effects.DeepBreath);
        head.TurnTo(14, 0.4f);
        await body.ScaleTo(new Vector2(1.08f, 0.94f), 0.4f);
        Play(Effects.Sneeze);
        new Particles(Parent!, Sprays.Steam with { Speed = (400, 800), Spread = 60, Direction = 0 }, Nose.X, Nose.Y, order: 30).Burst(24);
        head.TurnTo(0, 0.1f);
        body.ScaleTo(new Vector2(0.8f, 1.1f), 0.1f);
        if (sneezes > 1) foreach (var friend in riders.Keys) riders[friend] = -riders[friend];
        foreach (var (friend, x) in riders)
        {
            friend.OpenMouth(seconds);
            friend.IsOnItsFeet = false;
            friend.JumpTo(new(x, back), 90 * sneezes, seconds, turn: x < 0 ? 360 : -360);
        }
        await After(0.2f);
        body.ScaleTo(1, 0.4f, ease: Ease.Back);
        await After(seconds - 0.2f);
        foreach (var friend in riders.Keys)
        {
            (friend.Turn, friend.IsOnItsFeet) = (0, true);
            friend.Cheer();
        }
        body.Squash(0.08f);
    }

    // Left, right, left, right.
    protected override void Advance(float seconds)
    {
        var way = 7 * Scene.Clock.Now;
        for (var i = 0; i < Boots; i++)
        {
            var (sin, cos) = MathF.SinCos(way + 2.2f * i);
            boots[i].Position = new((i - (Boots - 1) / 2f) * 142 + 16 * cos, 30 + 20 * MathF.Max(0, sin));
        }
        body.Position = new(0, 6 * MathF.Sin(2 * way));
    }
}
