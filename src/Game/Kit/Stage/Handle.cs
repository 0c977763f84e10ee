namespace Pipkin.Kit;

/// <summary>Something at the party is pulled about by the finger, or by the hand that shows how.</summary>
sealed class Handle(Game game)
{
    Thing? guide;                                    // the hand
    Vector2? taken;                                  // where it was when it took hold

    /// <summary>How far it is pulled at this moment, if anybody does. Ask for it on every frame.</summary>
    public Vector2? Pull()
    {
        var finger = game.Loop.Pointer.Leads ?? guide?.Place;
        taken = finger is null ? null : taken ?? finger;
        return finger - taken;
    }

    public async Task Show(Thing hand, Vector2 way)
    {
        guide = hand;
        await hand.MoveTo(hand.Position + way, 0.8f, ease: Ease.InOut);
        guide = null;
    }
}
