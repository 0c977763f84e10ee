namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Pasta that flies after the feather, one behind the other, as soon as somebody takes that up.</summary>
sealed class Swarm(Panel panel, Item feather, Food pasta) : Thing(panel)
{
    const int Count = 7;
    readonly Vector2 rest = feather.Position;
    readonly List<Butterfly> flying = [];

    /// <summary>Head first, splash, splash, splash, and the pasta lies in the water.</summary>
    public async Task DiveInto(Pot bath)
    {
        TakeWing();
        feather.MoveTo(ToLocal(bath.Place) + new Vector2(0, 260), 0.2f);
        await After(0.2f);
        await InARow([.. flying], 0.05f, async butterfly =>
        {
            flying.Remove(butterfly);
            await butterfly.JumpTo(ToLocal(bath.Bottom.ToScene(40 * (flying.Count - Count / 2), 0)), 120, 0.3f, turn: 360);
            Play(Effects.Splash, speed: 1.8f - 0.1f * flying.Count);
            bath.Squash(0.04f, 0.2f);
            butterfly.Remove();
        });
        Remove();
    }

    void TakeWing()
    {
        if (!pasta.IsVisible) return;
        pasta.IsVisible = false;
        Play(Effects.Giggle, speed: 1.5f);
        for (var i = 0; i < Count; i++) flying.Add(new(panel, panel.ToLocal(pasta.ToScene(70 * (i - Count / 2), 40 * (i % 2)))));
    }

    protected override void Advance(float seconds)
    {
        if (Vector2.Distance(feather.Position, rest) > 50 && feather.IsVisible) TakeWing();
        var goal = feather.Position;
        for (var i = 0; i < flying.Count; i++)
        {
            var beside = new Vector2(90, 50 * MathF.Sin(5 * Scene.Clock.Now + i));
            goal = flying[i].Position = Vector2.Lerp(flying[i].Position, goal + beside, Ease.Follow(9 * seconds));
        }
    }
}
