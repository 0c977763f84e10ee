namespace Pipkin.Kit;

/// <summary>A stove and a pan: one after the other things go in, and are stirred until they are a sauce.</summary>
public class SimmeringTable : Panel
{
    readonly Stove stove;
    readonly Portion[] portions;
    readonly Mixing stirring;

    protected SimmeringTable(Game game, Palette sauce, params Ingredient[] recipe) : base(game)
    {
        stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(stove);
        portions = [.. recipe.Select(Lay)];
        stirring = new(this, MixingTool.Spoon, Pan, 420, -200, Pan.Holds(Pantry.OilPuddle.Recoloured(Palette.Butter, sauce), 0.95f));
        Wait([stove, .. portions]);
    }

    protected FryingPan Pan { get; }

    // All come to one place: soon the hand knows it blind.
    Portion Lay(Ingredient kind)
    {
        var portion = new Portion(this, kind, Pan, 430, 0);
        portion.Position = new(430, portion.Height / 2 - 400);
        return portion;
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 190));
        Alongside(Game.Guest.Enter());
        await stove.Enter();
        await stove.TurnedOn();
        await Portion.OneByOne(portions, _ => Pan.IsHot = true);
        await stirring.Run(5, Voices.StirIt);
        await stove.TurnedOff();
        Cheer(Pan);
        await Finish();
        await Next();
    }

    /// <summary>Where the sauce goes.</summary>
    protected virtual Task Finish() => Task.CompletedTask;
}
