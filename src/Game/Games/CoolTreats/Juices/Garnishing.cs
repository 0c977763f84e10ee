namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A slice on the rim, a straw and an umbrella: gulls bring them, each a piece.</summary>
sealed class Garnishing(FruitJuiceGame game) : Panel<FruitJuiceGame>(game)
{
    static readonly TabsLook pails = new(Pictures.Pail, 130, new(560, -205), new(1300, -205), TrayLook.Row(3, 170), Gulls) { Stand = true };

    static TrayLook Gulls(int count) =>
        TrayLook.Held(Pictures.Gull, 215, count, y: -96, 115, new(-20, 468)) with { Shut = new(1500, 700), Gone = new(-20, 800), Noise = Effects.WhooshIn };

    protected override async Task Steps()
    {
        var tabs = new Tabs(this, pails) { Goal = Game.Glass };
        Offer(Trimming.Slice, Sweets.PineappleSlice, Sweets.OrangeSlice, Sweets.LemonSlice, Sweets.KiwiSlice);
        Offer(Trimming.Straw, Vessels.Straw, Vessels.StrawTeal, Vessels.Straw.Recoloured(Palette.Coral, Palette.Plum));
        Offer(Trimming.Top, Sweets.PaperUmbrellaPink, Sweets.PaperUmbrellaTeal, Sweets.PaperUmbrellaOrange);
        Stand(pipkin: -600, guest: 600);
        Game.Present(this);
        await tabs.Decorate(kinds: 3);
        await Next(withCamera: true);

        void Offer(Trimming kind, params Picture[] choices) => tabs.Add(choices[0], choices, async choice =>
        {
            await choice.FlyTo(Game.Finery[kind]);
            Game.Show(choice.Picture, kind);
        });
    }
}
