namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight spoonfuls of mince, shared out on two plates.</summary>
sealed class Spooning : Panel
{
    static readonly (float X, float Y)[] places = [(-75, 75), (75, 75), (-75, 25), (75, 25)];
    readonly Vessel Bowl;
    readonly Content Mince;
    readonly Spoon Spoon;
    readonly Item[] Plates;
    readonly Dictionary<Thing, Places> Free;

    public Spooning(KebabBurgerGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, -600, -230, 480);
        Mince = Bowl.Holds(Pictures.MinceFill);
        Mince.Stand();
        Spoon = new(this, Vessels.TableSpoon, Spoon.With(Mains.Meatball), -260, -340, 120) { From = Bowl, Sound = Effects.ButterPlop };
        Plates = [new(this, Vessels.PlateYellow, 90, -330, 420), new(this, Vessels.PlateGreen, 600, -330, 420)];
        Free = Plates.ToDictionary(Thing (plate) => plate, static plate => new Places(plate, places));
        ComeLater([Bowl, Spoon, .. Plates]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -180);
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(300, 150));
        await Enter([Bowl, .. Plates, Spoon]);
        Alongside(Game.Pipkin.Says(Vessels.TableSpoon, Voices.ScoopIt));
        while (Plates.Any(HasRoom)) await Spoon.EmptiedOn(Plates.Where(HasRoom), Lay);
        await Leave(Bowl, Spoon);
        foreach (var plate in Plates) Cheer(plate);
        await Next();
    }

    bool HasRoom(Item plate) => Free[plate].Left > 0;

    async Task Lay(Item plate)
    {
        var place = Free[plate].Next();
        Alongside(Mince.Rise(0.3f, Free.Values.Sum(static places => places.Left) / 8f));
        var ball = new Image(plate, Mains.Meatball, place.X, place.Y, 130, order: place.Y > 50 ? 2 : 3);
        await ball.PopUpAnew();
    }
}
