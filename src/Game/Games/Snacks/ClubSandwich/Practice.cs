namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>The penguin practises for the summit: his flag stands on each heap, until he finds something higher, white, steep, and full of snow. It is Pipkin's hat.</summary>
sealed class Practice(ClubSandwichGame game, Image flag, int heaps)
{
    int left = heaps;
    Task climb = Task.CompletedTask;

    /// <summary>One heap after the other, however quickly they grow.</summary>
    public Task Climb(Vessel heap) => climb = Next(heap, climb);

    async Task Next(Vessel heap, Task last)
    {
        await last;
        await Plant(heap.Inside, heap.Middle + new Vector2(0, 105));
        Alongside(game.Guest.Jump());
        if (--left > 0) return;
        await Plant(game.Pipkin, new(12, 250));
        game.Pipkin.Glance(flag.Place, 3);
        game.Pipkin.OpenMouth(1.2f);
        game.Guest.Cheer();
    }

    async Task Plant(Thing on, Vector2 at)
    {
        flag.IsVisible = true;
        flag.PutOn(on);
        flag.Order = Layers.Surface;
        await flag.JumpTo(at, 130, 0.35f);
        game.Play(Effects.KnockOnce);
        flag.Wobble(16, 0.7f);
    }
}
