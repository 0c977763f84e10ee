/*
 * Plays the omelette once from start to end, then compares what it left behind: the events for
 * analytics, the stored number of the mixer, and the log.
 */
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class OmeletteTests
{
    [Fact]
    public void It_leaves_its_events_and_the_mixer_that_was_chosen()
    {
        List<string> log = [];
        var rehearsal = new Rehearsal("Omelette", log.Add, seed: 3);
        var backstage = rehearsal.App.Backstage;
        // The rehearsal opened the scene before there was consent, so the list must hold the
        // events of the second opening alone.
        backstage.Consent.Answer = Services.ConsentAnswer.Given;
        rehearsal.App.Open("Omelette");                             // once more: now it is logged
        Assert.Null(rehearsal.Play());
        Assert.Equal(["N_Omlete_Mode_Start", "N_Omlete_Mode_End"], backstage.Analytics.Events);
        // If nothing was stored, the index is -1 and the lookup throws.
        var chosen = MixingTool.All[backstage.Stored.Ints.Get("PizzaMachine", -1)];
        Assert.Contains(log, line => line.Contains($"Hold {chosen.Picture}"));
    }
}
