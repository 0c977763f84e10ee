namespace Pipkin.Games.Desserts.Churros;

/// <summary>A ring, a stick, a heart or a horseshoe: what shall they look like?</summary>
sealed class Choosing : Panel<ChurrosGame>
{
    static readonly Picture[] plates = [Vessels.PlateYellow, Vessels.PlateTeal, Vessels.PlatePink, Vessels.PlateBlue];
    readonly Item[] offered;
    readonly Image light;                            // behind what is chosen

    public Choosing(ChurrosGame game) : base(game)
    {
        offered = [.. ChurroShape.All.Select(Lay)];
        light = new(offered[0], Interface.Glow, width: 520, order: -1) { LetsPressesThrough = true, IsVisible = false };
        ComeLater(offered);
    }

    Item Lay(ChurroShape shape, int i)
    {
        var plate = new Item(this, plates[i], -615 + 410 * i, -330, 390);
        _ = new Image(plate, shape.Golden, 0, 125, 230, order: 1);
        return plate;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -240, guest: 240);
        Alongside(Game.Guest.Enter());
        await InARow(offered, 0.3f, plate =>
        {
            Game.Dancer.Clack();
            return plate.PopUp();
        });
        Choose(await OneOf(offered).Pressed().Saying(Voices.ChooseOne));
        var chosen = offered[Array.IndexOf(ChurroShape.All, Game.Shape)];
        foreach (var plate in offered.Where(plate => plate != chosen)) plate.Leave();
        chosen.ScaleTo(1.25f);
        await chosen.SlideTo(x: 0);
        await Game.Dancer.Twirl();
    }

    void Choose(Item plate)
    {
        Game.Shape = ChurroShape.All[Array.IndexOf(offered, plate)];
        Game.Stored.Mark(Game.Shape.Key, ChurroShape.All.Select(static shape => shape.Key));
        Play(Effects.Select);
        Game.Say(Game.Shape.Name);
        light.PutOn(plate, 0, 100);
        light.IsVisible = true;
        Cheer(plate);
    }
}
