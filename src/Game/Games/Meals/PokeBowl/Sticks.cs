/*
 * Moves one pair of sticks about on the hippo. Try poses them by number as something worn or held,
 * and PickUp turns them into chopsticks that bring a copy of a bit to his mouth. Both write the
 * field idea, which tells a drum roll still running that another call has taken over. PickUp ends
 * by removing the thing it has hung the sticks on.
 */
namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>What a hippo thinks chopsticks are for. Each pair gives him another idea, and at last he finds out.</summary>
sealed class Sticks : Thing
{
    const int Drumsticks = 2;
    static readonly (Vector2 Place, float Turn)[] ideas = [(new(50, -135), 4), (new(58, 205), 202), (new(-30, -60), -30), (new(118, -35), 80)];
    static readonly Vector2 beating = new(150, -75);
    readonly Character hippo;
    readonly Image[] pair;
    /// <summary>
    /// Minus 1 stands for no idea. Drum reads this again after its waits, so a change made
    /// meanwhile ends the beating.
    /// </summary>
    int idea = -1;

    public Sticks(Character hippo) : base(hippo, order: 4)
    {
        this.hippo = hippo;
        pair = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Pictures.Stick, width: 24) { Scale = Vector2.Zero })];
    }

    Arm[] Arms => [hippo.Left, hippo.Right];

    /// <summary>Walrus teeth, a snail's horns, drumsticks, a moustache.</summary>
    public async Task Try(int number, Picture look)
    {
        idea = number;
        // Numbers past the end start over: 5 % 4 is 1, which gives the place (58, 205) and the
        // turn 202.
        var (place, turn) = ideas[number % ideas.Length];
        foreach (var (i, stick) in pair.Index())
        {
            // Minus 1 for the left and 1 for the right, so one entry serves both: idea 0 puts them
            // at x -50 and 50, turned by -4 and 4.
            var side = 2 * i - 1;
            var arm = Arms[i];
            arm.IsClosed = number == Drumsticks;
            Alongside(number == Drumsticks ? arm.Raise(side * beating.X, beating.Y) : arm.DrawBack());
            stick.PutOn(number == Drumsticks ? arm.Paw : this);
            stick.Order = number == Drumsticks ? -1 : 0;       // a paw lies on what it holds
            stick.Picture = look;
            stick.ScaleTo(1, 0.3f, ease: Ease.Back);
            stick.TurnTo(side * turn, 0.3f);
            stick.MoveTo(side * place.X, place.Y, 0.3f);
        }
        await After(0.35f);
        if (number == Drumsticks) await Drum();
        else Play(number == 0 ? Effects.Gulp : Effects.Boing);
        hippo.Cheer();
        (Scene as Game)?.Pipkin.Cheer();
    }

    /// <summary>On the counter, one after the other.</summary>
    async Task Drum()
    {
        for (var beat = 0; beat < 8 && idea == Drumsticks; beat++)
        {
            var side = beat % 2 * 2 - 1;
            Alongside(Arms[beat % 2].Raise(side * beating.X, beating.Y - 45, 0.08f));
            await After(0.08f);
            Play(Effects.Knock, speed: beat % 2 == 0 ? 1 : 1.25f);
            // Asked again, because PickUp may have laid the paws down during the wait, and this
            // would lift one of them.
            if (idea == Drumsticks) Alongside(Arms[beat % 2].Raise(side * beating.X, beating.Y, 0.1f));
            await After(0.08f);
        }
    }

    /// <summary>Oh, so that is what they are for!</summary>
    public async Task PickUp(Image bit)
    {
        idea = -1;
        hippo.LayDownPaws();
        // Both sticks and the bite hang on this, so one movement carries them together.
        var held = new Thing(Scene, order: Layers.Controls - 2) { Position = hippo.Place + new Vector2(0, 150) };
        var bite = new Image(held, bit.Picture, width: bit.Width) { IsVisible = false };
        foreach (var (i, stick) in pair.Index())
        {
            var side = 2 * i - 1;
            stick.PutOn(held);
            stick.TurnTo(180 + 14 * side, 0.4f);
            stick.MoveTo(side * 38, 85, 0.4f);
        }
        await held.MoveTo(bit.Place, 0.5f);
        Play(Effects.Tick);
        bite.IsVisible = true;
        hippo.OpenMouth(0.6f);
        await held.MoveTo(hippo.Mouth, 0.5f);
        Play(Effects.Gulp);
        held.Remove();
        hippo.Cheer(2);
    }
}
