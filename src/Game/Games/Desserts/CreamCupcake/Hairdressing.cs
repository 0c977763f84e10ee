namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>
/// A cream perm, candy curlers and a toffee clip: in each mirror the cupcake sees itself with another one, and the child makes it come true. Who sits beside it in
/// the salon wants just the same.
/// </summary>
sealed class Hairdressing(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game)
{
    Client Client => Game.Client;

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Game.Pipkin.IsVisible = false;               // he is in the mirrors' way
        Stand(guest: -480);
        await Fetch(150, -345, scale: 1.28f);
        Client.Shivers = false;
        await Choose(Hairdo.Perms);
        Game.App.ShowInterstitial();
        await Choose(Hairdo.Curlers);
        await Choose(Hairdo.Clips);
        await Next(withCamera: true);
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.IsVisible = true;
        Client.PutAwayMirror(Game.Guest);
    }

    async Task Choose(Hairdo[] hairdos)
    {
        var mirrors = new Tray(this, [.. hairdos.Select(Client.With)], Wall(hairdos.Length)) { Goal = Client };
        mirrors.Lock(last: 1);
        await using (await mirrors.TryOn(choice => Twirl(hairdos[choice.Index]))) await Tick();
        Alongside(Client.LookInMirror(Game.Guest));
    }

    /// <summary>So many mirrors hang there, two beside each other.</summary>
    static TrayLook Wall(int count)
    {
        const float wide = 212, high = 268;
        var (there, away) = (new Vector2(720, 175), new Vector2(1500, 175));
        Vector2[] places = [.. Enumerable.Range(0, count).Select(static i => new Vector2((i % 2 - 0.5f) * wide, (0.5f - i / 2) * high))];
        var picture = new Collage($"{count} salon mirrors", new(2 * wide, 2 * high), [.. places.Select(static place => (Pictures.SalonMirror, place.X, place.Y, wide))]);
        return new(picture, picture.Size.X, there, away, 178, [.. places.Select(static place => place - new Vector2(0, 10))]) { Noise = Effects.WhooshIn };
    }

    /// <summary>Once round on its chair, and there it is.</summary>
    async Task Twirl(Hairdo hairdo)
    {
        Play(Effects.WhooshIn);
        await Client.ScaleTo(new Vector2(0, 1), 0.15f, ease: Ease.In);
        Client.Hair.Wear(hairdo);
        Game.HairOf(Game.Guest).Wear(hairdo);
        Game.Guest.Squash(0.1f);
        await Client.ScaleTo(new Vector2(1, 1), 0.3f, ease: Ease.Back);
        Play(Effects.Spray);
        Game.Celebration.Burst(Client.Place);
        Alongside(Client.Smile());
        Alongside(Game.Ruffle());
    }
}
