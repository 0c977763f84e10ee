namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Into the oven, and golden onto its plate.</summary>
sealed class Baking : Panel
{
    readonly Pie Pie;
    readonly Oven Oven;

    public Baking(ApplePieGame game) : base(game)
    {
        Pie = game.Pie;
        Oven = new(this, 430, -60);
        ComeLater(Oven);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560, guest: -130);
        Pie.PutOn(this, -430, -280);
        Pie.Scale = Vector2.One;
        Pie.Food.Looks = [Pie.Look(Pictures.Baked, Pie.Colour)];
        await Oven.Enter();
        await Oven.Bakes(Pie, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn, Pie.Food);
        Alongside(Oven.Leave());
        await Fetch(300, -300);
        await Pie.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await Pie.JumpOnto(Dish, 0, 95);
        await Dish.MoveTo(0, -300);
        await Next(Dish, withCamera: true);
    }
}
