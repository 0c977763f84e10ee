namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Salt, chili, a paper box in the child's colour, and a sauce. The fries stand to attention like pencils.</summary>
sealed class Serving : Panel
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.Orange];
    // How each leans in its box, from the back to the front, and how far it is from where they would all meet.
    static readonly (float Lean, float Far)[] fan =
    [
        (-12, 352), (-6, 372), (1, 360), (7, 378), (13, 350), (-15, 322), (-9, 340), (-2, 334), (4, 346), (10, 328), (16, 318),
        (-12, 300), (-5, 312), (2, 302), (8, 310), (13, 294),
    ];
    readonly Item Plate, Salt, Chili;
    readonly Image Fries, Grains, Flakes, BoxFront;
    readonly Image[] Boxed;
    readonly Thing Box;
    readonly Tray Boxes, Sauces;
    readonly Layer Dip;

    public Serving(PotatoFriesGame game) : base(game)
    {
        Plate = new(this, Vessels.PlateBlue, 0, -322, 720);
        Fries = new(Plate, Pictures.CrinkleFries, 0, 95, 540, order: 2);
        Grains = new(Fries, Pantry.SaltStrewn, 0, 8, 340, order: 1) { IsVisible = false };
        Flakes = new(Fries, Pantry.SaltStrewn.Recoloured(Palette.White, Palette.Red), 15, 12, 330, order: 2) { IsVisible = false };
        Salt = new(this, Vessels.SaltShaker, -620, -270, 150);
        Chili = new(this, Pantry.PaprikaShaker, 620, -270, 150);
        Boxes = new(this, [.. colours.Select(Front)]);
        Box = new(Dish, -50, 170, order: 3) { IsVisible = false };
        _ = new Image(Box, Mains.FrenchFriesBoxBack, width: 330);
        Boxed = [.. fan.Select(fry => Stick(fry.Lean, fry.Far))];
        BoxFront = new(Box, Mains.FrenchFriesBoxFront, width: 330, order: 2);
        Dip = new(Dish, 150, 45, 150, order: 4);
        Sauces = new(this, [Pantry.KetchupBowl, Pantry.MayonnaiseBowl, Pantry.MustardBowl, Pantry.GreenSauceBowl]);
        ComeLater(Salt, Chili);
    }

    Image Stick(float lean, float far)
    {
        var (aside, up) = MathF.SinCos(float.DegreesToRadians(lean));
        return new(Box, Pictures.FrenchFry, far * aside, far * up - 286, 37, order: 1) { Turn = -lean, IsVisible = false };
    }

    static Picture Front(Palette colour) => Mains.FrenchFriesBoxFront.Recoloured(Palette.Coral, colour);

    protected override async Task Steps()
    {
        Stand(pipkin: -680, guest: 680);
        await Enter(Salt, Chili);
        await Each([Salt, Chili], left => OneOf(left).DroppedOn(Plate).Saying(left[0] == Salt ? Voices.Salt : Voices.Chili), Season);
        await Plate.Done();
        Plate.SlideTo(x: -420);
        Alongside(Fetch(460, -340));
        await using (await Boxes.TryOn(Bring)) await Fries.DroppedOn(Box).Saying(Voices.PutItIn);
        await StandUp();
        Plate.Leave();
        await Dish.SlideTo(x: 0);
        await using (await Sauces.TryOn(sauce => sauce.FlyTo(Dip), Voices.Sauce)) await Next(withCamera: true);
    }

    async Task Season(Item shaker)
    {
        await (shaker == Salt ? Salt.Season(Grains, Pantry.SaltGrains) : Chili.Season(Flakes, Pantry.RedSpiceGrains));
        shaker.Leave();
    }

    Task Bring(TrayChoice box)
    {
        BoxFront.Picture = box.Picture;
        return Box.PopUpAnew();
    }

    async Task StandUp()
    {
        Game.Play(Effects.Shuffle);
        await Fries.ScaleTo(new Vector2(0.3f, 0.6f), 0.25f);
        Fries.Remove();
        foreach (var (i, fry) in Boxed.Index())
        {
            var place = fry.Position;
            (fry.IsVisible, fry.Position) = (true, place + new Vector2(0, 220));
            fry.MoveTo(place, 0.3f, ease: Ease.Back);
            Game.Speaker.Play(Effects.DropSoft, speed: 1 + 0.03f * i);
            await After(0.04f);
        }
        await After(0.3f);
        Cheer(Dish);
        await Box.Squash();
    }
}
