namespace Pipkin.Games.Meals.Turkey;

/// <summary>Full to the top, a turkey is a bouncy castle. One pea is too many.</summary>
sealed class Cushion(Panel panel, Food turkey)
{
    readonly Game game = (Game)panel.Scene;

    /// <summary>It gives way under a finger, and springs back.</summary>
    public void Press()
    {
        game.Play(Effects.Boing);
        turkey.SquashDown(0.15f, 0.5f);
    }

    /// <summary>Is it really full? Somebody sits down on it to make sure, and the lamp is in the way.</summary>
    public async Task Carry(Character friend)
    {
        var (home, size, order) = (friend.Position, friend.Scale.X, friend.Order);
        var seat = turkey.ToScene(-90, turkey.Extent.Y) - new Vector2(0, 40);          // he ends below its back, however high he flies
        friend.IsOnItsFeet = false;
        friend.ScaleTo(0.7f, 0.5f);
        await friend.JumpTo(seat, 40, 0.5f);
        friend.PutOn(turkey);                        // and sinks with its back
        friend.Order = -2;
        seat = friend.Position;
        game.Play(Effects.Boing);
        turkey.SquashDown(0.3f, 0.9f);
        await friend.MoveTo(seat + new Vector2(0, 80), 0.25f, ease: Ease.Out);
        game.Play(Effects.Gong);
        game.Celebration.Burst(new(-600, 375), 14);
        friend.ShakeHead();
        await friend.MoveTo(seat, 0.3f, ease: Ease.In);
        game.Play(Effects.Boing);
        turkey.SquashDown(0.2f, 0.7f);
        friend.PutOn(game);
        friend.Order = order;
        friend.ScaleTo(size, 0.5f);
        await friend.JumpTo(home, 40, 0.5f);
        friend.IsOnItsFeet = true;
    }

    /// <summary>Out it comes, and somebody has been waiting for it.</summary>
    public async Task LosePea(Character hungry)
    {
        var pea = new Image(panel, Vegetables.Pea, width: 64, order: Layers.Controls - 1) { Position = panel.ToLocal(turkey.ToScene(190, 20)), LetsPressesThrough = true };
        game.Play(Effects.Pop);
        await hungry.Swallow(pea, 200, 0.8f);
        hungry.Cheer();
    }
}
