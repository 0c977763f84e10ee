namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Up here there is no table. Each has a cloud, flies over to the ice cream, takes a mouthful, and is off again with full cheeks.</summary>
sealed class FlyingPast(Cone cone, Nibbling ice) : Tasting
{
    const float Beside = 385, Above = 150;

    public override bool IsOver => ice.IsOver;
    public override Vector2 Nearest(Vector2 place) => ice.Nearest(place);

    public override async Task Give(Character friend, Vector2? near)
    {
        var home = friend.Position;
        var side = MathF.Sign(home.X - cone.Place.X);
        var mouthful = ice.Nearest(near ?? friend.Place);
        var there = new Vector2(cone.Place.X + side * Beside, mouthful.Y - friend.Mouth.Y + home.Y);
        friend.Play(Effects.WhooshIn);
        friend.OpenMouth(0.6f);
        await friend.MoveAlong([home, (home + there) / 2 + new Vector2(0, Above), there], 0.45f);
        var eating = ice.Take(mouthful) is { } piece ? friend.Taste(piece) : Task.CompletedTask;      // somebody else was quicker
        await After(0.35f);
        await friend.MoveTo(home, 0.45f);
        await eating;
    }
}
