namespace Pipkin.Kit;

/// <summary>At the till.</summary>
public abstract class Paying : Panel
{
    static readonly Picture[] notes = [Interface.Note1, Interface.Note2, Interface.Note3];

    /// <summary>Who gets the money.</summary>
    protected Character Cashier { get; }

    protected Paying(Game game, Picture? backdrop = null, Faces? cashier = null) : base(game, backdrop)
    {
        if (backdrop is not null) TillTable.Lay(this);
        Cashier = new(this, cashier ?? Faces.Cashier, 230, 150, 330, Layers.Friends);
    }

    protected abstract Task Pay();

    /// <summary>Three banknotes lie there, one after the other.</summary>
    private protected Flat[] LayNotes(Vector2 first, Vector2 step, float width) =>
        [.. notes.Select((note, i) => new Flat(this, note, first.X + i * step.X, first.Y + i * step.Y, width))];

    /// <summary>Pipkin pays without his guest: she may be at the till.</summary>
    public bool PaysAlone { get; init; }
    /// <summary>There is no small change, but something to nibble.</summary>
    protected Image? Change { get; init; }

    protected override async Task Steps()
    {
        Alongside(Greet(Game.Pipkin, -720));
        if (PaysAlone) Game.Guest.IsVisible = false;
        else Alongside(Greet(Game.Guest, -320));
        var bubble = Ask();
        await Pay();
        if (Change is not null)
        {
            Change.IsVisible = true;
            Alongside((PaysAlone ? Game.Pipkin : Game.Guest).Taste(Change));
        }
        Alongside(bubble.FadeTo(0));
        Cashier.Cheer(3);
        Game.Say(Voices.ThankYou);
        await Next();
    }

    protected internal override void TidyUp() => Change?.Remove();

    /// <summary>Who pays stands at the till and waves.</summary>
    async Task Greet(Character friend, float x)
    {
        friend.PutOn(this, x, 150);
        (friend.IsVisible, friend.Scale) = (true, Vector2.One);
        await friend.Wave();
    }

    /// <summary>The cashier thinks of money.</summary>
    Image Ask()
    {
        var bubble = new Image(this, Interface.SpeechBubbleLeft, 500, 340, 330) { Scale = Vector2.Zero };
        foreach (var (i, note) in notes.Index()) _ = new Image(bubble, note, 36 * i - 36, 57 - 32 * i, 150);
        bubble.ScaleTo(0.85f, 0.5f, ease: Ease.Back);
        return bubble;
    }
}
