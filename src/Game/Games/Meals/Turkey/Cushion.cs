namespace Pipkin.Games.Meals.Turkey;

/// <summary>Full to the top, a turkey is a bouncy castle. One pea is too many.</summary>
sealed class Cushion(Panel panel, Food turkey)
{
    readonly Game game = (Game)panel.Scene;
    readonly Hideout hideout = new((Game)panel.Scene);

    /// <summary>It gives way under a finger, and springs back.</summary>
    public void Press()
    {
        game.Play(Effects.Boing);
        turkey.SquashDown(0.15f, 0.5f);
    }

    /// <summary>Is it really full? Somebody comes up behind it and sits down to make sure, so hard that he hits a branch, and an apple comes down with him.</summary>
    /// <param name="weight">The turkey gives way to an elephant, and whoever looks on is thrown up.</param>
    public async Task Carry(Character friend, float weight)
    {
        const float seconds = 0.22f, deep = 340;
        var (home, size, order) = (friend.Position, friend.Scale, friend.Order);
        await hideout.Swallow(friend, seconds);
        friend.IsOnItsFeet = false;
        var seat = new Vector2(-35, turkey.Extent.Y - 50);             // he ends below its back, however high he flies
        friend.PutOn(turkey, seat.X, seat.Y - deep);                    // and sinks with that
        (friend.Order, friend.Scale) = (-2, new(0.9f));
        await friend.MoveTo(seat + new Vector2(0, 60), seconds, ease: Ease.Out);
        await friend.MoveTo(seat, 0.15f, ease: Ease.In);
        game.Play(Effects.Boing, speed: 1.2f - weight);
        turkey.SquashDown(weight, 0.9f);
        foreach (var other in (Character[])[game.Pipkin, game.Guest]) if (other != friend) other.Hop(300 * weight, 0.6f);
        await friend.MoveTo(seat + new Vector2(0, 80), 0.25f, ease: Ease.Out);
        game.Play(Effects.Gong);
        game.Celebration.Burst(friend.ToScene(0, 200), 14);
        var apple = new Image(panel, Sweets.AppleRed, width: 130, order: Layers.Controls - 1) { Position = panel.ToLocal(friend.ToScene(0, 220)), LetsPressesThrough = true };
        Alongside(apple.JumpTo(apple.Position + new Vector2(600, -1100), 120, 0.9f, turn: -540).AndGone());
        friend.ShakeHead();
        await friend.MoveTo(seat, seconds, ease: Ease.In);
        game.Play(Effects.Boing);
        turkey.SquashDown(0.2f, 0.7f);
        await friend.MoveTo(seat - new Vector2(0, deep), seconds, ease: Ease.In);
        await hideout.GiveBack(friend, home, seconds, size);
        (friend.Order, friend.IsOnItsFeet) = (order, true);
    }

    /// <summary>Out it comes. A trunk sniffs it up, and toots it over to whoever is hungry.</summary>
    public async Task LosePea(Character elephant, Character hungry)
    {
        var trunk = new Vector2(125, 75);            // its end is beside his ear
        var pea = new Image(panel, Vegetables.Pea, width: 64, order: Layers.Controls - 1) { Position = panel.ToLocal(turkey.ToScene(190, 20)), LetsPressesThrough = true };
        game.Play(Effects.Pop);
        await pea.JumpTo(panel.ToLocal(elephant.ToScene(trunk)), 200, 0.5f, turn: -360);
        game.Play(Effects.Sniff);
        pea.IsVisible = false;
        elephant.HoldBreath(0.5f);
        await elephant.Grow(0.14f, 0.5f);
        game.Play(Effects.NoseTrumpet, speed: 1.3f);
        elephant.Cheer();
        pea.IsVisible = true;
        await hungry.Swallow(pea, 330, 0.9f);
        hungry.Cheer();
    }
}
