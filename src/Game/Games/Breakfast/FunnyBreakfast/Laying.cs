namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Bread, eggs and kebabs are laid on the plate. Then it gets a smile of sauce, and hair.</summary>
sealed class Laying : Panel
{
    const float Flat = 0.5f;                         // a round plate on the table
    readonly BreakfastGame game;
    readonly Face Face;
    readonly Item BreadPlate, EggPlate, KebabPlate;
    readonly Tabs Tabs;

    public Laying(BreakfastGame game) : base(game)
    {
        (this.game, Face) = (game, game.Face);
        BreadPlate = Bring(Vessels.PlateYellow, Face.Ears);
        EggPlate = Bring(Vessels.PlateCoral, Face.Eyes);
        KebabPlate = Bring(Vessels.PlateYellow, Face.Moustache);
        Tabs = new(this, Dream.Bubbles);
        Tabs.Add(Pantry.KetchupBottle, [.. Sauce.Savoury.Select(sauce => sauce.Bottle)], choice => Smile(choice, Sauce.Savoury[choice.Index]));
        Tabs.Add(Vegetables.ParsleyLeaf, [Vegetables.ParsleyLeaf, Vegetables.LettuceLeaf, Vegetables.BasilLeaf, Vegetables.Mint], Grow);
        ComeLater(BreadPlate, EggPlate, KebabPlate);
    }

    protected override async Task Steps()
    {
        Game.Guest.IsVisible = true;
        Stand(pipkin: 160, guest: 560);
        Allow(Game.Guest.Pressed().TakesBack(), game.Nap.Burst);
        Dish.PutOn(this, -330, -265);
        (Dish.Scale, Dish.IsVisible) = (new(1, Flat), false);
        await Dish.Enter();
        await Lay(BreadPlate, Face.Ears, Voices.Bread);
        await Lay(EggPlate, Face.Eyes, Voices.Egg);
        await Lay(KebabPlate, Face.Moustache, Voices.Kebab);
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
        await Each(pieces, left => Any(OneOf(left).DroppedOn(left[0].Seat).Saying(name), OneOf(left).DroppedOn(Dish).TakesBack()), async piece =>
        {
            await piece.Lie();
            Cheer(piece);
        });
        await plate.Leave();
    }

    Task Smile(TrayChoice bottle, Sauce sauce)
    {
        Face.Smile.Wear(Pictures.Smile.Recoloured(Palette.Red, sauce.Colour));
        return bottle.PourOnto(Face.Smile, sauce.Liquid);
    }

    async Task Grow(TrayChoice leaf)
    {
        foreach (var hair in Face.Hair[..^1])
        {
            Alongside(leaf.FlyTo(hair));
            await After(0.15f);
        }
        await leaf.FlyTo(Face.Hair[^1]);
    }
}
