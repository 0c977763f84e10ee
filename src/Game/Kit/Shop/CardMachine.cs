namespace Pipkin.Kit;

/// <summary>Takes a card, and asks for four keys.</summary>
public abstract class CardMachine : Thing
{
    readonly float slot;

    /// <param name="slot">How high above its foot the middle of the card is in the end.</param>
    protected CardMachine(Thing parent, Picture look, float x, float y, float width, float slot) : base(parent, x, y, order: 3)
    {
        this.slot = slot;
        Body = new(this, look, width: width);
        _ = new Shadow(this) { Foot = (0, -0.48f * Body.Height, 0.9f * width) };
    }

    protected Image Body { get; }
    float Foot => -0.5f * Body.Height;
    public override Vector2 Extent => Body.Extent;

    /// <summary>The card turns upright and slides in from below.</summary>
    public async Task Take(Image card)
    {
        card.PutOn(this);
        card.Order = -1;
        card.TurnTo(90, 0.3f);
        await card.MoveTo(0, Foot - 50, 0.3f);
        Play(Effects.CardSlide);
        await card.MoveTo(0, Foot + slot, 0.3f);
        Body.Punch();
    }

    /// <summary>Hears the colour of each key that is pressed.</summary>
    public abstract Task Code(Action<Palette> pressed);

    public virtual async Task GiveBack(Image card)
    {
        Play(Effects.CardSlide);
        await card.MoveTo(0, Foot - 160, 0.4f);
        card.IsVisible = false;
        this.Leave();
    }
}
