namespace Pipkin.Kit;

/// <summary>What a child hears and sees when something is done.</summary>
public sealed class Celebration : Thing
{
    const float Large = 900, AfterJingle = 0.5f;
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

    /// <summary>The whole game is done: the dish stands large in the middle, and friends sniff at it, lick their lips and jump.</summary>
    public async Task Party(Item? dish, params Character[] friends)
    {
        Burst(Vector2.Zero, 60);
        confetti.Flows = true;
        screen.Play(Effects.Victory);
        screen.Play(Effects.Clap, delay: 0.6f);
        screen.Speaker.Say(Voices.YouDidIt, AfterJingle);
        if (dish is not null)
        {
            Alongside(dish.ScaleTo(Large / dish.Width, 0.6f, ease: Ease.Back));
            Alongside(dish.MoveTo(0, -230, 0.5f));
        }
        for (var i = 0; i < friends.Length; i++) Alongside(Join(friends[i], (2 * i / (friends.Length - 1f) - 1) * 530, dish));
        for (var i = 0; i < 5; i++)
        {
            await After(0.6f);
            Burst(new((i % 2 * 2 - 1) * 500, 200), 14);
        }
    }

    static async Task Join(Character friend, float x, Thing? dish)
    {
        friend.Likes = static _ => false;
        if (friend.Parent is Screen)
        {
            (friend.IsVisible, friend.Turn) = (true, 0);
            Alongside(friend.ScaleTo(1.2f, 0.4f));
            await friend.MoveTo(x, 190, 0.4f);
            if (dish is not null) await friend.SniffAt(dish);
        }
        while (true) await friend.Jump();
    }
}
