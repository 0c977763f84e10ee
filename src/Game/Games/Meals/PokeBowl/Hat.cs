namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Whatever the hippo finds at the beach he tries on, in one colour after the other, and it sticks until somebody pulls it off his head.</summary>
sealed class Hat : Image
{
    const float Seconds = 1.3f, High = 195;
    readonly Character hippo;
    readonly Picture[] looks;
    float worn;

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
        await (IsLoosened ? this.Pressed() : this.Flung(new(0, 190))).Saying(Voices.PullIt);
        Play(Effects.Pop);
        hippo.Squash(-0.3f, 0.6f);
        TurnTo(0, 0.3f);
        await JumpTo(Parent!.ToLocal(onto.Place), 80, 0.3f).AndGone();
        return Look;
    }

    // In the hand, and on its way from there, it stays what the child has chosen.
    protected override void Advance(float seconds)
    {
        if (Scene.Loop.Pointer.Held == this) worn = 0;
        if ((worn += seconds) < Seconds) return;
        worn = 0;
        Look = (Look + 1) % looks.Length;
        Picture = looks[Look];
        this.Squash(0.15f, 0.3f);
    }
}
