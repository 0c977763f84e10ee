namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>As large as a lorry. Its jaws are a pair of scissors, for whoever squeezes them.</summary>
sealed class StagBeetle : Thing
{
    const float Open = 22, Shut = -12, Wide = 66, Aside = 235;        // degrees of each jaw
    readonly Character[] friends;
    readonly Image head;
    readonly Thing[] hinges;
    readonly Image[] jaws;
    int snaps;

    public StagBeetle(Panel panel, params Character[] friends) : base(panel, 0, 90, order: 3)
    {
        this.friends = friends;
        head = new(panel, Pictures.StagHead, 0, 90, 800, order: -1);        // behind all that lies before it
        hinges = [.. new[] { -1, 1 }.Select(side => new Thing(new Thing(this, side * Aside, -125, order: 1) { Scale = new(side, 1) }) { Turn = Open })];
        jaws = [.. hinges.Select(static hinge => new Image(hinge, Pictures.StagJaw, 45, -150, 230))];
    }

    /// <summary>One jaw is enough: the other does the same.</summary>
    public Invitation<Thing> Squeezed(Food food) =>
        Any([.. jaws.Select(jaw => jaw.RubbedOn(jaw, 60, Close)), OneOf<Thing>([.. jaws, head, food, food.Parent!]).Pressed().TakesBack()]);

    void Close(float part)
    {
        foreach (var hinge in hinges) hinge.Turn = float.Lerp(Open, Shut, part);
    }

    /// <summary>Snap! Whoever stands beside it jumps higher each time.</summary>
    public async Task Snap()
    {
        Play(Effects.Chop);
        Play(Effects.Castanet, speed: 0.8f + 0.05f * snaps);
        foreach (var hinge in hinges) hinge.TurnTo(Shut, 0.07f, ease: Ease.In);
        await After(0.07f);
        head.Squash(0.05f, 0.3f);
        foreach (var friend in friends) friend.Hop(20 + 9 * snaps, 0.35f);
        snaps++;
        foreach (var hinge in hinges) hinge.TurnTo(Open, 0.25f, ease: Ease.Back);
    }

    /// <summary>All is cut: its arms are wide open for so much food, and it claps.</summary>
    public async Task Clap()
    {
        const int claps = 3;
        for (var clap = 0; clap < claps; clap++)
        {
            foreach (var hinge in hinges) hinge.TurnTo(Wide, 0.2f, ease: Ease.Back);
            await After(0.2f);
            if (clap == claps - 1) return;
            foreach (var hinge in hinges) hinge.TurnTo(Open, 0.1f);
            await After(0.1f);
            Play(Effects.Castanet, speed: 1 + 0.2f * clap);
        }
    }
}
