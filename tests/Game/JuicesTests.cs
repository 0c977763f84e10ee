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
            Stir();                                  // while that still falls
            Press(machine.Switch);
            rehearsal.Wait(5);
            Assert.Equal(stripe, game.Stripes.Count);
        }
        Assert.Equal(2, rehearsal.App.Backstage.Stored.Ints.Get("SelectedJuice", -1));
        rehearsal.Wait(4);
        Assert.NotNull(See(Sweets.PaperUmbrellaPink));       // the glass may be dressed up

        Thing See(Picture picture) => game.All().OfType<Image>().First(image => image.IsShown && image.Name == picture.Name);

        void Stir()
        {
            var (pointer, jar) = (rehearsal.Loop.Pointer, machine.ToScene(0, 230));
            pointer.Press(jar);
            for (var stroke = 0; stroke < 20; stroke++)
            {
                pointer.Move(jar + new Vector2(stroke % 2 == 0 ? 80 : -80, 0));
                rehearsal.Wait(0.1f);
            }
            pointer.Release();
        }

        void Press(Thing thing)
        {
            rehearsal.Loop.Tap(thing);
            rehearsal.Wait(0.3f);
        }
    }
}
