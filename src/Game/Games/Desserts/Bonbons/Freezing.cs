namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Behind a window full of frost the chocolate sets.</summary>
sealed class Freezing : Panel<BonbonsGame>
{
    readonly Freezer Freezer;

    public Freezing(BonbonsGame game) : base(game)
    {
        Freezer = new(this, 380, -130);
        ComeLater(Freezer);
    }

    protected override async Task Steps()
    {
        Game.Tray.PutOn(this, -430, -280);
        Stand(pipkin: -560, guest: -170);
        await Freezer.Enter();
        await Freezer.Bakes(Game.Tray, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, [.. Game.Moulds.Select(static mould => mould.Filling!)]);
        await Next();
    }
}
