namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>Bread, eggs and kebabs are laid on the plate. Then it gets hair, and a mouth: each sauce has its own.</summary>
sealed class Laying(BreakfastGame game) : Panel<BreakfastGame>(game)
{
    const float Flat = 0.5f;                         // a round plate on the table
    static readonly Drawing[] mouths = [Pictures.MouthSmiling, Pictures.MouthRound, Pictures.MouthWavy, Pictures.MouthCrooked];
    static readonly TabsLook bubbles = new(Interface.Bubble, 165, new(845, 0), new(1100, 0), [new(0, 345), new(20, 180)], Dream);

    /// <summary>The rabbit dreams of what there is to choose from: it grows out of her nose.</summary>
    static TrayLook Dream(int count)
    {
        Vector2[] places = [.. TrayLook.Row(count, 198).Select(static (place, i) => place with { Y = i % 2 == 0 ? 14 : -10 })];
        var picture = new Collage($"dream of {count}", new(960, 420),
            [.. places.Select(static place => (Interface.Bubble, place.X, place.Y, 206f)), (Interface.Bubble, 384, -126, 56), (Interface.Bubble, 402, -182, 38)]);
        return new(picture, picture.Size.X, new(0, 405), new(575, 95), Size: 135, places) { Noise = Effects.Bubble, Grows = true, Sway = 0.8f };
    }

    protected override async Task Steps()
    {
        var breadPlate = Bring(Vessels.PlateYellow, Game.Face.Ears);
        var eggPlate = Bring(Vessels.PlateCoral, Game.Face.Eyes);
        var kebabPlate = Bring(Vessels.PlateYellow, Game.Face.Moustache);
        var tabs = new Tabs(this, bubbles);
        tabs.Add(Pantry.KetchupBottle, [.. Sauce.Savoury.Select(sauce => sauce.Bottle)], choice => Smile(choice, Sauce.Savoury[choice.Index]));
        tabs.Add(Vegetables.ParsleyLeaf, [Vegetables.ParsleyLeaf, Vegetables.LettuceLeaf, Vegetables.BasilLeaf, Vegetables.Mint], Grow);
        ComeLater(breadPlate, eggPlate, kebabPlate);
        Game.Guest.IsVisible = true;
        Stand(pipkin: 160, guest: 560);
        Allow(Game.Guest.Pressed().TakesBack(), Game.Nap.Burst);
        Dish.PutOn(this, -330, -265);
        (Dish.Scale, Dish.IsVisible) = (new(1, Flat), false);
        await Dish.Enter();
        await Lay(breadPlate, Game.Face.Ears, Voices.Bread);
        await Lay(eggPlate, Game.Face.Eyes, Voices.Egg);
        await Lay(kebabPlate, Game.Face.Moustache, Voices.Kebab);
        Alongside(Game.Face.Snore(Game.Nap));
        Stand(pipkin: -560);
        Dish.ScaleTo(new Vector2(1.12f, 1.12f * Flat));
        await Dish.MoveTo(0, -245);
        await Next();
        await tabs.Decorate(kinds: 2);
        await Next(withCamera: true);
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
        plate.Leave();
    }

    async Task Smile(TrayChoice bottle, Sauce sauce)
    {
        Game.Face.Smile.Wear(mouths[bottle.Index].Recoloured(Palette.Red, sauce.Colour));
        await bottle.PourOnto(Game.Face.Smile, sauce.Liquid, seconds: 0.4f);
        Alongside(Game.Face.Smack());
    }

    async Task Grow(TrayChoice leaf)
    {
        await leaf.FlyTo(Game.Face.Hair);
        Alongside(Game.Face.Smack());
    }
}
