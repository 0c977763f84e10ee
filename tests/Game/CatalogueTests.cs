/*
 * Plays each game of the catalogue as a row of its own and checks what all of them owe the player:
 * they can be finished, don't keep anyone waiting, bear random touches, repeat themselves with the
 * same seed and are sparing with memory. A Rehearsal opens the scene, and a MachineChild follows
 * the game's hints; null from Play or PlayUntil means success.
 */
using Pipkin.Games;
namespace Pipkin.Tests;

/// <summary>Every game of the catalogue, played through the pointer alone.</summary>
public sealed class CatalogueTests
{
    /// <summary>`dotnet test --filter-trait Game=Turkey` plays but one of them.</summary>
    public static IEnumerable<TheoryDataRow<string>> Games => Catalogue.Games.Select(static game => new TheoryDataRow<string>(game.Scene).WithTrait("Game", game.Scene));

    [Theory, MemberData(nameof(Games))]
    public void A_child_finishes_it(string scene) => Assert.Null(new Rehearsal(scene).Play());

    [Fact]
    public void The_game_in_the_documentation_can_be_played() => Assert.Null(new Rehearsal("FruitSalad", games: [PageGame.Recipe]).Play());

    [Fact]
    public void No_game_is_finished_that_doesnt_exist() => Assert.Throws<ArgumentException>(() => Show.SceneNamed("Pancakes of doom"));

    [Theory, MemberData(nameof(Games))]
    public void Nobody_waits_long_for_something_to_do(string scene)
    {
        const float frame = 1 / 30f, longest = 6;
        var loop = new Rehearsal(scene).Loop;
        var (game, child) = (loop.Top!, new MachineChild(loop));
        // A card lying over the game doesn't count as waiting, only the open game on top without a
        // hint.
        bool IsWatching() => game.IsOpen && loop.Top == game && game.Hint is null;
        while (game.IsOpen)
        {
            // The child stops as soon as there is nothing to do. From there the frames run without
            // it, and the count starts at zero for each such pause, so six seconds are the limit
            // for one pause, not for their sum.
            Assert.Null(child.PlayUntil(() => !game.IsOpen || IsWatching()));
            for (var waited = 0f; IsWatching(); waited += frame)
            {
                Assert.True(waited < longest, $"{waited:0.0} s in {game.StageName} without anything to do");
                loop.Frame(frame);
            }
        }
    }

    [Theory, MemberData(nameof(Games))]
    public void A_restless_child_delays_it_but_never_breaks_it(string scene)
    {
        for (var seed = 1; seed <= 3; seed++)
            Assert.Null(new Rehearsal(scene, seed: seed).Play(fidgets: 150));
    }

    [Theory, MemberData(nameof(Games))]
    public void A_seed_repeats_it_exactly(string scene)
    {
        // Two complete runs in one process; state left over from the first would show in the
        // second as well as a random number from elsewhere.
        Assert.Equal(Log(), Log());

        List<string> Log()
        {
            List<string> log = [];
            var rehearsal = new Rehearsal(scene, log.Add, seed: 5);
            rehearsal.Play(fidgets: 60);
            return log;
        }
    }

    [Theory, MemberData(nameof(Games))]
    public void A_frame_in_which_nothing_happens_allocates_nothing(string scene)
    {
        var rehearsal = new Rehearsal(scene);
        // Lets the opening pass, with whatever is created only once.
        rehearsal.Wait(3);
        var bytes = new long[60];
        for (var i = 0; i < bytes.Length; i++)
        {
            // Counts this thread alone, so tests running beside it don't disturb the result.
            var before = GC.GetAllocatedBytesForCurrentThread();
            rehearsal.Loop.Frame(1 / 60f);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // Looks at the median: at least 31 of the 60 frames must allocate nothing, while a few
        // may, when something does happen in them.
        Assert.Equal(0, bytes.Order().ElementAt(bytes.Length / 2));
    }
}
