namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight layers. After the fifth the fox isn't there any more, and nobody asks where he is.</summary>
sealed class Building : Panel<KebabBurgerGame>
{
    readonly Stack burger;
    readonly Item plate;

    public Building(KebabBurgerGame game) : base(game)
    {
        (burger, plate) = (game.Burger.Stack, new(this, Vessels.PlateWhite, -640, -330, 400));
        ComeLater(plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 430);
        Game.StandIn.IsVisible = false;
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(-330, 150));
        Alongside(plate.Enter());
        Game.Burger.PutOn(this, 0, -345);
        await Game.Burger.Enter();
        Alongside(Game.Pipkin.Says(Mains.Bun, Voices.Bun));
        await Lay(Filling.BunBottom);
        await Lay(Filling.Lettuce);
        await LayKebabs();
        await Lay(Filling.Cheese);
        await Lay(Filling.Tomato);
        Alongside(Vanish());
        await burger.Takes(Sauce.Savoury[0], this, -640, -230, Voices.Ketchup);
        await Lay(Filling.Onion);
        await Lay(Filling.BunTop);
        plate.Leave();
        await Game.Burger.StickIn();
        await Next(burger, withCamera: true);
    }

    async Task Lay(Filling kind)
    {
        var food = kind.ServeOn(plate);
        await food.Enter();
        await food.DroppedOn(Game.Burger).Saying(kind.Name);
        await burger.LayAs(kind.Layer, food, kind.Thick);
    }

    async Task Vanish()
    {
        await Game.Hideout.Swallow(Game.Guest);
        await Game.StandIn.ComeUp(-330);
    }

    /// <summary>Where one goes, all go.</summary>
    async Task LayKebabs()
    {
        await Fetch(590, -330, scale: 0.88f);
        var first = await OneOf(Game.Kebabs).DroppedOn(Game.Burger).Saying(Voices.Kebab);
        await InARow(Game.Kebabs.OrderBy(kebab => kebab != first), 0.13f, kebab => Alongside(Hop(kebab)));
        await After(0.35f);
        await burger.Lay(new(burger, Mains.LayerKebab, 0, burger.High + 60, burger.Width), 0.175f);
        Dish.Leave();
    }

    async Task Hop(Food kebab)
    {
        kebab.PutOn(burger);
        kebab.Order = 50;
        await kebab.JumpTo(new(0, burger.High + 50), 160, 0.4f);
        kebab.IsVisible = false;
        Play(Effects.DropSoft);
    }
}
