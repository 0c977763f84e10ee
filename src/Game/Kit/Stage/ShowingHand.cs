namespace Pipkin.Kit;

/// <summary>The hand that shows children how, where no invitation does it. It points to its own place.</summary>
sealed class ShowingHand : Thing
{
    public ShowingHand(Thing parent, float x = 0, float y = 0, int order = 0) : base(parent, x, y, order)
    {
        LetsPressesThrough = true;
        _ = new Image(this, Interface.HintHand, 25, -108, 170);
    }
}
