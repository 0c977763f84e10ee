namespace Pipkin.Kit;

/// <summary>A stove and a pan: batch by batch things go in, and are stirred until they are a sauce.</summary>
public class SimmeringTable : Panel
{
    readonly Stove stove;
    readonly Portion[][] batches;
    readonly Mixing stirring;

    protected SimmeringTable(Game game, Palette sauce, params Ingredient[][] batches) : base(game)
    {
        stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(stove);
        this.batches = [.. batches.Select(Lay)];
        stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, sauce), 0.95f));
        Wait([stove, .. this.batches.SelectMany(static batch => batch)]);
    }

    protected FryingPan Pan { get; }

    Portion[] Lay(Ingredient[] kinds) => [.. kinds.Select((kind, i) => new Portion(this, kind, Pan, 300 + 260 * (i % 2), i < 2 ? -130 : -345, MathF.Min(kind.Width, 190)))];

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 190));
        Alongside(Game.Guest.Enter());
        await stove.Enter();
        await stove.TurnedOn();
        foreach (var batch in batches)
        {
            await Enter(batch);
            foreach (var portion in batch)
            {
                await portion.GoesIn();
                Pan.IsHot = true;
            }
        }
        await stirring.Run(5, Voices.StirIt);
        await stove.TurnedOff();
        Cheer(Pan);
        await Finish();
        await Next();
    }

    /// <summary>Where the sauce goes.</summary>
    protected virtual Task Finish() => Task.CompletedTask;
}
