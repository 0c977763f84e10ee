namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Up here there is no table. Each has a cloud, flies over to the ice cream, takes a mouthful, and is off again with full cheeks.</summary>
sealed class FlyingPast : Tasting
{
    const float Beside = 385, Above = 150;
    readonly Cone cone;
    readonly Nibbling ice;

    public FlyingPast(Cone cone, Character[] friends, Nibbling ice)
    {
        (this.cone, this.ice) = (cone, ice);
        foreach (var friend in friends.Where(static friend => !friend.Children.OfType<Cloud>().Any())) _ = new Cloud(friend);
    }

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

    /// <summary>Bears whoever sits on it, up and down, with both paws on its edge.</summary>
    internal sealed class Cloud : Image
    {
        readonly Character rider;
        readonly (Arm Arm, Image Paw)[] paws;

        public Cloud(Character rider) : base(rider, Pictures.Cloud, 0, -285, 500, order: 5)
        {
            this.rider = rider;
            paws = [(rider.Left, Paw(rider.Left, -100)), (rider.Right, Paw(rider.Right, 100))];

            Image Paw(Arm arm, float x) => new(this, arm.Lying, x, 80, 76, order: 1) { LetsPressesThrough = true };
        }

        protected override void Advance(float seconds)
        {
            rider.Aloft = 16 * MathF.Sin(1.8f * Scene.Clock.Now + 0.01f * rider.Rest.X);
            foreach (var (arm, paw) in paws) paw.IsVisible = arm.IsResting;
        }
    }
}
