namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Out of their moulds, into paper cases, and whatever is chosen comes onto all of them at once.</summary>
sealed class Topping(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    const float Edge = 38;                           // of cream below a sauce that wouldn't be seen on its own chocolate

    protected override async Task Steps()
    {
        var tabs = new Tabs(this, Boudoir.HandMirrors);
        tabs.Add(Pantry.ChocolateSauceBottle, [.. Sauce.Sweet[..5].Select(static sauce => sauce.Bottle)], choice => Ice(choice, Sauce.Sweet[choice.Index]));
        tabs.Add(Sweets.CreamSwirlWhite, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate],
            choice => choice.FlyTo(Game.Bonbons.Select(static bonbon => bonbon.Cream)));
        tabs.Add(Sweets.Cherry, [Sweets.Cherry, Sweets.Raspberry, Sweets.Strawberry, Sweets.Blueberry, Sweets.Blackberry],
            choice => choice.FlyTo(Game.Bonbons.Select(static bonbon => bonbon.Fruit)));
        Serve(460, -280);
        Stand(pipkin: -645, guest: 615);
        Game.Tray.PutOn(this, -470, -280);
        await InARow(Game.Bonbons.Zip(Game.Moulds), 0.14f, place => Alongside(place.First.JumpOutOf(place.Second, Game.Chocolate)));
        Alongside(Game.Tray.Leave());
        await Dish.SlideTo(x: 0);
        Game.Guest.Stares = Boudoir.Place;                           // so many mirrors!
        await tabs.Decorate(kinds: 3);
        Game.Guest.Stares = null;
        await Next();
    }

    async Task Ice(TrayChoice bottle, Sauce sauce)
    {
        Picture look = In(sauce.Colour);
        if (sauce.Colour == Game.Chocolate.Colour) look = new Collage($"edged {look.Name}", look.Size, (In(Palette.Cream), 0, -Edge, look.Size.X), (look, 0, 0, look.Size.X));
        var (first, others) = (Game.Bonbons[3], Game.Bonbons.Where((_, i) => i != 3));
        first.Icing.Wear(look);
        await bottle.PourOnto(first.Icing, sauce.Liquid);
        await InARow(others, 0.12f, bonbon =>
        {
            bonbon.Icing.Wear(look);
            Game.Play(Effects.ButterPlop);
        });

        static Picture In(Palette colour) => Pictures.Icing.Recoloured(Palette.Honey, colour);
    }
}
