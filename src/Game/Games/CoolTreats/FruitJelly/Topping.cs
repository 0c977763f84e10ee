namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A sauce, a napkin, and then berries and sweets wherever the child likes, while everybody looks through the jelly.</summary>
sealed class Topping : Panel
{
    const int Enough = 4;
    const float Beside = 185, Low = 0.8f;            // so that they look out below the tray
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    static readonly Picture[] decorations =
    [
        Sweets.Strawberry, Sweets.Blueberry, Sweets.Raspberry, Sweets.KiwiSlice,
        Sweets.CandyStarYellow, Sweets.CandyHeartRed, Sweets.SugarFlowerBlue, Sweets.CandyButtonGreen,
    ];
    readonly FruitJellyGame game;
    readonly Layer Napkin;
    readonly Tabs Tabs;
    readonly Tray Decorations;
    readonly Garnish Bits;
    bool isPeeping;

    public Topping(FruitJellyGame game) : base(game)
    {
        this.game = game;
        Napkin = new(Dish, 0, -45, 980, order: -2);
        Tabs = new(this);
        Tabs.Add(Pantry.ChocolateSauceBottle, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)], PourOver);
        Tabs.Add(Vessels.Tablecloth, [.. cloths.Select(static colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))], Spread).Unfold();
        Decorations = new(this, decorations, size: 110) { Goal = game.Jelly };
        Bits = new(game.Jelly, 110) { Lands = _ => Alongside(PeepThrough()) };
    }

    protected override async Task Steps()
    {
        var jelly = game.Jelly;
        jelly.Wear(game.Shape, game.Flavour.Colour);
        Serve(0, -308);
        Alongside(Game.Pipkin.ScaleTo(Low));
        Alongside(Game.Pipkin.MoveTo(-185, 102));
        Alongside(ComeOut());
        await jelly.DropIn();
        jelly.Quiver();
        await Tabs.Decorate(kinds: 2);
        await Next();
        await CloseOffers();
        await Tabs.Hide();
        await Decorations.Decorate(Bits, Enough);
        await Next(withCamera: true);
        Alongside(Decorations.Close());
        await Until(() => !isPeeping);
        isPeeping = true;                            // whatever lands now, he is on his way out
    }

    /// <summary>He wants to see it too.</summary>
    async Task ComeOut()
    {
        (Game.Guest.Position, Game.Guest.Scale) = (new(Beside, 102), new(Low));
        await Game.Guest.Enter();
        Game.Guest.Cheer();
    }

    /// <summary>Something new: he must see it from behind.</summary>
    async Task PeepThrough()
    {
        game.Jelly.Quiver(400);
        if (isPeeping) return;
        isPeeping = true;
        await Game.Guest.SlideTo(x: 30, seconds: 0.4f);
        Game.Guest.Cheer(1.2f);
        await After(1);
        await Game.Guest.SlideTo(x: Beside, seconds: 0.4f);
        isPeeping = false;
    }

    async Task PourOver(TrayChoice choice)
    {
        var sauce = Sauce.Sweet[choice.Index];
        game.Jelly.Sauce.Wear(Sweets.IceCreamSauceStrawberry.Recoloured(Palette.Berry, sauce.Colour));
        await choice.PourOnto(game.Jelly.Sauce, sauce.Liquid);
        game.Jelly.Quiver();
    }

    async Task Spread(TrayChoice cloth)
    {
        await Napkin.SlideUnder(cloth.Picture);
        game.Jelly.Quiver();
    }
}
