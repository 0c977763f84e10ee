namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Into a gingerbread house, whose fire burns once somebody has blown into the chimney, and golden onto its plate.</summary>
sealed class Baking(ApplePieGame game) : Panel<ApplePieGame>(game)
{
    static readonly Masonry gingerbread = new(Pictures.GingerHouse, Appliances.OvenGlow, Pictures.GingerHouseDoorClosed, Pictures.GingerHouseDoorOpen) { Floor = -200 };

    protected override async Task Steps()
    {
        var pie = Game.Pie;
        var chimney = new Around(this, 415, new(90, 100), order: 5) { Position = new(612, 425) };
        var smoke = new Particles(chimney, Sprays.Steam, 0, 60);
        var worm = new Worm(chimney, 0, -35);        // is it warm already?
        var oven = new Oven(this, 430, -60, gingerbread)
        {
            Meanwhile = worm.LookOut, Switch = { IsVisible = false }, Starts = _ => chimney.HeldFor(0.25f, doing: Blow).ShownAtOnce(),
        };
        ComeLater(oven);
        Stand(pipkin: -560, guest: -130);
        pie.PutOn(this, -430, -280);
        pie.Scale = Vector2.One;
        pie.Tin.Depth = 1;
        pie.Food.Looks = [Pie.Look(Pictures.Baked, pie.Colour)];
        await oven.Enter();
        await oven.Bakes(pie, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn, pie.Food);
        oven.Leave();
        await Fetch(300, -300);
        await pie.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await pie.JumpOnto(Dish, 0, 70);
        await Dish.MoveTo(0, -300);
        await Next(Dish, withCamera: true);

        void Blow(bool isHeld)
        {
            smoke.Flows = isHeld;
            if (!isHeld) return;
            smoke.Burst(5);
            Play(Effects.WhooshOut);
        }
    }
}
