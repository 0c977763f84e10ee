namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Cold and milky, with cream on top. It takes the long way into its glass: through the frog's spectacles.</summary>
public sealed class IcyJuiceGame : Game
{
    public IcyJuiceGame(App app) : base(app, Backgrounds.MarketStall, Faces.Frog)
    {
        Treat = Glass = new(this, Ware.Glass, 0, 0, 205) { IsVisible = false };
        Spectacles = new(Guest);
    }

    internal Vessel Glass { get; }
    internal Spectacles Spectacles { get; }
    internal Fruit Fruit { get; set; } = Fruit.All[0];
    internal Content? Drink { get; set; }
    protected override Panel[] Panels => [new Choosing(this), new Juicing(this), new Topping(this)];

    /// <summary>He drinks as he pours.</summary>
    protected override async Task Finale()
    {
        await Spectacles.Reach(Glass.ToScene(0, 0), Guest.Mouth, arrival: new(210, -60));
        Alongside(Drink!.Rise(4, to: 0.75f));
        await Spectacles.Run(Fruit.Colour);
        Guest.OpenMouth(2);
        Play(Effects.Slurp);
        await Spectacles.RunDry();
        Play(Effects.Burp);
        Guest.Cheer(2);
        await After(0.8f);
    }
}
