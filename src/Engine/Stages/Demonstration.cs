namespace Pipkin.Engine;

/// <summary>A hand over the scene does three times what is asked of the child, with a ghost of what has to be carried.</summary>
sealed class Demonstration : Thing
{
    const float Seconds = 1.6f, Times = 3;
    readonly Offer offer;
    readonly Thing item, target;
    readonly PointingHand finger;
    readonly HoldingRing? ring;                      // while it only holds
    readonly WayArrow? arrow;                        // where it rubs or pulls
    readonly Vector2 beside;                         // from the middle of what is to be pressed to where the finger does it
    float done;

    public Demonstration(Scene scene, Offer offer, Thing item, Picture hand) : base(scene, order: int.MaxValue)
    {
        (this.offer, this.item, LetsPressesThrough, IsOnTop) = (offer, item, true, true);
        target = offer.Targets.FirstOrDefault(target => target != item && target.IsShown) ?? item;
        if (offer.Gesture == Gesture.Press) beside = item.PlaceToTouch() - item.Place;
        const float pushed = 480;                    // what is as long as a train isn't lifted
        if (offer.IsCarried(item) && item.Extent.X < pushed) _ = new Ghost(this, item);
        finger = new(this, hand, beside == default ? item.Extent * item.ScaleInScene : default,
            offer.Gesture == Gesture.Rub && item == target ? [Front] : [item.Place + beside, Goal + beside],
            [.. scene.Offers.SelectMany(static offer => offer.Things.Concat(offer.Targets)).Where(other => other.IsShown && !item.IsPartOf(other)),
                .. scene.All().OfType<Label>()]);
        if (offer.Gesture == Gesture.Hold && offer.Round == default) ring = new(finger);
        if (offer.Gesture == Gesture.Rub && offer.Round == default) arrow = new(this, Rubbed - Stroke, Rubbed + Stroke, leadsBack: true);
        if (offer.Pull != default) arrow = new(this, item.Place, Goal, leadsBack: false);
    }

    /// <summary>Led away from the child or towards it, again and again.</summary>
    bool IsPushed => offer.Round is { X: 0, Y: not 0 };

    // What is small is still seen above the arrow.
    Vector2 Rubbed => item == target ? item.Place - new Vector2(0, MathF.Min(0.5f * Tall(item), 150)) : target.ToScene(target.Opening);

    // A rolling pin, or whatever else is that wide, doesn't roll along itself.
    Vector2 Stroke => item == target ? new(MathF.Max(60, 0.4f * item.Extent.X * item.ScaleInScene.X), 0)
        : item.Extent.X > 2 * item.Extent.Y ? new(0, 0.6f * target.Extent.Y * target.ScaleInScene.Y)
        : new(MathF.Max(120, 0.6f * target.Extent.X * target.ScaleInScene.X), 0);

    // Beside what stands on it.
    Vector2 Front => item.Place - new Vector2(0, 0.3f * item.Extent.Y * item.ScaleInScene.Y);

    // What is taller than its target stands there with its foot, but at a mouth. A tool comes there with the end that works.
    Vector2 Goal => offer.Pull != default ? item.Place + offer.Pull : target.ToScene(target.Opening) + (
        item != target && item.WorkingEnd != default ? item.Place - item.ToScene(item.WorkingEnd)
        : offer.Gesture != Gesture.Drop || target.Opening != default ? default
        : new Vector2(0, target.IsHollow && item != target ? Tall(target) + 0.6f * Tall(item) : MathF.Max(0, Tall(item) - Tall(target))));

    /// <summary>False once it has been shown often enough.</summary>
    public bool GoOn(float seconds)
    {
        done += seconds / Seconds;
        if (done >= Times) return false;
        Move(offer.Round != default && !IsPushed ? done / Times : done % 1);
        return true;
    }

    void Move(float part)
    {
        var (from, to) = (item.Place, Goal);
        var arrived = Ease.InOut(Math.Min(1, part * 3));
        Position = offer.Gesture switch
        {
            Gesture.Press => from + beside,
            Gesture.Trace => offer.PlaceAhead(Ease.InOut(Math.Min(1, part * 1.3f))),
            _ when IsPushed => to + (2 * Ease.InOut(part) - 1) * offer.Round,
            _ when offer.Round != default => offer.Round * new Vector2(MathF.Cos(part * Times * MathF.Tau), MathF.Sin(part * Times * MathF.Tau)) + to,
            Gesture.Rub when item == target => Front + MathF.Sin(part * 2 * MathF.Tau) * Stroke,
            Gesture.Rub => Vector2.Lerp(from, to, arrived) + arrived * MathF.Sin(part * 2 * MathF.Tau) * Stroke,
            _ => Vector2.Lerp(from, to, Ease.InOut(Math.Min(1, part * (offer.Gesture == Gesture.Hold ? 4 : 1.3f)))),
        };
        finger.Lift(offer.Gesture switch
        {
            Gesture.Press => MathF.Max(0, 1.6f * MathF.Abs(MathF.Cos(part * MathF.PI)) - 0.6f),      // it stays down long enough to be seen
            Gesture.Hold => MathF.Max(0, MathF.Abs(2 * part - 1) * 10 - 9),      // comes down, and stays there until the end
            _ => 0,
        });
        ring?.Part = (part - 0.2f) / 0.7f;           // once it is there
        arrow?.Stay();
    }

    static float Tall(Thing thing) => thing.Extent.Y * thing.ScaleInScene.Y;
}
