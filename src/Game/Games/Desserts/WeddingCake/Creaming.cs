namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Cream for the lower tier, the upper tier on top of it, and cream for that one too.</summary>
sealed class Creaming(WeddingCakeGame game) : Dressing(game)
{
    protected override async Task Steps()
    {
        var plate = new Item(this, Vessels.PlateWhite, -640, -330, 400);
        var upper = new Tier(plate, 0, 70, 270);
        var (lowerCream, upperCream) = (Creams(Wedding.Lower, Gifts.Doves), Creams(upper, Gifts.Tower));
        foreach (var kind in KindsOf(lowerCream).TakeLast(2)) kind.Lock();
        ComeLater(plate);
        await Fetch(0, -264, scale: 1.08f);
        await Choose(lowerCream);
        Alongside(Wedding.Witness.Cry());
        await plate.Enter();
        await upper.DroppedOn(Dish).Saying(Voices.OneMore);
        await Lower(upper);
        Alongside(Wedding.Witness.Cry());
        plate.Leave();
        foreach (var (before, now) in KindsOf(lowerCream).Zip(KindsOf(upperCream)))
            if (before.IsWrapped) now.Lock();                        // what the child has unwrapped stays so
        await Choose(upperCream);
    }

    static IReadOnlyList<TrayChoice> KindsOf(Tabs creams) => creams.Children.OfType<Tab>().Single().Tray.Choices;

    Tabs Creams(Tier tier, TrayLook offered)
    {
        var tabs = new Tabs(this, Gifts.Bells) { Goal = tier };
        tabs.Add(Vessels.PipingBagPink, [.. Colours.Select(colour => Sweets.CreamSwirlPink.Recoloured(Palette.Pink, colour))],
            choice => tier.Smooth(Colours[choice.Index]), own: offered);
        return tabs;
    }

    protected override void Rub(TrayChoice choice) => ((Tier)choice.Tray.Goal!).Spread(Colours[choice.Index], choice.Place);

    /// <summary>The whole cake squashes, wobbles, settles and sighs.</summary>
    async Task Lower(Tier upper)
    {
        var below = Wedding.Lower;
        upper.PutOn(Dish);
        upper.Order = 3;
        var place = below.Position + below.Top + new Vector2(0, 0.145f * upper.Width);
        await upper.MoveTo(place + new Vector2(0, 60), 0.25f);
        await upper.MoveTo(place, 0.15f, ease: Ease.In);
        Play(Effects.ButterPlop);
        Game.Pipkin.Duck();
        Game.Guest.Duck();
        below.Squash(0.25f, 1.1f);
        upper.Squash(0.14f, 0.9f);
        await upper.MoveTo(place - new Vector2(0, 16), 0.12f);
        await upper.MoveTo(place, 0.5f, ease: Ease.Back);
        Dish.Wobble(3, 0.9f);
        Play(Effects.Sigh);
        Cheer(Dish);
        await After(0.6f);
    }
}
