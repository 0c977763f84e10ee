namespace Pipkin.Games.Meals.Paella;

/// <summary>Pieces fall out of a bowl, and each hops about until it lies still: rice like hail, chicken hardly at all.</summary>
sealed record Hopping(Picture Piece, float Width, int Count, int Hops, float Height, Sound Noise, float Pitch = 1) : Flow
{
    const float Lasts = 1.1f;

    /// <summary>What it looks like once it has touched the hot pan.</summary>
    public Picture? Fried { get; init; }
    /// <summary>Everything else lies on it, whichever came first.</summary>
    public bool IsBed { get; init; }
    /// <summary>How far from the middle of the pan it stands meanwhile.</summary>
    public float Side { get; init; }

    internal override async Task Run(Image item, Vessel into, Content content)
    {
        content.IsCovered = IsBed;
        var lip = into.Lip + new Vector2(Side, 0);
        await item.Reach(lip, with: item.Extent * new Vector2(-0.8f, 0.4f), turn: 60, seconds: 0.35f);
        for (var i = 0; i < Count; i++)
        {
            if (i == 1) Alongside(content.Rise(0.7f * Lasts));       // on what was there before them, and below what comes after
            Alongside(Fall(new(into.Scene, Piece, lip.X, lip.Y, Width, Layers.Controls - 2), into));
            await After(Lasts / Count);
        }
        await item.TurnTo(0, 0.4f);
    }

    async Task Fall(Image piece, Vessel pan)
    {
        var random = pan.Scene.Loop.Random;
        for (var hop = 0; hop <= Hops; hop++)
        {
            var place = pan.ToScene(pan.Middle + new Vector2(random.NextSingle() - 0.5f, 0.3f * (random.NextSingle() - 0.5f)) * pan.Surface * 0.8f);
            piece.TurnTo(random.Next(-180, 180), 0.35f);
            await piece.JumpTo(place, hop == 0 ? 20 : Height / hop, hop == 0 ? 0.3f : 0.4f);
            piece.Play(Noise, speed: Pitch * (0.9f + 0.3f * random.NextSingle()));
            piece.Picture = Fried ?? Piece;
            piece.Squash(0.25f, 0.25f);
        }
        await piece.FadeTo(0, 0.2f).AndGone();
    }
}

/// <summary>Butter skates round the hot pan until nothing is left of it.</summary>
sealed record Skating : Flow
{
    const int Steps = 18;

    internal override async Task Run(Image item, Vessel into, Content content)
    {
        item.PutOn(into.Inside);
        item.Order = Layers.Falling;
        Alongside(content.Rise(2.2f));
        item.ScaleTo(item.Scale * 0.3f, 2.2f, ease: Ease.In);
        for (var i = 0; i < 4; i++) into.Play(Effects.WhooshIn, speed: 1 + 0.15f * i, delay: 0.5f * i);
        await item.MoveAlong([.. Enumerable.Range(0, Steps).Select(i => into.Middle + Round(i) * into.Surface * (0.38f - 0.015f * i))], 2.2f);
        item.IsVisible = false;
    }

    static Vector2 Round(int step) => new(MathF.Cos(step * 0.8f), 0.34f * MathF.Sin(step * 0.8f));
}
