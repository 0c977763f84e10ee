namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>At home in his fruit. He answers whoever looks in, each time louder.</summary>
sealed class Baby : Image
{
    readonly Shell shell;
    readonly Particles juice;
    int giggles;

    public Baby(Thing room, Shell shell, float x, float y, float width, int order) : base(room, shell.Awake, x, y, width, order)
    {
        (this.shell, LetsPressesThrough) = (shell, true);
        juice = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, shell.Skin)), order: 7);
    }

    /// <summary>He has just woken up.</summary>
    public async Task Yawn()
    {
        Play(Effects.Yawn, speed: 1.6f);
        await this.Grow(0.2f, 0.8f);
    }

    /// <summary>He knocks back, with all of himself.</summary>
    public Task KnockBack(int times) => InARow(Enumerable.Range(0, times), 0.42f - 0.08f * times, _ =>
    {
        Play(Effects.KnockOnce, speed: 1.35f + 0.1f * times);
        Hop(70 + 60 * times, 0.25f);
    });

    /// <summary>Over to one of those who look in, and bumped back by him.</summary>
    public async Task Roll(int times)
    {
        var (side, seconds) = (times % 2 * 2 - 1, 0.5f - 0.08f * times);
        TurnTo(-360 * side, seconds);
        await SlideTo(480 * side, seconds);
        Play(Effects.Boing, speed: 0.6f + 0.2f * times);
        Squash(0.15f);
        TurnTo(0, seconds);
        await SlideTo(0, seconds);
    }

    /// <summary>Higher each time, and down like a stone.</summary>
    public async Task Leap(int times)
    {
        Play(Effects.Whee, speed: 0.8f + 0.2f * times);
        await JumpTo(Position, 170 * times, 0.35f + 0.1f * times);
        Play(Effects.Drum, speed: 0.7f);
        await Squash(0.08f * times, 0.3f);
    }

    /// <summary>He holds his breath, and swells.</summary>
    public async Task Swell(int times)
    {
        Play(Effects.DeepBreath, speed: 1.4f);
        await ScaleTo(1 + 0.16f * times, 0.5f, ease: Ease.Back);
    }

    /// <summary>Somebody has a cold.</summary>
    public async Task Sneeze(int times)
    {
        await ScaleTo(0.9f, 0.2f);
        Play(Effects.Sneeze, speed: 1.7f - 0.2f * times);
        juice.Burst(15 * times);
        ScaleTo(1, 0.1f);
        await Shake(12 * times);
    }

    public async Task Laugh()
    {
        Picture = shell.Happy;
        Play(Effects.Giggle, speed: 1.15f);
        await After(0.9f);
        Picture = shell.Awake;
    }

    /// <summary>Whoever comes in has brought something, and what suits him better than ears, curls and a nose?</summary>
    public Task Wear(int number, Vector2 from) => InARow(shell.Costume[number - 1], 0.08f, async one =>
    {
        var (look, place, room, turn, order) = one;
        var piece = new Image(this, look, width: look.WidthIn(room), order: order) { Position = ToLocal(from), Turn = turn, LetsPressesThrough = true };
        await piece.JumpTo(place, 160, 0.35f);
        piece.IsOnTop = false;
        Play(number == shell.Costume.Length ? Effects.NoseTrumpet : Effects.Boing, speed: 1 + 0.2f * number);
        await piece.Squash(0.25f);
    });

    /// <summary>It may come out of bed for a moment. He licks it, and it is ticklish, too.</summary>
    public async Task Lick(Image snack)
    {
        if (snack.IsOnTop) return;
        var home = snack.Position;
        snack.IsOnTop = true;
        await snack.JumpTo(snack.Parent!.ToLocal(ToScene(0, -80)), 120, 0.3f);
        Play(Effects.Slurp, speed: 1.3f);
        Alongside(Laugh());
        await snack.Wobble(20, 0.5f);
        await snack.JumpTo(home, 120, 0.3f, turn: 360);
        (snack.Turn, snack.IsOnTop) = (0, false);
    }

    /// <summary>So much of his house is gone, and he can't keep still any more.</summary>
    public void Tickle(float part)
    {
        if (giggles >= 4 * part) return;
        giggles++;
        Play(Effects.Giggle, 0.7f, speed: 1.3f + 0.1f * giggles);
        Wobble(6 * giggles, 0.4f);
    }
}
