using SkiaSharp;
namespace Pipkin;

/// <summary>The name of the game on its board, in letters that hop.</summary>
sealed class Logo : Thing
{
    const float Gap = 0.42f, Outline = 0.26f, Arch = 0.18f;
    static readonly SKColor[] colours =
        [Palette.Red.Base, Palette.Butter.Base, Palette.Leaf.Base, Palette.Sky.Base, Palette.Pink.Base, Palette.Orange.Base];
    readonly List<Label> letters = [];

    public Logo(Thing screen) : base(screen, -285, 292)
    {
        var board = new Image(this, Interface.LogoPlate, width: 720);
        Write(board, "Kitchen", -86, 80, order: 1);
        Write(board, "Pipkin's", 42, 84, order: 2);
    }

    public async Task Dance(float pause)
    {
        while (true)
        {
            for (var i = 0; i < letters.Count; i++) letters[i].JumpTo(letters[i].Rest, 26, 0.4f, delay: 0.06f * i);
            await After(pause);
        }
    }

    // Each letter stands on a gentle arch, so close to the last one that their lines touch.
    void Write(Thing board, string word, float y, float height, int order)
    {
        var (first, end) = (letters.Count, 0f);
        foreach (var letter in word)
        {
            var label = new Label(board, $"{letter}", 0, y, height, colours[letters.Count % colours.Length], Palette.Plum.Line, order);
            var half = label.Width / 2 - Outline * height;
            label.Position = new(end + half, y);
            end += 2 * half + Gap * height;
            letters.Add(label);
        }
        var middle = (end - Gap * height) / 2;
        foreach (var label in letters.Skip(first))
        {
            var part = label.Position.X / middle - 1;
            label.Position = new(part * middle, y - Arch * height * part * part);
        }
    }
}
