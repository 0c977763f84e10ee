namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>Whom the jelly takes off, one after the other. The last one is a kiss.</summary>
sealed class Impressions(JellyGame game, Plateful plate)
{
    static readonly Twin[] order = [Twin.Rabbit, Twin.Piglet, Twin.Penguin, Twin.Cat, Twin.Frog, Twin.Panda, Twin.Fox, Twin.Pipkin, Twin.Kiss];
    int pokes;

    public Task Next() => Show(order[pokes++ % order.Length]);

    /// <summary>Whoever goes before the ninth gets the kiss too.</summary>
    public Task SayGoodbye() => Show(Twin.Kiss);

    async Task Show(Twin twin)
    {
        await plate.Jelly.Become(twin, game.App.Loop.Pointer.Place);
        if (twin == Twin.Pipkin) game.Pipkin.Cheer();
        else if (twin == Twin.Kiss) await Kiss();
        else await game.Audience.See(twin, plate.Place);
    }

    /// <summary>It is for whoever looks at the screen.</summary>
    async Task Kiss()
    {
        var heart = new Image(game, Interface.Heart, 0, -30, 150, Layers.Controls - 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        foreach (var friend in game.Audience.Friends) friend.Cheer(2);
        Alongside(heart.FadeTo(0, 0.4f, delay: 0.7f));
        await heart.ScaleTo(9, 1.1f, ease: Ease.In);
        heart.Remove();
    }
}
