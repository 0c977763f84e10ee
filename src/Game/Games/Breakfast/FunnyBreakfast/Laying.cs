namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Bread, eggs and kebabs are laid on the plate. Then it gets a smile of sauce, and hair.</summary>
sealed class Laying : Panel<BreakfastGame>
{
    const float Flat = 0.5f;                         // a round plate on the table
    readonly Item BreadPlate, EggPlate, KebabPlate;
    readonly Tabs Tabs;

    public Laying(BreakfastGame game) : base(game)
    {
        BreadPlate = Bring(Vessels.PlateYellow, Game.Face.Ears);
        EggPlate = Bring(Vessels.PlateCoral, Game.Face.Eyes);
        KebabPlate = Bring(Vessels.PlateYellow, Game.Face.Moustache);
        Tabs = new(this, Dream.Bubbles);
        Tabs.Add(Pantry.KetchupBottle, [.. Sauce.Savoury.Select(sauce => sauce.Bottle)], choice => Smile(choice, Sauce.Savoury[choice.Index]));
        Tabs.Add(Vegetables.ParsleyLeaf, [Vegetables.ParsleyLeaf, Vegetables.LettuceLeaf, Vegetables.BasilLeaf, Vegetables.Mint], leaf => leaf.FlyTo(Game.Face.Hair));
        ComeLater(BreadPlate, EggPlate, KebabPlate);
    }

    protected override async Task Steps()
    {
        Game.Guest.IsVisible = true;
        Stand(pipkin: 160, guest: 560);
        Allow(Game.Guest.Pressed().TakesBack(), Game.Nap.Burst);
        Dish.PutOn(this, -330, -265);
        (Dish.Scale, Dish.IsVisible) = (new(1, Flat), false);
        await Dish.Enter();
        await Lay(BreadPlate, Game.Face.Ears, Voices.Bread);
        await Lay(EggPlate, Game.Face.Eyes, Voices.Egg);
        await Lay(KebabPlate, Game.Face.Moustache, Voices.Kebab);
        Stand(pipkin: -560);
        Alongside(Dish.ScaleTo(new Vector2(1.12f, 1.12f * Flat)));
        await Dish.MoveTo(0, -245);
        await Next();
        await Tabs.Decorate(kinds: 2);
        await Next();
    }

    Item Bring(Picture picture, Feature[] pieces)
    {
        var plate = new Item(this, picture, 480, -290, 560);
        foreach (var (i, piece) in pieces.Index())
        {
            piece.PutOn(plate, -105 + 210 * i, 30);
            piece.Scale = new(0.85f, 0.85f * Flat);
        }
        return plate;
    }

    async Task Lay(Item plate, Feature[] pieces, Sound name)
    {
        await plate.Enter();
        await Each(pieces, left => OneOf(left).DroppedOn(Dish).Saying(name), async piece =>
        {
            await piece.Lie();
            Cheer(piece);
        });
        await plate.Leave();
    }

    Task Smile(TrayChoice bottle, Sauce sauce)
    {
        Game.Face.Smile.Wear(Pictures.Smile.Recoloured(Palette.Red, sauce.Colour));
        return bottle.PourOnto(Game.Face.Smile, sauce.Liquid);
    }
}
