using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PaellaTests
{
    [Fact]
    public void The_pan_grows_with_all_that_goes_in_and_pushes_the_guests_aside()
    {
        var rehearsal = new Rehearsal("Paella");
        rehearsal.SkipTo(2);
        rehearsal.Wait(1);
        var things = rehearsal.Loop.Top!.All().ToArray();
        var pan = things.OfType<Cookware>().Single();
        var before = pan.Scale.X;
        rehearsal.Take("vessels/wooden-spoon");
        Assert.True(pan.Scale.X > 1.6f * before);
        var guests = things.OfType<Character>().ToArray();
        Assert.Equal(4, guests.Length);
        Assert.All(guests, guest => Assert.InRange(MathF.Abs(guest.Place.X), 0.45f * pan.Width * pan.Scale.X, 960));
    }
}
