/*
 * Plays the juice machine in great haste and checks that each of five rounds yields one stripe,
 * and that the game goes on by itself after the fifth.
 */
using Pipkin.Art;
using Pipkin.Games.CoolTreats.Juices;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class JuicesTests
{
    [Fact]
    public void A_quick_child_gets_five_stripes_and_the_fifth_leads_on_by_itself()
    {
        var rehearsal = new Rehearsal("JuiceMaking");
        var game = (JuiceGame)rehearsal.Loop.Top!;
        rehearsal.Wait(4);
        var machine = game.All().OfType<Machine>().Single();
        for (var stripe = 1; stripe <= 5; stripe++)
        {
            Press(See(Sweets.Orange));
            Press(See(Sweets.Lemon));                // in its place
            // Each tap takes half a second, so the jar is hit four times within two seconds,
            // beginning 0.3 seconds after the lemon was chosen.
            for (var tap = 0; tap < 4; tap++) TapJar();      // while that still falls
            rehearsal.Wait(5);
            // Two fruits were pressed, but the round adds just one stripe.
            Assert.Equal(stripe, game.Stripes.Count);
        }
        Assert.Equal(2, rehearsal.App.Backstage.Stored.Ints.Get("SelectedJuice", -1));
        rehearsal.Wait(4);
        // First throws if no such image is shown, so finding the umbrella is the real check.
        Assert.NotNull(See(Sweets.PaperUmbrellaPink));       // the glass may be dressed up

        Thing See(Picture picture) => game.All().OfType<Image>().First(image => image.IsShown && image.Name == picture.Name);

        void TapJar()
        {
            rehearsal.Loop.Pointer.Press(machine.ToScene(75, 300));      // there it is also in the air
            rehearsal.Wait(0.1f);
            rehearsal.Loop.Pointer.Release();
            rehearsal.Wait(0.4f);
        }

        void Press(Thing thing)
        {
            rehearsal.Loop.Tap(thing);
            rehearsal.Wait(0.3f);
        }
    }
}
