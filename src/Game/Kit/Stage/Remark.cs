namespace Pipkin.Kit;

/// <summary>What somebody says in a bubble: a word and its picture, for who can't read.</summary>
public static class Remark
{
    const float Wide = 290;

    extension(Character somebody)
    {
        public async Task Says(Picture picture, Sound words)
        {
            var side = somebody.Place.X > 400 ? -1 : 1;
            var bubble = new Image(somebody.Scene, side > 0 ? Interface.SpeechBubbleLeft : Interface.SpeechBubbleRight, width: Wide, order: Layers.Controls - 2)
            {
                Position = somebody.Place + new Vector2(side * 250, 190), Scale = Vector2.Zero, LetsPressesThrough = true,
            };
            _ = new Image(bubble, picture, 0, 22, picture.WidthIn(0.52f * Wide)) { LetsPressesThrough = true };
            somebody.Scene.Speaker.Say(words);
            somebody.OpenMouth(0.8f);
            await bubble.ScaleTo(1, 0.3f, ease: Ease.Back);
            await After(2);
            await bubble.ScaleTo(0, 0.25f, ease: Ease.In);
            bubble.Remove();
        }
    }
}
