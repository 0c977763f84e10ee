namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>A star flies round the cake, and the child leads the bride from the elephant's side up to her groom.</summary>
sealed class Marrying(WeddingCakeGame game) : Dressing(game)
{
    protected override async Task Steps()
    {
        await FetchCake();
        Dish.MoveTo(-260, -235, 0.6f, ease: Ease.InOut);
        Alongside(Dish.CircledByStar(from: 320, to: 120, high: 400));
        await Wedding.ListenTo(Marry);
        await Next(withCamera: true);
    }

    async Task Marry()
    {
        var (bride, groom, place) = (Wedding.Bride, Wedding.Groom, Wedding.Bride.Position);
        Alongside(bride.WakeUp());
        await groom.WakeUp();
        bride.PutOn(this);
        Alongside(Wedding.Witness.PlayMarch());
        await bride.JumpTo(new(590, -430), 260, 0.5f);
        await bride.DroppedOn(groom.Body, Dish).Saying(Voices.Carefully).ShownAtOnce();
        bride.PutOn(Dish);
        await bride.JumpTo(place + new Vector2(24, 0), 60, 0.3f);
        Alongside(groom.HopTo(groom.Rest.X - 24));
        await Task.WhenAll(bride.Bow(1), groom.Bow(-1));
        var middle = (bride.Flame + groom.Flame) / 2;
        await Task.WhenAll(bride.LeanTo(1, middle), groom.LeanTo(-1, middle));
        await Burn(middle);
    }

    /// <summary>Two flames have become one heart.</summary>
    async Task Burn(Vector2 place)
    {
        var heart = Wedding.Heart = new Image(Dish, Pictures.HeartFlame, width: 120, order: 25) { Position = Dish.ToLocal(place) + new Vector2(0, 18), Scale = Vector2.Zero };
        Play(Effects.StarBurst);
        var fall = Wedding.Rain.Begin(reach: 900);
        new Particles(heart, Sprays.Hearts, order: 1).Burst(16);
        Alongside(Game.Pipkin.Jump());
        await heart.ScaleTo(1, 0.35f, ease: Ease.Bounce);
        Play(Effects.Clap);
        await After(0.2f);
        foreach (var one in new[] { heart, (Thing)Wedding.Groom }) one.PutOn(Wedding.Bride);      // from now on they stay together
        fall.Flows = false;
    }
}
