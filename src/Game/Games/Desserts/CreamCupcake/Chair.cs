/*
 * Lifts a client on a stool that grows beneath it, from flat to full height, in three jerks. Each
 * jerk is measured from the ground and seat noted in the constructor, not from the jerk before.
 */
namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Whoever is next is pumped up like a customer in a barber's chair: three jerks.</summary>
sealed class Chair : Image
{
    const int Jerks = 3;
    readonly Thing client;
    readonly Vector2 ground;
    readonly float seat;

    public Chair(Thing client, float width) : base(client, Pictures.Stool, width: width, order: -4)
    {
        (this.client, ground, seat) = (client, client.Rest, client.Outline().Low.Y + 0.16f * width);
        (Scale, Position) = (new(1, 0), new(0, seat));
    }

    public async Task Rise()
    {
        for (var jerk = 1; jerk <= Jerks; jerk++)
        {
            Play(Effects.Squeak, speed: 0.8f + 0.2f * jerk);
            await Stand((float)jerk / Jerks, 0.12f);
            await After(0.05f);
        }
    }

    Motion Stand(float part, float seconds)
    {
        client.MoveTo(ground + new Vector2(0, part * 0.8f * Height * client.Scale.Y), seconds);
        // The middle sinks by half the height reached, so the top stays at the seat while the
        // stool stretches.
        MoveTo(0, seat - part * Height / 2, seconds);
        return ScaleTo(new Vector2(1, part), seconds);
    }
}
