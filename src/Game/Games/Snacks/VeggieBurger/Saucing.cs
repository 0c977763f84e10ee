/*
 * Lets two clouds rain sauce on the burger, then offers bun tops from a tray. Steps builds the
 * tray, the clouds and the place to drop them, and sends each dropped cloud through Rain, which
 * adds the sauce as a layer. When both are done, a chosen bun goes through Close. The frog is
 * hidden meanwhile, and TidyUp shows it again.
 */
namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>High up in the sky, where the beanstalk ends, sauce comes out of clouds. Then the top of the bun: up here that is a house for snails.</summary>
sealed class Saucing(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    static readonly Palette[] buns = [Palette.Crust, Palette.Chocolate, Palette.Pink, Palette.Leaf];
    /// <summary>
    /// The tray's look is made for as many things as there are colours in buns, so a new colour
    /// needs no change here.
    /// </summary>
    static readonly TrayLook snails = TrayLook.Held(Pictures.SnailMoving, 300, buns.Length, y: 20, size: 165, open: new(-20, 405)) with
    { Shut = new(-1600, 405), Gone = new(1600, 405), Noise = Effects.Squeak };

    /// <summary>The garden is far below.</summary>
    protected internal override View View => new(-385, new(1.6f), 1.05f);

    protected override async Task Steps()
    {
        var bunTray = new Tray(this, [.. buns.Select(static kind => Mains.BunTop.Recoloured(Palette.Crust, kind))], snails);
        bunTray.Lock(last: 1);
        // The cloud is the key and its sauce the value, so that the cloud that was dropped tells
        // which sauce to pour.
        var clouds = new[] { (Sauce.Savoury[2], -640f), (Sauce.Savoury[0], 640) }.ToDictionary(one => Cloud(one.Item1, one.Item2), static one => one.Item1);
        ComeLater([.. clouds.Keys]);
        var stalk = new Image(this, Pictures.Beanstalk, width: 400) { LetsPressesThrough = true };
        // Hung by half its height, so that its top end is at -340 however tall the picture comes
        // out.
        stalk.Position = new(0, -340 - stalk.Height / 2);
        Game.Frog.IsVisible = false;
        Stand(pipkin: -560, guest: 560);
        Serve(0, -330, scale: 1.2f);
        // Made after the burger is served, because its height is worked out from where the burger
        // stands and how high it is by then.
        var below = new Around(this, Game.Burger.ToScene(0, Game.Burger.High + 120).Y, new(330, 640), order: -3);      // rain comes from above
        await Enter([.. clouds.Keys]);
        await Each(clouds.Keys, left => OneOf(left).DroppedOn(below).Saying(Voices.Sauce).Quietly(left.Count < clouds.Count), cloud =>
        {
            // The snail slides beside the rain, and the next cloud needn't wait for him.
            Alongside(Game.Snail.SlideOn(clouds[cloud]));
            return Rain(cloud, clouds[cloud]);
        }, inTurn: true);
        await using (await bunTray.TryOn(Close)) await Next(withCamera: true);
    }

    Item Cloud(Sauce sauce, float x)
    {
        var cloud = new Item(this, Pictures.SauceCloud.Recoloured(Palette.White, sauce.Colour), x, 260, 430, order: 6) { HasShadow = false };
        _ = new Image(cloud, sauce.Bottle, 0, -15, 120) { LetsPressesThrough = true };
        return cloud;
    }

    /// <summary>It empties itself over the burger, and is gone.</summary>
    async Task Rain(Item cloud, Sauce sauce)
    {
        await cloud.MoveToPlace(Game.Burger.ToScene(0, Game.Burger.High + 270), 0.25f);
        var drops = Sprays.Falling(Interface.JuiceDrop.Recoloured(Palette.Berry, sauce.Colour)) with { Width = (46, 34), Area = new(130, 10) };
        Play(Effects.PourWater);
        new Particles(cloud, drops, 0, -110, order: -1).Burst(30);
        // The cloud shrinks away on its own; Rain ends with the burger's new layer, which starts
        // unseen and fades in.
        Alongside(cloud.ScaleTo(0.2f, 0.6f).AndGone());
        await Game.Burger.Take(sauce, layer =>
        {
            (layer.IsVisible, layer.Opacity) = (true, 0);
            return layer.FadeTo(1, 0.35f);
        });
    }

    async Task Close(TrayChoice bun)
    {
        // Stored before the bun is put on, so it is noted even while the burger is still changing.
        Game.Stored.Set("Bun", 1);
        await Game.Burger.TryOn(bun, bun.Picture, 0.3f);
        Cheer(Game.Burger);
    }

    protected internal override void TidyUp() => Game.Frog.IsVisible = true;
}
