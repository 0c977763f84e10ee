namespace Pipkin.Kit;

/// <summary>A bowl of baking soda with its spoon. Whatever gets a spoonful foams up.</summary>
public sealed class Soda
{
    const float Foaming = 1.2f;
    readonly Vessel bowl, into;
    readonly Spoon spoon;
    readonly Particles foam;

    public Soda(Panel panel, Vessel into, float x, float y)
    {
        (this.into, bowl) = (into, new(panel, Ware.SmallBowlYellow, x, y, 330) { IsLoose = false });      // the spoon is in it
        bowl.Fill(Vessels.SmallBowlFillSugar).Stand();
        spoon = new(bowl.Inside, Vessels.TableSpoon, Vessels.TableSpoonSugar, 40, 120, 115, order: 50) { Turn = -15, Powder = new(Pantry.SugarGrains), Sound = Effects.Sprinkle };
        foam = new(into, Sprays.Suds with { Area = new(0.32f * into.Width, 20) }, 0, into.Middle.Y, order: 3);
    }

    public Thing Bowl => bowl;

    /// <summary>The spoon fills itself, and the child brings it.</summary>
    public async Task GoesIn()
    {
        await spoon.Dip(bowl);
        await spoon.EmptiedOn([into], _ => Foam(), Voices.PutItIn);
    }

    async Task Foam()
    {
        into.Play(Effects.Bubble);
        into.Shake(6, Foaming);
        await foam.Flow(Foaming);
    }
}
