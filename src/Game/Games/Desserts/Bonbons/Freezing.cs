namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>In a dressing table full of ice the chocolate sets.</summary>
sealed class Freezing(BonbonsGame game) : Panel<BonbonsGame>(game)
{
    static readonly Masonry vanity = new(Pictures.Vanity, Appliances.FreezerFrost, Pictures.VanityDoorClosed, Pictures.VanityDoorOpen);
    readonly Jewels jewels = new(game.Guest);

    protected internal override void TidyUp() => jewels.TidyUp();

    protected override async Task Steps()
    {
        var freezer = new Freezer(this, 380, -130, vanity) { Switch = { IsVisible = true }, Pushed = () => jewels.Add(Game.Loop.Pointer.Place) };
        ComeLater(freezer);
        Game.Tray.PutOn(this, -430, -280);
        Stand(pipkin: -560, guest: -170);
        await freezer.Enter();
        Alongside(Adorn());
        await freezer.Bakes(Game.Tray, ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain, [.. Game.Moulds.Select(static mould => mould.Filling!)]);
        await Next();

        async Task Adorn()
        {
            await Until(() => freezer.Door.IsOpen);
            await Until(() => !freezer.Door.IsOpen);
            jewels.Add(freezer.Place);
            await Until(() => freezer.IsOn);
            jewels.Add(freezer.Switch.Place);
            await Until(() => freezer.Door.IsOpen);
            await jewels.Melt();
        }
    }
}
