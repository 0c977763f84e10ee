namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Whoever takes a bite at a magician's party is gone in a puff, and chews on in a hat, in a box, or head down under the curtain.</summary>
sealed class Vanishing
{
    readonly Game game;
    readonly Nook hat;
    readonly List<Nook> free;
    readonly Dictionary<Character, Nook> taken = [];

    public Vanishing(Game game)
    {
        this.game = game;
        hat = new(game, -735, -190);
        var box = new Nook(game, 735, -165);
        free = [hat, box, .. new[] { -415, 415 }.Select(x => new Nook(game, x, 410, 180) { Scale = new(0.8f) })];
        _ = new Image(hat, Pictures.TopHatBack, 0, -148, 415, order: -1);
        _ = new Image(hat, Pictures.TopHatFront, 0, -148, 415, order: 1);
        _ = new Image(box, Pictures.CabinetUpper, 0, -77, 380, order: 1);
        _ = new Image(box, Pictures.CabinetLower, 0, -231, 380, order: 1);
        _ = new Image(game, Interface.CurtainTop.Recoloured(Palette.Red, Palette.Plum), 0, 485, 1920, Layers.Friends) { LetsPressesThrough = true };
    }

    /// <summary>Now here, now there, and never both head down.</summary>
    public async Task Send(Character friend)
    {
        var other = taken.FirstOrDefault(one => one.Key != friend).Value;
        await Send(friend, free.MinBy(nook => nook.Turn != 0 && other is { Turn: not 0 })!);
    }

    Task Send(Character friend, Nook nook)
    {
        Puff(friend.Place);
        free.Remove(nook);
        if (taken.TryGetValue(friend, out var last)) free.Add(last);
        taken[friend] = nook;
        return nook.LookOut(friend);
    }

    void Puff(Vector2 place)
    {
        var puff = new Image(game, Interface.GreatPuff, place.X, place.Y, 420, Layers.Controls - 2) { Scale = new(0.5f), LetsPressesThrough = true };
        game.Play(Effects.FlourPuff);
        game.Celebration.Burst(place, 8);
        puff.ScaleTo(1, 0.35f);
        Alongside(puff.FadeTo(0, 0.25f, delay: 0.15f).AndGone());
    }

    /// <summary>
    /// The hat comes down on an empty dish, the drum rolls, and out of it comes a burger that never had room in there. The plate is a saw, and the burger is in two. The
    /// hat goes back, and has a guest.
    /// </summary>
    public async Task Conjure(Thing dish, Character guest)
    {
        var corner = hat.Position;
        if (taken.FirstOrDefault(one => one.Value == hat).Key is { } inside) Alongside(Send(inside));
        free.Remove(hat);
        hat.Order = dish.Order + 1;
        await hat.JumpTo(dish.Place + new Vector2(0, 300), 260, 0.4f);
        game.Play(Effects.DrumRoll);
        await hat.Shake(8, 0.5f);
        var burger = new Image(game, Mains.Burger, hat.Position.X, hat.Position.Y - 40, 720, hat.Order - 1) { Scale = new(0.2f) };
        game.Play(Effects.Victory);
        burger.ScaleTo(1, 0.6f, ease: Ease.Back);
        await burger.MoveTo(hat.Position + new Vector2(0, 200), 0.6f, ease: Ease.Back);
        Alongside(hat.JumpTo(corner, 160, 0.4f));
        await burger.MoveTo(dish.Place + new Vector2(0, 285), 0.4f, ease: Ease.Bounce);
        await Saw(dish, burger);
        hat.Order = Layers.Friends;
        await Send(guest, hat);
    }

    async Task Saw(Thing plate, Image burger)
    {
        const int cuts = 4;
        var (place, top) = (burger.Position, burger.Position.Y + 330);
        plate.Order = burger.Order + 1;
        plate.ScaleTo(new Vector2(0.16f, 1.5f), 0.3f);       // seen from its edge
        await plate.JumpTo(new(0, top), 60, 0.3f);
        for (var cut = 1; cut <= cuts; cut++)
        {
            game.Play(Effects.SawCut, speed: 0.9f + 0.1f * cut);
            game.Celebration.Burst(plate.Place, 6);
            burger.Shake(10, 0.15f);
            await plate.MoveTo(0, top - cut * 130, 0.16f);
        }
        burger.Remove();
        plate.IsVisible = false;
        game.Play(Effects.Cymbal);
        game.Celebration.Burst(place, 30);
        _ = new SawnBurger(game.Treat!, game.Treat!.ToLocal(place - new Vector2(0, 25)));
    }
}
