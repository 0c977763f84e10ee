namespace Pipkin.Kit;

/// <summary>The round button of a machine: it clicks, and is lit while that runs.</summary>
/// <param name="colour">While it is off, if not red.</param>
public sealed class PushButton(Machine machine, float x, float y, float width, int order = 2, Palette? colour = null) : Image(machine, Off(colour), x, y, width, order)
{
    static Picture Off(Palette? colour) => Appliances.BlenderButtonOff.Recoloured(Palette.Red, colour ?? Palette.Red);

    public async Task Show(bool isOn)
    {
        Play(Effects.Switch);
        Picture = isOn ? Appliances.BlenderButtonOn : Off(colour);
        await Squash(0.2f, 0.2f);
    }
}
