namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The mixture freezes, and so does the fox: his tail fluffs up.</summary>
sealed class Freezing(IceCreamMakerGame game, Vessel bowl) : Panel(game)
{
    static readonly Palette[] colours = [Palette.Sky, Palette.Pink, Palette.Teal];

    protected override async Task Steps()
    {
        var freezers = new Equipment(this, game.App, "CurrentFreezerSelected_IceCream", ["IceCreamFreezerUnlocked_RewardIcon2", "IceCreamFreezerUnlocked_RewardIcon3"],
            [.. colours.Select(Freezer.Closed)]);
        var ice = bowl.Holds(Vessels.BowlFillIce.Recoloured(Palette.Cream, game.Flavour.Colour));
        bowl.IsVisible = false;
        bowl.PutOn(this, -480, -238);
        Alongside(Game.Pipkin.SlideTo(x: -640));
        var freezer = new Freezer(this, 480, -130, colour: colours[await freezers.Choose()]) { IsVisible = false, Meanwhile = Freeze };
        Alongside(Game.Guest.SlideTo(x: -60));
        await Enter(bowl, freezer);
        await freezer.Bakes(bowl, ByHand.Opened | ByHand.TurnedOn | ByHand.TurnedOff);
        Alongside(freezer.Leave());
        await Next();

        Task Freeze()
        {
            ice.Stand(0.01f);
            Alongside(ice.FadeTo(1, Machine.Seconds));
            return game.Tail.FluffUp(Machine.Seconds);
        }
    }
}
