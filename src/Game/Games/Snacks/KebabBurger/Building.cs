namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight layers. After the fifth the fox isn't there any more, and nobody asks where he is.</summary>
sealed class Building : Panel
{
    static readonly Sauce ketchup = Sauce.Savoury[0];

    readonly KebabBurgerGame game;
    readonly Stack Burger;
    readonly Item BottomBun, Lettuce, Cheese, Tomato, Ketchup, Onion, TopBun;

    public Building(KebabBurgerGame game) : base(game)
    {
        (this.game, Burger) = (game, game.Burger.Stack);
        BottomBun = Layer(Mains.BunBottom);
        Lettuce = Layer(Mains.LayerLettuce);
        Cheese = Layer(Mains.LayerCheese);
        Tomato = Layer(Mains.LayerTomato);
        Ketchup = new(this, ketchup.Bottle, -640, -230, 170, order: 6);
        Onion = Layer(Mains.LayerOnion);
        TopBun = Layer(Mains.BunTop);
        ComeLater(Ketchup);
    }

    Item Layer(Picture picture) => new(this, picture, -640, -270, 400) { IsVisible = false };

    protected override async Task Steps()
    {
        Stand(pipkin: 430);
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(-330, 150));
        game.Burger.PutOn(this, 0, -345);
        await game.Burger.Enter();
        Alongside(Game.Pipkin.Says(Mains.Bun, Voices.Bun));
        await Lay(BottomBun, 0.2f, Voices.Bun);
        await Lay(Lettuce, 0.09f, Voices.Lettuce);
        await LayKebabs();
        await Lay(Cheese, 0.06f, Voices.Cheese);
        await Lay(Tomato, 0.1f, Voices.Tomato);
        Alongside(game.Hideout.Swallow(Game.Guest));
        await Pour();
        await Lay(Onion, 0.07f, Voices.Onion);
        await Lay(TopBun, 0.3f, Voices.Bun);
        await game.Burger.StickIn();
        Cheer(Burger);
        await Next();
    }

    async Task Lay(Item layer, float thick, Sound words)
    {
        await layer.Enter();
        await layer.DroppedOn(game.Burger).Saying(words);
        await Burger.Lay(layer, thick);
    }

    /// <summary>Where one goes, all go.</summary>
    async Task LayKebabs()
    {
        await Fetch(590, -330, scale: 0.75f);
        var first = await OneOf(game.Kebabs).DroppedOn(game.Burger).Saying(Voices.Kebab);
        foreach (var kebab in game.Kebabs.OrderBy(kebab => kebab != first))
        {
            Alongside(Hop(kebab));
            await After(0.13f);
        }
        await After(0.35f);
        await Burger.Lay(new(Burger, Mains.LayerKebab, 0, Burger.High + 60, KebabBurger.Burger.Wide), 0.19f);
        await Dish.Leave();
    }

    async Task Hop(Food kebab)
    {
        kebab.PutOn(Burger);
        kebab.Order = 50;
        await kebab.JumpTo(new(0, Burger.High + 50), 160, 0.4f);
        kebab.IsVisible = false;
        Game.Play(Effects.DropSoft);
    }

    async Task Pour()
    {
        await Ketchup.Enter();
        await Ketchup.DroppedOn(game.Burger).Saying(Voices.Ketchup);
        await Burger.Take(ketchup, layer => Ketchup.PourOnto(layer, ketchup.Liquid));
        Alongside(Ketchup.Leave());
    }
}
