namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The mixture freezes, and so does the fox: his tail fluffs up.</summary>
sealed class Freezing(IceCreamMakerGame game, Vessel bowl) : Panel(game)
{
    static readonly Palette[] colours = [Palette.Sky, Palette.Pink, Palette.Teal];

    protected override async Task Steps()
    {
        var freezers = new Equipment(this, game.App, "CurrentFreezerSelected_IceCream", ["IceCreamFreezerUnlocked_RewardIcon2", "IceCreamFreezerUnlocked_RewardIcon3"],
            [.. colours.Select(Freezer.Closed)]);
        bowl.IsVisible = false;
        bowl.PutOn(this, -480, -238);
        Alongside(Game.Pipkin.SlideTo(x: -640));
        var freezer = new Freezer(this, 480, -130, colour: colours[await freezers.Choose()]) { IsVisible = false };
        Alongside(Game.Guest.SlideTo(x: -60));
        await Enter(bowl, freezer);
        var ice = bowl.Holds(Vessels.BowlFillIce.Recoloured(Palette.Cream, game.Flavour.Colour));
        await freezer.Door.Opened();
        await freezer.Takes(bowl);
        await freezer.Door.Closed();
        await freezer.TurnedOn();
        ice.Stand(0.01f);
        Alongside(ice.FadeTo(1, 4));
        Alongside(game.Tail.FluffUp(5));
        await freezer.Work(5);
        await freezer.TurnedOff();
        await freezer.Door.Opened();
        await freezer.GivesBack(bowl);
        await freezer.Leave();
        await Next();
    }
}
