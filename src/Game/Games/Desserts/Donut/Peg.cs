namespace Pipkin.Games.Desserts.Donut;

/// <summary>A pole on which rings are thrown. It goes through their holes: what is above the uppermost ring is seen in front of it.</summary>
sealed class Peg : Thing
{
    const float Wide = 54, Thick = 36, First = 34;
    readonly Image pole, tip;                        // the tip is in front of the ring that slides down
    int rings;

    /// <param name="y">Where it stands.</param>
    public Peg(Thing plate, float x, float y) : base(plate, x, y, order: 5)
    {
        pole = Pole();
        tip = Pole();
        (tip.Order, tip.Fill) = (50, 0);

        Image Pole()
        {
            var image = new Image(this, Pictures.Peg, width: Wide) { FillFrom = FillFrom.Top };
            image.Position = new(0, image.Height / 2);
            return image;
        }
    }

    public override Vector2 Extent => pole.Extent;

    /// <summary>It comes down over the tip, and slides down to those before.</summary>
    public async Task Catch(Image ring)
    {
        const float seconds = 0.22f;
        ring.PutOn(this);
        ring.Order = pole.Order + 1;
        Alongside(ring.ScaleTo(new Vector2(1, 0.6f), 0.4f));
        await ring.JumpTo(new(0, pole.Height), 60, 0.4f);
        var y = First + Thick * rings++;
        Alongside(tip.FillTo(1 - y / pole.Height, seconds, ease: Ease.Linear));
        await ring.MoveTo(0, y, seconds, ease: Ease.Linear);
        (pole.Fill, pole.Order, tip.Fill) = (tip.Fill, ring.Order + 1, 0);
        Scene.Speaker.Play(Effects.DropPlate);
        Alongside(ring.Squash(0.15f));
    }
}
