namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Into the freezer, and the door shut, please! Then he skates round it until it is firm.</summary>
sealed class Freezing(FruitJellyGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var (mould, freezer) = (game.Mould, game.House.Freezer);
        mould.PutOn(this, -480, -290);
        freezer.PutOn(this, 320, -30);
        (freezer.Scale, freezer.IsVisible) = (new(1.25f), false);
        Alongside(Game.Pipkin.SlideTo(x: -420));
        await freezer.Enter();
        await freezer.Door.Opened();
        await freezer.Takes(mould);
        Alongside(mould.ScaleTo(0.4f));              // he needs room to skate
        Alongside(mould.MoveTo(0, 62, 0.4f));
        await freezer.Door.Closed();
        await freezer.TurnOn();
        await freezer.Work(5, mould.Filling);
        await freezer.Door.Opened();
        await freezer.GivesBack(mould);
        await freezer.TurnOff();
        Alongside(freezer.Door.Move(isOpen: false));
        Cheer(mould);
        await Next();
    }
}
