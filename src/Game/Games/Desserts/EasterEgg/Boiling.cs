namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>Three minutes for an egg, or as good as that.</summary>
sealed class Boiling : Panel<EasterEggGame>
{
    readonly Stove stove;
    readonly Pot pot;
    readonly Item plate;
    readonly Food egg;
    readonly Particles fountain;
    int leaps;

    public Boiling(EasterEggGame game) : base(game)
    {
        IsFollowedByBreak = false;
        stove = new(this, -330, -250);
        pot = new(stove) { IsHot = true, Pushed = ShootUp };
        fountain = new(pot, Sprays.Spatter(Interface.WaterDrop) with { Speed = (500, 900), Spread = 30, Opacity = 1 }, pot.Middle.X, pot.Middle.Y, order: 3);
        pot.Fill(Palette.Sky).Stand();
        plate = new(this, Vessels.PlateGreen, 480, -330, 560);
        egg = new(plate, Pantry.EggWhite, 0, 110, 190);
        ComeLater(stove, plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 260);
        Alongside(Game.Hide(620));
        await stove.Enter();
        await stove.TurnedOn();
        await plate.Enter();
        await pot.Takes(egg, Voices.Egg);
        Alongside(ShootUp());
        await pot.Cook();
        stove.StaysInReach();
        await egg.DroppedOn(plate).Saying(Voices.TakeItOut);
        await egg.JumpOnto(plate, 0, 110);
        if (stove.IsOn) Alongside(stove.TurnOff());
        await Next(plate);
    }

    /// <summary>Bubbles tickle! The egg rides up on a little fountain, higher each time, and behind the blanket two ears rise with it.</summary>
    async Task ShootUp()
    {
        if (egg.Parent != pot.Inside || egg.IsJumping) return;
        var height = 170 + 70 * Math.Min(leaps++, 3);
        Play(Effects.Giggle);
        fountain.Burst(10 + 4 * leaps);
        Game.Guest.Hop(0.6f * height, 0.7f);
        await egg.JumpTo(egg.Position, height, 0.7f, turn: 360 * (leaps % 2 == 0 ? 1 : -1)).Yields();
        Play(Effects.Splash);
        fountain.Burst(8);
    }
}
