namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Sauce, sprinkles, sweets and fruit, and then everybody eats his own.</summary>
sealed class Topping(IceCreamMakerGame game) : Panel<IceCreamMakerGame>(game)
{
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
        cone.PutOn(this, 0, Cone.Standing);
        cone.Scale = new(Cone.Large);
        Stand(pipkin: -620, guest: 505);
        await cone.PopUp();
        await tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        await CloseOffers();                         // from now on a finger on a strawberry means a bite
        await tabs.Hide();
        Look(View.Near);                             // now it is the child's, and as large as that
        cone.ScaleTo(1.65f, 0.5f);
        cone.MoveTo(0, -190, 0.5f);
        await cone.Eaten(each: () => Alongside(Game.Tail.GetTasted()));
        await Next();
    }
}
