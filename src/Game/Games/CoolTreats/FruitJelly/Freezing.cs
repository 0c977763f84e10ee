namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The whole freezer is put over the mould, and he skates round that until it is firm.</summary>
sealed class Freezing(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    const float Size = 1.08f;

    protected override async Task Steps()
    {
        var (mould, freezer) = (Game.Mould, Game.House.Freezer);
        var (place, aside) = (new Vector2(-130, -245), new Vector2(590, -60));
        mould.PutOn(this, place.X, place.Y);
        mould.IsSeenFromAbove = false;
        freezer.PutOn(this, aside.X, aside.Y);
        (freezer.Scale, freezer.IsVisible, freezer.Order) = (new(Size), false, 2);
        Stand(pipkin: -620);
        await freezer.Enter();
        await freezer.DroppedOn(mould).Saying(Voices.PutItIn);
        await freezer.MoveTo(place.X, aside.Y, 0.25f, ease: Ease.In);
        Play(Effects.DropPlate);
        mould.PutOn(freezer.Inside, 0, 135);
        (mould.IsSeenFromAbove, mould.Scale) = (true, new(0.4f));          // behind its window
        Alongside(freezer.TurnOn());
        await mould.Filling.Become(Machine.Seconds);
        Alongside(freezer.TurnOff());
        mould.PutOn(this);
        mould.IsSeenFromAbove = false;
        mould.ScaleTo(1, 0.3f);
        mould.MoveTo(place, 0.3f);
        freezer.ScaleTo(0.85f, 0.5f);                // at the back, where it hides nothing
        freezer.JumpTo(new(560, 80), 120, 0.5f);
        await Next(mould);
    }
}
