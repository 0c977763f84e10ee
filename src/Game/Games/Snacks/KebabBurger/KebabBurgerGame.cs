namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A burger with five kebabs in it, and a fox who is suddenly missing.</summary>
public sealed class KebabBurgerGame : Game
{
    public KebabBurgerGame(App app) : base(app, Backgrounds.FairAtDusk, Faces.Fox, Vessels.PlateBlue, 860)
    {
        Hideout = new(this);
        Kebabs = KebabTable.Lay(Dish);
        Treat = Burger = new(this);
    }

    internal Hideout Hideout { get; }
    /// <summary>As they lie on their plate.</summary>
    internal Food[] Kebabs { get; }
    internal Burger Burger { get; }

    protected override bool HasBreaks => false;
    protected override Panel[] LayTables() =>
        [new Grinding(this), new Spicing(this), new Spooning(this), new Rolling(this), new KebabTable(this, Kebabs), new Building(this), new Eating(this)];

    /// <summary>The fox has found it somewhere down there, and puts it up from under the counter.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.JumpOut(new(thing.Place.X, Tabletop.Back), height: 60);
        Play(Effects.DropSoft);
        if (thing.Name == Pantry.OilBottleOpen.Name) Alongside(Pipkin.Says(Mains.KebabRollFried, Voices.FryIt));
    }

    /// <summary>Something clatters where he looks for the next one.</summary>
    protected override void Taken(Thing thing) => Play(Effects.DropPlate);

    /// <summary>There is another burger, and he looks out from behind it: this one, too?</summary>
    protected override async Task Finale()
    {
        Guest.PutOn(Burger);
        Guest.Order = 0;
        Play(Effects.Burp);
        Guest.Cheer(3);
        await Guest.MoveTo(70, Burger.Stack.High + 30, 0.5f, ease: Ease.Back);
    }
}
