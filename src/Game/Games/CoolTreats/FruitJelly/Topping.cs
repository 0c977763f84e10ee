namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>
/// Sauce, fruit, sweets and a napkin with a scarf to match, as much as the child likes: out of the igloo all slides over the ice to the jelly, and Pipkin looks
/// through that.
/// </summary>
sealed class Topping(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    const float Side = -460, Beside = 705;
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    bool isPeeping;

    protected override async Task Steps()
    {
        var jelly = Game.Jelly;
        jelly.Wear(Game.Shape, Game.Flavour);
        var bits = new Garnish(jelly, 138, Game.Shape.Places) { Lands = _ => Alongside(PeepThrough()) };
        var napkin = new Layer(Dish, 0, -45, 980, order: -2);
        var (bin, pouring) = (new SecondThoughts(this), Task.CompletedTask);
        var tabs = new Tabs(this, Frost.AtFront);
        tabs.Add(Pantry.ChocolateSauceBottle, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)], PourOver, locked: 2);
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Blueberry, Sweets.Raspberry, Sweets.KiwiSlice, Sweets.OrangeSlice], Strew, locked: 1);
        tabs.Add(Sweets.CandyHeartRed, [Sweets.CandyStarYellow, Sweets.CandyHeartRed, Sweets.SugarFlowerBlue, Sweets.CandyBearGreen], Strew, locked: 1);
        tabs.Add(Vessels.Tablecloth, [.. cloths.Select(static colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))], Spread, locked: 1).Unfold();
        Game.House.StandBehind(this, 255, 121);
        Serve(Side, -308, scale: 1.26f);
        Stand(pipkin: Beside);
        await jelly.DropIn();
        jelly.Quiver();
        if (Game.Shape.Face is not null) jelly.Scarf.Wear(Pictures.Scarf);        // who comes out of a freezer needs one
        bin.Come();
        await tabs.Decorate(kinds: 1);
        await Next(withCamera: true);
        await CloseOffers();
        await Until(() => !isPeeping);
        isPeeping = true;                            // what lands now is seen at the party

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

    /// <summary>Something new: he must see it from behind.</summary>
    async Task PeepThrough()
    {
        Game.Jelly.Quiver();
        if (isPeeping) return;
        isPeeping = true;
        await Game.Pipkin.SlideTo(x: Side + 30, seconds: 0.4f);
        Game.Pipkin.Cheer(1.2f);
        await After(0.7f);
        await Game.Pipkin.SlideTo(x: Beside, seconds: 0.4f);
        isPeeping = false;
    }
}
