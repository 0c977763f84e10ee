namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Comes down out of the night on a string, and hangs there until somebody touches it.</summary>
class Hanging(Panel panel, Picture picture, float x, float y, float width) : Image(panel, picture, x, y, width, order: 5)
{
    readonly Rope line = new(panel, Palette.Cream, 4) { Top = 560 };

    public async Task ComeDown()
    {
        line.Hold(this);
        await this.DropIn();
    }

    public void ComeOff() => Alongside(line.LetGo());
}
