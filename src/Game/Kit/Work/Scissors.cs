namespace Pipkin.Kit;

/// <summary>Munches along a dotted line until a packet is open, and sighs.</summary>
public sealed class Scissors : Item
{
    const float Munch = 0.13f;
    bool isCutting;

    public Scissors(Thing parent, float x, float y) : base(parent, Vessels.Scissors, x, y, 190, order: 6) => Lies = Lying;

    /// <summary>The child brings it to a closed packet, and it does the rest.</summary>
    public async Task Opens(Food packet, Picture open)
    {
        const float seconds = 0.7f;
        var (line, side) = (0.27f * packet.Height, 0.42f * packet.Width);
        var guide = new Image(packet, Vegetables.CutGuide, 0, line, 32, order: 3) { Turn = 90, FillFrom = FillFrom.Bottom, LetsPressesThrough = true };
        guide.Width *= 2 * side / guide.Height;
        await DroppedOn(packet).Saying(Voices.CutIt);
        TurnTo(90, 0.15f);
        await MoveToPlace(Along(0), 0.15f);
        isCutting = true;
        guide.FillTo(0, seconds, ease: Ease.Linear);
        await MoveToPlace(Along(1), seconds, ease: Ease.Linear);
        isCutting = false;
        guide.Remove();
        packet.Picture = open;
        new Particles(packet, Sprays.Cloud(Pantry.FlourPuff) with { Width = (45, 150) }, 0, line).Burst(9);
        Play(Effects.Sigh);
        packet.Squash(0.2f, 0.5f);
        TurnTo(0);
        GoHome();

        // Its blades lie to the right.
        Vector2 Along(float part) => packet.ToScene(float.Lerp(-side, side, part) - 0.3f * Height, line);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var isOpen = isCutting && Scene.Clock.Now % (2 * Munch) < Munch;
        if (isOpen && Picture != Vessels.ScissorsOpen) Play(Effects.Chop, speed: 1.4f);
        Picture = isOpen ? Vessels.ScissorsOpen : Vessels.Scissors;
    }
}
