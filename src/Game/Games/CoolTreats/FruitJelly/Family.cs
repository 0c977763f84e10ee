namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The penguin's family lives behind the ice. Whoever knocks there is answered, with one knock more each time.</summary>
sealed class Family : Crop
{
    const float Wide = 620, High = 300, Foot = -28;  // where the snow hides them
    const int Most = 4;                              // knocks
    int knocks;
    bool isAnswering;

    public Family(Thing wall) : base(wall, 0, Foot + High / 2, Wide, High)
    {
        foreach (var (x, width) in (ReadOnlySpan<(float, float)>)[(-205, 205), (-35, 250), (130, 180), (245, 120)])
        {
            var one = new Image(this, Pictures.Neighbour, x, 0, width) { Opacity = 0.8f };
            one.Position = new(x, (one.Height - High) / 2);
            one.WhenTouched = () => Alongside(Answer(one));
        }
    }

    public void Cheer() => Alongside(InARow(Children, 0.12f, static one => one.Hop(45)));

    async Task Answer(Image one)
    {
        if (isAnswering) return;
        isAnswering = true;
        knocks = knocks % Most + 1;
        for (var knock = 0; knock < knocks; knock++)
        {
            Play(Effects.KnockOnce, speed: 0.8f + 0.15f * knock);
            await one.Hop(30, 0.25f);
        }
        if (knocks == Most) Cheer();
        isAnswering = false;
    }
}
