namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>
/// A napkin, a plate, and good things on top: each of them becomes a star. Whoever ought to sleep has a pillow fight meanwhile. The pillows are full of sugar, and
/// it snows.
/// </summary>
sealed class Topping(CroissantsGame game) : Panel<CroissantsGame>(game)
{
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    static readonly Picture[] plates = [Vessels.PlateLongTeal, Vessels.PlateLongCoral, Vessels.PlateLongWhite];

    static readonly Spray snow = Sprays.Falling(Interface.FlourDust) with
    {
        Width = (64, 64), Life = (2.4f, 3.4f), Speed = (240, 380), Gravity = 40, Area = new(950, 20), Rate = 26,
    };
    readonly HashSet<Character> white = [];
    Particles? sky;
    int blows;

    protected override async Task Steps()
    {
        sky = new(this, snow, 0, 560, Layers.Above);
        var napkin = new Layer(Dish, 0, -45, 1180, order: -2);
        var sweets = new Garnish(Dish, 125, (-287, 80), (0, 98), (285, 80)) { ComesTogether = true };
        var tabs = new Tabs(this, Flock.Pillows);
        tabs.Add(Sweets.Strawberry, [Sweets.StrawberryHeap, Sweets.BlueberryHeap, Sweets.RaspberryHeap, Sweets.SugarFlowerPink, Sweets.CreamSwirlPink],
            choice => Share(sweets, choice));
        tabs.Add(Vessels.Tablecloth, [.. cloths.Select(colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))], choice =>
        {
            Alongside(Fight());
            return napkin.SlideUnder(choice.Picture);
        }).Unfold();
        tabs.Add(Pictures.Plate, [Pictures.Plate, Pictures.Plate.Recoloured(Palette.Teal, Palette.Coral), Pictures.Plate.Recoloured(Palette.Teal, Palette.White)], Change);
        Serve(0, -150, scale: 1.25f);
        Stand(pipkin: -740, guest: 580);
        Alongside(Game.Moon.Climb(0.66f));
        await tabs.Decorate();
        await Next(withCamera: true);
    }

    /// <summary>From one bed to the other, and back the next time.</summary>
    async Task Fight()
    {
        var blow = ++blows;
        var (from, to) = blow % 2 == 1 ? (Game.Pipkin, Game.Guest) : (Game.Guest, Game.Pipkin);
        var pillow = Passing(new Image(this, Pictures.Pillow, from.Place.X, from.Place.Y + 160, 300, Layers.Above) { LetsPressesThrough = true });
        from.Cheer();
        Play(Effects.WhooshOut);
        await pillow.JumpTo(new(to.Place.X, to.Place.Y + 150), 150, 0.45f, turn: 360);
        Play(Effects.DropSoft);
        if (to == Game.Guest) await Game.Lose(pillow);
        to.Squash(0.3f, 0.5f);
        Alongside(Snow(to, blow));
        await pillow.JumpTo(new(to.Place.X + 500 * MathF.Sign(to.Place.X), -200), 90, 0.5f, turn: 540).AndGone();
    }

    /// <summary>First the croissants are white, and then everybody who was hit. The third time there is a sneeze, and it snows on all of them.</summary>
    async Task Snow(Character hit, int blow)
    {
        Play(Effects.FlourPuff);
        sky!.Flows = true;
        if (blow == 1) foreach (var croissant in Game.Croissants) Alongside(Coat(croissant, Pictures.SugarCoat, 40, 290).PopUp());
        else if (white.Add(hit)) Alongside(Passing(Coat(hit, Pictures.SugarCap, 190, 290)).PopUp());
        if (blow % 3 == 0)
        {
            await After(0.4f);
            Play(Effects.Sneeze);
            sky.Burst(60);
            await hit.Hop(90, 0.5f);
        }
        await After(1.2f);
        if (blow == blows) sky.Flows = false;

        static Image Coat(Thing on, Picture sugar, float y, float width) => new(on, sugar, 0, y, width, order: 4) { LetsPressesThrough = true };
    }

    /// <summary>One for each croissant, and a star for the night.</summary>
    async Task Share(Garnish sweets, TrayChoice choice)
    {
        Alongside(Fight());
        await sweets.Lay(choice);
        if (Game.Sky.IsFull) return;
        await Game.Sky.Light(Dish);
        await Game.Count(Game.Sky.Stars);
    }

    /// <summary>Everything hops up, and lands on another plate.</summary>
    async Task Change(TrayChoice choice)
    {
        Alongside(Fight());
        Dish.Picture = plates[choice.Index];
        foreach (var croissant in Game.Croissants) croissant.Hop(70, 0.4f);
        await Dish.Squash(0.1f, 0.4f);
        Play(Effects.DropPlate);
    }
}
