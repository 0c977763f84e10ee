namespace Pipkin.Games.Desserts.Churros;

/// <summary>A ring, a stick, a heart or a horseshoe: what shall they look like?</summary>
sealed class Choosing(ChurrosGame game) : Panel<ChurrosGame>(game)
{
    static readonly Picture[] plates = [Vessels.PlateYellow, Vessels.PlateTeal, Vessels.PlatePink, Vessels.PlateBlue];

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        const float flat = 0.42f;                    // as the plates are drawn
        Item[] offered = [.. plates.Select((plate, i) => new Item(this, plate, i % 2 == 0 ? -380 : 380, i < 2 ? 10 : -300, 560) { Scale = new(1, 0.85f * View.Steep) })];
        foreach (var (plate, shape) in offered.Zip(ChurroShape.All)) _ = new Image(plate, shape.Golden, 0, 14, 370, order: 1) { Scale = new(1, flat) };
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
        _ = new Image(chosen, Interface.Glow, width: 800, order: -1) { Scale = new(1, flat), LetsPressesThrough = true };
        Cheer(chosen);
        foreach (var plate in offered.Where(plate => plate != chosen)) plate.Leave();
        chosen.ScaleTo(1.25f * chosen.Scale);
        await chosen.MoveTo(0, -95);
        await Game.Dancer.Twirl();
    }
}
