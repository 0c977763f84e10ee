namespace Pipkin.Games.Desserts.Churros;

/// <summary>A ring, a stick, a heart or a horseshoe: what shall they look like?</summary>
sealed class Choosing(ChurrosGame game) : Panel<ChurrosGame>(game)
{
    static readonly Picture[] plates = [Vessels.PlateYellow, Vessels.PlateTeal, Vessels.PlatePink, Vessels.PlateBlue];

    protected override async Task Steps()
    {
        Item[] offered = [.. plates.Select((plate, i) => new Item(this, plate, -615 + 410 * i, -330, 390))];
        foreach (var (plate, shape) in offered.Zip(ChurroShape.All)) _ = new Image(plate, shape.Golden, 0, 125, 230, order: 1);
        ComeLater(offered);
        Stand(pipkin: -240, guest: 240);
        Alongside(Game.Guest.Enter());
        await InARow(offered, 0.3f, plate =>
        {
            Game.Dancer.Clack();
            return plate.PopUp();
        });
        var chosen = await OneOf(offered).Pressed().Saying(Voices.ChooseOne);
        Game.Shape = ChurroShape.All[Array.IndexOf(offered, chosen)];
        Game.Stored.Mark(Game.Shape.Key, ChurroShape.All.Select(static shape => shape.Key));
        Play(Effects.Select);
        Game.Say(Game.Shape.Name);
        _ = new Image(chosen, Interface.Glow, 0, 100, 520, order: -1) { LetsPressesThrough = true };
        Cheer(chosen);
        foreach (var plate in offered.Where(plate => plate != chosen)) plate.Leave();
        chosen.ScaleTo(1.25f);
        await chosen.SlideTo(x: 0);
        await Game.Dancer.Twirl();
    }
}
