namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Three paper lanterns hang over a bowl, with flour, water and salt in them. Two sticks stir what has come down, until it goes off as well.</summary>
sealed class Kneading(NoodlesGame game) : Panel<NoodlesGame>(game)
{
    const int Rockets = 6;
    static readonly MixingTool sticks = new(Vessels.Chopsticks, 130, Loops.Stir) { Rests = (new(170, 42), -76) };

    protected override async Task Steps()
    {
        var fired = 0;
        var bowl = new Vessel(this, Ware.Bowl(Palette.Honey, Pictures.DrumBowlFront), 0, -220, 640);
        Lantern[] lanterns = [.. Filling.All.Select((filling, i) => new Lantern(this, bowl, filling, 270 * (i - 1)))];
        var sky = new Sky(this, from: new(0, 0));
        var mixing = new Mixing(this, sticks, bowl, 560, -180, bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough))
            { Splash = Interface.Sparkle, Filling = Celebrate };
        ComeLater(lanterns);
        Stand(pipkin: -660, guest: 660);
        Alongside(Game.Guest.Enter());
        await InARow(lanterns, 0.1f, static lantern => Alongside(lantern.ComeDown()));
        await Each(lanterns, left => OneOf(left, goodMove: left[0]).Pressed().Saying(left[0].Words).Quietly(left.Count < lanterns.Length),
            lantern => lantern.Burst(Game.Guest, lanterns.Where(other => other != lantern)));
        await mixing.Tool.Enter();
        await mixing.Mix(2.2f);
        mixing.Tool.Leave();
        await Next(bowl);

        // The further it has come, the more of it flies into the night.
        void Celebrate(float part)
        {
            for (; fired < (int)(part * Rockets); fired++) Alongside(sky.Rocket(fired));
        }
    }
}
