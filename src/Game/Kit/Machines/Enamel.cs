namespace Pipkin.Kit;

/// <summary>What ovens and freezers are painted with, where a room has a colour of its own.</summary>
static class Enamels
{
    static readonly Dictionary<Picture, Palette> places = new()
    {
        [Backgrounds.BeautyParlour] = Palette.Pink,
        [Backgrounds.JuiceBar] = Palette.Teal,
        [Backgrounds.KitchenLilac] = Palette.Plum,
        [Backgrounds.KitchenSunny] = Palette.Butter,
        [Backgrounds.MountainDairy] = Palette.Lettuce,
        [Backgrounds.PicnicMeadow] = Palette.Leaf,
    };

    extension(Picture place)
    {
        public Palette Enamel(Palette usual) => places.GetValueOrDefault(place, usual);
    }
}
