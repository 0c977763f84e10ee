namespace Pipkin.Kit;

/// <summary>At the till.</summary>
public abstract class Paying : Panel
{
    static readonly Picture[] notes = [Interface.Note1, Interface.Note2, Interface.Note3];
    readonly Image card;
    readonly Thing cash;
    readonly Image[] thoughts;

    /// <param name="wallet">Where the buttons lie, and how wide they are together.</param>
    protected Paying(Game game, (float X, float Y, float Width) wallet, Picture? backdrop = null, Faces? cashier = null) : base(game, backdrop)
    {
        if (backdrop is not null) TillTable.Lay(this);
        Cashier = new(this, cashier ?? Faces.Cashier, 230, 150, 330, Layers.Friends);
        Wallet = new(this, wallet.X, wallet.Y, wallet.Width);
        Bubble = new(this, Interface.SpeechBubbleLeft, 500, 340, 330) { Scale = Vector2.Zero };
        card = new(Bubble, Appliances.BankCard, -62, 28, 120);
        cash = new(Bubble, 68, 28);
        thoughts = [.. notes.Select((note, i) => new Image(cash, note, 14 * i - 14, 28 - 28 * i, 105))];
    }

    /// <summary>Who gets the money.</summary>
    protected Character Cashier { get; }
    /// <summary>What the cashier thinks of.</summary>
    private protected Image Bubble { get; }
    private protected Wallet Wallet { get; }
    /// <summary>Which card the cashier thinks of.</summary>
    private protected Picture Card { set => card.Picture = value; }

    protected abstract Task Pay();

    /// <summary>Three banknotes lie there, one after the other.</summary>
    private protected Flat[] LayNotes(Vector2 first, Vector2 step, float width) =>
        [.. notes.Select((note, i) => new Flat(this, note, first.X + i * step.X, first.Y + i * step.Y, width))];

    /// <summary>Something green is money in this place: it comes in three colours, too.</summary>
    private protected void Mint(Drawing green, Flat[] notes)
    {
        foreach (var (i, colour) in new[] { Palette.Leaf, Palette.Sky, Palette.Pink }.Index())
            notes[i].Picture = thoughts[i].Picture = green.Recoloured(Palette.Leaf, colour);
    }

    /// <summary>There is no small change, but something to nibble.</summary>
    protected Image? Change { get; init; }

    protected override async Task Steps()
    {
        Alongside(Greet(Game.Pipkin, -720));
        Alongside(Greet(Game.Guest, -320));
        Bubble.ScaleTo(0.85f, 0.5f, ease: Ease.Back);
        await Pay();
        if (Change is not null)
        {
            Change.IsVisible = true;
            Alongside(Nibble(Game.Guest, Change));
        }
        Bubble.FadeTo(0);
        Cashier.Cheer(3);
        Game.Say(Voices.ThankYou);
        await Next();
    }

    protected virtual Task Nibble(Character friend, Image change) => friend.Taste(change);

    protected internal override void TidyUp() => Change?.Remove();

    /// <summary>Who pays stands at the till and waves.</summary>
    async Task Greet(Character friend, float x)
    {
        friend.PutOn(this, x, 150);
        friend.IsVisible = true;
        friend.ScaleTo(1, 0);                        // whatever was still changing it
        await friend.Wave();
    }

    /// <summary>From then on the cashier thinks of card or money, and of nothing else any more.</summary>
    private protected async Task<bool> IsCard(Thing[]? ways = null)
    {
        var isCard = await Wallet.IsCard(ways);
        var (wanted, other) = isCard ? ((Thing)card, cash) : (cash, card);
        other.ScaleTo(0, 0.2f);
        wanted.ScaleTo(1.35f, 0.3f);
        wanted.MoveTo(0, 24, 0.3f);
        return isCard;
    }
}
