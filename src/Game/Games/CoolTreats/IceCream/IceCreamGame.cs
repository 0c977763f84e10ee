namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Three scoops of vanilla, one on top of the other. The tower leans, and everybody leans with it.</summary>
public sealed class IceCreamGame : Game
{
    readonly Paws paws;

    public IceCreamGame(App app) : base(app, Backgrounds.MountainDairy, Faces.Rabbit)
    {
        Treat = Tower = new(this, Pipkin, Guest);
        paws = new(Guest, Tower);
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

    /// <summary>At last the rabbit dares to look. Now Pipkin can't.</summary>
    protected override async Task Finale()
    {
        paws.LetGo();
        var his = new Paws(Pipkin, Tower);
        Guest.Cheer(2.5f);
        Tower.Push(1);
        await After(2.5f);
        his.LetGo();
    }
}
