namespace Pipkin.Games.Meals.Paella;

/// <summary>All who were invited, each with a spoon. They make room for the pan, and themselves as small as they can.</summary>
sealed class Crowd
{
    const float Wall = 940, Head = 290, Smallest = 0.75f, Foot = -62, Tall = 212;
    static readonly float[] round = [-575, -190, 205, 610];
    readonly Game game;
    readonly Image[] bibs;
    readonly Image mane;
    readonly HashSet<Character> wave = [];
    int admirer, flings;

    public Crowd(Game game, params Character[] all)
    {
        (this.game, All) = (game, all);
        foreach (var friend in all) _ = new Image(friend.Right, Vessels.WoodenSpoon, 16, 66, 74, order: -2) { Turn = 172 };
        bibs = [.. all.Select(static friend => new Image(friend, Vessels.Tablecloth, 0, -128, 190, order: 1) { Turn = 180, IsVisible = false, LetsPressesThrough = true })];
        mane = new(game.Guest, Pictures.GreatMane, 0, 5, 400, order: -1) { IsVisible = false, LetsPressesThrough = true };
        foreach (var (i, friend) in all.Index()) friend.IsVisible = i < 2;         // the others are on their way
    }

    public Character[] All { get; }
    public Character Crocodile => All[^1];

    /// <summary>The next one knocks and comes. Whoever is there already drums along.</summary>
    public void Call()
    {
        game.Play(Effects.Knock);
        Alongside(Drum());
        if (All.FirstOrDefault(static friend => !friend.IsVisible) is { } next) Alongside(Come(next));
    }

    /// <summary>With their spoons on the table, from one end to the other.</summary>
    public Task Drum() => InARow(Array.FindAll(All, static friend => friend.IsVisible), 0.1f, async friend =>
    {
        friend.Hop(40, 0.3f);
        await Lift(friend, 0.12f);
        game.Play(Effects.KnockOnce, speed: 1 + 0.15f * Array.IndexOf(All, friend));
    });

    /// <summary>Each strikes its rim with its spoon, and it sounds higher and higher.</summary>
    public Task DrumOn(Thing pan) => InARow(All, 0.25f, async friend =>
    {
        await friend.Right.Raise(165, 40, 0.15f);
        await friend.Right.DrawBack(0.1f);
        game.Play(Effects.Knock, speed: 0.6f + 0.15f * Array.IndexOf(All, friend));
        game.Celebration.Burst(friend.Right.Place, 8);
        pan.SquashDown(0.2f, 0.3f);
    });

    /// <summary>Olé! Up it jumps, higher each time, and flings what lies on its spoon. When all have done so, that was a wave.</summary>
    public async Task Fling(Character friend)
    {
        const float seconds = 0.12f;
        friend.Hop(MathF.Min(150, 40 + 10 * ++flings), 0.45f);
        friend.OpenMouth(0.4f);
        game.PlayNote(Effects.La, 2 * Array.IndexOf(All, friend), 0.7f);
        Alongside(Cheer(friend));
        await friend.Right.Raise(175, 170, seconds);
        Alongside(friend.Right.DrawBack());
    }

    async Task Cheer(Character friend)
    {
        wave.Add(friend);
        if (wave.Count < All.Length) return;
        wave.Clear();
        await After(0.45f);
        game.Play(Effects.Clap);
        game.Celebration.Triumph();
        LeanBack();
    }

    /// <summary>The crocodile can't wait: snap, and a shrimp is gone. Everybody looks at him until he gives it back.</summary>
    public async Task Steal(Picture shrimp, Vessel pan)
    {
        const float innocent = 1.3f;
        var thief = Crocodile;
        var prey = new Image(game, shrimp, width: 130, order: Layers.Controls - 2) { Position = pan.ToScene(pan.Middle), LetsPressesThrough = true };
        thief.OpenMouth(0.5f);
        await prey.JumpTo(thief.Mouth, 220, 0.5f, turn: 360);
        game.Play(Effects.Castanet);                 // so many teeth
        prey.IsVisible = false;
        thief.HoldBreath(innocent);
        thief.Glance(new(thief.Place.X, 600), innocent);
        foreach (var friend in All[..^1]) friend.Glance(thief.Place, innocent);
        await After(innocent);
        thief.OpenMouth(0.5f);
        game.Play(Effects.Hiccup);
        (prey.IsVisible, prey.Position) = (true, thief.Mouth);
        await prey.JumpTo(pan.ToScene(pan.Middle), 220, 0.5f, turn: 0);
        game.Play(Effects.ButterPlop);
        prey.Remove();
    }

    /// <summary>Nobody is missing from now on.</summary>
    public void ComeAll()
    {
        foreach (var friend in All) friend.IsVisible = true;
    }

    static async Task Come(Character friend)
    {
        await friend.Enter();
        await friend.Wave();
    }

    /// <summary>Two stand on each side, from this edge to the wall.</summary>
    public void MakeRoom(float edge, float seconds = 0.6f)
    {
        var room = (Wall - edge) / 2;
        var size = Math.Clamp(room / Head, Smallest, 1);
        foreach (var (i, friend) in All.Index())
        {
            var x = (i % 2 == 0 ? -1 : 1) * (edge + room * (i / 2 + 0.5f));
            friend.MoveTo(x, friend.HeightAt(game.View, size), seconds, ease: Ease.Back);
            friend.ScaleTo(size, seconds, ease: Ease.Back);
            if (seconds > 0) friend.Squash(-0.14f, seconds);         // cheeks are soft
        }
    }

    /// <summary>Up behind the pan, as high as its rim is there.</summary>
    public void LookOver(float seconds)
    {
        foreach (var (friend, x) in All.Zip(round))
        {
            friend.ScaleTo(1, seconds);
            friend.MoveTo(x, Foot + Tall + (MathF.Abs(x) < 300 ? 90 : 0), seconds, ease: Ease.Back);
        }
    }

    /// <summary>All side by side, however far away they are seen.</summary>
    public void Gather()
    {
        ComeAll();
        foreach (var (friend, x) in All.Zip(round))
        {
            friend.ScaleTo(game.View.Friend, 0);
            friend.MoveTo(x, friend.HeightAt(game.View, game.View.Friend), 0);
        }
    }

    /// <summary>The cloth under the pan is long: a corner of it is under every chin.</summary>
    public async Task TieTogether(Picture cloth)
    {
        foreach (var bib in bibs) bib.Picture = cloth;
        await InARow(bibs, 0.12f, static bib => bib.PopUp());
    }

    /// <summary>One leans back to admire what has landed, and the one opposite is pulled over the rice. That suits him very well.</summary>
    public void Admire()
    {
        if (!bibs[0].IsVisible) return;
        var (back, pulled) = (All[admirer % All.Length], All[^(admirer % All.Length + 1)]);
        admirer++;
        Lean(back, 90);
        Lean(pulled, -110);
        pulled.OpenMouth(0.5f);
        game.Play(Effects.Sniff);
    }

    public void LeanBack()
    {
        foreach (var friend in All) Lean(friend, 110);
    }

    static void Lean(Character friend, float outwards) => friend.Dodge(MathF.Sign(friend.Place.X) * outwards, 0.8f);

    /// <summary>Pepper! One after the other, and from then on the lion's mane is twice as large.</summary>
    public async Task Sneeze()
    {
        foreach (var friend in All)
        {
            friend.OpenMouth(0.35f);
            await After(0.35f);
            game.Play(Effects.FlourPuff);
            friend.Cheer(0.8f);
            friend.Squash(0.25f, 0.5f);
            if (friend == game.Guest) Alongside(mane.PopUp());
        }
    }

    /// <summary>Whoever eats lifts its spoon.</summary>
    public async Task Lift(Character friend, float seconds = 0.25f)
    {
        await friend.Right.Raise(135, -110, seconds);
        game.Play(Effects.DropSoft);
        Alongside(friend.Right.DrawBack(seconds));
    }
}
