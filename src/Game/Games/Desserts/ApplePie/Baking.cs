namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Into a gingerbread house, where it is warm, and golden onto its plate.</summary>
sealed class Baking(ApplePieGame game) : Panel<ApplePieGame>(game)
{
    static readonly Masonry gingerbread = new(Pictures.GingerHouse, Appliances.OvenGlow, Pictures.GingerHouseDoorClosed, Pictures.GingerHouseDoorOpen) { Floor = -200 };

    protected override async Task Steps()
    {
        var pie = Game.Pie;
        var oven = new Oven(this, 430, -60, gingerbread) { Meanwhile = Game.Wages.Bake };
        ComeLater(oven);
        Stand(pipkin: -560, guest: -130);
        pie.PutOn(this, -430, -280);
        pie.Scale = Vector2.One;
        pie.Food.Looks = [Pie.Look(Pictures.Baked, pie.Colour)];
        await oven.Enter();
        await oven.Bakes(pie, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn, pie.Food);
        oven.Leave();
        await Fetch(300, -300);
        await pie.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await pie.JumpOnto(Dish, 0, 70);
        await Dish.MoveTo(0, -300);
        await Next(Dish, withCamera: true);
    }

    protected internal override void TidyUp() => Game.Wages.Clear();
}
