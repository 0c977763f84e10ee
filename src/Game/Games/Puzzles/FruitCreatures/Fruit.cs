namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>A shut fruit with a baby in it, who knocks back.</summary>
sealed class Fruit : Thing
{
    const float Wide = 520;
    readonly Image whole, roof, floor, inside, firstCrack, secondCrack, baby, leftHand, rightHand;
    readonly Picture awake, happy;
    readonly Particles juice, hearts;
    int giggles;
    bool isGone;

    public Fruit(Thing panel, Shell shell, float x, float y) : base(panel, x, y, order: 1)
    {
        Shell = shell;
        (awake, happy) = (Pictures.Baby.Recoloured(Palette.Shell, shell.Skin), Pictures.BabyHappy.Recoloured(Palette.Shell, shell.Skin));
        inside = Part(shell.Inside, 0);
        baby = new(this, awake, 0, -60, 0.6f * Wide, order: 1) { IsVisible = false };
        floor = Part(shell.Floor, 2);
        roof = Part(shell.Roof, 3);
        (leftHand, rightHand) = (Hand(-125), Hand(125));
        whole = Part(shell.Whole, 5);
        (firstCrack, secondCrack) = (Part(Pictures.Crack1, 6), Part(Pictures.Crack2, 6));
        inside.IsVisible = floor.IsVisible = roof.IsVisible = firstCrack.IsVisible = secondCrack.IsVisible = false;
        juice = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, shell.Skin)), order: 7);
        hearts = new(this, Sprays.Hearts with { Rate = 14 }, y: 0.3f * Wide, order: 7);
        _ = new Shadow(this) { Foot = (0, 15 - whole.Height / 2, 0.6f * Wide) };

        Image Part(Picture picture, int order) => new(this, picture, width: Wide, order: order) { LetsPressesThrough = picture != shell.Whole, IsFixed = picture == shell.Floor };
        Image Hand(float x) => new(this, Pictures.Hand.Recoloured(Palette.Shell, shell.Skin), x, -24, 74, order: 4) { IsVisible = false, LetsPressesThrough = true };
    }

    public Shell Shell { get; }
    public override Vector2 Extent => whole.Extent;
    /// <summary>Once it is loose, it can be lifted.</summary>
    public Thing Lid => roof;

    /// <summary>So many knocks from inside: each one bulges the peel.</summary>
    public Task KnockBack(int times) => InARow(Enumerable.Range(0, times), 0.42f - 0.08f * times, _ =>
    {
        Play(Effects.KnockOnce, speed: 1.35f + 0.1f * times);
        Punch(0.04f + 0.03f * times, 0.25f);
    });

    /// <summary>Over to one of those who listen, and bumped back by him.</summary>
    public async Task Roll(int times)
    {
        var (side, seconds) = (times % 2 * 2 - 1, 0.5f - 0.08f * times);
        TurnTo(-230 * side, seconds);
        await SlideTo(420 * side, seconds);
        Play(Effects.Boing, speed: 0.6f + 0.2f * times);
        Squash(0.15f);
        TurnTo(0, seconds);
        await SlideTo(0, seconds);
    }

    /// <summary>Higher each time, and down like a stone.</summary>
    public async Task Leap(int times)
    {
        Play(Effects.Whee, speed: 0.8f + 0.2f * times);
        await JumpTo(Position, 130 * times, 0.35f + 0.1f * times);
        Play(Effects.Drum, speed: 0.7f);
        await Squash(0.08f * times, 0.3f);
    }

    /// <summary>It holds its breath, and swells.</summary>
    public async Task Swell(int times)
    {
        Play(Effects.DeepBreath, speed: 1.4f);
        await ScaleTo(1 + 0.08f * times, 0.5f, ease: Ease.Back);
    }

    /// <summary>Somebody has a cold.</summary>
    public async Task Sneeze(int times)
    {
        await ScaleTo(0.9f, 0.2f);
        Play(Effects.Sneeze, speed: 1.7f - 0.2f * times);
        juice.Burst(15 * times);
        ScaleTo(1, 0.1f);
        await Shake(8 * times);
    }

    /// <summary>So far rubbed, and somebody in there can't keep still any more.</summary>
    public void Tickle(float part)
    {
        if (giggles >= 4 * part) return;
        giggles++;
        Play(Effects.Giggle, 0.7f, speed: 1.3f + 0.1f * giggles);
        Wobble(3 * giggles, 0.4f);
    }

    /// <summary>Whoever lays his hand on it keeps it warm.</summary>
    public void Warm(bool isHeld)
    {
        hearts.Flows = isHeld;
        if (isHeld) Play(Effects.Hum, speed: 1.5f);
        Punch(isHeld ? 0.06f : 0.03f, 0.6f);
    }

    /// <summary>One crack, a longer one, and it breaks along it: the lid is loose.</summary>
    public void Crack()
    {
        Play(Effects.EggCrack);
        if (secondCrack.IsVisible)
        {
            whole.IsVisible = secondCrack.IsVisible = roof.LetsPressesThrough = false;
            inside.IsVisible = floor.IsVisible = roof.IsVisible = baby.IsVisible = true;
            baby.MoveTo(0, 20, 0.2f);                // he peeps out as soon as it is lifted
            roof.Hop(26, 0.4f);
        }
        else (firstCrack.IsVisible, secondCrack.IsVisible) = (!firstCrack.IsVisible, firstCrack.IsVisible);
    }

    /// <summary>The roof flies up, the baby pops out, and the roof is its hat.</summary>
    public async Task LookOut()
    {
        Play(Effects.Pop);
        (roof.Home, roof.IsOnTop, roof.LetsPressesThrough, floor.LetsPressesThrough) = (null, false, true, false);
        roof.TurnTo(360, 0.6f);
        roof.MoveTo(0, 420, 0.3f);
        await baby.MoveTo(0, 90, 0.3f, ease: Ease.Back);
        foreach (var hand in (Image[])[leftHand, rightHand]) Alongside(hand.PopUp());
        await roof.MoveTo(0, 196, 0.2f, ease: Ease.In);
        (roof.Turn, roof.Scale) = (0, new(0.8f));
        Play(Effects.Boing);
        roof.Squash(0.15f);
        baby.Squash(0.1f);
    }

    /// <summary>Nobody at home! It has pulled its roof over its head.</summary>
    public async Task Peekaboo()
    {
        if (isGone) return;
        isGone = true;
        leftHand.IsVisible = rightHand.IsVisible = false;
        baby.MoveTo(0, -60, 0.15f);
        await roof.MoveTo(0, 0, 0.15f, ease: Ease.In, scale: 1);
        Play(Effects.DropSoft);
        await Squash(0.08f, 0.5f);
        await LookOut();
        await Laugh();
        isGone = false;
    }

    public async Task Laugh()
    {
        baby.Picture = happy;
        Play(Effects.Giggle, speed: 1.15f);
        roof.Hop(50, 0.4f);
        await baby.Squash(0.08f, 0.9f);
        baby.Picture = awake;
    }
}
