namespace Pipkin.Games.Meals.Sushi;

/// <summary>Rice for two rolls, and the pot has eaten too much of it. What flies out is white, and so is most of the panda: what is black looks out of it.</summary>
sealed class Cooking : RiceTable
{
    const float Wide = 250, Seat = -300;
    static readonly Picture awake = new Collage("panda in the rice", Faces.Panda.Idle.Size, (Faces.Panda.Idle, 0, 0, 452), (Faces.Panda.IdleGaze, 0, 0, 452));
    static readonly (float X, float Y, float Turn, float Part)[] looksOut = [(60, -50, -32, 0.28f), (0, 10, 0, 0.4f), (0, 135, 0, 0.65f)];     // an ear, another one, and two eyes
    readonly Image panda;

    public Cooking(SushiGame game) : base(game, side: 1)
    {
        panda = new(Colander.Inside, awake, 0, -130, Wide) { FillFrom = FillFrom.Top, IsVisible = false };
        foreach (var portion in Portions) (portion.Scale, portion.Position) = (new(1.3f), new(-560, -240));
    }

    new SushiGame Game => (SushiGame)base.Game;
    protected override float Served => 330;

    protected override async Task Steps()
    {
        Stand(pipkin: -650, guest: Seat);
        Alongside(Game.Guest.Enter());
        await base.Steps();
    }

    /// <summary>Nobody looks at his place now.</summary>
    protected override Task Simmer(Vessel pot) => new Hideout(Game).Swallow(Game.Guest);

    /// <summary>Hic! At each touch a larger lump flies over.</summary>
    protected override async Task Take(int helping, Vessel pot, Content cooked)
    {
        await pot.Pressed().Saying(Voices.PutItIn);
        Play(Effects.Hiccup, speed: 1.3f - 0.2f * helping);
        pot.SquashDown(0.1f + 0.06f * helping, 0.4f);
        Alongside(helping == Spoonfuls.All ? cooked.FadeTo(0) : cooked.Rise(0.3f, to: 1 - helping / (float)Spoonfuls.All));
        var lump = Passing(new Image(this, Pantry.RiceHeapCooked, width: 120 + 50 * helping, order: 8) { Position = ToLocal(pot.ToScene(pot.Middle)), LetsPressesThrough = true });
        await lump.JumpTo(ToLocal(Colander.ToScene(Colander.Middle)), 130 + 70 * helping, 0.45f, turn: 360 * helping).AndGone();
        Play(Effects.ButterPlop);
        Colander.SquashDown(0.05f * helping, 0.4f);
        Alongside(LookOut(helping));
        await Drain(helping);
    }

    async Task LookOut(int helping)
    {
        var (x, y, turn, part) = looksOut[helping - 1];
        (panda.IsVisible, panda.Fill) = (true, part);
        panda.TurnTo(turn, 0.3f);
        await panda.MoveTo(x, y, 0.3f, ease: Ease.Back);
        Play(Effects.Pop);
        if (helping < looksOut.Length) return;
        panda.Picture = Faces.Panda.Blink;
        await After(0.2f);
        panda.Picture = awake;
    }

    /// <summary>Plop, he is back at his place, and some rice comes along.</summary>
    protected override Task Finish()
    {
        Alongside(ComeBack());
        return Task.CompletedTask;
    }

    async Task ComeBack()
    {
        const float seconds = 0.5f;
        var guest = Game.Guest;
        panda.IsVisible = false;
        guest.PutOn(Game);
        (guest.Position, guest.Scale) = (Game.ToLocal(panda.Place), new(Wide / 330));
        Play(Effects.Boing);
        guest.ScaleTo(1, seconds);
        await guest.JumpTo(new(Seat, 150), 260, seconds);
        guest.Squash();
        await Game.PandaRoll.Collect(Pantry.RiceHeapCooked, Colander.Place);
    }
}
