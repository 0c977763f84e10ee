namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>From above, a burger is a flower that is still shut: its petals are slices, on half a bun, and each that is pulled out springs open.</summary>
sealed class Topping(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    const float Shut = 165, Open = 262, Wide = 262, Step = 60;     // from the middle to a petal, how wide that is, and degrees to the next
    const float Bud = 0.68f;                         // how large its rays are behind the bun
    /// <summary>In such a garden one slice is as wide as the bun.</summary>
    static readonly (Picture Slice, Picture Layer, float Thick)[] kinds =
    [
        (Vegetables.TomatoSlice, Pictures.BroadTomato, 0.13f), (Vegetables.OnionSlice, Pictures.BroadOnion, 0.07f), (Vegetables.CucumberSlice, Pictures.BroadCucumber, 0.12f),
        (Vegetables.TomatoSlice, Pictures.BroadTomato, 0.13f), (Vegetables.OnionSlice, Pictures.BroadOnion, 0.07f), (Vegetables.CapsicumYellowSlice, Pictures.BroadPepper, 0.12f),
    ];

    /// <summary>As a bee sees it.</summary>
    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        _ = new Image(this, Pictures.Lawn, 0, -190, 1500, order: -3) { IsFixed = true };
        var flower = new Thing(this, 0, -45, order: 2);
        _ = new Image(flower, Pictures.Stalk, 0, -470, 420, order: -1);
        var rays = new Image(flower, Pictures.Petals, width: 940, order: -1) { Scale = new(Bud), LetsPressesThrough = true };
        _ = new Image(flower, Pictures.BunAbove, width: 660) { LetsPressesThrough = true };
        var blossom = new Image(flower, Pictures.Blossom.Recoloured(Palette.Lettuce, Game.Patty), width: 400, order: 2);
        var petals = kinds.Index().ToDictionary(one => new Image(flower, one.Item.Slice, width: Wide, order: 1) { Position = Shut * Way(one.Index), Scale = new(0.8f) },
            static one => one.Index);
        blossom.WhenTouched = Spin;
        ComeLater(flower);
        Game.Frog.IsVisible = false;                 // so high up there is no fence
        Stand(pipkin: -620, guest: 620);
        await flower.PopUp();
        var open = 0;
        await Each(petals.Keys, left => OneOf(left, goodMove: left[0]).Flung(170 * Vector2.Normalize(left[0].Place - flower.Place)).OrPressed(OneOf(left))
            .Saying(Voices.PullIt).Quietly(left.Count < kinds.Length), petal =>
        {
            var (_, layer, thick) = kinds[petals[petal]];
            Scene.PlayNote(Effects.GlassRing, open++);
            Play(Effects.Boing, speed: 0.8f + 0.1f * open);
            petal.IsOnTop = false;
            petal.ScaleTo(1, 0.4f, ease: Ease.Back);
            petal.MoveTo(Open * Way(petals[petal]), 0.4f, ease: Ease.Back);
            blossom.Squash(0.08f);
            // A little more of a sunflower, and at last it fills the garden.
            flower.ScaleTo(1 + 0.04f * open, 0.4f, ease: Ease.Back);
            rays.ScaleTo(float.Lerp(Bud, 1, (float)open / kinds.Length), 0.4f, ease: Ease.Back);
            Game.Celebration.Burst(petal.Place, 8);
            Alongside(Passing(new Spiked(Game.Guest, petal.Picture, open)).FlyFrom(petal.Place));
            if (layer == Pictures.BroadOnion && !Game.Snail.HasTyre) Alongside(Game.Snail.GetTyre(petal.Place));
            foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Glance(petal.Place);
            Game.Burger.Add(layer, thick);
        });
        Spin();
        await Next(blossom);

        void Spin()
        {
            Play(Effects.Whee);
            foreach (var (petal, i) in petals.Where(static one => one.Key.Scale.X > 0.9f)) petal.Hop(40, 0.3f + 0.1f * i);
            blossom.TurnTo(blossom.Turn + 360, 0.9f);
            rays.TurnTo(rays.Turn - 90, 0.9f);
        }
    }

    static Vector2 Way(int petal)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Step * petal + 30));
        return new(sin, cos);
    }

    protected internal override void TidyUp()
    {
        Game.Frog.IsVisible = true;
        Game.Snail.Mount();
    }
}
