namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>
/// Before a mirror as large as the wall they jump out of their moulds, onto velvet. What comes comes onto all of them, and what the child lets go over one later on
/// onto that one.
/// </summary>
sealed class Topping(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    const float Edge = 38;                           // of cream below a sauce that wouldn't be seen on its own chocolate
    const float Large = 1.45f, Small = 0.88f;        // are the cat's face, which fills the mirror, and Pipkin's beside it
    readonly HashSet<Tray> used = [];
    readonly Dictionary<Bonbon, Sauce> iced = [];
    Tab? sauces;
    int poses;

    protected override async Task Steps()
    {
        var tabs = new Tabs(this, Boudoir.HandMirrors);
        sauces = tabs.Add(Pantry.ChocolateSauceBottle, [.. Sauce.Sweet[..5].Select(static sauce => sauce.Bottle)],
            Seen(choice => InARow(Game.Bonbons, 0.08f, bonbon => Ice(bonbon, Sauce.Sweet[choice.Index]))), own: Boudoir.Bottles);
        tabs.Add(Sweets.CreamSwirlWhite, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate],
            Seen(choice => choice.FlyTo(Meant(choice, static bonbon => bonbon.Cream))));
        tabs.Add(Sweets.Cherry, [Sweets.Cherry, Sweets.Raspberry, Sweets.Strawberry, Sweets.Blueberry, Sweets.Blackberry],
            Seen(choice => choice.FlyTo(Meant(choice, static bonbon => bonbon.Fruit))));
        Serve(460, -280);
        Stand(pipkin: 805);
        Game.Guest.PutOn(this, 0, Game.Guest.Position.Y);            // she doesn't make room for any of the small ones
        Game.Guest.Resize(new(Large));
        Game.Pipkin.Resize(new(Small));
        Game.Tray.PutOn(this, -470, -280);
        await InARow(Game.Bonbons.Zip(Game.Moulds), 0.08f, place => Alongside(place.First.JumpOutOf(place.Second, Game.Chocolate)));
        Game.Tray.Leave();
        await Dish.MoveTo(0, -275, scale: 1.12f);
        Alongside(Drizzle());
        Game.Guest.Stares = new(0, 600);             // so many mirrors!
        await tabs.Decorate(kinds: 3);
        Game.Guest.Stares = null;
        await Next();
    }

    protected internal override void TidyUp()
    {
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Resize(Vector2.One);
    }

    /// <summary>The cat poses in the glass of what is taken, and with the third kind in all of them.</summary>
    Func<TrayChoice, Task> Seen(Func<TrayChoice, Task> serve) => choice =>
    {
        const int kinds = 3;
        var glasses = used.Add(choice.Tray) && used.Count == kinds ? choice.Tray.Choices : [choice];
        Alongside(InARow(glasses, 0.08f, glass =>
        {
            Game.PlayNote(Effects.Chime, poses);
            Alongside(new Pose(glass, poses++, Game.Chocolate.Of(Pictures.ChocolateSmear)).Show());
        }));
        return serve(choice);
    };

    /// <summary>Where it was let go, and wherever nothing of its kind lies yet.</summary>
    IEnumerable<Layer> Meant(TrayChoice choice, Func<Bonbon, Layer> kind) =>
        choice.Dropped is not { } place ? Game.Bonbons.Select(kind)
        : Game.Bonbons.OrderBy(bonbon => Vector2.Distance(bonbon.Place, place)).Select(kind).Where(static (layer, i) => i == 0 || !layer.IsVisible).ToArray();

    /// <summary>Sauce runs onto whatever its bottle is held over.</summary>
    async Task Drizzle()
    {
        while (true)
        {
            await Until(() => Below is not null);
            if (Below is var (bonbon, sauce)) Ice(bonbon, sauce);
        }
    }

    (Bonbon, Sauce)? Below
    {
        get
        {
            if (Game.Loop.Pointer.Held is not TrayChoice bottle || bottle.Tray != sauces?.Tray) return null;
            var sauce = Sauce.Sweet[bottle.Index];
            var bonbon = Array.Find(Game.Bonbons, bonbon => iced.GetValueOrDefault(bonbon) != sauce && Vector2.Distance(bonbon.Place, bottle.Place) < 130);
            return bonbon is null ? null : (bonbon, sauce);
        }
    }

    void Ice(Bonbon bonbon, Sauce sauce)
    {
        if (iced.GetValueOrDefault(bonbon) == sauce) return;
        iced[bonbon] = sauce;
        Picture look = In(sauce.Colour);
        if (sauce.Colour == Game.Chocolate.Colour) look = new Collage($"edged {look.Name}", look.Size, (In(Palette.Cream), 0, -Edge, look.Size.X), (look, 0, 0, look.Size.X));
        bonbon.Icing.Wear(look);
        bonbon.Squash(0.1f);
        Play(Effects.ButterPlop);

        static Picture In(Palette colour) => Pictures.Icing.Recoloured(Palette.Honey, colour);
    }
}
