namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A slice that flew past a hedgehog. It didn't get far.</summary>
sealed class Spiked : Image
{
    static readonly Vector2[] spikes = [new(65, 195), new(-122, 148), new(0, 212), new(148, 78), new(-65, 198), new(122, 146), new(-150, 76)];
    readonly Character hedgehog;
    readonly Vector2 spike;

    public Spiked(Character hedgehog, Picture slice, int number) : base(hedgehog, slice, width: 96, order: 2)
    {
        (this.hedgehog, spike) = (hedgehog, spikes[number % spikes.Length]);
        LetsPressesThrough = true;
    }

    public async Task FlyFrom(Vector2 place)
    {
        (Position, IsOnTop) = (hedgehog.ToLocal(place), true);
        TurnTo(spike.X > 0 ? -380 : 380, 0.6f);
        await JumpTo(spike, 160, 0.6f);
        IsOnTop = false;
        Play(Effects.Twang, speed: 1.4f);
        hedgehog.Squash(0.04f);
    }
}
