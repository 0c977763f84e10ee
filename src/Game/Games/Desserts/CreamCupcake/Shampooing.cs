namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Seven things are pumped into the wash basin, a syrup gives them its colour, and the mixer shampoos them until they are batter.</summary>
sealed class Shampooing : Panel<CreamCupcakeGame>
{
    static readonly Drawing[] mixtures = [Vessels.BowlFillHalfMixed, Vessels.BowlFillBatter];
    readonly Vessel Basin;
    readonly Pump[] Pumps;
    readonly Tray Flavours;
    readonly Content[] Looks;
    readonly Mixing Mixing;
    readonly Image Lather;
    readonly List<Hat> Hairdos = [];
    Content? Syrup;

    public Shampooing(CreamCupcakeGame game) : base(game)
    {
        Basin = new(this, CreamCupcakeGame.Basin, 0, -205, 500) { IsLoose = false };
        Pumps =
        [
            Stand(Ingredient.Sugar, 790, 170, isClosed: true), Stand(Ingredient.Flour, -820, 195),
            Stand(Ingredient.Oil, -510, 135), Stand(Ingredient.Egg, -655, 115), Stand(Ingredient.Salt, -365, 115),
            Stand(Ingredient.LittleMilk, 380, 135, isClosed: true), Stand(Ingredient.Butter, 570, 200),
        ];
        Flavours = new(this, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)], Comb.With(Sauce.Sweet.Length, size: 120)) { Goal = Basin };
        Flavours.Lock(last: 2);
        Lather = new(Basin, Pictures.Lather, 0, 0, 1.1f * Basin.Surface, order: 3) { Scale = Vector2.Zero };
        Looks = [.. mixtures.Select(mixture => Basin.Holds(mixture))];
        Mixing = new(this, MixingTool.HandMixer, Basin, 600, -250, Looks) { Splash = Pictures.Lather, Filling = Foam };
        ComeLater([Basin, .. Pumps]);
    }

    Pump Stand(Ingredient kind, float x, float width, bool isClosed = false) => new(this, kind, Basin, x, -425, width) { IsClosed = isClosed };

    protected override async Task Steps()
    {
        Stand(pipkin: -420, guest: 420);
        Alongside(Game.Guest.Enter());
        var arrival = Enter([Basin, .. Pumps]);
        var pushes = Pumps.SelectMany(static pump => Enumerable.Repeat(pump, pump.IsClosed ? 2 : 1)).ToArray();
        await Each(pushes, Asked, pump => Alongside(Push(pump)));
        await using (await Flavours.TryOn(Pour, Voices.Syrup)) await Next();
        await Shampoo();
        await Next(Basin);

        Invitation<Pump> Asked(IReadOnlyList<Pump> left) =>
            OneOf(left).Played().Saying(left[0].IsClosed ? Voices.OpenIt : Voices.PressIt).Quietly(left.Count < pushes.Length);

        async Task Push(Pump pump)
        {
            await pump.Push();
            await arrival;
            if (pump.IsEmpty) pump.Leave();
        }
    }

    async Task Pour(TrayChoice bottle)
    {
        var (sauce, old) = (Sauce.Sweet[bottle.Index], Syrup);
        Game.Flavour = sauce.Colour == Palette.Berry ? Palette.Pink : sauce.Colour;         // there is a lot of milk in it
        Syrup = Basin.Holds(Pictures.Syrup.Recoloured(Palette.Butter, sauce.Colour), 0.7f);
        await bottle.PourInto(Basin, sauce.Liquid, Syrup);
        if (old is not null) old.FadeTo(0);
    }

    /// <summary>It foams up to a hairdo, and so do those who look on. Then all of it bursts.</summary>
    async Task Shampoo()
    {
        foreach (var (look, mixture) in Looks.Zip(mixtures)) look.Picture = mixture.Recoloured(Palette.Cream, Game.Flavour);
        await Mixing.Run();
        foreach (var hairdo in Hairdos) hairdo.PopOff();
        Game.Play(Effects.Pop);
        await Lather.ScaleTo(0, 0.25f, ease: Ease.In);
    }

    void Foam(float part)
    {
        Lather.Scale = new(MathF.Sqrt(part));
        Lather.Position = Basin.Middle + new Vector2(0, 0.4f * Lather.Height * Lather.Scale.Y);
        Lather.Turn = 5 * MathF.Sin(40 * part);
        if (part > 0.4f * (Hairdos.Count + 1)) Splash(Hairdos.Count == 0 ? Game.Guest : Game.Pipkin);
    }

    void Splash(Character friend)
    {
        var hairdo = new Hat(friend, Pictures.Lather, 240, above: -0.05f);
        Hairdos.Add(hairdo);
        Alongside(hairdo.PopUpAnew());
    }
}
