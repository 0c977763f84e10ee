/*
 * Takes two moments from the pasta game that a child may play in its own way: letting the
 * vegetables go by, and mixing without putting the mixer down. Both tests bring the scene to that
 * moment through the rehearsal, and then read from the offers of the scene what can be done next.
 */
using Pipkin.Art;
using Pipkin.Kit;
namespace Pipkin.Tests;

public sealed class PastaTests
{
    [Fact]
    public void Vegetables_that_nobody_catches_can_be_taken_from_the_cat()
    {
        var rehearsal = new Rehearsal("Pasta");
        rehearsal.SkipTo(4);
        rehearsal.Take("PizzaPasta/Pasta/Pictures/pasta-tin");
        // Nobody catches anything in this time, so all five must end with the cat.
        rehearsal.Wait(20);
        var basket = Assert.Single(rehearsal.Loop.Top!.Offers, static offer => offer is { Gesture: Gesture.Drop, IsForward: true });
        Assert.Equal(5, basket.Things.Count());
        // IsType wants Character itself; a parent of a derived class would fail.
        Assert.All(basket.Things, static vegetable => Assert.IsType<Character>(vegetable.Parent));
        rehearsal.SkipTo(5);
    }

    [Fact]
    public void A_mixer_that_is_brought_mixes_on_in_the_same_hand()
    {
        var rehearsal = new Rehearsal("Pasta");
        for (var row = 0; row < 4; row++) rehearsal.Take("Dominoes");
        rehearsal.Wait(5);
        var (pointer, mixer) = (rehearsal.Loop.Pointer, Assert.Single(rehearsal.Loop.Top!.All(), static thing => thing.Name == Vessels.HandMixer.Name));
        var from = mixer.Place;
        pointer.Press(from);
        for (var turn = 0f; turn < 20; turn += 0.3f)
        {
            // The weight grows to 1 by turn 3, so the hand comes from the mixer's place and slides
            // into an ellipse around (-170, -200) without a jump. At turn 1.5 it is halfway there.
            // The pointer is not released between bringing and mixing.
            pointer.Move(Vector2.Lerp(from, new(-170 + 140 * MathF.Cos(turn), -200 + 60 * MathF.Sin(turn)), MathF.Min(1, turn / 3)));
            rehearsal.Wait(0.05f);
        }
        // Dough on offer shows that the mixing is finished.
        Assert.Contains(rehearsal.Loop.Top!.Offers, static offer => offer is { Gesture: Gesture.Drop } && offer.Things.Any(static thing => thing.Name == Mains.DoughBall.Name));
    }
}
