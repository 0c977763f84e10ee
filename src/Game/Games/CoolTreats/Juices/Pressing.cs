/*
 * Fills the glass one stripe per round: a thing is chosen, the machine works and blends it, and
 * the juice is poured. Steps plays rounds until three stripes are full, then lets more of them run
 * beside the way on, until either ends. Its local functions share chosen, wish, moment, isPouring
 * and isOver, through which a round, an early wish and the ending keep in step.
 */
namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Choose, press, press again: another stripe. Three are enough, and five fill the glass.</summary>
sealed class Pressing(JuiceGame game) : Panel<JuiceGame>(game)
{
    const int Enough = 3;

    protected internal override View View => Game.Outlook;

    /// <summary>How much a child knows of the machine: nothing, how to choose, or how to press it.</summary>
    int Known { get => Game.Stored.Choice("handind", 3); set => Game.Stored.Set("handind", value); }

    protected override async Task Steps()
    {
        var machine = Game.MachineOn(this);
        var kinds = Game.LayOut(this);
        Image[] things = [.. kinds.Select(static kind => kind.Thing)];
        ComeLater([machine, .. things]);
        Known = 0;
        Stand(pipkin: Game.Lookout);
        Alongside(Game.Guest.Enter());
        await machine.Enter();
        Game.Glass.Scale = machine.Scale;
        Game.Glass.PutOn(this, machine.Stand.X, machine.Stand.Y + machine.Scale.Y * Game.Glass.Extent.Y);
        Game.Glass.Order = 2;
        await Game.Glass.Enter();
        await InARow(things, 0.1f, static thing => Alongside(thing.PopUp()));
        Juice? chosen = null;
        Image? wish = null;                          // for the next stripe
        var (moment, isPouring, isOver) = (Task.CompletedTask, false, false);
        while (Game.Stripes.Count < Enough) await Squeeze();
        var more = GoOn();
        Alongside(more);
        var next = Next();
        Alongside(next);
        // Either the child goes on or the fifth stripe is done. A round still under way is then
        // kept from pouring by isOver, while a pour that has begun is waited for in Settle.
        await Until(() => next.IsCompleted || more.IsCompleted);
        isOver = true;
        await Hasten(Settle());
        IsFollowedByBreak = next.IsCompleted;

        async Task Settle()
        {
            await Until(() => !isPouring);
            await moment;
        }

        async Task GoOn()
        {
            while (Game.Stripes.Count < Stripes.Most) await Squeeze(isEnough: true);
        }

        // When it is enough the child may go on, and nobody asks for more.
        async Task Squeeze(bool isEnough = false)
        {
            var choice = Taken().Saying(Voices.ChooseOne).Quietly(Known > 0);
            var thing = wish ?? await (isEnough ? choice.TakesBack() : choice);
            // Cleared before Choose, which sets it anew if the machine is busy; the other way
            // round that wish would be lost.
            wish = null;
            Choose(thing);
            // Read before Known becomes 2: false in the first round, as Steps begins with 0, and
            // true from the second on.
            var isKnown = Known > 1;
            using (Allow(Taken().TakesBack(), Choose))
            {
                await machine.Landing;
                await machine.Work(isKnown);
            }
            Known = 2;
            var blending = machine.Blend();
            Alongside(blending);
            using (Allow(Taken().TakesBack(), Wish))
                await machine.Opened.Saying(Voices.PourItIn).Quietly(isKnown);
            await blending;
            if (!isOver) await Pour(chosen!);
        }

        Invitation<Image> Taken() => Game.Taken(OneOf(things));

        // It knows that its turn will come.
        void Wish(Image thing)
        {
            wish = thing;
            Game.PutBack(thing);
            thing.Squash(0.15f);
        }

        void Choose(Image thing)
        {
            // Until the machine is busy another thing replaces the choice; after that it can only
            // wait for the next round.
            if (machine.IsBusy) { Wish(thing); return; }
            var kind = Array.IndexOf(things, thing);
            chosen = kinds[kind].Juice;
            Game.Stored.Set("SelectedJuice", kind);
            Known = Math.Max(1, Known);
            machine.Take(thing, chosen);
            Game.PutBack(thing);
            Alongside(thing.PopUp());
        }

        async Task Pour(Juice juice)
        {
            isPouring = true;
            await machine.Pour(Game.Stripes, juice.Colour);
            await moment;
            Alongside(moment = Game.Celebrate(juice));
            // Only after moment has been replaced: Settle waits for this flag and then for moment,
            // so it gets the celebration of this pour and not the one before.
            isPouring = false;
        }
    }
}
