namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>Three minutes for an egg, or as good as that.</summary>
sealed class Boiling : Panel<EasterEggGame>
{
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Item Plate;
    readonly Food Egg;

    public Boiling(EasterEggGame game) : base(game)
    {
        IsFollowedByBreak = false;
        Stove = new(this, -330, -250);
        Pot = new(Stove) { IsHot = true };
        Pot.Holds(Palette.Sky).Stand();
        Plate = new(this, Vessels.PlateGreen, 480, -330, 560);
        Egg = new(Plate, Pantry.EggWhite, 0, 110, 190);
        ComeLater(Stove, Plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 260);
        Alongside(Game.Hide(620));
        await Stove.Enter();
        await Stove.TurnedOn();
        await Plate.Enter();
        await Pot.Takes(Egg, Voices.Egg);
        Alongside(Egg.Wobble(14, Machine.Seconds));
        await Pot.Cook();
        Stove.StaysInReach();
        await Egg.DroppedOn(Plate).Saying(Voices.TakeItOut);
        await Egg.JumpOnto(Plate, 0, 110);
        await Next(Plate);
    }

}
