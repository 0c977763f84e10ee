namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>The piglet pushes his snout through the hole, and it is stuck. Every topping tickles him.</summary>
sealed class Topping : Panel<ChocolateDonutGame>
{
    /// <summary>How large he is, and how much of the donut there is room for on his face.</summary>
    const float Near = 1.7f, Squeezed = 0.535f;
    const float Middle = -75;                        // the feathers need their room
    const float Wide = 410, Up = 180;                // on its plate it stands upright
    static readonly Palette[] sauces = [Palette.Berry, Palette.Chocolate, Palette.Butter, Palette.Plum, Palette.White];
    static readonly Drawing[] drizzles = [Pictures.Sauce, Pictures.SauceHeart, Pictures.SauceStar];
    readonly Image Donut, Snout;
    readonly Layer Icing, Sprinkles, Sauce;
    readonly Tabs Tabs;
    readonly Tab Icings, Strewn, Sauces;
    readonly Character Piglet;

    public Topping(ChocolateDonutGame game) : base(game)
    {
        Piglet = Game.Guest;
        Donut = new(Dish, Sweets.DonutRingChocolate, 0, Up, Wide, order: 3);
        Icing = new(Donut, 0, 0, Wide);
        Sauce = new(Donut, 0, 0, Wide, order: 2);
        Sprinkles = new(Donut, 0, 0, Wide, order: 3);
        Snout = new(Piglet, Pictures.Snout, 0, -85, 80, order: 6) { IsVisible = false, LetsPressesThrough = true };
        Tabs = new(this, Feathers.Pots) { Holder = Piglet };
        Icings = Tabs.Add(Sweets.DonutIcingRingPink, IcingsOf(DonutShape.All[0]), choice => Lay(choice, Icing, "SelectedColor"));
        Strewn = Tabs.Add(Sweets.SprinklesHeap, SprinkleColours.Of(DonutShape.All[0].Sprinkles), choice => Lay(choice, Sprinkles, "SelectedSprinkle"));
        Sauces = Tabs.Add(Pantry.ChocolateSauceBottle, SaucesOf(0), choice => Lay(choice, Sauce, "SelectedSauce"));
    }

    protected override async Task Steps()
    {
        const int enough = 3;                        // the sauce comes last, but nothing else has to be there
        Stand(pipkin: -560);
        Donut.Picture = Game.Shape.Dark;
        Show(Icings, IcingsOf(Game.Shape));
        Show(Strewn, SprinkleColours.Of(Game.Shape.Sprinkles));
        Show(Sauces, SaucesOf(Game.Stored.Choice("DonutShape", drizzles.Length)));
        await Fetch(Middle, -325, scale: 1.12f);     // his elbows are behind it
        await GetStuck();
        await Tabs.Decorate(enough, () => Sauces.IsUsed ? enough : Convert.ToInt32(Icings.IsUsed) + Convert.ToInt32(Strewn.IsUsed));
        await After(0.8f);
        await Next(withCamera: true);
        await Tabs.Hide();
        await PullOut();
    }

    static void Show(Tab tab, Picture[] looks)
    {
        foreach (var choice in tab.Tray.Choices) choice.Picture = looks[choice.Index];
    }

    static Drawing[] IcingsOf(DonutShape shape) => [.. shape.Icings[..4], shape.Icings[4].Recoloured(Palette.Butter, Palette.Plum)];

    static Drawing[] SaucesOf(int shape) => [.. sauces.Select(colour => drizzles[shape].Recoloured(Palette.Berry, colour))];

    /// <summary>He sniffs, he pushes, and on it is. Now he has to hold it.</summary>
    async Task GetStuck()
    {
        (Piglet.IsVisible, Piglet.Scale) = (true, new(Near));
        Piglet.PutOn(this, Middle, -700);
        Piglet.Order = 0;
        await Piglet.MoveTo(Middle, 10, 0.6f, ease: Ease.Back);
        Game.Play(Effects.Sniff);
        await After(0.25f);
        Donut.PutOn(Piglet);
        Donut.Order = 5;
        Donut.IsOnTop = Snout.IsOnTop = true;        // he holds it over the plate
        Donut.ScaleTo(Squeezed, 0.3f);
        await Donut.MoveTo(Snout.Position, 0.35f, ease: Ease.Back);
        Alongside(Snout.PopUp());
        foreach (var arm in new[] { Piglet.Left, Piglet.Right }) Alongside(arm.Raise(118 * arm.Side, -105));
        Piglet.Squash(0.1f);
        for (var i = 0; i < 3; i++) await Piglet.TurnTo(i % 2 == 0 ? 9 : -9, 0.18f, ease: Ease.InOut);
        await Piglet.TurnTo(0, 0.15f);
        Game.Pipkin.OpenMouth(1);
    }

    async Task Lay(TrayChoice choice, Layer layer, string key)
    {
        Game.Stored.Set(key, choice.Index);
        await choice.FlyTo(layer);
        Piglet.Cheer(1);
        Snout.Squash(0.3f);
        Piglet.Wobble(6, 0.9f);
    }

    /// <summary>Pipkin counts, the piglet pulls, and out it comes like a cork.</summary>
    async Task PullOut()
    {
        for (var i = 1; i <= 3; i++)
        {
            Game.Play(Effects.Squeak);
            Donut.ScaleTo(new Vector2(Squeezed, Squeezed + 0.05f * i), 0.2f);
            await Piglet.Squash(0.05f * i, 0.3f);
        }
        Game.Play(Effects.Pop);
        foreach (var arm in new[] { Piglet.Left, Piglet.Right }) Alongside(arm.DrawBack());
        Snout.IsVisible = Donut.IsOnTop = false;
        Game.Celebration.Burst(Donut.Place, 40);
        Donut.PutOn(Dish);
        Donut.Order = 3;
        Donut.ScaleTo(1, 0.5f);
        Piglet.ScaleTo(1, 0.6f);
        Piglet.MoveTo(500, 150, 0.6f);
        await Donut.JumpTo(new(0, Up), 300, 0.7f, turn: 360);
        Donut.Turn = 0;
        Game.Play(Effects.Boing);
        Donut.Squash(0.15f);
    }
}
