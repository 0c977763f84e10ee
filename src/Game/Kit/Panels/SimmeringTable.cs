namespace Pipkin.Kit;

/// <summary>A stove and a pot or pan: one after the other things go in, and are stirred until they are one.</summary>
public class SimmeringTable : Panel
{
    /// <param name="cookware">What stands on the stove.</param>
    /// <param name="done">What all of it becomes.</param>
    protected SimmeringTable(Game game, Func<Stove, Cookware> cookware, Picture done, params Ingredient[] recipe) : base(game)
    {
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = cookware(Stove);
        Portions = [.. recipe.Select(Lay)];
        Sauce = Pan.Heap(done, 0.95f);
        ComeLater([Stove, .. Portions]);
    }

    /// <summary>A thick sauce of this colour, in a pan.</summary>
    protected SimmeringTable(Game game, Palette sauce, params Ingredient[] recipe)
        : this(game, static stove => new FryingPan(stove), Mains.ThickSauce.Recoloured(Palette.Red, sauce), recipe) { }

    /// <summary>In the order of the recipe.</summary>
    protected Portion[] Portions { get; }
    protected Stove Stove { get; }
    /// <summary>Where Pipkin looks on.</summary>
    protected float Cook { private get; init; } = 190;
    protected Cookware Pan { get; }
    protected Content Sauce { get; }

    // All come to one place: soon the hand knows it blind.
    Portion Lay(Ingredient kind) => Portion.Standing(this, kind, Pan, 430, -400);

    protected override async Task Steps()
    {
        Stand(pipkin: Cook);
        Alongside(Game.Guest.Enter());
        await Stove.Enter();
        await Stove.TurnedOn();
        await Portion.OneByOne(Portions, _ =>
        {
            Pan.IsHot = true;
            Added();
        });
        await Thicken();
        await PutOut();
        Cheer(Pan);
        await Finish();
        await Next();
    }

    /// <summary>How all of it becomes a sauce.</summary>
    protected virtual Task Thicken() => new Mixing(this, MixingTool.Spoon, Pan, 420, -200, Sauce).Run(5, Voices.StirIt);
    /// <summary>How the child puts the fire out.</summary>
    protected virtual Task PutOut() => Stove.TurnedOff();
    /// <summary>What happens when one more thing is in.</summary>
    protected virtual void Added() { }
    /// <summary>Where all of it goes.</summary>
    protected virtual Task Finish() => Task.CompletedTask;
}
