namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A loaf as wide as the room, and hollow. Friends live in it, and look out of windows that they have bitten. In its sleep it breathes.</summary>
sealed class HollowLoaf : Thing
{
    const float Middle = -170, Ground = -600, Top = 150, Fall = 250, Window = 635, Sill = -232, Head = 400, Nap = 150;
    readonly Image[] ears;

    public HollowLoaf(Game game) : base(game, order: Layers.Friends)
    {
        _ = new Image(this, Pictures.LoafInside, 0, Middle, 1920, order: -2) { IsFixed = true };
        _ = new Image(this, Pictures.LoafFront, 0, Middle, 1920) { IsFixed = true, LetsPressesThrough = true };
        ears = [.. new[] { -1, 1 }.Select(side => new Image(this, Pictures.LoafEar, Head * side, RoofAt(Head) - Nap, 250, order: -3) { Turn = -12 * side, Scale = new(-side, 1) })];
    }

    /// <summary>How high its back is there.</summary>
    public static float RoofAt(float x) => Top - Fall * x * x / (960 * 960);

    /// <summary>Somebody looks out of the window on this side.</summary>
    public void Take(Character friend, int side)
    {
        friend.PutOn(this, Window * side, Sill);
        (friend.IsVisible, friend.Scale) = (true, Vector2.One);
    }

    /// <summary>In its sleep: only the tip of it.</summary>
    public void Twitch(int ear)
    {
        if (ear >= ears.Length) return;
        Play(Effects.Squeak, speed: 0.7f);
        ears[ear].MoveTo(ears[ear].Position.X, RoofAt(Head) - Nap + 85, 0.3f, ease: Ease.Back);
        ears[ear].Wobble(12, 1);
    }

    /// <summary>Nobody lives there any more, and she has cheeks in place of windows.</summary>
    public void PuffUpCheeks()
    {
        foreach (var side in (int[])[-1, 1])
            Alongside(new Image(this, Pictures.BunCheek, Window * side, Sill, 550, order: 1) { Scale = new(-side, 1), IsVisible = false, LetsPressesThrough = true }.PopUp());
    }

    /// <summary>That's no loaf, that's...</summary>
    public Task PrickUpEars() => InARow(ears, 0.2f, ear =>
    {
        Play(Effects.Boing, speed: 1.3f);
        ear.MoveTo(ear.Position.X, RoofAt(Head) + 90, 0.4f, ease: Ease.Back);
    });

    protected override void Advance(float seconds)
    {
        var breath = 1 + 0.02f * MathF.Sin(2 * Scene.Clock.Now);
        (Scale, Position) = (new(1, breath), new(0, (1 - breath) * Ground));
    }
}
