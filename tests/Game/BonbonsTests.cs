/*
 * Checks which chocolate the bonbons are made of, whether just carried in or stored earlier, and
 * that one stroke can fill all moulds. The game is played through the pointer, then asked for its
 * state.
 */
using Pipkin.Games.Desserts.Bonbons;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class BonbonsTests
{
    [Fact]
    public void The_bar_that_came_last_is_what_the_bonbons_are_made_of()
    {
        var rehearsal = new Rehearsal("BonBon");
        rehearsal.Wait(2);
        var game = (BonbonsGame)rehearsal.Loop.Top!;
        // Kind 2 comes first, so that 0 has to replace it both in the game and in the store. The
        // default of -1 would show that nothing was stored.
        foreach (var kind in new[] { 2, 0 })
        {
            var offer = game.Offers.Single(static offer => offer.Gesture == Gesture.Drop);
            rehearsal.Loop.Carry(offer.Things.ElementAt(kind), offer.Targets.Single().Place);
            rehearsal.Wait(5);
            Assert.Equal((kind, Chocolate.Kinds[kind]), (game.Stored.Get("selectedbonbon", -1), game.Chocolate));
        }
    }

    [Fact]
    public void A_finger_that_runs_from_the_spoon_over_the_moulds_fills_them_all()
    {
        var rehearsal = new Rehearsal("BonBon");
        rehearsal.SkipTo(2);
        rehearsal.Wait(3);
        var (loop, game) = (rehearsal.Loop, (BonbonsGame)rehearsal.Loop.Top!);
        loop.Pointer.Press(game.All().OfType<Vessel>().First(static bowl => bowl.IsShown).Place);
        // The finger stays down and jumps from mould to mould without a frame in between, so each
        // move has to count by itself.
        foreach (var mould in game.Moulds) loop.Pointer.Move(mould.Place);
        loop.Pointer.Release();
        rehearsal.Wait(4);
        Assert.All(game.Moulds, static mould => Assert.NotNull(mould.Filling));
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(3, 0)]
    [InlineData(-1, 0)]
    public void A_stored_chocolate_that_does_not_exist_means_the_first(int stored, int chosen)
    {
        var app = new Rehearsal("BonBon").App;
        // Has to be stored before the new game is created, as its chocolate is looked at without
        // any time passing.
        app.Backstage.Stored.Ints.Set("selectedbonbon", stored);
        Assert.Equal(Chocolate.Kinds[chosen], new BonbonsGame(app).Chocolate);
    }
}
