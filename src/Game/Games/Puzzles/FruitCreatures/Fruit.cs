/*
 * Stacks pictures into a fruit with a baby between its back and its floor, and animates the two.
 * LookOut opens it and leaves the roof on the baby's head as a hat. Peekaboo shuts it again, then
 * runs LookOut and Laugh, with a flag that keeps a second round from starting meanwhile.
 */
namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>A fruit with a baby in it, whose hat is the roof.</summary>
sealed class Fruit : Thing
{
    const float Wide = 520;
    readonly Image roof, floor, baby, leftHand, rightHand;
    bool isGone;

    public Fruit(Thing panel, Shell shell, float x, float y) : base(panel, x, y, order: 1)
    {
        Shell = shell;
        Part(shell.Inside, 0);
        baby = new(this, shell.Awake, 0, 20, 0.6f * Wide, order: 1);
        // Children of the baby, so they move and squash along with it.
        foreach (var (look, place, room, turn, order) in shell.Portrait)
            _ = new Image(baby, look, place.X, place.Y, look.WidthIn(room), order) { Turn = turn, LetsPressesThrough = true };
        floor = Part(shell.Floor, 2);
        roof = Part(shell.Roof, 3);
        (leftHand, rightHand) = (Hand(-125), Hand(125));
        _ = new Shadow(this) { Foot = (0, 15 - floor.Height / 2, 0.6f * Wide) };

        // Only the floor picture catches presses; the others let them through.
        Image Part(Picture picture, int order) => new(this, picture, width: Wide, order: order) { LetsPressesThrough = picture != shell.Floor, IsFixed = picture == shell.Floor };
        Image Hand(float x) => new(this, Pictures.Hand.Recoloured(Palette.Shell, shell.Skin), x, -24, 74, order: 4) { IsVisible = false, LetsPressesThrough = true };
    }

    public Shell Shell { get; }
    public override Vector2 Extent => floor.Extent;

    /// <summary>The roof flies up, the baby pops out, and the roof is its hat.</summary>
    public async Task LookOut()
    {
        Play(Effects.Pop);
        roof.TurnTo(360, 0.6f);
        roof.MoveTo(0, 420, 0.3f);
        await baby.MoveTo(0, 90, 0.3f, ease: Ease.Back);
        foreach (var hand in (Image[])[leftHand, rightHand]) Alongside(hand.PopUp());
        // The flight up and the baby's rise both take 0.3 seconds, so the roof comes down on a
        // baby already in place.
        await roof.MoveTo(0, 196, 0.2f, ease: Ease.In);
        (roof.Turn, roof.Scale) = (0, new(0.8f));
        Play(Effects.Boing);
        roof.Squash(0.15f);
        baby.Squash(0.1f);
    }

    /// <summary>Nobody at home! It has pulled its roof over its head.</summary>
    public async Task Peekaboo()
    {
        // Touches during a round are dropped, not queued, until the laugh has ended.
        if (isGone) return;
        isGone = true;
        leftHand.IsVisible = rightHand.IsVisible = false;
        baby.MoveTo(0, -60, 0.15f);
        // Back to full scale, since LookOut left the roof at 0.8 and it has to cover the floor
        // again.
        await roof.MoveTo(0, 0, 0.15f, ease: Ease.In, scale: 1);
        Play(Effects.DropSoft);
        await Squash(0.08f, 0.5f);
        await LookOut();
        await Laugh();
        isGone = false;
    }

    public async Task Laugh()
    {
        baby.Picture = Shell.Happy;
        Play(Effects.Giggle, speed: 1.15f);
        roof.Hop(50, 0.4f);
        await baby.Squash(0.08f, 0.9f);
        baby.Picture = Shell.Awake;
    }
}
