namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Whatever goes into this cabinet is sawn through, and comes out of it as something else. On top stands the hat, with somebody in it who is ticklish.</summary>
sealed class MagicBox : Thing
{
    const float Wide = 620, High = 252, Apart = 150;
    /// <summary>Nobody knows why.</summary>
    static readonly Palette[] colours = [Palette.Teal, Palette.Pink, Palette.Leaf, Palette.Orange];
    /// <summary>There the blade rests.</summary>
    public static readonly Vector2 BesideIt = new(710, -115);
    readonly Image upper, lower;
    readonly PattyBurgerGame game;
    int tricks;

    public MagicBox(Panel panel, PattyBurgerGame game, float x, float y) : base(panel, x, y)
    {
        this.game = game;
        _ = new Shadow(this) { Foot = (0, -High, 1.05f * Wide) };
        (lower, upper) = (new(this, Pictures.CabinetLower, 0, -High / 2, Wide), new(this, Pictures.CabinetUpper, 0, High / 2, Wide, order: 1));
    }

    public override Vector2 Extent => new(Wide / 2, High);
    /// <summary>From there cards fly, and hide nothing.</summary>
    Vector2 Top => ToScene(0, 2 * High);
    public Image[] Halves => [upper, lower];

    public void Carry(TopHat hat) => hat.StandOn(upper, High / 2 - 8);

    /// <summary>It is in there now, and something knocks.</summary>
    public void Take(Item food)
    {
        Play(Effects.Sparkle);
        Alongside(Vanish());

        async Task Vanish()
        {
            food.PutOn(this);
            food.ScaleTo(0.2f, 0.3f);
            await food.JumpTo(Vector2.Zero, 120, 0.3f).AndGone();
            game.Celebration.Burst(Top, 4);
            Play(Effects.Knock);
            await Shake(8, 0.4f);
        }
    }

    /// <summary>Halfway in it sticks, and whoever sits on top of it looks what that was.</summary>
    public async Task Begin(Item blade)
    {
        blade.PutOn(this);
        (blade.Order, blade.IsLoose) = (0, false);   // nobody pulls it out
        Play(Effects.SawCut);
        await blade.MoveTo(Wide, 0, 0.1f);
        await blade.MoveTo(210, 0, 0.15f, ease: Ease.Linear);
        Wobble(4, 0.3f);
        Alongside(game.Hat.PopUp());
    }

    /// <summary>Right through the middle, and both halves go their own way.</summary>
    public async Task Saw(Item blade)
    {
        Play(Effects.SawCut);
        await blade.MoveTo(-Wide, 0, 0.2f, ease: Ease.Linear);
        Play(Effects.Cymbal);
        upper.MoveTo(Apart, High / 2 + 26, 0.35f, ease: Ease.Back);
        lower.MoveTo(-Apart, -High / 2, 0.35f, ease: Ease.Back);
        blade.PutOn(Parent!);
        (blade.Order, blade.IsLoose) = (-2, true);   // back behind the box
        await blade.MoveTo(BesideIt, 0.3f);
        blade.Order = 5;
    }

    /// <summary>Nobody was hurt. But it has changed colour.</summary>
    public void Join()
    {
        var colour = colours[++tricks % colours.Length];
        (upper.Picture, lower.Picture) = (Pictures.CabinetUpper.Recoloured(Palette.Teal, colour), Pictures.CabinetLower.Recoloured(Palette.Teal, colour));
        Play(Effects.Boing);
        lower.MoveTo(0, -High / 2, 0.25f, ease: Ease.Back);
        upper.MoveTo(0, High / 2, 0.25f, ease: Ease.Back);
        game.Celebration.Burst(Top, 7);
    }
}
