namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Behind a window full of frost the chocolate sets.</summary>
sealed class Freezing(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    protected override async Task Steps()
    {
        var freezer = new Freezer(this, 380, -130);
        ComeLater(freezer);
        Game.Tray.PutOn(this, -430, -280);
        Stand(pipkin: -560, guest: -170);
        await freezer.Enter();
        await freezer.Bakes(Game.Tray, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, [.. Game.Moulds.Select(static mould => mould.Filling!)]);
        await Next();
    }
}
