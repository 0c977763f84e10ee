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
            [new(this, Vessels.PlateYellow, Vegetables.LettuceLeaf, Voices.Lettuce, Sandwich.Hair, -620, -290)],
            [
                new(this, Vessels.PlateYellow, Vegetables.TomatoSlice, Voices.Tomato, Sandwich.Cheeks, -465, -175) { IsRound = true },
                new(this, Vessels.PlatePink, Vegetables.RedOnionSlice, Voices.Onion, Sandwich.Earrings, -640, -370) { IsRound = true },
                new(this, Vessels.PlateWhite, Vegetables.CucumberSlice, Voices.Cucumber, Sandwich.EyeRings, 465, -175) { IsRound = true },
                new(this, Vessels.PlateYellow, Vegetables.ChiliRed, Voices.Chili, Sandwich.Lips, 600, -350),
            ],
            [
                new(this, Vessels.PlatePink, Pantry.CheeseWedge, Voices.Cheese, Sandwich.Nose, -600, -290),
                new(this, Vessels.PlateWhite, Mains.LayerLettuce, Voices.Lettuce, Sandwich.Skirt, 520, -170, 240),
                new(this, Vessels.PlateYellow, Mains.BreadSlice, Voices.Bread, Sandwich.Back, 680, -350, 190),
            ],
        ];
        foreach (var course in Courses) ComeLater(Plates(course));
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
