namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>
/// Milk, flour, salt and sugar come off a snowy slope into the bowl. An egg, cream and vanilla sledge into it, on whatever track the child draws. All is churned into
/// hills of snow: the tub swings in a half-pipe.
/// </summary>
sealed class Stirring(IceCreamGame game) : Panel<IceCreamGame>(game)
{
    /// <summary>Nobody gets hungry by looking at powder: each makes the milk yellower.</summary>
    static readonly Ingredient pale = Ingredient.Flour with { Colour = Palette.Vanilla }, sweet = Ingredient.Sugar with { Colour = Palette.Cream };

    /// <summary>These sledge.</summary>
    static readonly Ingredient egg = Ingredient.Egg with { Width = 165 }, cream = Ingredient.Cream with { Width = 200, Heap = (Pantry.CreamDollop, 0.45f) },
        vanilla = Ingredient.Vanilla with { Name = Voices.Vanilla };

    public Vessel Bowl { get; private set; } = null!;
    public Snow Snow { get; private set; } = null!;

    protected override async Task Steps()
    {
        var slope = new Slope(this, 0, -250, Game.Pipkin, Game.Guest);
        Bowl = new(this, Ware.Bowl(Palette.Crust, Pictures.MilkTubFront), 0, -230, 600, order: 2);
        Snow = new(Bowl);
        var milk = slope.Seat(Ingredient.Milk with { Packet = Pictures.MilkCan, Width = 215, Emptied = null }, Bowl, -500, 170);
        var flour = slope.Seat(pale, Bowl, 500, 225);
        var salt = slope.Seat(Ingredient.Salt, Bowl, -480, 130);
        var sugar = slope.Seat(sweet, Bowl, 500, 200);
        Piste[] pistes = [.. new[] { egg, cream, vanilla }.Select((kind, i) => new Piste(this, Game, Bowl, kind, i))];
        var carton = pistes[1].Rider;
        var cap = new Cap(carton, Pictures.CartonCap) { Position = new(-13, 71), Width = 58 };
        var pipe = new HalfPipe(this, Bowl, Game.Pipkin, Game.Guest);
        Content[] mixture = [Bowl.Fill(Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, Palette.Butter)), Bowl.Fill(Palette.Butter)];
        ComeLater([slope, Bowl, milk, flour, salt, sugar, .. pistes.Select(static piste => piste.Rider)]);
        Stand(pipkin: -735, guest: 745);
        Alongside(Game.Guest.Enter());
        await Enter(slope, Bowl);
        await slope.Empties(milk, flour, salt, sugar);
        slope.Leave();
        await Next();
        Game.App.ShowInterstitial();
        Bowl.MoveTo(290, -210, 0.4f);                // there has to be room for a track
        Stand(pipkin: -735, guest: 785);
        List<Task> rides = [];
        foreach (var piste in pistes)
        {
            await piste.Rider.Enter();
            if (piste.Rider == carton) await cap.PoppedOff(presses: 3);
            var ride = await piste.Drawn();
            rides.Add(piste == pistes[0] ? Gild(piste.Rider, ride) : ride);
        }
        await Task.WhenAll(rides);
        await Hasten(Bowl.Done());
        Stand(pipkin: -178, guest: 178);             // between its walls
        Bowl.HasShadow = false;
        Bowl.ScaleTo(0.87f, 0.4f);
        Bowl.MoveTo(pipe.Seat, 0.4f);
        await pipe.Rise();
        await pipe.Churn(part =>
        {
            Bowl.Mix(part, mixture, Bowl);
            Snow.Stiffen(part);
        });
        await Next(Bowl);
    }

    /// <summary>Nobody wants to see an egg in ice cream: it makes the milk golden.</summary>
    async Task Gild(Portion egg, Task ride)
    {
        await ride;
        await Bowl.Done();
        var golden = Bowl.Fill(Palette.Cream);
        golden.Stand(0.01f);
        egg.Placed.FadeTo(0, 0.5f);
        await golden.FadeTo(1, 0.5f);
    }
}
