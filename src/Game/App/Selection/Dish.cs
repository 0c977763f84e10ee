using Pipkin.Games;
namespace Pipkin;

/// <summary>A game to choose: its dish on a shelf. A locked one is wrapped as a present.</summary>
public sealed class Dish : Thing
{
    const float Gap = 26;                            // to the board above
    readonly Vector2 room;
    readonly float height, size;
    readonly Image food, shadow;
    Present? present;

    /// <param name="room">What belongs to it with its board: a finger may press anywhere there.</param>
    /// <param name="board">How high that is.</param>
    public Dish(Thing stall, Recipe game, float x, float foot, Vector2 room, float board) : base(stall, x, order: 1)
    {
        (Game, Foot, this.room, height) = (game, new(x, foot), room, room.Y - board - Gap);
        size = MathF.Min(0.92f * room.X, height);
        var shape = game.Tile.Size / MathF.Max(game.Tile.Size.X, game.Tile.Size.Y);
        Position = new(x, foot + size * shape.Y / 2 - 8);
        shadow = new(stall, Interface.Shadow, x, foot - 2, 1.05f * size * shape.X) { LetsPressesThrough = true };
        food = new(this, game.Tile, width: size * shape.X);
    }

    public Recipe Game { get; }
    /// <summary>Where it stands.</summary>
    public Vector2 Foot { get; }
    public override string Name => Game.Name;
    public bool IsLocked => present is not null;
    public override Vector2 Extent => food.Extent;

    /// <summary>Comes in with a bounce, what is further to the right a little later.</summary>
    public void Arrive()
    {
        var delay = Math.Clamp((Place.X + 500) / 2000, 0, 0.8f);
        Scale = Vector2.Zero;
        shadow.Scale = Vector2.Zero;
        ScaleTo(1, 0.6f, delay, ease: Ease.Back);
        shadow.ScaleTo(1, 0.6f, delay);
        if (delay < 0.8f) Play(Effects.Pop, 0.5f, speed: 0.9f + 0.4f * delay, delay: delay);
    }

    public void Lock()
    {
        var wrapped = MathF.Min(0.75f * size, 0.635f * height);
        food.Scale = new(wrapped / size);
        food.Position = new(0, (food.Scale.Y - 1) * food.Extent.Y + 16);
        present = new(this, 0, Present.Foot * wrapped - food.Extent.Y + 8, wrapped);
    }

    /// <summary>Its present is opened.</summary>
    public async Task Unlock()
    {
        food.ScaleTo(1, 0.3f, ease: Ease.Back);
        food.MoveTo(Vector2.Zero, 0.3f);
        await present!.Open();
        present = null;
    }

    protected override bool Shows(Vector2 local, float margin) =>
        MathF.Abs(local.X) < room.X / 2 && local.Y < height - food.Extent.Y && local.Y > height - food.Extent.Y - room.Y;
}
