namespace Pipkin.Games.Meals.Salad;

/// <summary>The bowl is flung up, higher every time, and at last out of sight. What is in it changes places, and some leaves go by way of the friends.</summary>
sealed class Toss(SaladGame game, Vessel bowl, Content[] salad) : Thing(bowl)
{
    const int Times = 3;
    readonly Content[] cheese = [.. new Vector2[] { new(-140, 30), new(10, 150), new(150, 60) }.Select(place => bowl.Piece(Pictures.MoonCheese, 145, place))];
    int asked;

    public async Task Run()
    {
        var flying = Fly();
        await bowl.HeldFor(2, filling: part => asked = (int)MathF.Ceiling(Times * part), round: new(0.01f)).Saying(Voices.MixIt);
        await flying;
    }

    async Task Fly()
    {
        for (var toss = 1; toss <= Times; toss++)
        {
            await Until(() => asked >= toss);
            Play(Effects.WhooshIn, speed: 0.9f + 0.1f * toss);
            foreach (var friend in (Character[])[game.Pipkin, game.Guest]) friend.Glance(new(0, 500), 0.8f);
            game.Stored.Set("onetime", 1);
            if (toss == Times) await Vanish();
            else await Fling(toss);
        }
    }

    /// <summary>Up it goes, and all that was in it comes down again somewhere else.</summary>
    async Task Fling(int toss)
    {
        var (places, side) = (salad.Select(static piece => (piece.Position, piece.Turn, piece.Order)).ToArray(), toss % 2 == 0 ? 1 : -1);
        Alongside(Pass(salad[toss], game.Guest, game.Guest.Left));
        if (toss > 1) Alongside(Pass(salad[0], game.Pipkin, game.Pipkin.Right));
        for (var i = 0; i < salad.Length; i++)
        {
            (var place, var turn, salad[i].Order) = places[(i + 5) % salad.Length];
            if (i != toss && (toss == 1 || i > 0)) salad[i].JumpTo(place, (70 + 30 * (i % 5)) * (1 + toss), 0.6f, turn: turn + 360 * side);
        }
        bowl.TurnTo(14 * side, 0.25f);
        await bowl.JumpTo(bowl.Position, 80 * toss, 0.7f);
        bowl.TurnTo(0, 0.1f);
        Land();

        // Caught, and back with it.
        async Task Pass(Content leaf, Character friend, Arm arm)
        {
            var paw = new Vector2(160 * arm.Side, 60);
            var (place, turn, _) = places[(Array.IndexOf(salad, leaf) + 5) % salad.Length];
            Alongside(arm.Raise(paw.X, paw.Y));
            await leaf.JumpTo(bowl.Inside.ToLocal(friend.ToScene(paw)), 200, 0.3f);
            Play(Effects.Clap);
            await leaf.JumpTo(place, 200, 0.3f, turn: turn);
            Alongside(arm.DrawBack());
        }
    }

    /// <summary>Gone. Was that too much? But here it comes: it was as high as the moon, and everybody knows what that is made of.</summary>
    async Task Vanish()
    {
        var home = bowl.Position;
        bowl.TurnTo(720, 1.2f, ease: Ease.Linear);
        await bowl.MoveTo(home + new Vector2(0, 1300), 0.5f);
        await After(0.4f);
        await bowl.MoveTo(home, 0.35f, ease: Ease.In);
        bowl.Turn = 0;
        Land();
        foreach (var friend in (Character[])[game.Pipkin, game.Guest]) friend.Hop(110);
        Alongside(InARow(cheese, 0.14f, moon => Alongside(Fall(moon))));
    }

    // It has torn that off up there.
    async Task Fall(Content moon)
    {
        moon.Stand();
        var place = moon.Position;
        moon.Position = place + new Vector2(0, 800);
        moon.TurnTo(place.X / 2 - 360, 0.4f);
        await moon.MoveTo(place, 0.4f, ease: Ease.In);
        Play(Effects.DropSoft);
        moon.Squash(0.2f);
        bowl.SquashDown(0.06f, 0.3f);
    }

    void Land()
    {
        Play(Effects.Shuffle);
        Play(Effects.DropSoft);
        bowl.Squash(0.1f);
    }
}
