namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>In the warm oven the batter turns golden. Beside it the panda falls asleep.</summary>
sealed class Baking(PancakeMakerGame game, Vessel bowl) : Panel(game)
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Plum, Palette.Leaf];

    protected override async Task Steps()
    {
        var ovens = new Equipment(this, game.App, "CurrentOvenSelected_PanCake", ["PanCakeOvenUnlocked_RewardIcon2"], [.. colours.Select(Oven.Closed)]);
        var golden = bowl.Holds(Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Honey));
        bowl.IsVisible = false;
        bowl.PutOn(this, -480, -238);
        Alongside(Game.Pipkin.SlideTo(x: -640));
        var oven = new Oven(this, 480, -80, colour: colours[await ovens.Choose()]) { IsVisible = false };
        Alongside(Game.Guest.SlideTo(x: -40));
        await Enter(bowl, oven);
        await oven.Door.Opened();
        await oven.Takes(bowl);
        await oven.Door.Closed();
        await oven.TurnedOn();
        golden.Stand(0.01f);
        Alongside(golden.FadeTo(1, 4));
        Game.Guest.Sleep();
        Game.Play(Effects.Snore);
        await oven.Work(5);
        Alongside(game.Patches.Jolt());
        await oven.TurnedOff();
        await oven.Door.Opened();
        await oven.GivesBack(bowl);
        await oven.Leave();
        Cheer(bowl);
        await Next();
    }
}
