namespace Pipkin.Games.Meals.Turkey;

/// <summary>Full to the top, a turkey is a bouncy castle. One pea is too many.</summary>
sealed class Cushion(Panel panel, Food turkey)
{
    const float Seat = -520;
    static readonly Vector2 lamp = new(-625, 375);
    readonly Game game = (Game)panel.Scene;

    /// <summary>It gives way under a finger, and springs back.</summary>
    public void Press()
    {
        game.Play(Effects.Boing);
        Alongside(turkey.Squash(0.15f, 0.5f));
    }

    /// <summary>Is it really full? Somebody sits down on it to make sure, and the lamp is in the way.</summary>
    public async Task Carry(Character friend)
    {
        var home = friend.Position.X;
        await friend.SlideTo(x: Seat, seconds: 0.35f);
        game.Play(Effects.Boing);
        Alongside(turkey.Squash(0.3f, 0.9f));
        Alongside(friend.Hop(170, 0.8f));
        await After(0.35f);
        game.Play(Effects.Gong);
        game.Celebration.Burst(lamp, 14);
        friend.ShakeHead();
        await After(0.45f);
        Alongside(friend.SlideTo(x: home, seconds: 0.4f));
    }

    /// <summary>Out it comes, and somebody has been waiting for it.</summary>
    public async Task LosePea(Character hungry)
    {
        var pea = new Image(panel, Vegetables.Pea, width: 64, order: Layers.Controls - 1) { Position = panel.ToLocal(turkey.ToScene(190, 20)), LetsPressesThrough = true };
        game.Play(Effects.Pop);
        hungry.OpenMouth(0.9f);
        Alongside(pea.TurnTo(-500, 0.8f));
        await pea.JumpTo(panel.ToLocal(hungry.Mouth), 200, 0.8f);
        pea.Remove();
        game.Play(Effects.Gulp);
        hungry.Cheer();
    }
}
