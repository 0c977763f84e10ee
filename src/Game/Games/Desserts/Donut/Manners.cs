namespace Pipkin.Games.Desserts.Donut;

/// <summary>The dog's, at table: each bite has its own surprise for her.</summary>
sealed class Manners(DonutGame game)
{
    readonly Character dog = game.Guest;
    readonly Image moustache = new(game.Guest, Pictures.Moustache, 0, -0.24f * game.Guest.Extent.X, 0.8f * game.Guest.Extent.X, order: 4) { IsVisible = false,
        LetsPressesThrough = true };
    int bites;

    /// <summary>As long as it is whole, it may be a ball.</summary>
    public async Task Begin(Bites donut)
    {
        bites++;
        if (donut.IsBegun) return;
        const float size = 0.5f, seconds = 0.3f;
        donut.ScaleTo(size, seconds);
        for (var bump = 0; bump < 2; bump++)
        {
            await donut.JumpTo(donut.Parent!.ToLocal(game.Forehead.Under(0.5f * size * Ring.Wide)), 50, seconds, turn: donut.Turn + 180);
            game.Forehead.Bump();
        }
        donut.ScaleTo(1, seconds);
    }

    /// <summary>Nobody goes to a party with a dirty face.</summary>
    public void WipeMouth() => moustache.IsVisible = false;

    public Task End() => bites switch
    {
        1 => GrowMoustache(),
        2 => Balance(),
        3 => SwellUp(),
        _ => Task.CompletedTask,
    };

    async Task GrowMoustache()
    {
        await moustache.PopUp();
        moustache.Wobble(12, 0.8f);
    }

    /// <summary>Hic! Up comes a hole, and dances on her nose.</summary>
    async Task Balance()
    {
        var hole = new Image(dog, Pictures.Hole, 0, dog.ToLocal(dog.Mouth).Y, 80, order: 6);
        game.Play(Effects.Hiccup);
        dog.OpenMouth(0.4f);
        await hole.JumpTo(dog.ToLocal(game.Forehead.Nose) + new Vector2(0, 45), 150, 0.4f);
        dog.Glance(hole.Place, 1.2f);
        dog.Wobble(5, 0.9f);
        await hole.TurnTo(-720, 0.9f);
        await dog.Taste(hole);
    }

    /// <summary>Now she is a ball herself, and bounces.</summary>
    async Task SwellUp()
    {
        var size = dog.Scale;
        await dog.ScaleTo(size * new Vector2(1.35f, 1), 0.3f);
        for (var bounce = 0; bounce < 2; bounce++)
        {
            game.Play(Effects.Boing);
            await dog.Hop(60, 0.35f);
        }
        game.Play(Effects.Burp);
        dog.OpenMouth(0.6f);
        await dog.ScaleTo(size, 0.4f, ease: Ease.Back);
    }
}
