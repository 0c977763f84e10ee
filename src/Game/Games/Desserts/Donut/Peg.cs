namespace Pipkin.Games.Desserts.Donut;

/// <summary>A pole on which rings are thrown. It goes through their holes: what is above the uppermost ring is seen in front of it.</summary>
sealed class Peg : Thing
{
    const float Thick = 36;
    readonly Image pole, front;
    int rings;

    public Peg(Thing plate, float x, float y) : base(plate, x, y, order: 5)
    {
        (pole, front) = (new(this, Pictures.Peg, width: 54), new(this, Pictures.Peg, width: 54, order: 50) { FillFrom = FillFrom.Top });
        pole.Position = front.Position = new(0, pole.Height / 2);
    }

    public override Vector2 Extent => pole.Extent;

    /// <summary>It comes down over the tip, and slides down to those before.</summary>
    public async Task Catch(Image ring)
    {
        const float seconds = 0.15f, fall = 0.25f;
        ring.PutOn(this);
        ring.Order = ++rings;
        ring.ScaleTo(new Vector2(1, 0.6f), fall);
        await ring.JumpTo(new(0, pole.Height), 60, fall);
        front.Fill = 0;
        front.FillTo(1 - Thick * rings / pole.Height, seconds, ease: Ease.Linear);
        await ring.MoveTo(0, Thick * rings, seconds, ease: Ease.Linear);
        Play(Effects.DropPlate);
        ring.Squash(0.15f);
    }
}
