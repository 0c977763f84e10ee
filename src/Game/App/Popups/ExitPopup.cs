using SkiaSharp;
namespace Pipkin;

/// <summary>Asks whether to leave what was made, so that no child does so by accident.</summary>
public sealed class ExitPopup : Board
{
    const float Hidden = 90, Seen = 355;
    readonly Action leave;
    readonly Sound farewell;
    readonly Image[] friends;
    readonly Thing yesButton, noButton;

    public ExitPopup(Action leave) : this(leave, "Going already?", Interface.ButtonExit, Voices.Goodbye) { }

    ExitPopup(Action leave, string question, Picture yes, Sound farewell) : base(Interface.PanelPaperWide, 900)
    {
        (this.leave, this.farewell) = (leave, farewell);
        Panel.Position = new(0, -130);
        friends =
        [
            new(Panel, Characters.RabbitSad, -250, Hidden, 260, order: -1),
            new(Panel, Characters.PandaSad, 250, Hidden, 260, order: -1),
            new(Panel, Characters.CatSad, 0, Hidden, 270, order: -1),
        ];
        _ = new Label(Panel, question, 0, 130, 64, SKColors.White, Palette.Plum.Line);
        yesButton = new Image(Panel, yes, -190, -70, 190);
        noButton = new Image(Panel, Interface.ButtonPlay, 190, -70, 250);
    }

    /// <summary>Before a finished dish is given up for a new one.</summary>
    public static ExitPopup BeforeAnother(Action begin) => new(begin, "All over again?", Interface.ButtonReplay, Voices.OneMore);

    protected override async Task Steps()
    {
        for (var i = 0; i < friends.Length; i++) Alongside(friends[i].MoveTo(friends[i].Position.X, Seen, 0.4f, 0.25f + 0.12f * i, Ease.Back));
        Allow(noButton.Pressed(), Close);
        await yesButton.Pressed().Leaves();
        (friends[0].Picture, friends[1].Picture, friends[2].Picture) = (Faces.Rabbit.Portrait(), Faces.Panda.Portrait(), Faces.Cat.Portrait());
        foreach (var friend in friends) Alongside(friend.JumpTo(friend.Position, 70, 0.45f));
        Say(farewell);
        await After(0.9f);
        leave();
    }
}
