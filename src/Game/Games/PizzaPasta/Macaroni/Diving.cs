namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Goggles need a snorkel, and one of the macaroni is just right. Now the crocodile dives for all that is still missing in the pan.</summary>
sealed class Diving(MacaroniGame game)
{
    const float Deep = 205, Quick = 0.2f;            // Deep: up to the eyes
    readonly Hideout below = new(game);
    readonly Character crocodile = game.Guest;
    Image? snorkel;

    public bool IsReady { get; private set; }

    /// <summary>It hops out of its bowl, and is longer than it looked.</summary>
    public async Task PutOn(Vector2 from)
    {
        snorkel = new(crocodile, Pictures.Snorkel, 128, 135, 96, order: 2) { LetsPressesThrough = true };
        var (place, size) = (snorkel.Position, new Vector2(1, 0.3f));
        (snorkel.Position, snorkel.Scale, snorkel.IsOnTop) = (crocodile.ToLocal(from), size, true);
        await snorkel.JumpTo(place, 200, 0.4f);
        snorkel.IsOnTop = false;
        game.Play(Effects.Boing);
        snorkel.ScaleTo(1, 0.3f, ease: Ease.Back);
        game.Goggles.PullDown();
        IsReady = true;
    }

    /// <summary>Only two eyes and the snorkel look out of the water, and swim to and fro, as crocodiles do. Whoever catches him finds this on his head.</summary>
    public async Task Find(Portion portion)
    {
        const float seconds = 1.3f;
        var isFound = false;
        game.Play(Effects.ButterPlop);
        await Sink();
        snorkel!.LetsPressesThrough = false;
        Alongside(Wander());
        await OneOf<Thing>([snorkel, crocodile]).Pressed().Saying(portion.Kind.Name);
        (isFound, snorkel.LetsPressesThrough) = (true, true);
        game.Play(Effects.Boing);
        portion.PutOn(crocodile, 0, 265);         // not on his eyes
        (portion.IsVisible, portion.Order) = (true, 4);
        await Rise();

        async Task Wander()
        {
            for (; !isFound; await After(seconds))
            {
                Alongside(Blow());
                crocodile.SlideTo(crocodile.Position.X > 580 ? 460 : 720, seconds, ease: Ease.InOut);
            }
        }
    }

    async Task Sink()
    {
        below.Take(crocodile, crocodile.Position.X, 0);
        crocodile.MoveTo(crocodile.Position.X, below.Height(Deep), Quick, ease: Ease.In);
        await After(Quick);
    }

    async Task Blow()
    {
        var bubble = new Image(game, Interface.Bubble, width: 70, order: Layers.Friends) { Position = crocodile.ToScene(150, 230), Scale = new(0.2f), LetsPressesThrough = true };
        game.Play(Effects.Bubble);
        bubble.MoveTo(bubble.Position + new Vector2(0, 60), 0.4f);
        await bubble.ScaleTo(1, 0.4f);
        game.Play(Effects.Pop);
        bubble.Remove();
    }

    async Task Rise()
    {
        crocodile.OpenMouth(1);
        crocodile.MoveTo(crocodile.Position.X, below.Height(0), Quick, ease: Ease.Back);
        await After(Quick);
        crocodile.PutOn(game);
    }
}
