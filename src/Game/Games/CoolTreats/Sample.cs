namespace Pipkin.Games.CoolTreats;

/// <summary>Ice cream in the background. Each touch makes another flavour of it, and plays the next note.</summary>
sealed class Sample : Image
{
    static readonly Palette[] flavours = [Palette.Pink, Palette.Butter, Palette.Lettuce, Palette.Plum, Palette.Sky];

    public Sample(Thing wall, Drawing look, float x, float y, float width, int flavour) : base(wall, Flavoured(look, flavour), x, y, width) => WhenTouched = () =>
    {
        Picture = Flavoured(look, ++flavour);
        ((Game)Scene).PlayNote(Effects.Chime, flavour % 8);
        Hop(40);
    };

    static Picture Flavoured(Drawing look, int flavour) => look.Recoloured(Palette.Pink, flavours[flavour % flavours.Length]);
}
