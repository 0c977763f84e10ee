namespace Pipkin.Kit;

/// <summary>What a child hears and sees when something is done.</summary>
public sealed class Celebration : Thing
{
    const float Wide = 1000, High = 680, Ground = -415, AfterJingle = 0.5f;
    static readonly Sound[] praise = [Voices.GreatJob, Voices.WellDone, Voices.Super, Voices.Amazing, Voices.Perfect, Voices.Wow, Voices.Yay];
    readonly Screen screen;
    readonly Particles stars, confetti;

    public Celebration(Screen screen) : base(screen, order: Layers.Celebration)
    {
        this.screen = screen;
        stars = new(this, Sprays.Stars);
        confetti = new(this, Sprays.Confetti, y: 580);
    }

    /// <summary>A small thing is done: stars fly up where it happened.</summary>
    public void Burst(Vector2 place, int count = 16)
    {
        stars.Burst(count, place);
        screen.Play(Effects.Sparkle);
    }

    /// <summary>A step is done.</summary>
    public void Cheer()
    {
        Burst(Vector2.Zero, 40);
        screen.Play(Effects.Win);
        screen.Speaker.Say(screen.Loop.Random.GetItems(praise, 1)[0], AfterJingle);
    }

    /// <summary>The whole game is done: the treat stands large in the middle, and friends sniff at it, lick their lips and jump.</summary>
    public async Task Party(Thing? treat, params Character[] friends)
    {
        Alongside(Shine());
        Burst(new(0, 330), 60);
        confetti.Flows = true;
        screen.Play(Effects.Victory);
        screen.Play(Effects.Clap, delay: 0.6f);
        screen.Speaker.Say(Voices.YouDidIt, AfterJingle);
        if (treat is not null)
        {
            var size = treat.Scale;
            treat.Scale = Vector2.One;               // a photo hasn't appeared yet
            var scale = MathF.Min(Wide / 2 / treat.Extent.X, High / (treat.Extent.Y + Top(treat, treat)));
            treat.Scale = size;
            Alongside(treat.ScaleTo(scale, 0.6f, ease: Ease.Back));
            Alongside(treat.MoveTo(0, Ground + scale * treat.Extent.Y, 0.5f));
        }
        for (var i = 0; i < friends.Length; i++) Alongside(Join(friends[i], (2 * i / (friends.Length - 1f) - 1) * 610, treat));
        for (var i = 0; i < 7; i++)
        {
            await After(0.6f);
            Burst(new((i % 2 * 2 - 1) * 850, -150), 14);
        }
    }

    /// <summary>How high it reaches with all that stands on it.</summary>
    static float Top(Thing thing, Thing treat) => thing.Children.Where(static part => part is not Shadow && part.IsShown).Select(part => Top(part, treat))
        .Append(thing is Image || thing == treat ? treat.ToLocal(thing.ToScene(0, thing.Extent.Y)).Y : 0).Max();

    /// <summary>Light turns behind them all.</summary>
    async Task Shine()
    {
        var rays = new Image(screen, Interface.SunRays, 0, 60, 1900, Layers.Backdrop) { Opacity = 0, LetsPressesThrough = true };
        Alongside(rays.FadeTo(0.6f));
        await rays.TurnTo(400, 20, ease: Ease.Linear);
    }

    static async Task Join(Character friend, float x, Thing? treat)
    {
        friend.Likes = static _ => false;
        if (friend.Parent is Screen)
        {
            (friend.IsVisible, friend.Turn) = (true, 0);
            Alongside(friend.ScaleTo(1.2f, 0.4f));
            await friend.MoveTo(x, 190, 0.4f);
            if (treat is not null) await friend.SniffAt(treat);
        }
        while (true) await friend.Jump();
    }
}
