namespace Pipkin.Kit;

/// <summary>At the till: the child chooses between card and cash.</summary>
public abstract class Paying : Panel
{
    readonly Character Cashier;
    readonly Image CardButton, CashButton;

    protected Paying(Game game, Picture? backdrop = null) : base(game, backdrop)
    {
        Cashier = new(this, Faces.Cashier, 230, 150, 330, Layers.Friends);
        CardButton = new(this, Interface.ButtonPayCard, -720, -290, 300) { Scale = Vector2.Zero };
        CashButton = new(this, Interface.ButtonPayCash, -400, -290, 300) { Scale = Vector2.Zero };
    }

    protected abstract Task PayByCard();
    protected abstract Task PayInCash();

    /// <summary>Pipkin pays without his guest: she may be at the till.</summary>
    public bool PaysAlone { get; init; }

    protected override async Task Steps()
    {
        Alongside(Greet(Game.Pipkin, -720));
        if (PaysAlone) Game.Guest.IsVisible = false;
        else Alongside(Greet(Game.Guest, -400));
        var bubble = Ask();
        Alongside(CardButton.ScaleTo(1, 0.6f, ease: Ease.Bounce));
        await CashButton.ScaleTo(1, 0.6f, ease: Ease.Bounce);
        var way = await OneOf([CardButton, CashButton]).Pressed().Saying(Voices.PleasePay);
        Alongside(bubble.FadeTo(0));
        Alongside(CardButton.ScaleTo(0, 0.3f));
        await CashButton.ScaleTo(0, 0.3f);
        await (way == CardButton ? PayByCard() : PayInCash());
        Cashier.Cheer(3);
        Game.Say(Voices.ThankYou);
        await Next();
    }

    /// <summary>Who pays stands at the till and waves.</summary>
    async Task Greet(Character friend, float x)
    {
        friend.PutOn(this, x, 150);
        (friend.IsVisible, friend.Scale) = (true, Vector2.One);
        await friend.Wave();
    }

    /// <summary>The cashier thinks of what it is for.</summary>
    Image Ask()
    {
        var bubble = new Image(this, Interface.SpeechBubbleLeft, 560, 310, 330) { Scale = Vector2.Zero };
        _ = new Image(bubble, Game.App.Playing!.Tile, 0, 25, 190);
        bubble.ScaleTo(1, 0.5f, ease: Ease.Back);
        return bubble;
    }
}
