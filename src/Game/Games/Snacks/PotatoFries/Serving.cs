namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Salt, chili, a paper box in the child's colour, and a sauce. The fries stand to attention like pencils.</summary>
sealed class Serving : Panel
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum, Palette.Orange];
    readonly Item Plate, Salt, Chili;
    readonly Image Fries, Grains, Flakes, BoxFront, Boxed;
    readonly Thing Box;
    readonly Tray Boxes, Sauces;
    readonly Layer Dip;

    public Serving(PotatoFriesGame game) : base(game)
    {
        Plate = new(this, Vessels.PlateBlue, 0, -322, 720);
        Fries = new(Plate, Mains.FrenchFries, 0, 80, 480, order: 2);
        Grains = new(Fries, Pantry.SaltStrewn, 0, -10, 340, order: 1) { IsVisible = false };
        Flakes = new(Fries, Pantry.SaltStrewn.Recoloured(Palette.White, Palette.Red), 25, -15, 340, order: 2) { IsVisible = false };
        Salt = new(this, Vessels.SaltShaker, -620, -270, 150);
        Chili = new(this, Pantry.PaprikaShaker, 620, -270, 150);
        Boxes = new(this, [.. colours.Select(Front)]);
        Box = new(Dish, 0, 170, order: 3) { IsVisible = false };
        _ = new Image(Box, Mains.FrenchFriesBoxBack, width: 330);
        Boxed = new(Box, Mains.FrenchFriesLayer, 0, 40, 262, order: 1) { IsVisible = false };
        BoxFront = new(Box, Mains.FrenchFriesBoxFront, width: 330, order: 2);
        Dip = new(Dish, 215, 60, 150, order: 4);
        Sauces = new(this, [Pantry.KetchupBowl, Pantry.MayonnaiseBowl, Pantry.MustardBowl, Pantry.GreenSauceBowl]);
        Wait(Salt, Chili);
    }

    static Picture Front(Palette colour) => Mains.FrenchFriesBoxFront.Recoloured(Palette.Coral, colour);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -680));
        Alongside(Game.Guest.SlideTo(x: 680));
        await Enter(Salt, Chili);
        await Each([Salt, Chili], left => OneOf(left).DroppedOn(Plate).Saying(left[0] == Salt ? Voices.Salt : Voices.Chili), Season, inTurn: true);
        Alongside(Plate.SlideTo(x: -420));
        Alongside(Fetch(460, -340));
        await using (await Boxes.TryOn(Bring)) await Fries.DroppedOn(Box).Saying(Voices.PutItIn);
        await StandUp();
        Alongside(Plate.Leave());
        await Dish.SlideTo(x: 0);
        await using (await Sauces.TryOn(sauce => sauce.FlyTo(Dip), Voices.Sauce)) await Next(withCamera: true);
    }

    async Task Season(Item shaker)
    {
        await (shaker == Salt ? Salt.Season(Grains, Pantry.SaltGrains) : Chili.Season(Flakes, Pantry.RedSpiceGrains));
        await shaker.Leave();
    }

    Task Bring(TrayChoice box)
    {
        BoxFront.Picture = box.Picture;
        return Box.PopUpAnew();
    }

    /// <summary>What was on them stays on them. They fan out above, where the heap was narrow.</summary>
    void Strew(Image grains)
    {
        grains.PutOn(Boxed, 0, 20);
        (grains.Width, grains.Turn, grains.Scale) = (180, 180, Vector2.One);
    }

    async Task StandUp()
    {
        Game.Play(Effects.Shuffle);
        await Fries.ScaleTo(new Vector2(0.3f, 0.6f), 0.25f);
        Strew(Grains);
        Strew(Flakes);
        Fries.Remove();
        (Boxed.IsVisible, Boxed.Position) = (true, new(0, 260));
        await Boxed.MoveTo(0, 40, 0.3f, ease: Ease.Back);
        Game.Play(Effects.DropSoft);
        Cheer(Dish);
        await Box.Squash();
    }
}
