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
        (this.into, bowl) = (into, new(panel, Ware.SmallBowlYellow, x, y, 330));
        bowl.Holds(Vessels.SmallBowlFillSugar).Stand();
        spoon = new(panel, Vessels.TableSpoon, Vessels.TableSpoonSugar, x - 230, y + 10, 120) { Powder = new(Pantry.SugarGrains), Sound = Effects.Sprinkle };
        foam = new(into, Sprays.Suds with { Area = new(0.32f * into.Width, 20) }, 0, into.Middle.Y, order: 3);
        Things = [bowl, spoon];
    }

    /// <summary>What stands on the table.</summary>
    public Thing[] Things { get; }

    /// <summary>The spoon fills itself, and the child brings it.</summary>
    public async Task GoesIn()
    {
        await spoon.Dip(bowl);
        await spoon.EmptiedOn([into], _ => Foam(), Voices.PutItIn);
    }

    async Task Foam()
    {
        into.Scene.Speaker.Play(Effects.Bubble);
        foam.Flows = true;
        Alongside(into.Shake(6, Foaming));
        await After(Foaming);
        foam.Flows = false;
    }
}
