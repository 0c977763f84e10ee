namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// Who helps a magician is strapped to it, and goes round among the vegetables, head up, head down, while cards fly. Each vegetable makes it wilder: it turns back,
/// it leaps, and there are more and more slices on it. The last one makes it a giant burger, and that rolls off its stand.
/// </summary>
sealed class TargetWheel : Thing
{
    const float Wide = 880, Ring = 345, Calm = 16, Push = 210, Most = 700;       // where vegetables hang; degrees a second
    readonly Thing disc;
    readonly Character helper;
    readonly Image stand, wheel;
    Image? stuck;                                    // the first card
    float speed = Calm;
    int cards;

    public TargetWheel(Panel stage, Character helper, float x, float y) : base(stage, x, y)
    {
        this.helper = helper;
        stand = new(this, Pictures.WheelStand, 0, -215, 640, order: -1) { LetsPressesThrough = true };
        disc = new(this);
        wheel = new(disc, Pictures.TargetWheel, width: Wide, order: -1) { LetsPressesThrough = true };
        helper.PutOn(disc, 0, -5);
        (helper.IsOnItsFeet, helper.Order, helper.Scale) = (false, 1, new(0.8f));
        _ = new Image(disc, Pictures.Strap, 0, -124, 290, order: 2) { LetsPressesThrough = true };
    }

    public override Vector2 Extent => new(Wide / 2);
    protected override bool Shows(Vector2 local, float margin) => local.Length() < Wide / 2 + margin;

    /// <summary>The next free place is always the upper one.</summary>
    public async Task Hang(Thing food)
    {
        food.PutOn(disc);
        food.Order = 3;
        var (aside, up) = MathF.SinCos(float.DegreesToRadians(disc.Turn));
        food.TurnTo(-disc.Turn, 0.25f);
        await food.JumpTo(Ring * new Vector2(aside, up), 60, 0.25f);
        Play(Effects.KnockOnce);
    }

    /// <summary>It goes right through that. The first sticks beside whoever is in the middle, and the second takes it along.</summary>
    public async Task Hit(Image card, Thing food)
    {
        Play(Effects.Thwip, speed: 0.9f + 0.05f * cards);
        card.IsOnTop = true;
        card.TurnTo(card.Turn + 540, 0.15f);
        await card.MoveToPlace(food.Place, 0.15f);
        if (cards++ % 2 == 1) foreach (var one in (Image[])[card, stuck!]) Alongside(one.FadeTo(0, 0.15f).AndGone());
        else
        {
            stuck = card;
            card.PutOn(disc);
            card.Order = 0;
            var way = float.DegreesToRadians(45 * cards);
            card.ScaleTo(0.55f, 0.1f);
            card.MoveTo(352 * new Vector2(MathF.Cos(way), MathF.Sin(way)), 0.1f);
        }
        var vegetable = (cards - 1) / 2;
        speed = (vegetable % 2 == 0 ? 1 : -1) * MathF.Min(Most, Calm + Push + 60 * cards);
        if (vegetable > 1) this.Hop(30 * vegetable, 0.35f);
        helper.OpenMouth(0.5f);
        food.Squash();
    }

    /// <summary>What was cut there flies all round it, between what is there already.</summary>
    /// <param name="kinds">So many have been cut.</param>
    public void Scatter(Picture slice, int kinds)
    {
        const int each = 4;
        const float middle = 308, wide = 116;
        foreach (var i in Enumerable.Range(0, each))
        {
            var turn = 360f * (i + (float)kinds / Trick.All.Length) / each;
            var (x, y) = MathF.SinCos(float.DegreesToRadians(turn));
            var piece = new Image(disc, slice, middle * x, middle * y, wide) { Turn = turn, LetsPressesThrough = true };
            Alongside(piece.PopUp());
        }
        if (kinds < Trick.All.Length) return;
        Play(Effects.Cymbal);
        (wheel.Picture, wheel.Width) = (Pictures.WheelBurger, 1.09f * Wide);
        disc.Squash(0.2f);
    }

    /// <summary>Across the stage and out, with whoever is on it.</summary>
    public async Task RollOut()
    {
        Play(Effects.Whee);
        stand.IsVisible = false;
        speed = -Most;
        await MoveTo(-1450, Position.Y, 0.6f, ease: Ease.In);
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Calm, Ease.Follow(1.1f * seconds));
        disc.Turn -= speed * seconds;
    }
}
