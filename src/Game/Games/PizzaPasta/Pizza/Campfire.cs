namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>An open wood fire on a slab of stone, nearly out. Bellows wake it.</summary>
sealed class Campfire : Machine
{
    readonly Flames flames;
    readonly Particles puffs;

    public Campfire(Thing parent, float x, float y) : base(parent, x, y, Loops.StoveFire, order: 2)
    {
        _ = new Image(this, Pictures.StoneSlab, 0, -28, 660, order: -2);
        flames = new(this, Pictures.CampfireFlames, -5, 95, 350, order: -1);
        _ = new Image(this, Pictures.Campfire, width: 520);
        Switch = new Image(this, Pictures.Bellows, -385, -15, 300, order: 1);
        puffs = new(this, Sprays.Cloud(Interface.SteamPuff) with { Width = (40, 90), Direction = 0, Spread = 30, Area = new(5, 5) }, -235, -15, order: 2);
    }

    /// <summary>Stone doesn't rock: the fire leaps up.</summary>
    internal override void Tease() => flames.Punch(0.35f, 0.5f);

    /// <summary>Whoever can't stop makes it leap up.</summary>
    public void Blow()
    {
        Play(Effects.DeepBreath, speed: 1.4f);
        puffs.Burst(5);
        Switch.Squash(0.4f, 0.3f);
        Tease();
    }

    protected override async Task Show(bool isOn)
    {
        const float press = 0.3f;
        for (var i = 1; i <= 2; i++)
        {
            Play(Effects.DeepBreath, speed: 1.4f);
            puffs.Burst(5);
            flames.Heat = isOn ? 0.5f * i : 0.25f;
            await Switch.ScaleTo(new Vector2(1.06f, 0.5f), press / 2);
            await Switch.ScaleTo(1, press);
        }
    }
}
