namespace Pipkin.Kit;

/// <summary>A bowl of baking soda with its spoon. Whatever gets a spoonful foams up.</summary>
public sealed class Soda
{
    readonly Vessel bowl, into;
    readonly Spoon spoon;

    public Soda(Panel panel, Vessel into, float x, float y)
    {
        (this.into, bowl) = (into, new(panel, Ware.SmallBowlYellow, x, y, 330) { IsLoose = false });      // the spoon is in it
        bowl.Fill(Vessels.SmallBowlFillSugar).Stand();
        spoon = new(bowl.Inside, Vessels.TableSpoon, Vessels.TableSpoonSugar, 40, 120, 115, order: 50) { Turn = -15, Powder = new(Pantry.SugarGrains), Sound = Effects.Sprinkle };
    }

    public Thing Bowl => bowl;

    /// <summary>The spoon fills itself, and the child brings it.</summary>
    public async Task GoesIn()
    {
        await spoon.Dip(bowl);
        await spoon.EmptiedOn([into], _ => FoamUp(into), Voices.PutItIn);
    }

    /// <summary>There is some in it, however that has come.</summary>
    public static Task FoamUp(Vessel vessel)
    {
        const float seconds = 1.2f;
        vessel.Play(Effects.Bubble);
        vessel.Shake(6, seconds);
        return new Particles(vessel, Sprays.Suds with { Area = new(0.32f * vessel.Width, 20) }, 0, vessel.Middle.Y, order: 3).Flow(seconds);
    }
}
