namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// Above the clouds a summit of cheese looks out of a thunderstorm, and its crater is the pot. Other clouds let it rain oil, garlic and tomatoes, and after rain comes a
/// rainbow: down it slide the spices. Each stirs up the sauce. At last the child takes the whole summit, and pours it into the yellow bowl.
/// </summary>
sealed class Simmering : Panel<CheesePizzaGame>
{
    const float Red = 0.4f;                          // the first tomatoes are seen at once
    const float Bow = 300, Aside = -170;             // how wide the rainbow is from its middle, and where the storm stands
    static readonly Vector2 middle = new(Aside + Bow, -10);
    static readonly Ware summit = new(Pictures.SummitBack, Pictures.SummitFront, Vessels.FryingPanFill) { Surface = (0, 0.1f, 0.56f), Spout = (0.7f, 0.75f) };
    readonly Stove stove;
    readonly FryingPan pan;
    readonly Vessel bowl;
    readonly Content sauce, poured;
    readonly (Image Cloud, Portion Load, Particles Rain)[] clouds;
    readonly Image rainbow;
    readonly Portion[] spices;
    float thick = Red;                               // how far it is a sauce, from 0 to 1

    public Simmering(CheesePizzaGame game) : base(game)
    {
        _ = new Image(this, Pictures.CloudSea, 0, -460, 2000, order: 1) { LetsPressesThrough = true };
        stove = new(this, Aside, -290) { Scale = new(1.4f), HasShadow = false, Order = 2 };
        pan = new(stove, stove.Top, summit, 0, 95, 660);
        sauce = pan.Heap(Mains.ThickSauce, 0.95f);
        bowl = new(this, Ware.BowlYellow, 400, -170, 460, order: 3) { HasShadow = false };
        _ = new Image(bowl, Pictures.Cloud.Recoloured(Palette.Sky, Palette.White), 0, -205, 600, order: -3);
        poured = bowl.Fill(Palette.Red);
        clouds = [Gather(Ingredient.Oil, 120, -350, Interface.OilDrop), Gather(Ingredient.Garlic, 190, -30, Vegetables.GarlicClovePeeled),
            Gather(Ingredient.Ketchup, 105, 290, Vegetables.Tomato)];
        rainbow = new(this, Pictures.Rainbow, middle.X, middle.Y + 0.59f * Bow, 2.36f * Bow, order: -2) { Fill = 0, FillFrom = FillFrom.Right };
        spices = [.. new[] { Ingredient.Salt, Ingredient.Pepper, Ingredient.Paprika }.Select((spice, i) =>
            new Portion(this, spice, pan, 0, 0, 100) { Position = OnBow(Steep(i)) })];
        ComeLater([stove, bowl, .. clouds.Select(static cloud => cloud.Cloud), .. spices]);
    }

    /// <summary>Where each of the spices stands.</summary>
    static float Steep(int spice) => 120 - 35 * spice;

    /// <summary>On top of the rainbow, at so many degrees from its right end.</summary>
    static Vector2 OnBow(float degrees)
    {
        var (up, aside) = MathF.SinCos(float.DegreesToRadians(degrees));
        return middle + 1.38f * Bow * new Vector2(aside, up);
    }

    /// <summary>What it brings hangs below.</summary>
    (Image, Portion, Particles) Gather(Ingredient kind, float width, float x, Picture rain)
    {
        var cloud = new Image(this, Pictures.Cloud.Recoloured(Palette.Sky, Palette.Steel), x, 345, 300, order: 6);
        var falling = Snowdrift.Flakes with { Pictures = [rain], Width = (90, 84), Life = (1.2f, 1.8f), Speed = (500, 800) };
        return (cloud, new(cloud, kind, pan, 0, -126, width, order: -1) { HasShadow = false }, new(Scene, falling, y: 560, order: Layers.Friends - 1));
    }

    /// <summary>High up, where there is no table: friends look out of the clouds.</summary>
    protected internal override View View { get; } = new(-440, new(1.7f), 1.3f);

    protected override async Task Steps()
    {
        Stand(pipkin: -766, guest: 766);
        Alongside(Game.Guest.Enter());
        await stove.DropIn();
        await stove.TurnedOn();
        pan.IsHot = true;
        foreach (var (cloud, _, _) in clouds) Alongside(cloud.DropIn());
        await Each(clouds.Select(static cloud => cloud.Cloud), left => OneOf(left).Pressed().Saying(clouds.First(cloud => cloud.Cloud == left[0]).Load.Kind.Name)
            .Quietly(left.Count < clouds.Length), cloud => Rain(clouds.First(row => row.Cloud == cloud)));
        await Shine();
        await Each(spices, left => OneOf(left).Played().Saying(left[0].Kind.Name), Slide);
        await pan.Done();
        pan.Mix(1, [sauce], sauce);
        await pan.Jiggle();
        await stove.TurnedOff();
        Cheer(pan);
        await PourOut();
        await Next();
    }

    /// <summary>All over the mountains.</summary>
    async Task Rain((Image Cloud, Portion Load, Particles Rain) from)
    {
        Play(Effects.Cymbal);
        from.Rain.Burst(24);
        from.Cloud.MoveTo(from.Cloud.Position + new Vector2(0, 500), 0.8f, ease: Ease.In);       // so light now
        await from.Load.Plunge(60, 0.4f, turns: 0);
        await Thicken();
    }

    /// <summary>After rain there is a rainbow, right into the pan.</summary>
    async Task Shine()
    {
        const int steps = 12;
        Play(Effects.Chime);
        for (var step = 1; step <= steps; step++)
        {
            rainbow.Fill = step / (float)steps;
            await After(0.03f);
        }
        await InARow(spices, 0.1f, static spice => spice.PopUp());
    }

    /// <summary>Whee!</summary>
    async Task Slide(Portion spice)
    {
        const float seconds = 0.35f;
        var from = Steep(Array.IndexOf(spices, spice));
        Play(Effects.Whee, speed: 1.3f);
        await spice.MoveAlong([.. Enumerable.Range(0, 6).Select(i => OnBow(float.Lerp(from, 165, i / 5f)))], seconds, ease: Ease.In);
        await spice.Plunge(60, 0.3f, turns: 0);
        await Thicken();
    }

    /// <summary>Each whirls all the rest about.</summary>
    async Task Thicken()
    {
        const int steps = 10;
        for (var step = 0; step < steps; step++)
        {
            pan.Stir(36);
            pan.Mix(thick += (1 - Red) / (steps * (clouds.Length + spices.Length)), [sauce], sauce);
            await After(0.03f);
        }
    }

    async Task PourOut()
    {
        rainbow.FadeTo(0, 0.3f);
        pan.PutOn(this);
        stove.Leave();                               // it tips alone
        pan.ScaleTo(1.15f);
        pan.MoveTo(-290, -220);
        await bowl.Enter();
        await pan.DroppedOn(bowl).Saying(Voices.PourItIn);
        await pan.PourInto(bowl, Liquid.Thick(Palette.Red), poured);
        pan.Leave();
        await bowl.Done();
        await bowl.SlideTo(x: 0);
        Alongside(bowl.CircledByStar(from: 280, to: 210, high: 170));
    }
}
