namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Whatever the hippo finds at the beach he tries on, in one colour after the other, and it sticks until somebody pulls it off his head.</summary>
sealed class Hat : Image
{
    const float Seconds = 1.8f, High = 195, Slow = 0.35f;        // the last: nobody's finger is quicker than that
    readonly Character hippo;
    readonly Picture[] looks;
    float worn = Slow;
    bool isTouched;

    /// <param name="turn">How he wears it.</param>
    /// <param name="first">Which of them he finds first.</param>
    public Hat(Character hippo, Picture[] looks, float room, float turn = 0, int first = 0) : base(hippo, looks[first], 0, High, looks[first].WidthIn(room), order: 5) =>
        (this.hippo, this.looks, Look, Turn, IsVisible) = (hippo, looks, first, turn, false);

    /// <summary>Which of them he wears just now.</summary>
    public int Look { get; private set; }

    /// <summary>It sits loose: who knocks on it has it.</summary>
    public bool IsLoosened { private get; init; }

    /// <summary>Off with it, and onto that.</summary>
    public async Task<int> TakenOff(Item onto)
    {
        await this.PopUp();
        var pulled = IsLoosened ? this.Pressed() : this.Flung(new(0, 190)).OrPressed(this);
        await Any(pulled, hippo.PressedFor<Thing>(() => this).TakesBack()).Saying(Voices.PullIt);
        Play(Effects.Pop);
        hippo.Squash(-0.3f, 0.6f);
        TurnTo(0, 0.3f);
        await JumpTo(Parent!.ToLocal(onto.Place), 80, 0.3f).AndGone();
        return Look;
    }

    // Between chopsticks, too.
    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < Width / 2 + margin && MathF.Abs(local.Y) < Height / 2 + margin;

    // As long as a finger is down, and on its way from there, it stays what the child has chosen, even if that has just changed.
    protected override void Advance(float seconds)
    {
        var wasTouched = isTouched;
        isTouched = Scene.Loop.Pointer.IsDown;
        if (isTouched && !wasTouched && worn < Slow) Wear(Look + looks.Length - 1);
        worn = isTouched ? Slow : worn + seconds;
        if (worn < Seconds) return;
        worn = 0;
        Wear(Look + 1);
        this.Squash(0.15f, 0.3f);
    }

    void Wear(int look)
    {
        Look = look % looks.Length;
        Picture = looks[Look];
    }
}
