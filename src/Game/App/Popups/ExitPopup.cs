using SkiaSharp;
namespace Pipkin;

/// <summary>Asks whether to leave what was made, so that no child does so by accident.</summary>
public sealed class ExitPopup : Board
{
    const float Hidden = 90, Seen = 400;
    readonly Action leave;
    readonly Sound farewell;
    readonly Character[] friends;
    readonly Thing yesButton, noButton;

    public ExitPopup(Action leave) : this(leave, "Going already?", Interface.ButtonExit, Voices.Goodbye) { }

    ExitPopup(Action leave, string question, Picture yes, Sound farewell) : base(Interface.PanelPaperWide, 900)
    {
        (this.leave, this.farewell) = (leave, farewell);
        Panel.Position = new(0, -170);
        friends =
        [
            new(Panel, Faces.Rabbit, -300, Hidden, 260, order: -1),
            new(Panel, Faces.Hippo, 300, Hidden, 260, order: -1),
            new(Panel, Faces.Duck, 0, Hidden, 270, order: -1),
        ];
        _ = new Label(Panel, question, 0, 130, 64, SKColors.White, Palette.Plum.Line);
        yesButton = new Image(Panel, yes, -190, -70, 190);
        noButton = new Image(Panel, Interface.ButtonPlay, 190, -70, 250);
    }

    /// <summary>Before a finished dish is given up for a new one.</summary>
    public static ExitPopup BeforeAnother(Action begin) => new(begin, "All over again?", Interface.ButtonReplay, Voices.OneMore);

    protected override async Task Steps()
    {
        for (var i = 0; i < friends.Length; i++) Alongside(LookOver(friends[i], 0.25f + 0.12f * i));
        Allow(noButton.Pressed(), Close);
        await yesButton.Pressed().Leaves();
        foreach (var friend in friends) friend.Cheer();
        Loop.Mixer.Open().Say(farewell);             // it is heard to its end, wherever the child is by then
        await After(0.9f);
        leave();
    }

    static async Task LookOver(Character friend, float delay)
    {
        await friend.MoveTo(friend.Position.X, Seen, 0.4f, delay, Ease.Back);
        await friend.Wave();
    }
}
