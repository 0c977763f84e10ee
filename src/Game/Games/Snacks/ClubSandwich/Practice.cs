namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>The penguin practises for the summit: his flag stands on each heap, until he finds something higher, white, steep, and full of snow. It is Pipkin's hat.</summary>
sealed class Practice(ClubSandwichGame game, int heaps)
{
    int left = heaps;
    Task climb = Task.CompletedTask;

    /// <summary>One heap after the other, however quickly they grow.</summary>
    public Task Climb(Vessel heap) => climb = Next(heap, climb);

    async Task Next(Vessel heap, Task last)
    {
        await last;
        await game.PlantFlag(heap.Inside, heap.Middle + new Vector2(0, 105));
        Alongside(game.Guest.Jump());
        if (--left > 0) return;
        await game.PlantFlag(game.Pipkin, ClubSandwichGame.HatTop);
        game.Pipkin.Glance(game.Pipkin.ToScene(ClubSandwichGame.HatTop), 3);
        game.Pipkin.OpenMouth(1.2f);
        game.Guest.Cheer();
    }
}
