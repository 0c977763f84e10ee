namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight spoonfuls of mince, shared out on two plates.</summary>
sealed class Spooning : Panel<KebabBurgerGame>
{
    static readonly (float X, float Y)[] places = [(-75, 75), (75, 75), (-75, 25), (75, 25)];
    readonly Vessel Bowl;
    readonly Content Mince;
    readonly Spoon Spoon;
    readonly Dictionary<Item, Places> Plates;

    public Spooning(KebabBurgerGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, -600, -230, 480);
        Mince = Bowl.Holds(Pictures.MinceFill);
        Mince.Stand();
        Spoon = new(this, Vessels.TableSpoon, Spoon.With(Mains.Meatball), -260, -340, 120) { From = Bowl, Sound = Effects.ButterPlop };
        Item[] plates = [new(this, Vessels.PlateYellow, 90, -330, 420), new(this, Vessels.PlateGreen, 600, -330, 420)];
        Plates = plates.ToDictionary(static plate => plate, static plate => new Places(plate, places));
        ComeLater([Bowl, Spoon, .. plates]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -180);
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(300, 150));
        Alongside(Game.StandIn.ComeUp(575));
        await Enter([Bowl, .. Plates.Keys, Spoon]);
        Alongside(Game.Pipkin.Says(Vessels.TableSpoon, Voices.ScoopIt));
        for (var left = 8; left > 0; left--) await Spoon.EmptiedOn(Plates.Keys.Where(plate => Plates[plate].Left > 0), Lay);
        Leave(Bowl, Spoon);
        foreach (var plate in Plates.Keys) Cheer(plate);
        await Next();
    }

    async Task Lay(Item plate)
    {
        var place = Plates[plate].Next();
        Alongside(Game.StandIn.Paint());
        Alongside(Mince.Rise(0.3f, Plates.Values.Sum(static places => places.Left) / 8f));
        await new Image(plate, Mains.Meatball, place.X, place.Y, 130, order: place.Y > 50 ? 2 : 3).PopUpAnew();
    }
}
