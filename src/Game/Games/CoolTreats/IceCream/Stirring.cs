namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>All that is needed comes down one long run on sledges, larger and larger. It is churned into hills of snow: the tub swings in a half-pipe.</summary>
sealed class Stirring(IceCreamGame game) : Panel<IceCreamGame>(game)
{
    /// <summary>Nobody gets hungry by looking at powder: each makes the milk yellower.</summary>
    static readonly Ingredient pale = Ingredient.Flour with { Colour = Palette.Vanilla }, sweet = Ingredient.Sugar with { Colour = Palette.Cream };
    static readonly Ingredient milk = Ingredient.Milk with { Packet = Pictures.MilkCan, Width = 200, Emptied = null };
    static readonly Ingredient egg = Ingredient.Egg with { Width = 175 }, cream = Ingredient.Cream with { Width = 210, Heap = (Pantry.CreamDollop, 0.45f) },
        vanilla = Ingredient.Vanilla with { Name = Voices.Vanilla };

    /// <summary>From so high up that friends at the start are hardly to be seen.</summary>
    protected internal override View View { get; } = new(330, new(1, 1.2f), 0.46f);

    public Vessel Bowl { get; private set; } = null!;
    public Snow Snow { get; private set; } = null!;

    protected override async Task Steps()
    {
        Bowl = new(this, Ware.Bowl(Palette.Crust, Pictures.MilkTubFront), 0, -325, 640, order: 2) { IsLoose = false };
        Snow = new(Bowl);
        var piste = new Piste(this, Game, Bowl);
        Portion[] first = [.. new[] { milk, pale, Ingredient.Salt, sweet }.Select(Pack)], second = [.. new[] { egg, cream, vanilla }.Select(Pack)];
        var carton = second[1];
        var cap = new Cap(carton, Pictures.CartonCap) { Position = new(-13, 75), Width = 62 };
        var pipe = new HalfPipe(this, Bowl, Game.Pipkin, Game.Guest);
        Content[] mixture = [Bowl.Fill(Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, Palette.Butter)), Bowl.Fill(Palette.Butter)];
        ComeLater([Bowl, .. first, .. second]);
        Stand(Piste.Crest.Pipkin, Piste.Crest.Guest);
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        await piste.Brings(first);
        await Next();
        Game.App.ShowInterstitial();
        await piste.Brings(second, first: portion => portion == carton ? cap.PoppedOff(Bowl, presses: 3) : Task.FromResult(false),
            then: portion => portion == second[0] ? Gild(portion) : Task.CompletedTask);
        await Hasten(Task.WhenAll(piste.Calm, Bowl.Done()));
        piste.Sink();
        Look(View.Usual);
        Stand(pipkin: -178, guest: 178);             // between its walls
        Bowl.HasShadow = false;
        Bowl.ScaleTo(0.82f, 0.4f);
        Bowl.MoveTo(pipe.Seat, 0.4f);
        await pipe.Rise();
        await pipe.Churn(part =>
        {
            Bowl.Mix(part, mixture, Bowl);
            Snow.Stiffen(part);
        });
        await Next(Bowl);

        Portion Pack(Ingredient kind) => new(this, kind, Bowl, 0, 0, order: 1) { IsVisible = false };
    }

    /// <summary>Nobody wants to see an egg in ice cream: it makes the milk golden.</summary>
    async Task Gild(Portion egg)
    {
        await Bowl.Done();
        var golden = Bowl.Fill(Palette.Cream);
        golden.Stand(0.01f);
        egg.Placed.FadeTo(0, 0.5f);
        await golden.FadeTo(1, 0.5f);
    }
}
