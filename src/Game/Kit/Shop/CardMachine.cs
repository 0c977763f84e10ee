namespace Pipkin.Kit;

/// <summary>Takes a card, and asks for four keys.</summary>
public abstract class CardMachine : Thing
{
    readonly float slot, outside;

    /// <param name="slot">How high above its foot the middle of the card is in the end.</param>
    /// <param name="isToaster">The card slides in from above, and not from below.</param>
    protected CardMachine(Thing parent, Picture look, float x, float y, float width, float slot, bool isToaster = false) : base(parent, x, y, order: 3)
    {
        Body = new(this, look, width: width);
        (this.slot, outside) = (slot - Body.Height / 2, isToaster ? Body.Height / 2 + 100 : -Body.Height / 2 - 50);
        _ = new Shadow(this) { Foot = (0, -0.48f * Body.Height, 0.9f * width) };
    }

    protected Image Body { get; }
    /// <summary>How low on the table it stands when it is needed.</summary>
    public virtual float Foot => -268;
    public override Vector2 Extent => Body.Extent;

    /// <summary>The card turns upright and slides in.</summary>
    public async Task Take(Image card)
    {
        card.PutOn(this);
        card.Order = -1;
        (card as Item)?.HasShadow = false;
        card.TurnTo(90, 0.3f);
        await card.MoveTo(0, outside, 0.3f);
        Play(Effects.CardSlide);
        await card.MoveTo(0, slot, 0.3f);
        Body.Punch();
    }

    /// <summary>Hears the colour of each key that is pressed.</summary>
    public abstract Task Code(Action<Palette> pressed);

    public virtual async Task GiveBack(Image card)
    {
        Play(Effects.CardSlide);
        await card.MoveTo(0, 1.6f * outside, 0.4f);
        card.IsVisible = false;
        this.Leave();
    }
}
