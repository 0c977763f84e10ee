namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Three paper lanterns hang over a bowl, with flour, water and salt in them. Two sticks stir what has come down, until it goes off as well.</summary>
sealed class Kneading : Panel
{
    const int Rockets = 6;
    static readonly MixingTool sticks = new(Vessels.Chopsticks, 130, Loops.Stir);
    readonly Vessel Bowl;
    readonly Lantern[] Lanterns;
    readonly Mixing Mixing;
    readonly Sky Sky;
    int Fired;

    public Kneading(NoodlesGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, 0, -220, 640);
        Lanterns = [.. Filling.All.Select((filling, i) => new Lantern(this, Bowl, filling, 270 * (i - 1)))];
        Sky = new(this, from: new(0, 0));
        Mixing = new(this, sticks, Bowl, 560, -180, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Interface.Sparkle, Filling = Celebrate };
        ComeLater(Lanterns);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -660, guest: 660);
        Alongside(Game.Guest.Enter());
        await InARow(Lanterns, 0.1f, static lantern => Alongside(lantern.ComeDown()));
        await Each(Lanterns, left => OneOf(left).Pressed().Saying(left[0].Words).Quietly(left.Count < Lanterns.Length),
            lantern => lantern.Burst(Game.Guest, Lanterns.Where(other => other != lantern)));
        await Mixing.Tool.Enter();
        await Mixing.Mix(1.5f);
        Alongside(Mixing.Tool.Leave());
        Cheer(Bowl);
        await Next();
    }

    /// <summary>The further it has come, the more of it flies into the night.</summary>
    void Celebrate(float part)
    {
        for (; Fired < (int)(part * Rockets); Fired++) Alongside(Sky.Rocket(Fired));
    }
}
