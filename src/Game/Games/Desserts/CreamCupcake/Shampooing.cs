namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Pipkin gets his hair washed: seven things are pumped into the wash basin, a syrup gives them its colour, and the child shampoos them until they are batter.</summary>
sealed class Shampooing : Panel<CreamCupcakeGame>
{
    const float Large = 1.3f;
    static readonly Drawing[] mixtures = [Vessels.BowlFillHalfMixed, Vessels.BowlFillBatter];
    readonly Vessel basin;
    readonly Pump[] pumps;
    readonly Tray flavours;
    readonly Content[] looks;
    readonly Mixing mixing;
    readonly Image lather;
    readonly List<Hat> hairdos = [];
    Content? syrup;

    public Shampooing(CreamCupcakeGame game) : base(game)
    {
        basin = new(this, CreamCupcakeGame.Basin, 0, -205, 500) { IsLoose = false };
        pumps =
        [
            Stand(Ingredient.Sugar, 790, 170, isClosed: true), Stand(Ingredient.Flour, -820, 195),
            Stand(Ingredient.Oil, -510, 135), Stand(Ingredient.Egg, -655, 115), Stand(Ingredient.Salt, -365, 115),
            Stand(Ingredient.LittleMilk, 380, 135, isClosed: true), Stand(Ingredient.Butter, 570, 200),
        ];
        flavours = new(this, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)], Comb.With(Sauce.Sweet.Length, size: 120)) { Goal = basin };
        flavours.Lock(last: 2);
        lather = new(basin, Pictures.Lather, 0, 0, 1.1f * basin.Surface, order: 3) { Scale = Vector2.Zero };
        looks = [.. mixtures.Select(mixture => basin.Fill(mixture))];
        mixing = new(this, MixingTool.Whisk, basin, 600, -250, looks) { Splash = Pictures.Lather, Filling = Foam, Drive = Rub, Bar = new(0, 1000) };         // the foam shows it
        ComeLater([basin, .. pumps]);
    }

    Pump Stand(Ingredient kind, float x, float width, bool isClosed = false) => new(this, kind, basin, x, -425, width) { IsClosed = isClosed };

    protected override async Task Steps()
    {
        Stand(guest: 470);
        Game.Pipkin.PutOn(this, -345, Game.Pipkin.Position.Y);       // beside the basin, which he would look out of
        Game.Pipkin.Resize(new(Large));
        Alongside(Game.Guest.Enter());
        var arrival = Enter([basin, .. pumps]);
        var pushes = pumps.SelectMany(static pump => Enumerable.Repeat(pump, pump.IsClosed ? 2 : 1)).ToArray();
        var high = 60;                               // each squirts higher than the one before
        await Each(pushes, Asked, pump => Alongside(Push(pump)));
        await using (await flavours.TryOn(Pour, Voices.Syrup)) await Next();
        await Shampoo();
        await Next(basin);

        Invitation<Pump> Asked(IReadOnlyList<Pump> left) =>
            OneOf(left).Played().Saying(left[0].IsClosed ? Voices.OpenIt : Voices.PressIt).Quietly(left.Count < pushes.Length);

        async Task Push(Pump pump)
        {
            await pump.Push(high += 50, Game.Guest);
            Game.Guest.Glance(new(0, high), 0.5f);
            await arrival;
            if (pump.IsEmpty) pump.Leave();
        }
    }

    protected internal override void TidyUp() => Game.Pipkin.Resize(Vector2.One);

    async Task Pour(TrayChoice bottle)
    {
        var (sauce, old) = (Sauce.Sweet[bottle.Index], syrup);
        Game.Flavour = sauce.Colour == Palette.Berry ? Palette.Pink : sauce.Colour;         // there is a lot of milk in it
        syrup = basin.Heap(Pictures.Syrup.Recoloured(Palette.Butter, sauce.Colour), 0.7f);
        await bottle.PourInto(basin, sauce.Liquid, syrup);
        if (old is not null) old.FadeTo(0);
    }

    /// <summary>It foams up to a hairdo, and so do those who look on. Then all of it bursts.</summary>
    async Task Shampoo()
    {
        foreach (var (look, mixture) in looks.Zip(mixtures)) look.Picture = mixture.Recoloured(Palette.Cream, Game.Flavour);
        await mixing.Run();
        foreach (var hairdo in hairdos) hairdo.PopOff();
        Play(Effects.Pop);
        await lather.ScaleTo(0, 0.25f, ease: Ease.In);
    }

    /// <summary>Like a head: to and fro.</summary>
    async Task Rub(Action<float> mix)
    {
        mixing.Tool.LetsPressesThrough = true;
        await basin.RubbedOn(basin, 2800, filling: mix).Saying(Voices.MixIt).ShownAtOnce();
    }

    void Foam(float part)
    {
        lather.Scale = new(MathF.Sqrt(part));
        lather.Position = basin.Middle + new Vector2(0, 0.4f * lather.Height * lather.Scale.Y);
        lather.Turn = 5 * MathF.Sin(40 * part);
        if (part > 0.4f * (hairdos.Count + 1)) Splash(hairdos.Count == 0 ? Game.Guest : Game.Pipkin);
    }

    void Splash(Character friend)
    {
        var hairdo = new Hat(friend, Pictures.Lather, 240, above: -0.05f);
        hairdos.Add(hairdo);
        Alongside(hairdo.PopUpAnew());
    }
}
