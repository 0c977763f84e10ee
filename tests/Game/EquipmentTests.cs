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
}
