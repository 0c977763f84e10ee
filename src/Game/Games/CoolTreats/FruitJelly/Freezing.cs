namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>It goes into the freezer, and he skates round it until it is firm.</summary>
sealed class Freezing(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    protected override async Task Steps()
    {
        var (mould, freezer) = (Game.Mould, Game.House.Freezer);
        mould.PutOn(this, -480, -245);
        freezer.PutOn(this, 320, -30);
        (freezer.Scale, freezer.IsVisible, freezer.Meanwhile) = (new(1.25f), false, async () => await mould.MoveTo(0, 102, 0.4f, scale: 0.4f));      // he needs room to skate
        Stand(pipkin: -420);
        await freezer.Enter();
        await freezer.Bakes(mould, mould.Filling);
        Alongside(freezer.Door.Move(isOpen: false));
        await Next(mould);
    }
}
