namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>The mixture freezes, and so does the fox: his tail fluffs up.</summary>
sealed class Freezing(IceCreamMakerGame game, Vessel bowl) : Panel(game)
{
    static readonly Palette[] colours = [Palette.Sky, Palette.Pink, Palette.Teal];

    protected override async Task Steps()
    {
        var freezers = new Tray(this, [.. colours.Select(Freezer.Closed)], Display.Shelf(x: -260)) { Key = "CurrentFreezerSelected_IceCream" };
        freezers.Lock("IceCreamFreezerUnlocked_RewardIcon2", "IceCreamFreezerUnlocked_RewardIcon3");
        var ice = bowl.Holds(Vessels.BowlFillIce.Recoloured(Palette.Cream, game.Flavour.Colour));
        bowl.IsVisible = false;
        bowl.PutOn(this, -480, -238);
        Stand(pipkin: -640);
        var freezer = new Freezer(this, 480, -130) { IsVisible = false, Meanwhile = Freeze, CountsFrom = 10 };
        Stand(guest: -60);
        await bowl.Enter();
        Alongside((await freezers.TryOn(Bring)).EndsOnce(() => freezer.Door.IsOpen));
        await freezer.Bakes(bowl, ByHand.Opened | ByHand.TurnedOn | ByHand.TurnedOff);
        Alongside(freezer.Leave());
        await Next();

        Task Bring(TrayChoice choice)
        {
            freezer.Colour = colours[choice.Index];
            return freezer.PopUpAnew();
        }

        Task Freeze()
        {
            ice.Stand(0.01f);
            Alongside(ice.FadeTo(1, Machine.Seconds));
            return game.Tail.FluffUp(Machine.Seconds);
        }
    }
}
