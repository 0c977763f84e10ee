namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>What somebody wears who would like to be one: a horn, a mane and wings. With all three of them one can fly.</summary>
sealed class Unicorn
{
    static readonly Vector2 forehead = new(0, 205);
    readonly Character wearer;
    readonly Image mane;
    readonly Image[] forelocks;                      // no hat, but hair, and a horn that grows out of it
    readonly Layer[] curls;

    public Unicorn(Character wearer)
    {
        this.wearer = wearer;
        Horn = new(wearer, 0, 190, 175, order: 3) { Turn = 180, LetsPressesThrough = true };
        forelocks = [Forelock(175, 0.82f, order: 2), Forelock(112, 1, order: 4)];
        mane = new(wearer, Pictures.Mane, 0, -5, 457, order: -3) { IsVisible = false, LetsPressesThrough = true };
        curls = [.. Enumerable.Range(0, 7).Select(i => Curl(float.DegreesToRadians(-30 + 40 * i)))];
        Wings = [new(wearer, 1), new(wearer, -1)];

        Image Forelock(float y, float size, int order) =>
            new(wearer, Pictures.Forelock, 0, y, 275 * size, order) { IsVisible = false, LetsPressesThrough = true };
        Layer Curl(float angle) => new(wearer, 165 * MathF.Cos(angle), 20 + 150 * MathF.Sin(angle), 125, order: -2) { LetsPressesThrough = true };
    }

    public Layer Horn { get; }
    Wing[] Wings { get; }

    /// <summary>A carrot slips off. A horn of snow stays, as long as it snows.</summary>
    public async Task Rehearse(Yeti yeti)
    {
        await Try(Vegetables.Carrot, 190, turn: 90, static () => true);
        await Until(() => yeti.HasSnowed);
        await Try(Appliances.SnowCap, 230, turn: 0, () => !yeti.Snows);
    }

    async Task Try(Picture picture, float width, float turn, Func<bool> slips)
    {
        var horn = new Image(wearer, picture, forehead.X, forehead.Y, width, order: 3) { Turn = turn, Scale = Vector2.Zero, LetsPressesThrough = true };
        wearer.Play(Effects.Pop);
        await horn.ScaleTo(1, 0.4f, ease: Ease.Back);
        wearer.Cheer(1);
        await After(0.4f);
        await Until(slips);
        wearer.Play(Effects.Whistle);
        horn.FadeTo(0, 0.3f, delay: 0.4f);
        await horn.JumpTo(new(260, -180), 60, 0.7f, turn: turn - 130).AndGone();
        wearer.ShakeHead();
        await After(0.2f);
    }

    /// <summary>A horn at last, and hair of ice cream round it.</summary>
    public void GrowHorn(Picture cone, Palette colour)
    {
        Horn.Wear(cone);
        mane.Picture = Pictures.Mane.Recoloured(Palette.Pink, colour);
        foreach (var hair in forelocks)
        {
            hair.Picture = Pictures.Forelock.Recoloured(Palette.Pink, colour);
            Alongside(hair.PopUp());
        }
        wearer.Cheer(2);
    }

    /// <summary>A mane to match, with these in it.</summary>
    public async Task GrowMane(Picture sprinkles)
    {
        if (!mane.IsVisible) await mane.PopUp();
        await InARow(curls, 0.05f, curl => curl.Wear(sprinkles));
        wearer.Cheer();
    }

    public void GrowWings(Picture waffle)
    {
        foreach (var wing in Wings) wing.Wear(waffle);
        wearer.Cheer();
    }

    /// <summary>With wings one can do that in the air.</summary>
    public async Task Somersault()
    {
        const float seconds = 0.7f;
        wearer.Play(Effects.Whee, speed: 1.2f);
        wearer.Hop(60, seconds);
        await wearer.TurnTo(-360, seconds, ease: Ease.InOut);
        wearer.Turn = 0;
    }

    /// <summary>Up, up and away.</summary>
    public void Flap()
    {
        foreach (var wing in Wings) wing.Flaps = true;
        wearer.Cheer(4);
    }
}
