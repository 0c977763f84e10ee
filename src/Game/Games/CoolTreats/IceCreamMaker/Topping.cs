namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Sauce, sprinkles, sweets and fruit, and then everybody eats his own.</summary>
sealed class Topping(IceCreamMakerGame game) : Panel<IceCreamMakerGame>(game)
{
    const int Kinds = 4;
    const float Small = 0.8f;                        // the cone, while there is nothing on it

    protected internal override View View { get; } = View.Closer with { Friend = 1.15f };       // the scoops need room beside the fox

    protected override async Task Steps()
    {
        var cone = Game.Cone;
        var tabs = new Tabs(this, Display.Scoops) { Goal = cone };
        _ = new Image(tabs, Display.Stand, 0, -164, 186, order: -1) { LetsPressesThrough = true };
        tabs.Add(cone.Sauce, Pictures.Sauce, Pictures.Sauce.Recoloured(Palette.Chocolate, Palette.Berry), Pictures.Sauce.Recoloured(Palette.Chocolate, Palette.Maple));
        tabs.Add(cone.Sprinkles, Sweets.IceCreamSprinkles, Sweets.CakeSprinkles, Sweets.CupcakeSprinkles);
        tabs.Add(Sweets.CandyStarYellow, [Sweets.CandyStarYellow, Sweets.CandyHeartRed, Sweets.CandyBearRed, Sweets.CandyGumdropGreen, Sweets.CandyButtonPurple], cone.Sweets.Lay);
        tabs.Add(Sweets.Cherry, [Sweets.Cherry, Sweets.Strawberry, Sweets.KiwiSlice, Sweets.BananaSlice, Sweets.Blueberry], cone.Sweets.Lay);
        foreach (var (i, scoop) in tabs.Children.OfType<Tab>().ToArray().Index()) scoop.Order = tabs.Children.Count - i;      // each lies on the one below
        cone.PutOn(this, 0, Cone.HeightAt(Small));
        cone.Scale = new(Small);
        Stand(pipkin: -590, guest: 505);
        await cone.PopUp();
        Alongside(Grow(cone, tabs));
        await tabs.Decorate(Kinds);
        await Next(withCamera: true);
        await CloseOffers();                         // from now on a finger on a strawberry means a bite
        await tabs.Hide();
        Look(View.Near);                             // now it is the child's, and as large as that
        var mouth = new OwnMouth(this);
        Alongside(mouth.PopUp());
        cone.ScaleTo(1.65f, 0.5f);
        cone.MoveTo(0, -190, 0.5f);
        await cone.Eaten(each: () =>
        {
            Alongside(mouth.Lick(Insides.At(cone.Ice, Game.Loop.Pointer.Place) ?? Game.Flavour.Colour));
            Alongside(Game.Tail.GetTasted());
        });
        await Next();
    }

    /// <summary>With each kind that comes on it, it springs up: at last it reaches from the front of the counter to the lamps.</summary>
    static async Task Grow(Cone cone, Tabs tabs)
    {
        for (var kind = 1; kind <= Kinds; kind++)
        {
            await Until(() => tabs.Children.OfType<Tab>().Count(static tab => tab.IsUsed) >= kind);
            var size = float.Lerp(Small, Cone.Large, kind / (float)Kinds);
            cone.Play(Effects.Boing, speed: 0.7f + 0.15f * kind);
            cone.ScaleTo(size, 0.5f, ease: Ease.Back);
            cone.MoveTo(0, Cone.HeightAt(size), 0.5f, ease: Ease.Back);
        }
    }
}
