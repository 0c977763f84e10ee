namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>The cat sits for her portrait, which is a pizza.</summary>
public sealed class PizzaDecorationGame(App app) : Game(app, Backgrounds.PartyRoom, Faces.Cat, PizzaShape.All[0].Done, 690)
{
    public override string EventName => "Pizza Decor";
    /// <summary>Nothing that might be taken for a topping.</summary>
    protected override Picture Joy => Interface.Heart;
    protected override Palette Crumb => Palette.Butter;
    /// <summary>What is behind the canvas, seen where the pizza has been eaten.</summary>
    Mask? hole;
    protected override Panel[] LayTables() => [new Painting(this)];

    /// <summary>It is painted on: the brush dabs it there, and springs back.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        var brush = new Image(piece, Pictures.Brush, 45, 62, 115) { Turn = 180, LetsPressesThrough = true };
        await piece.MoveTo(place, seconds, ease: Ease.In);
        Play(Effects.ButterPlop);
        brush.FadeTo(0, 0.25f);
        Alongside(brush.MoveTo(150, 240, 0.25f).AndGone());
    }

    /// <summary>Large bites, for there is so much of it, and all of them from behind.</summary>
    protected override Tasting Taste(Thing treat)
    {
        hole = new(treat, Dish.Picture, Dish.Position.X, Dish.Position.Y, 0.98f * Dish.Width, order: Dish.Order - 1);
        return new BitingThrough(this, new(treat, [Dish], Crumb, mouthful: 150), hole);
    }

    protected internal override Task FirstBite()
    {
        _ = new Image(hole!, Backgrounds.PartyRoom, 0, 180, 1920, order: -1) { LetsPressesThrough = true };
        return Task.CompletedTask;
    }

    /// <summary>The portrait has been eaten. She looks out of its hole all the same, and large before it stands who has painted it.</summary>
    protected internal override async Task LastBite()
    {
        const float low = -520, large = 1.35f, frame = 1.2f;          // frame: the crust of another pizza
        await new Hideout(this).Swallow(Guest, 0.2f);
        Guest.PutOn(hole!, 0, low);
        hole!.Order = Dish.Order + 1;
        Alongside(new Image(Treat!, Dish.Picture, hole.Position.X, hole.Position.Y, frame * Dish.Width, Dish.Order) { LetsPressesThrough = true }.PopUp());
        Guest.Scale = new(1.9f);
        Treat!.SlideTo(x: 250, 0.4f);
        Pipkin.MoveTo(-520, Pipkin.HeightAt(View, large), 0.4f, scale: large);
        _ = new Image(Pipkin.Right.Paw, Pictures.Brush, 0, 50, 120, order: -1);
        Pipkin.Right.IsClosed = true;
        Alongside(Pipkin.Right.Raise(185, 0));
        await Guest.MoveTo(0, -30, 0.4f, ease: Ease.Back);
        Play(Effects.DropSoft);
        Treat!.Wobble(4);
        Say(Voices.ThatsMe);
        Guest.Cheer(3);
        await After(0.7f);
        Play(Effects.Camera);
        await Pipkin.Jump();
    }

    /// <summary>What has missed the pizza is no part of the portrait.</summary>
    protected override Task Finale() => Task.WhenAll(Treat!.Children.OfType<Bit>().ToArray().Select(static bit => bit.HopOff()));
}
