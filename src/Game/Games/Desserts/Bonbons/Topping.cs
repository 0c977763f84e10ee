namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Out of their moulds, into paper cases. What is only tapped comes onto all of them, and what the child lets go over one of them onto that one.</summary>
sealed class Topping(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    const float Edge = 38;                           // of cream below a sauce that wouldn't be seen on its own chocolate
    readonly HashSet<Tray> used = [];
    int poses;

    protected override async Task Steps()
    {
        var tabs = new Tabs(this, Boudoir.HandMirrors);
        tabs.Add(Pantry.ChocolateSauceBottle, [.. Sauce.Sweet[..5].Select(static sauce => sauce.Bottle)], Seen(choice => Ice(choice, Sauce.Sweet[choice.Index])));
        tabs.Add(Sweets.CreamSwirlWhite, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate],
            Seen(choice => choice.FlyTo(Meant(choice).Select(static bonbon => bonbon.Cream))));
        tabs.Add(Sweets.Cherry, [Sweets.Cherry, Sweets.Raspberry, Sweets.Strawberry, Sweets.Blueberry, Sweets.Blackberry],
            Seen(choice => choice.FlyTo(Meant(choice).Select(static bonbon => bonbon.Fruit))));
        Serve(460, -280);
        Stand(pipkin: -645, guest: 615);
        Game.Tray.PutOn(this, -470, -280);
        await InARow(Game.Bonbons.Zip(Game.Moulds), 0.14f, place => Alongside(place.First.JumpOutOf(place.Second, Game.Chocolate)));
        Game.Tray.Leave();
        await Dish.SlideTo(x: 0);
        Game.Guest.Stares = Boudoir.Place;                           // so many mirrors!
        await tabs.Decorate(kinds: 3);
        Game.Guest.Stares = null;
        await Next();
    }

    /// <summary>The cat poses in the glass of what is taken, and with the third kind in all of them.</summary>
    Func<TrayChoice, Task> Seen(Func<TrayChoice, Task> serve) => choice =>
    {
        const int kinds = 3;
        var glasses = used.Add(choice.Tray) && used.Count == kinds ? choice.Tray.Choices : [choice];
        Alongside(InARow(glasses, 0.08f, glass =>
        {
            Game.PlayNote(Effects.Chime, poses);
            Alongside(new Pose(glass, poses++, Game.Chocolate.Of(Pictures.ChocolateNose)).Show());
        }));
        return serve(choice);
    };

    Bonbon[] Meant(TrayChoice choice) =>
        choice.Dropped is { } place ? [Game.Bonbons.MinBy(bonbon => Vector2.Distance(bonbon.Place, place))!] : Game.Bonbons;

    async Task Ice(TrayChoice bottle, Sauce sauce)
    {
        Picture look = In(sauce.Colour);
        if (sauce.Colour == Game.Chocolate.Colour) look = new Collage($"edged {look.Name}", look.Size, (In(Palette.Cream), 0, -Edge, look.Size.X), (look, 0, 0, look.Size.X));
        var bonbons = Meant(bottle);
        var first = bonbons[bonbons.Length / 2];
        first.Icing.Wear(look);
        await bottle.PourOnto(first.Icing, sauce.Liquid);
        await InARow(bonbons.Where(bonbon => bonbon != first), 0.12f, bonbon =>
        {
            bonbon.Icing.Wear(look);
            Play(Effects.ButterPlop);
        });

        static Picture In(Palette colour) => Pictures.Icing.Recoloured(Palette.Honey, colour);
    }
}
