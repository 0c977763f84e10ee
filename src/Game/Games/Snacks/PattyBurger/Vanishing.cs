namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Whoever takes a bite at a magician's party is gone in a puff, and chews on in a hat, in a box, or head down under the curtain.</summary>
sealed class Vanishing
{
    readonly Game game;
    readonly List<Nook> free;
    readonly Dictionary<Character, Nook> taken = [];

    public Vanishing(Game game)
    {
        this.game = game;
        var (hat, box) = (new Nook(game, -735, -190), new Nook(game, 735, -165));
        free = [hat, box, .. new[] { -415, 415 }.Select(x => new Nook(game, x, 410, 180) { Scale = new(0.8f) })];
        _ = new Image(hat, Pictures.TopHatBack, 0, -148, 415, order: -1);
        _ = new Image(hat, Pictures.TopHatFront, 0, -148, 415, order: 1);
        _ = new Image(box, Pictures.CabinetUpper, 0, -77, 380, order: 1);
        _ = new Image(box, Pictures.CabinetLower, 0, -231, 380, order: 1);
        _ = new Image(game, Interface.CurtainTop.Recoloured(Palette.Red, Palette.Plum), 0, 485, 1920, Layers.Friends) { LetsPressesThrough = true };
    }

    /// <summary>Now here, now there, and never both head down.</summary>
    public Task Send(Character friend)
    {
        var other = taken.FirstOrDefault(one => one.Key != friend).Value;
        var nook = free.MinBy(place => place.Turn != 0 && other is { Turn: not 0 })!;
        Puff(friend.Place);
        free.Remove(nook);
        if (taken.TryGetValue(friend, out var last)) free.Add(last);
        taken[friend] = nook;
        return nook.LookOut(friend);
    }

    /// <summary>In the end also hats and boxes are gone.</summary>
    public void Clear()
    {
        foreach (var nook in free.Concat(taken.Values))
        {
            if (nook.Turn == 0) Puff(nook.Place);
            nook.IsVisible = false;
        }
    }

    public void Puff(Vector2 place)
    {
        var puff = new Image(game, Interface.GreatPuff, place.X, place.Y, 420, Layers.Controls - 2) { Scale = new(0.5f), LetsPressesThrough = true };
        game.Play(Effects.FlourPuff);
        game.Celebration.Burst(place, 8);
        puff.ScaleTo(1, 0.35f);
        Alongside(puff.FadeTo(0, 0.25f, delay: 0.15f).AndGone());
    }
}
