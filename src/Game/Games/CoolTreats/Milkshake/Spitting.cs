namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>First what sits on the glass. By then the shake is too thick to be sucked, and the straw spits it into open mouths, lump by lump.</summary>
sealed class Spitting(MilkshakeGame game) : Tasting
{
    const int Lumps = 5;
    readonly Queue<Image> finery = new([game.Slice, game.Cherry, game.Cream]);
    readonly float full = game.Glass.Inside.Scale.Y;       // somebody has tasted it
    int spat, eaten;

    public override bool IsOver => eaten == Lumps;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (finery.TryDequeue(out var piece)) { await friend.Taste(piece); return; }
        if (spat == Lumps) return;
        spat++;
        await Spit(friend, size: spat == Lumps ? 190 : 90);          // and the rest all at once
        friend.Thank();
        eaten++;
    }

    async Task Spit(Character friend, float size)
    {
        var straw = game.Straw;
        var lump = new Image(game, game.Fruit.Lump, width: size, order: Layers.Controls - 2) { Scale = new(0.1f), LetsPressesThrough = true };
        lump.Position = straw.ToScene(0.85f * straw.Extent);
        game.Play(Effects.Squeak, speed: 0.6f);
        game.Glass.Squash(0.12f, 0.5f);
        game.Glass.SinkTo(full * (1 - spat / (float)Lumps), seconds: 0.4f);
        await lump.ScaleTo(1, 0.35f, ease: Ease.In);
        game.Play(Effects.Thwip);
        await friend.Swallow(lump, height: 160, seconds: 0.4f);
        await friend.Munch();
    }
}
