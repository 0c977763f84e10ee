/*
 * Knocks the egg on the rim at the side where the bowl has room, carries it over the bowl and lets
 * Open do the rest. Open starts from wherever the egg then is, hides it, and plays the shell
 * halves and the sliding inside as images of their own. The content stands up only once that
 * inside has landed.
 */
namespace Pipkin.Kit;

/// <summary>How an egg gets out of its shell: two knocks on the rim, the shell opens, and the egg slides out and plops into the bowl.</summary>
public sealed record Cracked : Flow
{
    internal override async Task Run(Image egg, Vessel bowl, Content content)
    {
        var side = bowl.RoomFor(egg).Side;
        // Raised by 0.4 of the egg's height, so that its lower end meets the rim and not its
        // middle.
        var rim = bowl.ToScene(side * bowl.Extent.X * 0.92f, bowl.Extent.Y * 0.5f) + new Vector2(0, egg.Height * 0.4f);
        egg.TurnTo(side * -70, 0.25f);
        await egg.MoveToPlace(rim + new Vector2(side * 50, 110), 0.25f);
        for (var knock = 0; knock < 2; knock++)
        {
            await egg.MoveToPlace(rim, 0.1f, ease: Ease.In);
            bowl.Play(Effects.EggTap);
            bowl.Punch(0.03f);
            egg.Squash();
            if (knock == 1) egg.Picture = Pantry.EggWhiteCrack;
            await egg.MoveToPlace(rim + new Vector2(side * 40, 90), 0.14f);
        }
        egg.TurnTo(-90, 0.2f);
        await egg.MoveToPlace(bowl.ToScene(content.Position.X, bowl.Extent.Y) + new Vector2(0, egg.Height * 0.9f), 0.2f);
        await Open(egg, bowl, content);
    }

    /// <summary>Over the bowl its shell opens.</summary>
    internal static async Task Open(Image egg, Vessel bowl, Content content)
    {
        var over = egg.Place;
        bowl.Play(Effects.EggCrack);
        egg.IsVisible = false;
        var inside = new Image(bowl.Scene, Pantry.EggSliding, over.X, over.Y, egg.Width * 1.1f, Layers.Controls - 2) { Scale = new(0.5f, 0.3f) };
        // Nobody waits for the halves: each flies for 0.3 + 0.9 = 1.2 seconds, while the inside is
        // down after 0.2 + 0.2.
        foreach (var (half, side) in new[] { (Pantry.EggWhiteShellLeft, -1), (Pantry.EggWhiteShellRight, 1) })
            Alongside(Throw(new(bowl.Scene, half, over.X + side * egg.Width * 0.22f, over.Y, egg.Width, Layers.Controls - 1) { Turn = side * 90 }, side));
        // Not awaited, so that it stretches during the move of the same length and not before it.
        inside.ScaleTo(new Vector2(1, 1.15f), 0.2f);
        await inside.MoveToPlace(over - new Vector2(0, egg.Height * 0.35f), 0.2f);
        inside.ScaleTo(new Vector2(1.2f, 0.7f), 0.2f, ease: Ease.In);
        await inside.MoveToPlace(content.Landing, 0.2f, ease: Ease.In).AndGone();
        bowl.Play(Effects.ButterPlop);
        content.Stand();
        content.Squash(0.25f);
    }

    /// <summary>The halves turn away from each other and fly off.</summary>
    static async Task Throw(Image shell, int side)
    {
        var aside = shell.Position + new Vector2(side * shell.Width * 0.5f, shell.Width * 0.1f);
        shell.TurnTo(side * 130, 0.3f);
        await shell.MoveTo(aside, 0.3f);
        await shell.JumpTo(aside + new Vector2(side * 350, -1000), 260, 0.9f, turn: side * -400).AndGone();
    }
}
