namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>A sauce, and eight things to wear: hair first, a second slice last.</summary>
sealed class Dressing : Panel
{
    // Two for each glass.
    static readonly TrayLook sunglasses = new(Pictures.Sunglasses, 800, new(0, 390), new(0, 900), Size: 130,
        [new(-275, 10), new(-135, 10), new(135, 10), new(275, 10)]) { Height = 290 };

    readonly Beauty Sandwich;
    readonly Tray Sauces;
    readonly Helping[][] Courses;

    public Dressing(SandwichDecorationGame game) : base(game)
    {
        Sandwich = game.Sandwich;
        Sauces = new(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)], sunglasses);
        Courses =
        [
            [new(Plate(Vessels.PlateYellow, -620, -290), Vegetables.LettuceLeaf, Voices.Lettuce, 150, Sandwich.Hair)],
            [
                new(Plate(Vessels.PlateYellow, -465, -175), Vegetables.TomatoSlice, Voices.Tomato, 150, Sandwich.Cheeks),
                new(Plate(Vessels.PlatePink, -640, -370), Vegetables.RedOnionSlice, Voices.Onion, 150, Sandwich.Earrings),
                new(Plate(Vessels.PlateWhite, 465, -175), Vegetables.CucumberSlice, Voices.Cucumber, 150, Sandwich.EyeRings),
                new(Plate(Vessels.PlateYellow, 600, -350), Vegetables.ChiliRed, Voices.Chili, 150, Sandwich.Lips),
            ],
            [
                new(Plate(Vessels.PlatePink, -600, -290), Pantry.CheeseWedge, Voices.Cheese, 150, Sandwich.Nose),
                new(Plate(Vessels.PlateWhite, 520, -170), Mains.LayerLettuce, Voices.Lettuce, 240, Sandwich.Skirt),
                new(Plate(Vessels.PlateYellow, 680, -350), Mains.BreadSlice, Voices.Bread, 190, Sandwich.Back),
            ],
        ];
        foreach (var course in Courses) ComeLater(Plates(course));

        Item Plate(Picture look, float x, float y) => new(this, look, x, y, 300);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -660);
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(660, 150));
        await Fetch(0, -340);
        Alongside(Sandwich.Admire());
        await using (await Sauces.TryOn(Pour)) await Next();
        foreach (var course in Courses)
        {
            await Enter(Plates(course));
            await Each(course, left => OneOf(left).DroppedOn(Sandwich).Saying(left[0].Word), helping => helping.GoesOn(Sandwich));
            await Leave(Plates(course));
        }
        await Next(withCamera: true);
    }

    static Item[] Plates(Helping[] course) => [.. course.Select(static helping => helping.Plate)];

    Task Pour(TrayChoice bottle) => bottle.SquirtOnto(Sandwich.Sauce, Sauce.Savoury[bottle.Index]);
}
