namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A meat grinder with an appetite: it gulps, shivers down to its screws, and squeezes out fat curls.</summary>
sealed class Grinder : Machine
{
    const float Wide = 620, Unit = Wide / 800, Highest = 0.38f, Lowest = 0.8f;
    readonly Image crank, curls;

    public Grinder(Panel panel, float x, float y) : base(panel, x, y, Loops.Machine, order: 2)
    {
        _ = new Image(this, Interface.Shadow, 10 * Unit, -410 * Unit, 460 * Unit, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.MeatGrinder, width: Wide, order: -1);
        curls = new(this, Appliances.MeatGrinderMince, width: Wide, order: 1) { Fill = 0, FillFrom = FillFrom.Top, IsSoft = true, LetsPressesThrough = true };
        Switch = crank = new(this, Appliances.MeatGrinderCrank, 264 * Unit, 40 * Unit, 400 * Unit, order: 2);
    }

    public override Vector2 Extent => new(300 * Unit, 460 * Unit);

    /// <summary>One gulp.</summary>
    public async Task Swallow(Item meat)
    {
        var mouth = new Vector2(18, 344) * Unit;
        meat.PutOn(this);
        meat.Order = 3;
        await meat.JumpTo(mouth + new Vector2(0, 90), 100, 0.3f);
        Scene.Speaker.Play(Effects.Gulp);
        Alongside(meat.MoveTo(mouth, 0.2f, ease: Ease.In));
        await meat.ScaleTo(new Vector2(0.8f, 0), 0.2f, ease: Ease.In);
        meat.IsVisible = false;
        Alongside(this.Squash(0.12f, 0.5f));
    }

    /// <summary>The child turns the crank until all that it has swallowed is out again.</summary>
    public async Task Cranked(int pieces, Content mince)
    {
        const float seconds = 5;
        var ground = 0;
        await OneOf<Thing>([crank, this]).HeldFor(seconds, filling: part =>
        {
            var way = part * pieces;
            crank.Turn = -540 * way;
            curls.Fill = float.Lerp(Highest, Lowest, way % 1);
            for (; ground < (int)(way + 0.01f); ground++) Drop(ground);
        }, doing: isTurned => Alongside(isTurned ? TurnOn() : TurnOff())).Saying(Voices.TurnIt);
        curls.Fill = 0;

        void Drop(int piece)
        {
            Scene.Speaker.Play(Effects.ButterPlop, speed: 0.8f + 0.08f * piece);
            Scene.Speaker.Play(Effects.SqueezeBottle, speed: 0.7f + 0.1f * piece);
            Alongside(this.Shake(9, 0.6f));
            Alongside(mince.Rise(0.4f, 0.2f + 0.8f * (piece + 1) / pieces));
        }
    }

    protected override Task Show(bool isOn)
    {
        Scene.Speaker.Play(Effects.Lever);
        return Task.CompletedTask;
    }
}
