using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class EquipmentTests
{
    [Fact]
    public void A_bowl_out_of_a_present_is_on_the_table_at_once_and_offered_first_at_the_next_visit()
    {
        var rehearsal = new Rehearsal("PancakeMaker");
        rehearsal.Take(Vessels.BowlTealBack.Name);
        Assert.Equal(Ware.BowlTeal, Bowl());
        rehearsal.App.Open("PancakeMaker");
        Assert.Equal(Ware.BowlTeal, Bowl());

        Ware Bowl()
        {
            rehearsal.Take(Pantry.MilkBottleOpen.Name);
            return rehearsal.Loop.Top!.All().OfType<Vessel>().First(static bowl => bowl.IsShown).Ware;
        }
    }

    [Fact]
    public void What_was_unwrapped_is_so_at_the_next_visit()
    {
        var rehearsal = new Rehearsal("PancakeMaker");
        rehearsal.Take(Vessels.BowlTealBack.Name);
        rehearsal.App.Open("PancakeMaker");
        var bowls = rehearsal.Loop.Top!.All().OfType<Tray>().First().Choices;
        Assert.False(bowls.Single(static bowl => bowl.Name == Vessels.BowlTealBack.Name).IsWrapped);
        Assert.Contains(bowls, static bowl => bowl.IsWrapped);
    }

    [Fact]
    public void Nobody_is_asked_to_put_out_the_fire_under_the_patty()
    {
        var rehearsal = new Rehearsal("VeggieBurger");
        rehearsal.Take(Mains.PattyVeggie.Name);
        rehearsal.Wait(1);
        var knobs = rehearsal.Loop.Top!.Offers.Where(static offer => offer.Things.Any(static thing => thing.Name == Appliances.StoveKnob.Name));
        Assert.False(Assert.Single(knobs).IsForward);
    }

    [Fact]
    public void Who_takes_a_pancake_by_hand_neednt_wait_for_the_turner()
    {
        var rehearsal = new Rehearsal("PancakeMaker");
        var loop = rehearsal.Loop;
        Offer? lifting = null;
        Assert.Null(new MachineChild(loop).PlayUntil(() => (lifting = loop.Top!.Offers.Find(static offer => offer.Things.Any(static thing => thing.Name == Sweets.PancakeBaked.Name))) is not null));
        loop.Drop(lifting!.Things.Single(), lifting.Targets.Single().Place);
        rehearsal.Wait(1);
        Assert.Equal((false, 0), (lifting.IsOpen, loop.Errors.Count));
    }
}
