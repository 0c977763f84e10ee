namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Cream is spread on the lower tier, the upper tier comes on top of it, and cream runs down that one by itself.</summary>
sealed class Creaming(WeddingCakeGame game) : Dressing(game)
{
    Tray? doves;

    protected override async Task Steps()
    {
        Picture[] creams = [.. Colours.Select(colour => Sweets.CreamSwirlPink.Recoloured(Palette.Pink, colour))];
        doves = new(this, creams, Gifts.Doves);
        var tower = new Tray(this, creams, Gifts.Tower);
        var plate = new Item(this, Vessels.PlateWhite, -700, -330, 440);
        var upper = new Tier(plate, 0, 90, 270) { Scale = new(WeddingCakeGame.Near) };
        doves.Lock(2);
        ComeLater(plate);
        await FetchCake();
        Alongside(WearCake(Wedding.Lower));
        await Choose(doves, some => some.RubbedOn(Dish, 350), choice => Wedding.Lower.Smooth(Colours[choice.Index]));
        Wedding.Upper = upper;
        Alongside(Wedding.Witness.Cry());
        await plate.Enter();
        await upper.DroppedOn(Dish).Saying(Voices.OneMore);
        await Lower(upper);
        Alongside(Wedding.Witness.Cry());
        plate.Leave();
        foreach (var (before, now) in doves.Choices.Zip(tower.Choices))
            if (before.IsWrapped) now.Lock();                        // what the child has unwrapped stays so
        await Choose(tower, static some => some.Pressed(), choice => upper.RunOver(choice, Colours[choice.Index]));
    }

    protected override void Rub(TrayChoice choice)
    {
        if (choice.Tray == doves) Wedding.Lower.Spread(Colours[choice.Index], choice.Place);
    }

    /// <summary>The whole cake squashes, wobbles, settles and sighs.</summary>
    async Task Lower(Tier upper)
    {
        var below = Wedding.Lower;
        upper.PutOn(Dish);
        upper.Order = 3;
        var place = below.Position + below.Under(upper);
        Alongside(WearCake(upper, place));                  // hup!
        await upper.MoveTo(place + new Vector2(0, 60), 0.25f);
        await upper.MoveTo(place, 0.15f, ease: Ease.In);
        Play(Effects.ButterPlop);
        Game.Pipkin.Duck();
        Game.Guest.Duck();
        below.Squash(0.25f, 1.1f);
        upper.Squash(0.14f, 0.9f);
        await upper.MoveTo(place - new Vector2(0, 16), 0.1f);
        upper.MoveTo(place, 0.25f, ease: Ease.Back);
        Dish.Wobble(3, 0.9f);
        Play(Effects.Sigh);
        Cheer(Dish);
    }
}
