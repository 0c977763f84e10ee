namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>
/// Sauce, fruit, sweets and a napkin with a scarf to match, as much as the child likes: all of it hangs from the roof, frozen in icicles. That is large and clear, and when it
/// was turned out Pipkin stood in its way: he is in it, and sways along.
/// </summary>
sealed class Topping(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    const float Side = -400;
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];

    protected internal override View View { get; } = new(-130, new(1.2f), 1.28f);

    protected override async Task Steps()
    {
        var jelly = Game.Jelly;
        jelly.Wear(Game.Shape, Game.Flavour);
        var bits = new Garnish(jelly, 138, Game.Shape.Places) { Lands = _ => Marvel() };
        var napkin = new Layer(Dish, 0, -45, 980, order: -2);
        var (bin, pouring) = (new SecondThoughts(this), Task.CompletedTask);
        var tabs = new Tabs(this, Frost.AtFront);
        tabs.Add(Pantry.ChocolateSauceBottle, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)], PourOver, locked: 2).Word = Voices.Sauce;
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.Raspberry, Sweets.KiwiSlice, Sweets.OrangeSlice], Strew, locked: 1).Word = Voices.Fruit;
        tabs.Add(Sweets.CandyHeartRed, [Sweets.CandyStarYellow, Sweets.CandyHeartRed, Sweets.SugarFlowerBlue, Sweets.CandyBearGreen], Strew, locked: 1).Word = Voices.Sprinkles;
        var napkins = tabs.Add(Vessels.Tablecloth, [.. cloths.Select(static colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))], Spread, locked: 1);
        napkins.Word = Voices.Napkin;
        napkins.Unfold();
        Game.House.StandBehind(this, 1330, 40);       // he only looks in to bring something
        Serve(Side, -330, scale: 1.4f);
        Stand(pipkin: Side);
        await jelly.DropIn();
        jelly.Quiver();
        jelly.Catch(Game.Pipkin);
        if (Game.Shape.Face is not null) jelly.Scarf.Wear(Pictures.Scarf);        // who comes out of a freezer needs one
        bin.Come();
        await tabs.Decorate(kinds: 1);
        await Next(withCamera: true);
        await CloseOffers();
        jelly.LetGo(Game.Pipkin);

        Task Strew(TrayChoice choice)
        {
            choice.NameAloud();
            bin.Add(bits.TakeBack);
            return bits.Lay(choice);
        }

        async Task PourOver(TrayChoice choice)
        {
            choice.NameAloud();
            bin.AddOnce(WipeOff);
            var sauce = Sauce.Sweet[choice.Index];
            jelly.Sauce.Wear(Sweets.IceCreamSauceStrawberry.Recoloured(Palette.Berry, sauce.Colour));
            await (pouring = choice.PourOnto(jelly.Sauce, sauce.Liquid, height: 90));
            jelly.Quiver();
        }

        async Task Spread(TrayChoice cloth)
        {
            if (Game.Shape.Face is not null) jelly.Scarf.Wear(Pictures.Scarf.Recoloured(Palette.Coral, cloths[cloth.Index]));
            await napkin.SlideUnder(cloth.Picture);
            jelly.Quiver();
        }

        async Task WipeOff()
        {
            await pouring;
            jelly.Sauce.IsVisible = false;
        }
    }

    /// <summary>Something new, right before his nose.</summary>
    void Marvel()
    {
        Game.Jelly.Quiver();
        Game.Pipkin.Cheer(1.2f);
    }
}
