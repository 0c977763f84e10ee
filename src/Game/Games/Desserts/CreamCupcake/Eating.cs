namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>So beautiful that somebody has to eat it.</summary>
sealed class Eating(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game)
{
    protected override async Task Steps()
    {
        var hungry = Game.Guest;
        Stand(pipkin: -560);
        (hungry.IsVisible, hungry.Position) = (true, new(430, 150));
        Serve(-160, -361, scale: 0.8f);
        await hungry.Fed(Game.Client, Savour);
        Game.Celebration.Burst(hungry.Place, 30);
        await Next();
        Game.Client.PutOn(Dish, 0, 230);
        (Game.Client.IsVisible, Game.Client.Scale, Game.Client.Turn) = (true, Vector2.One, 0);
    }

    Task Savour(int bite)
    {
        if (bite == 1) Alongside(TryOn());
        return Task.CompletedTask;
    }

    /// <summary>Cream falls onto the empty paper, which tries on a perm, a quiff and one single curl. And bald? Best of all!</summary>
    async Task TryOn()
    {
        foreach (var look in (Picture[])[Pictures.Lather, Sweets.CreamSwirlWhite, Interface.ConfettiCurlPink])
        {
            var (place, hairdo) = (Dish.ToScene(0, 180), new Image(this, look, 0, 0, look.WidthIn(150), order: 9) { Position = Game.Guest.Mouth });
            await hairdo.JumpTo(place, 60, 0.3f);
            Play(Effects.ButterPlop);
            hairdo.Squash();
            await After(0.5f);
            Play(Effects.Pop);
            hairdo.Remove();
        }
        Play(Effects.Sparkle);
        Game.Celebration.Burst(Dish.ToScene(0, 180));
    }
}
