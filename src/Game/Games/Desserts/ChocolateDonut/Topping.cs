namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>
/// The piglet pushes his snout through the hole, and pops it out again. Under his chin the donut turns like a wheel, past whatever the child has chosen,
/// and all of it tickles him.
/// </summary>
sealed class Topping : Panel<ChocolateDonutGame>
{
    /// <summary>How large he is, how much of the donut there is room for on his face, and how much below it.</summary>
    const float Near = 1.35f, Squeezed = 0.6f, Held = 1.06f;
    const float Middle = -75;                        // the feathers need their room
    const float Wide = 410, Up = 180;                // on its plate it stands upright
    public static readonly Palette[] Icings = [.. DonutShape.Colours[..4], Palette.Plum], Sauces = [Palette.Berry, Palette.Chocolate, Palette.Butter, Palette.Plum, Palette.White];
    static readonly Drawing[] drizzles = [Pictures.Sauce, Pictures.SauceHeart, Pictures.SauceStar];
    readonly Image donut, snout, bare;               // without it his own would be seen, too
    readonly Layer icing, sprinkles, sauce;
    readonly Tabs tabs;
    readonly Tab icings, strewn, sauceTab;
    readonly Character piglet;
    int tickles;
    float giggles;                                   // until when
    float upright;                                   // degrees at which it will rest again, after all its rounds
    Turning grip;

    public Topping(ChocolateDonutGame game) : base(game)
    {
        piglet = Game.Guest;
        donut = new(Dish, Sweets.DonutRingChocolate, 0, Up, Wide, order: 3);
        _ = new Shadow(donut, donut);
        icing = new(donut, 0, 0, Wide) { Sticks = true };
        sauce = new(donut, 0, 0, Wide, order: 2) { Sticks = true };
        sprinkles = new(donut, 0, 0, Wide, order: 3) { Sticks = true };
        snout = new(piglet, Pictures.Snout, 0, -120, 114, order: 6) { IsVisible = false, LetsPressesThrough = true };
        bare = new(piglet, Pictures.BareSkin, 0, -57, 131.5f, order: 2) { IsVisible = false, LetsPressesThrough = true };
        tabs = new(this, Feathers.Pails) { Goal = donut };
        icings = tabs.Add(Sweets.DonutIcingRingPink, IcingsOf(DonutShape.All[0]), choice => Lay(choice, icing, "SelectedColor"));
        strewn = tabs.Add(Sweets.SprinklesHeap, SprinkleColours.Of(DonutShape.All[0].Sprinkles), choice => Lay(choice, sprinkles, "SelectedSprinkle"));
        sauceTab = tabs.Add(Pantry.ChocolateSauceBottle, SaucesOf(0), choice => Lay(choice, sauce, "SelectedSauce"));
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        const int enough = 3;                        // the sauce comes last, but nothing else has to be there
        Stand(pipkin: -610);
        donut.Picture = Game.Shape.Dark;
        Show(icings, IcingsOf(Game.Shape));
        Show(strewn, SprinkleColours.Of(Game.Shape.Sprinkles));
        Show(sauceTab, SaucesOf(Game.Stored.Choice("DonutShape", drizzles.Length)));
        await Fetch(Middle, -325, scale: 1.12f);     // his elbows are behind it
        await GetStuck();
        await tabs.Decorate(enough, () => sauceTab.IsUsed ? enough : Convert.ToInt32(icings.IsUsed) + Convert.ToInt32(strewn.IsUsed));
        await After(0.4f);
        await Next(withCamera: true);
        tabs.Hide();
        var worn = new[] { icing, sauce, sprinkles }.Where(static layer => layer.IsVisible);
        Game.Finished = new Collage("finished donut", [donut.Picture, .. worn.Select(static layer => layer.Picture)]);
        await Toss();
    }

    static void Show(Tab tab, Picture[] looks)
    {
        foreach (var choice in tab.Tray.Choices) choice.Picture = looks[choice.Index];
    }

    static Drawing[] IcingsOf(DonutShape shape) => [.. Icings.Select(colour => shape.Icing.Recoloured(Palette.Pink, colour))];

    static Drawing[] SaucesOf(int shape) => [.. Sauces.Select(colour => drizzles[shape].Recoloured(Palette.Berry, colour))];

    /// <summary>He sniffs, he pushes, and on it is. Now he has to hold it.</summary>
    async Task GetStuck()
    {
        (piglet.IsVisible, piglet.Scale) = (true, new(Near));
        piglet.PutOn(this, Middle, -700);
        piglet.Order = 0;
        await piglet.MoveTo(Middle, 110, 0.3f, ease: Ease.Back);
        Play(Effects.Sniff);
        donut.PutOn(piglet);
        donut.Order = 5;
        donut.IsOnTop = snout.IsOnTop = true;        // he holds it over the plate
        donut.ScaleTo(Squeezed, 0.3f);
        await donut.MoveTo(snout.Position + new Vector2(3, -8), 0.25f, ease: Ease.Back);
        bare.IsVisible = true;
        Alongside(snout.PopUp());
        piglet.Left.Bend = piglet.Right.Bend = 0;    // its elbows stay behind the plate
        foreach (var arm in new[] { piglet.Left, piglet.Right }) Alongside(arm.Raise(119 * arm.Side, -145));
        piglet.Squash(0.1f);
        Game.Pipkin.OpenMouth(1);
        await PullOut();
    }

    async Task Lay(TrayChoice choice, Layer layer, string key)
    {
        const float edge = 190, round = 0.5f;
        Game.Stored.Set(key, choice.Index);
        var dab = await choice.FlyTo(piglet, donut.Position + new Vector2(edge, 0), 80, order: 7);
        choice.Tray.Lands(choice);
        layer.Wear(choice.Picture);
        layer.Fill = 0;
        layer.FillTo(1, round);
        upright += 360;
        piglet.Cheer(1);
        piglet.Wobble(MathF.Min(16, 6 + 2 * tickles), 0.9f);       // more and more
        if (++tickles % 3 == 0)                      // that's too much: he sneezes, and it whirls in his paws
        {
            Play(Effects.Sneeze);
            piglet.Squash(0.2f);
            upright += 720;
        }
        await dab.ScaleTo(0, round).AndGone();
    }

    /// <summary>The child may turn it, too. Let go, it runs on until it is upright.</summary>
    protected override void Advance(float seconds)
    {
        if (donut.Parent != piglet) return;
        var finger = Game.Loop.Pointer;
        if (finger.Held is TrayChoice feather && donut.Covers(feather.Place)) Giggle();
        if (grip.Of(donut, finger is { IsDown: true, Held: null } && donut.Covers(finger.Place)) is not { } turn)
            donut.Turn = float.Lerp(donut.Turn, upright, Ease.Follow(5 * seconds));
        else if (turn != 0)
        {
            donut.Turn += turn;
            upright = 360 * MathF.Round(donut.Turn / 360 + MathF.Sign(turn));
        }
    }

    /// <summary>As long as a feather is on him he can't hold still.</summary>
    void Giggle()
    {
        const float seconds = 0.5f;
        if (Game.Clock.Now < giggles) return;
        giggles = Game.Clock.Now + seconds;
        piglet.Cheer(seconds);
        piglet.Wobble(5, seconds);
    }

    /// <summary>The piglet pulls, and out it comes like a cork. Now he has it under his chin.</summary>
    async Task PullOut()
    {
        for (var i = 1; i <= 2; i++)
        {
            Play(Effects.Squeak);
            donut.ScaleTo(new Vector2(Squeezed, Squeezed + 0.05f * i), 0.2f);
            await piglet.Squash(0.05f * i, 0.2f);
        }
        Play(Effects.Pop);
        snout.IsVisible = bare.IsVisible = false;
        foreach (var arm in new[] { piglet.Left, piglet.Right }) Alongside(arm.Raise(212 * arm.Side, -300));
        piglet.MoveTo(Middle, 232, 0.3f, ease: Ease.Back);
        donut.ScaleTo(Held, 0.3f);
        await donut.MoveTo(0, -340, 0.3f, ease: Ease.Back);
    }

    /// <summary>Up with it, onto the plank.</summary>
    async Task Toss()
    {
        Play(Effects.Pop);
        foreach (var arm in new[] { piglet.Left, piglet.Right }) Alongside(arm.DrawBack());
        donut.IsOnTop = false;
        Game.Celebration.Burst(donut.Place, 40);
        piglet.ScaleTo(1, 0.6f);
        piglet.MoveTo(500, 150, 0.6f);
        Dish.Leave();
        Game.Treat = Game.Balance = new(Game);
        Alongside(Game.Balance.PopUp());
        await Game.Balance.Catch(donut);
        donut.Turn = 0;
        Play(Effects.Boing);
        donut.Squash(0.15f);
    }
}
