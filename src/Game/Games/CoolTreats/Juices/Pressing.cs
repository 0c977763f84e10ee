namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Choose, press, press again: another stripe. Three are enough, and five fill the glass.</summary>
sealed class Pressing : Panel
{
    const int Enough = 3;
    readonly JuiceGame Bar;
    readonly JuiceMachine Machine;
    readonly (Image Thing, Juice Juice)[] Kinds;
    Juice? chosen;
    Image? wish;                                     // for the next stripe
    Task moment = Task.CompletedTask;
    bool isPouring, isOver;

    public Pressing(JuiceGame game) : base(game)
    {
        Bar = game;
        Machine = game.MachineOn(this, -560, -85);
        Kinds = game.LayOut(this);
        ComeLater(Machine);
        ComeLater([.. Kinds.Select(kind => kind.Thing)]);
    }

    /// <summary>How much a child knows of the machine: nothing, how to choose, or how to press it.</summary>
    int Known { get => Game.Stored.Choice("handind", 3); set => Game.Stored.Set("handind", value); }

    protected override async Task Steps()
    {
        Known = 0;
        Stand(pipkin: -80);
        Alongside(Game.Guest.Enter());
        await Machine.Enter();
        Bar.Glass.PutOn(this, Machine.Stand.X, Machine.Stand.Y + Bar.Glass.Extent.Y);
        Bar.Glass.Order = 2;
        await Bar.Glass.Enter();
        foreach (var (thing, _) in Kinds)
        {
            Alongside(thing.PopUp());
            await After(0.1f);
        }
        while (Bar.Stripes.Count < Enough) await Squeeze();
        var more = GoOn();
        Alongside(more);
        var next = Next();
        Alongside(next);
        await Until(() => next.IsCompleted || more.IsCompleted);
        isOver = true;
        await Until(() => !isPouring);
        await moment;
        IsFollowedByBreak = next.IsCompleted;
    }

    async Task GoOn()
    {
        while (Bar.Stripes.Count < Stripes.Most) await Squeeze(isEnough: true);
    }

    /// <param name="isEnough">The child may go on, and nobody asks for more.</param>
    async Task Squeeze(bool isEnough = false)
    {
        var things = Kinds.Select(kind => kind.Thing);
        var choice = OneOf(things).Pressed().Saying(Voices.ChooseOne).Quietly(Known > 0);
        Choose(wish ?? await (isEnough ? choice.TakesBack() : choice));
        wish = null;
        using (Allow(OneOf(things).Pressed().TakesBack(), Choose))
            await Machine.Switch.Pressed().Saying(Voices.PressIt).Quietly(Known > 1);
        var blending = Machine.Blend();
        Alongside(blending);
        using (Allow(OneOf(things).Pressed().TakesBack(), thing => wish = thing))
            await Machine.Switch.Pressed().Saying(Voices.PourItIn).Quietly(Known > 1);
        Known = 2;
        await blending;
        if (!isOver) await Pour(chosen!);
    }

    void Choose(Image thing)
    {
        chosen = Kinds.First(kind => kind.Thing == thing).Juice;
        Game.Stored.Set("SelectedJuice", Array.FindIndex(Kinds, kind => kind.Thing == thing));
        Known = Math.Max(1, Known);
        Machine.Take(thing, chosen);
    }

    async Task Pour(Juice juice)
    {
        isPouring = true;
        await Machine.Pour(Bar.Stripes, juice.Colour);
        await moment;
        moment = Bar.Celebrate(juice);
        Alongside(moment);
        isPouring = false;
    }
}
