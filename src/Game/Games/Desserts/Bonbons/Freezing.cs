namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Behind a window full of frost the chocolate sets.</summary>
sealed class Freezing : Panel
{
    readonly BonbonsGame game;
    readonly Freezer Freezer;

    public Freezing(BonbonsGame game) : base(game)
    {
        this.game = game;
        Freezer = new(this, 380, -130);
        ComeLater(Freezer);
    }

    protected override async Task Steps()
    {
        game.Tray.PutOn(this, -430, -280);
        Stand(pipkin: -560, guest: -170);
        await Freezer.Enter();
        await Freezer.Bakes(game.Tray, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, [.. game.Moulds.Select(static mould => mould.Filling!)]);
        await Next();
    }
}
