/*
 * Fills the paella pan in two steps and measures it after both against its scale at the start. As
 * the pan grows, the guests must move out of its way, yet stay in the picture and keep their
 * mouths uncovered.
 */
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PaellaTests
{
    [Fact]
    public void The_pan_grows_with_all_that_goes_in_and_pushes_the_guests_aside_until_they_look_over_its_rim()
    {
        var rehearsal = new Rehearsal("Paella");
        rehearsal.SkipTo(2);
        rehearsal.Wait(1);
        var scene = rehearsal.Loop.Top!;
        var pan = scene.All().OfType<Cookware>().Single();
        var guests = scene.All().OfType<Character>().ToArray();
        Assert.Equal(4, guests.Length);
        var before = pan.Scale.X;
        rehearsal.Take(Ingredient.Salt.Packet.Name);
        rehearsal.Wait(3);
        Assert.True(pan.Scale.X > 1.2f * before);
        // With a pan 1000 wide at scale 1.3, a guest must stand at least 585 from the middle, and
        // at most 960.
        Assert.All(guests, guest => Assert.InRange(MathF.Abs(guest.Place.X), 0.45f * pan.Width * pan.Scale.X, 960));

        rehearsal.Take("Meals/Paella/Pictures/spoon-boat");
        Assert.True(pan.Scale.X > 1.5f * before);
        // Whatever lies topmost at the mouth must belong to the guest, so the pan does not hide
        // it.
        Assert.All(guests, guest => Assert.True(scene.TopmostAt(guest.Mouth)!.IsPartOf(guest)));
    }
}
