namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The whole freezer is put over the mould, he skates round that until it is firm, and all his family stand round it, as penguins do.</summary>
sealed class Freezing(FruitJellyGame game) : Panel<FruitJellyGame>(game)
{
    const float Size = 1.08f;
    const int Relatives = 11;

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
        await freezer.MoveTo(place.X, aside.Y, 0.18f, ease: Ease.In);
        freezer.IsOnTop = false;
        Play(Effects.DropPlate);
        mould.PutOn(freezer.Inside, 0, 135);
        (mould.IsSeenFromAbove, mould.Scale) = (true, new(0.4f));          // behind its window
        Alongside(freezer.TurnOn());
        Alongside(Huddle(place.X));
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

    /// <summary>From both sides they come sliding, stand close together, and shiver.</summary>
    Task Huddle(float middle) => InARow(Enumerable.Range(0, Relatives), 0.05f, i => Alongside(StandRound(middle, i)));

    async Task StandRound(float middle, int number)
    {
        const float wide = 190, away = 1250;
        var (sin, cos) = MathF.SinCos(MathF.PI * (1 + number / (Relatives - 1f)));       // before it, and not before its window
        var (side, place) = (number % 2 == 0 ? -1 : 1, new Vector2(middle + 560 * cos, -170 + 185 * sin));
        var penguin = new Image(this, Pictures.Skater, side * away, place.Y, wide, order: 4 + (int)(-10 * sin)) { WhenTouched = () => Play(Effects.Whistle) };
        Play(Effects.Whee, speed: 1 + 0.06f * number);
        await penguin.MoveTo(place, 0.5f, ease: Ease.Out);
        for (var begun = Game.Clock.Now; Game.Clock.Now < begun + Machine.Seconds - 1;) await penguin.Shake(6, 0.3f);
        await penguin.MoveTo(-side * away, place.Y, 0.6f, ease: Ease.In).AndGone();
    }
}
