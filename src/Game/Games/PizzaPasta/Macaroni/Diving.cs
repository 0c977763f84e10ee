namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Goggles need a snorkel, and one of the macaroni is just right. Now the fox dives at all that goes into the pan: it might be an onion.</summary>
sealed class Diving(MacaroniGame game)
{
    const float Deep = 430, Quick = 0.2f;
    readonly Hideout below = new(game);
    bool isReady, dives;

    /// <summary>The fox can't bring anything now.</summary>
    public bool IsBelow => game.Guest.Parent == below;

    /// <summary>It hops out of the pan, and is longer than it looked.</summary>
    public async Task PutOn(Vector2 from)
    {
        var snorkel = Snorkel(game.Guest);
        var (place, size) = (snorkel.Position, new Vector2(1, 0.3f));
        (snorkel.Position, snorkel.Scale, snorkel.IsOnTop) = (game.Guest.ToLocal(from), size, true);
        await snorkel.JumpTo(place, 200, 0.5f);
        snorkel.IsOnTop = false;
        game.Play(Effects.Boing);
        await snorkel.ScaleTo(1, 0.3f, ease: Ease.Back);
        isReady = true;
    }

    static Image Snorkel(Character diver) => new(diver, Pictures.Snorkel, 128, 135, 96, order: 2) { LetsPressesThrough = true };

    /// <summary>Only the snorkel looks over the counter. It blows one bubble, and up he comes.</summary>
    public async Task Dive()
    {
        if (!isReady || dives) return;
        dives = true;
        var fox = game.Guest;
        await Until(() => fox.Left.IsResting && fox.Right.IsResting);
        game.Play(Effects.ButterPlop);
        await Sink(fox);
        await Blow(fox);
        await Rise(fox);
        dives = false;
    }

    async Task Sink(Character diver)
    {
        below.Take(diver, diver.Position.X, 0);
        diver.MoveTo(diver.Position.X, below.Height(Deep), Quick, ease: Ease.In);
        await After(Quick);
    }

    async Task Blow(Character diver)
    {
        var bubble = new Image(game, Interface.Bubble, width: 70, order: Layers.Friends) { Position = diver.ToScene(150, 310), Scale = new(0.2f), LetsPressesThrough = true };
        game.Play(Effects.Bubble);
        bubble.MoveTo(bubble.Position + new Vector2(0, 60), 0.4f);
        await bubble.ScaleTo(1, 0.4f);
        game.Play(Effects.Pop);
        bubble.Remove();
    }

    async Task Rise(Character diver)
    {
        diver.OpenMouth(1);
        diver.MoveTo(diver.Position.X, below.Height(0), Quick, ease: Ease.Back);
        await After(Quick);
        if (diver.Parent == below) diver.PutOn(game);
    }

    /// <summary>All gone! They cry until the plate is a pool, and somebody has everything on that he needs for it.</summary>
    public async Task Bathe()
    {
        const float crying = 1.1f;
        var pool = new Image(game.Dish, Pantry.WaterPuddle, 0, 30, 640, order: 3) { Scale = Vector2.Zero, LetsPressesThrough = true };
        game.Goggles.Overflow();
        Alongside(new Tears(game.Pipkin).Flow(crying));
        await pool.ScaleTo(1, crying);
        await Sink(game.Guest);
        game.Guest.IsVisible = false;                // he is in there
        var snorkel = new Image(pool, Pictures.Snorkel, 190, 70, 90);
        game.Play(Effects.Splash);
        await snorkel.MoveTo(-190, 70, 0.8f, ease: Ease.InOut);
        game.Play(Effects.Bubble);
        snorkel.Remove();
        game.Guest.IsVisible = true;
        await Rise(game.Guest);
    }

    /// <summary>Two snorkels glide along behind the table, to where the food is.</summary>
    public async Task Arrive()
    {
        _ = Snorkel(game.Pipkin);
        await Task.WhenAll(Glide(game.Pipkin, -620), Glide(game.Guest, 620));

        async Task Glide(Character diver, float x)
        {
            await Sink(diver);
            Alongside(Blow(diver));
            diver.MoveTo(x, diver.Position.Y, 0.4f);
            await After(0.4f);
            await Rise(diver);
        }
    }
}
