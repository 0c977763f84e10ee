namespace Pipkin.Kit;

/// <summary>One table of a game with its things. It is seen while its steps are played.</summary>
public abstract class Panel : Thing
{
    /// <param name="backdrop">Where it is, if not in the game's own kitchen.</param>
    protected Panel(Game game, Picture? backdrop = null) : base(game)
    {
        (Game, IsFixed) = (game, true);
        if (backdrop is not null) _ = new Image(this, backdrop, width: 1920, order: -1) { IsFixed = true };
    }

    protected Game Game { get; }

    public Task Play() => Game.Run(this, Steps);

    /// <summary>What the child does here, from top to bottom.</summary>
    protected abstract Task Steps();

    /// <summary>The step is done: stars, a cheer, and the button that leads on.</summary>
    protected async Task Next()
    {
        Game.Celebration.Cheer();
        Game.Pipkin.Cheer(3);
        var button = new Image(this, Interface.ButtonNext, 830, -420, 190, Layers.Controls) { Scale = Vector2.Zero };
        await button.ScaleTo(1, 0.6f, ease: Ease.Bounce);
        await button.Pressed();
        Game.Play(Effects.Select);
        await button.ScaleTo(0, 0.2f);
    }
}
