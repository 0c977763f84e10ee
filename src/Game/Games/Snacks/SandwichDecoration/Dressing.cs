namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>
/// A sauce out of a crocodile's mouth, and then eight things to wear, behind a towel that two friends hold: hair first, a second slice last.
/// Whenever it drops somebody looks different.
/// </summary>
sealed class Dressing(SandwichDecorationGame game) : Panel<SandwichDecorationGame>(game)
{
    const float Huge = 1.9f;                         // the crocodile, as long as he opens his mouth
    static readonly Vector2 jaw = new(600, -64);
    /// <summary>Bottles stand there like teeth, and each that is pulled grows again.</summary>
    static readonly TrayLook teeth = new(Pictures.Gum, 430, jaw, jaw, Size: 162, TrayLook.Row(4, 97, y: 84)) { Grows = true, Noise = Effects.Castanet };

    bool isWide;

    /// <summary>As near as a mirror.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var (sandwich, pipkin, crocodile) = (Game.Sandwich, Game.Pipkin, Game.Guest);
        var sauces = new Tray(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)], teeth);
        // What of the sandwich it becomes, and who gets one, too.
        (Picture Look, Sound Name, Image[] Finery, Character? Friend, float X, float Y)[] gifts =
        [
            (Vegetables.LettuceLeaf, Voices.Lettuce, [sandwich.Hair], null, 0, 0), (Vegetables.TomatoSlice, Voices.Tomato, sandwich.Cheeks, null, 0, 0),
            (Vegetables.RedOnionSlice, Voices.Onion, sandwich.Earrings, pipkin, 118, -28), (Vegetables.CucumberSlice, Voices.Cucumber, sandwich.EyeRings, null, 0, 0),
            (Vegetables.ChiliRed, Voices.Chili, [sandwich.Lips], crocodile, 0, -92), (Pantry.CheeseWedge, Voices.Cheese, [sandwich.Nose], pipkin, 0, -14),
            (Mains.LayerLettuce, Voices.Lettuce, [sandwich.Skirt], null, 0, 0), (Mains.BreadSlice, Voices.Bread, [sandwich.Back], crocodile, 0, 178),
        ];
        var towel = new Towel(this, [.. gifts.Select(static gift => gift.Look)], pipkin.Right, crocodile.Left);
        Stand(pipkin: -640, guest: jaw.X);
        (crocodile.IsVisible, isWide) = (true, true);
        crocodile.GrowTo(Huge);
        await Fetch(-120, -200, scale: 1.05f);
        Alongside(sandwich.Admire());
        await using (await sauces.TryOn(Pour)) await Next();
        isWide = false;
        Play(Effects.Castanet);                      // and shut
        crocodile.GrowTo(View.Friend);
        Stand(guest: 640);
        Dish.MoveTo(0, -200, scale: 1.15f);          // above the towel
        await towel.Rise();
        foreach (var (i, gift) in gifts.Index())
        {
            await towel.Flung(new(0, 360)).OrPressed(towel).Saying(gift.Name).Quietly(i > 0);
            Peep(i % 2 == 0 ? crocodile : pipkin, i);
            await towel.Hide(() => Change(gift.Look, gift.Finery, gift.Friend, gift.X, gift.Y));
        }
        towel.Drop();
        await Next(withCamera: true);

        // While it flows the towel may come.
        Task Pour(TrayChoice bottle)
        {
            Play(Effects.Pop);
            Game.Weep();
            Alongside(bottle.SquirtOnto(sandwich.Sauce, Sauce.Savoury[bottle.Index]));
            return Task.CompletedTask;
        }

        // At first they shut their eyes, as one does. But then...
        static void Peep(Character friend, int time)
        {
            if (time < 2) { friend.ShakeHead(); return; }
            var side = MathF.Sign(friend.Place.X);
            friend.Turn = (6 + 2 * time) * side;
            friend.TurnTo(0, 0.8f, delay: 0.25f);
            friend.OpenMouth(0.8f);
            friend.Play(Effects.Whistle, speed: 0.8f + 0.1f * time);
        }

        void Change(Picture look, Image[] finery, Character? friend, float x, float y)
        {
            Alongside(sandwich.TryOn(finery));
            if (friend is null) return;
            Alongside(Passing(new Image(friend, look, x, y, look.WidthIn(94), order: 5) { IsVisible = false }).PopUp());
            friend.Cheer();
        }
    }

    /// <summary>A dentist wouldn't have it otherwise.</summary>
    protected override void Advance(float seconds)
    {
        if (isWide) Game.Guest.OpenMouth(0.2f);
    }

    protected internal override void TidyUp() => Game.Sandwich.Compose();
}
