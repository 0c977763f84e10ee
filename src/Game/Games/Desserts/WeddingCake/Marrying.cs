namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>A star flies round the cake, and the child leads the two candles to each other.</summary>
sealed class Marrying(WeddingCakeGame game) : Dressing(game)
{
    protected override async Task Steps()
    {
        await Fetch(0, -264, scale: 1.08f);
        Alongside(Look(from: -235, scale: 1.45f));                    // close up
        Alongside(Dish.CircledByStar(from: 320, to: 120, high: 400));
        await Wedding.ListenTo(Marry);
        await Look(from: -240, scale: 1.2f);
        await Next(withCamera: true);
    }

    /// <summary>The cake comes nearer, or steps back.</summary>
    async Task Look(float from, float scale)
    {
        Dish.MoveTo(0, from, 0.6f, ease: Ease.InOut);
        await Dish.ScaleTo(scale, 0.6f, ease: Ease.InOut);
    }

    async Task Marry()
    {
        var (bride, groom) = (Wedding.Bride, Wedding.Groom);
        Alongside(bride.WakeUp());
        await groom.WakeUp();
        Alongside(Wedding.Witness.PlayMarch());
        for (var step = 1; step <= 3; step++)
        {
            await OneOf([bride.Body, groom.Body, Dish]).Pressed().Saying(Voices.PressIt).Quietly(step > 1);
            Alongside(bride.HopTo(bride.Rest.X + 8));
            await groom.HopTo(groom.Rest.X - 8);
        }
        Alongside(bride.Bow(1));
        await groom.Bow(-1);
        var place = (bride.Flame + groom.Flame) / 2;
        Alongside(bride.LeanTo(1, place));
        await groom.LeanTo(-1, place);
        await Burn(place);
    }

    /// <summary>Two flames have become one heart.</summary>
    async Task Burn(Vector2 place)
    {
        var heart = Wedding.Heart = new Image(Dish, Pictures.HeartFlame, width: 120, order: 25) { Position = Dish.ToLocal(place) + new Vector2(0, 18), Scale = Vector2.Zero };
        Play(Effects.StarBurst);
        var fall = Wedding.Rain.Begin(reach: 900);
        new Particles(heart, Sprays.Hearts, order: 1).Burst(16);
        Alongside(Game.Pipkin.Jump());
        await heart.ScaleTo(1, 0.7f, ease: Ease.Bounce);
        Play(Effects.Clap);
        await After(0.4f);
        foreach (var one in new[] { heart, (Thing)Wedding.Groom }) one.PutOn(Wedding.Bride);      // from now on they stay together
        fall.Flows = false;
    }
}
