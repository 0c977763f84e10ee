using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>What somebody says in a bubble: a word with its picture for who can't read, or a line for who can.</summary>
public static class Remark
{
    const float Wide = 290, Letters = 27, Highest = 400;

    extension(Character somebody)
    {
        public Task Says(Picture picture, Sound words) =>
            somebody.Says(words, bubble => new(bubble, picture, 0, 22, picture.WidthIn(0.52f * Wide)), somebody.Place.X > 400 ? -1 : 1);

        /// <param name="side">Where the bubble has room: -1 is the child's left.</param>
        public Task Says(string line, Sound words, int side = 1) =>
            somebody.Says(words, bubble => new Label(bubble, line, 0, 20, Letters, Palette.White.Line, SKColors.Transparent), side);

        async Task Says(Sound words, Func<Thing, Image> what, int side)
        {
            var place = somebody.Parent!.ToScene(somebody.Rest) + new Vector2(side * 250, 190);
            var bubble = new Image(somebody.Scene, side > 0 ? Interface.SpeechBubbleLeft : Interface.SpeechBubbleRight, width: Wide, order: Layers.Controls - 2)
            {
                Position = place with { Y = MathF.Min(place.Y, Highest) }, Scale = Vector2.Zero, LetsPressesThrough = true,
            };
            what(bubble).LetsPressesThrough = true;
            somebody.Remark?.IsVisible = false;      // nobody says two things at once
            somebody.Remark = bubble;
            somebody.Scene.Speaker.Say(words);
            somebody.OpenMouth(0.8f);
            try
            {
                await bubble.ScaleTo(1, 0.3f, ease: Ease.Back);
                var (stand, end) = (somebody.Rest, somebody.Scene.Clock.Now + 2);
                await Until(() => somebody.Rest != stand || somebody.Scene.Clock.Now >= end);        // or he goes
                await bubble.ScaleTo(0, 0.25f, ease: Ease.In);
            }
            finally { bubble.Remove(); }             // also if the child leads on meanwhile
        }
    }
}
