namespace Pipkin.Kit;

/// <summary>At the till.</summary>
public abstract class Paying : Panel
{
    protected readonly Character Cashier;

    protected Paying(Game game, Picture? backdrop = null, Faces? cashier = null) : base(game, backdrop)
    {
        if (backdrop is not null) TillTable.Lay(this);
        Cashier = new(this, cashier ?? Faces.Cashier, 230, 150, 330, Layers.Friends);
    }

    protected abstract Task Pay();

    /// <summary>Pipkin pays without his guest: she may be at the till.</summary>
    public bool PaysAlone { get; init; }

    protected override async Task Steps()
    {
        Alongside(Greet(Game.Pipkin, -720));
        if (PaysAlone) Game.Guest.IsVisible = false;
        else Alongside(Greet(Game.Guest, -400));
        var bubble = Ask();
        await Pay();
        Alongside(bubble.FadeTo(0));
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

    /// <summary>The cashier thinks of what it is for: the very dish, if there is one.</summary>
    Image Ask()
    {
        var bubble = new Image(this, Interface.SpeechBubbleLeft, 500, 340, 330) { Scale = Vector2.Zero };
        if ((Game.Treat ?? Dish) is Item dish && dish.Children.Any(static thing => thing is { IsVisible: true } and not Shadow)) Imagine(dish, bubble);
        else _ = new Image(bubble, Game.App.Playing!.Tile, 0, 25, 190);
        bubble.ScaleTo(0.85f, 0.5f, ease: Ease.Back);
        return bubble;
    }

    static void Imagine(Item dish, Image bubble)
    {
        const float wide = 240, high = 175;
        var (from, to) = dish.Outline();
        var size = MathF.Min(wide / (to.X - from.X), high / (to.Y - from.Y));
        var thought = new Thing(bubble, 0, 25) { Scale = new(size) };
        var middle = (from + to) / 2;
        _ = new Image(thought, dish.Picture, -middle.X, -middle.Y, dish.Width);
        _ = new Echo(thought, dish, -middle.X, -middle.Y);
    }
}
