namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>A cream perm, candy curlers and a toffee clip: in each mirror the cupcake sees itself with another one, and the child makes it come true.</summary>
sealed class Hairdressing(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game)
{
    Client Client => Game.Client;

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -700, guest: -235);            // behind the mirrors
        await Fetch(440, -345, scale: 1.45f);
        Client.Shivers = false;
        await Choose(Hairdo.Perms);
        Game.App.ShowInterstitial();
        Alongside(Client.LookInMirror(Game.Guest));
        await Choose(Hairdo.Curlers);
        Alongside(Client.LookInMirror(Game.Pipkin));
        await Choose(Hairdo.Clips);
        await Task.WhenAll(Client.LookInMirror(Game.Guest), Client.LookInMirror(Game.Pipkin));
        Stand(pipkin: -620, guest: 620);             // for the picture
        Dish.SlideTo(x: 0);
        await Next(withCamera: true);
    }

    async Task Choose(Hairdo[] hairdos)
    {
        const float wide = 238;
        var (there, away) = (new Vector2(-470, -270), new Vector2(-1500, -270));
        var look = TrayLook.Held(Pictures.SalonMirror, wide, hairdos.Length, y: -12, size: 200, open: there) with { Shut = away, Gone = away };
        var mirrors = new Tray(this, [.. hairdos.Select(Client.With)], look) { Goal = Client };
        mirrors.Lock(last: 1);
        await using (await mirrors.TryOn(choice => Twirl(hairdos[choice.Index]))) await Tick();
    }

    /// <summary>Once round on its chair, and there it is.</summary>
    async Task Twirl(Hairdo hairdo)
    {
        Play(Effects.WhooshIn);
        await Client.ScaleTo(new Vector2(0, 1), 0.15f, ease: Ease.In);
        Client.Wear(hairdo);
        await Client.ScaleTo(new Vector2(1, 1), 0.3f, ease: Ease.Back);
        Play(Effects.Spray);
        Game.Celebration.Burst(Client.Place);
        Alongside(Client.Smile());
    }
}
