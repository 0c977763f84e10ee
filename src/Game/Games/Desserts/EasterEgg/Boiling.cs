namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>Three minutes for an egg, or as good as that.</summary>
sealed class Boiling : Panel<EasterEggGame>
{
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Item Plate;
    readonly Food Egg;
    readonly Particles Fountain;
    int leaps;

    public Boiling(EasterEggGame game) : base(game)
    {
        IsFollowedByBreak = false;
        Stove = new(this, -330, -250);
        Pot = new(Stove) { IsHot = true, Pushed = ShootUp };
        Fountain = new(Pot, Sprays.Spatter(Interface.WaterDrop) with { Speed = (500, 900), Spread = 30, Opacity = 1 }, Pot.Middle.X, Pot.Middle.Y, order: 3);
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
        Egg.Wobble(14, Machine.Seconds);
        await Pot.Cook();
        Stove.StaysInReach();
        await Egg.DroppedOn(Plate).Saying(Voices.TakeItOut);
        await Egg.JumpOnto(Plate, 0, 110);
        await Next(Plate);
    }

    /// <summary>Bubbles tickle! The egg rides up on a little fountain, higher each time, and behind the blanket somebody giggles along.</summary>
    async Task ShootUp()
    {
        if (Egg.Parent != Pot.Inside || Egg.IsJumping) return;
        var height = 170 + 70 * Math.Min(leaps++, 3);
        Game.Play(Effects.Giggle);
        Fountain.Burst(10 + 4 * leaps);
        Game.Guest.Wobble(14, 0.9f);
        await Egg.JumpTo(Egg.Position, height, 0.7f, turn: 360 * (leaps % 2 == 0 ? 1 : -1)).Yields();
        Game.Play(Effects.Splash);
        Fountain.Burst(8);
    }
}
