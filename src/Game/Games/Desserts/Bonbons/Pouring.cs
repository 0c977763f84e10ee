namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Five spoonfuls, one for each mould.</summary>
sealed class Pouring(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    protected override async Task Steps()
    {
        var (tray, chocolate) = (Game.Tray, Game.Chocolate);
        var bowl = new Vessel(this, Ware.Bowl(Palette.Pink), 520, -230, 460) { IsVisible = false, IsLoose = false };      // the spoon is in it
        var melted = bowl.Holds(chocolate.Colour);
        melted.Stand();
        var spoon = new Spoon(bowl.Inside, Vessels.TableSpoon, chocolate.Of(Vessels.TableSpoonChocolate), 50, 150, 130)
        {
            From = bowl,
            Liquid = Liquid.Thick(chocolate.Colour),
            Above = 200,
            Turn = -15,
        };
        Stand(pipkin: -350);
        Alongside(Game.Guest.ScaleTo(1));
        Alongside(Game.Guest.MoveTo(60, 150));
        tray.PutOn(this, -330, -270);
        await Enter(tray, bowl);
        for (var left = Game.Moulds.ToList(); left.Count > 0;)
        {
            left.Remove(await spoon.EmptiedOn(left, mould => mould.FillUp(chocolate)));
            melted.StandAt(0.4f + 0.1f * left.Count);
        }
        Cheer(tray);
        Alongside(bowl.Leave());
        Alongside(tray.SlideTo(x: 0));
        await Next();
    }
}
