namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Three scoops of vanilla, one on top of the other. The tower leans, and everybody leans with it.</summary>
public sealed class IceCreamGame : Game
{
    public IceCreamGame(App app) : base(app, Backgrounds.MountainDairy, Faces.Rabbit)
    {
        Treat = Tower = new(this, Pipkin, Guest);
        _ = new Paws(Guest, Tower);
    }

    internal Tower Tower { get; }
    public override string Title => "Icecream";
    protected override Panel[] Panels
    {
        get
        {
            var stirring = new Stirring(this);
            return [stirring, new Freezing(this, stirring.Bowl), new Topping(this)];
        }
    }
}
