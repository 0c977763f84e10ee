namespace Pipkin.Games.Snacks.Fries;

/// <summary>One sauce for the fries. A single fry goes ahead and tries it, straight into somebody's mouth.</summary>
sealed class Dipping : Panel
{
    static readonly Picture[] sauces = [Pantry.KetchupBowl, Pantry.MayonnaiseBowl, Pantry.MustardBowl, Pantry.GreenSauceBowl, Pantry.ChocolateBowl];

    readonly FriesGame Fries;
    readonly Tray Sauces;
    int tastings;
    bool isTasting;

    public Dipping(FriesGame game) : base(game)
    {
        Fries = game;
        Sauces = new(this, sauces, size: 170);
        Sauces.Lock(last: 2);
    }

    protected override async Task Steps()
    {
        Serve(0, -290);
        Alongside(Game.Pipkin.MoveTo(-710, 150));
        Alongside(Game.Guest.MoveTo(710, 150));
        await using (await Sauces.TryOn(Put, Voices.Sauce)) await Tick();
        Alongside(Dish.MoveTo(0, -255));
        await Dish.ScaleTo(1.2f);
        await Next(withCamera: true);
    }

    async Task Put(TrayChoice sauce)
    {
        await sauce.FlyTo(Fries.Dip);
        if (!isTasting) Alongside(Taste(tastings++ % 2 == 0 ? Game.Guest : Game.Pipkin));
    }

    async Task Taste(Character taster)
    {
        isTasting = true;
        var fry = new Image(Dish, Vegetables.PotatoChipGolden, Fries.Fries.Position.X, 170, 90, order: 9) { LetsPressesThrough = true };
        await fry.JumpTo(Fries.Dip.Position + new Vector2(0, 60), 120, 0.45f);
        Game.Play(Effects.ButterPlop);
        Alongside(Fries.Dip.Squash());
        await After(0.2f);
        fry.PutOn(taster);
        await fry.JumpTo(taster.ToLocal(taster.Mouth), 200, 0.5f);
        await taster.Eat(fry);
        isTasting = false;
    }
}
