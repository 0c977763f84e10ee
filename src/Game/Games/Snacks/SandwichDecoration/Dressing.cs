namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>A sauce, and eight things to wear: hair first, a second slice last. Some of them suit Pipkin and the fox, too.</summary>
sealed class Dressing(SandwichDecorationGame game) : Panel<SandwichDecorationGame>(game)
{
    /// <summary>They come surfing, and surf on.</summary>
    static readonly TrayLook surfboard = new(Pictures.Surfboard, 1100, new(0, -415), new(-1600, -415), Size: 200, TrayLook.Row(4, 205, y: 92))
        { Gone = new(1600, -415), Noise = Effects.Splash, Sway = 1.5f };

    /// <summary>As near as a mirror.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var sandwich = Game.Sandwich;
        var sauces = new Tray(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)], surfboard);
        Helping[][] courses =
        [
            [new(Plate(Vessels.PlateYellow, -560, -360), Vegetables.LettuceLeaf, Voices.Lettuce, 150, sandwich.Hair)],
            [
                new(Plate(Vessels.PlateYellow, -450, -300), Vegetables.TomatoSlice, Voices.Tomato, 150, sandwich.Cheeks),
                new(Plate(Vessels.PlatePink, -720, -390), Vegetables.RedOnionSlice, Voices.Onion, 130, sandwich.Earrings) { Borrowed = (Game.Pipkin, new(58, 0)) },
                new(Plate(Vessels.PlateWhite, 450, -300), Vegetables.CucumberSlice, Voices.Cucumber, 150, sandwich.EyeRings),
                new(Plate(Vessels.PlateYellow, 720, -390), Vegetables.ChiliRed, Voices.Chili, 150, sandwich.Lips) { Borrowed = (Game.Guest, new(0, -62)) },
            ],
            [
                new(Plate(Vessels.PlatePink, -620, -370), Pantry.CheeseWedge, Voices.Cheese, 110, sandwich.Nose) { Borrowed = (Game.Pipkin, new(0, -10)) },
                new(Plate(Vessels.PlateWhite, 450, -300), Mains.LayerLettuce, Voices.Lettuce, 240, sandwich.Skirt),
                new(Plate(Vessels.PlateYellow, 730, -390), Mains.BreadSlice, Voices.Bread, 170, sandwich.Back) { Borrowed = (Game.Guest, new(0, 118)) },
            ],
        ];
        foreach (var course in courses) ComeLater(Plates(course));

        Item Plate(Picture look, float x, float y) => new(this, look, x, y, 300);
        Stand(pipkin: -640, guest: 640);
        Game.Guest.IsVisible = true;
        await Fetch(0, -200, scale: 1.15f);          // high and dry
        Alongside(sandwich.Admire());
        await using (await sauces.TryOn(Pour)) await Next();
        Dish.MoveTo(0, -330);
        foreach (var course in courses)
        {
            await Enter(Plates(course));
            foreach (var helping in course) helping.Lend();
            await Each(course, left => OneOf(left).DroppedOn(sandwich).Saying(left[0].Word), helping => helping.GoesOn(sandwich));
            Leave(Plates(course));
        }
        await Next(withCamera: true);

        Task Pour(TrayChoice bottle) => bottle.SquirtOnto(sandwich.Sauce, Sauce.Savoury[bottle.Index]);
    }

    protected internal override void TidyUp() => Game.Sandwich.Compose();

    static Item[] Plates(Helping[] course) => [.. course.Select(static helping => helping.Plate)];
}
