namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>A frying pan on wheels, with friends in it as its pancakes: they are tossed by a tap, or by a finger that jerks it up.</summary>
sealed class FryingCar : Thing
{
    const float Low = -345, Aside = 270, Above = 325, Size = 1.1f;
    const float Brisk = 600, Weight = 2700;          // how fast the pan has to come up, and how fast they come down
    static readonly Picture[] crowns = [.. new[] { Pantry.Butter, Sweets.Strawberry }        // nobody eats these
        .Select(static look => new Collage($"crown of {look.Name}", look.Size, (look, 0, 0, look.Size.X)))];
    readonly Handle handle;
    readonly Thing pan;
    readonly List<Pancake> pancakes = [];
    Spring height = new(900);

    public FryingCar(PancakeShopGame game, Thing car) : base(car)
    {
        handle = new(game);
        height.Aim = Low;
        pan = new Image(this, Pictures.Pan, 178, height.Value, 1480, order: 3);
    }

    public async Task Take(Character[] friends)
    {
        Play(Effects.Whistle, speed: 0.7f);
        await After(0.35f);                          // it is there already when they jump
        Play(Effects.DropPlate);
        await InARow(friends.Index(), 0.15f, async friend =>
        {
            var pancake = new Pancake(this, (2 * friend.Index - 1) * Aside);
            await friend.Item.GetOn(pancake, Vector2.Zero, Size, order: 0);
            var crown = crowns[friend.Index];
            Alongside(new Image(friend.Item, crown, 0, 235, crown.WidthIn(120), order: 6) { IsVisible = false, LetsPressesThrough = true }.PopUp());
            pancakes.Add(pancake);
        });
        WhenTouched = Jerk;
        Jerk();
    }

    void Jerk()
    {
        height.Speed += 1500;
        Toss();
    }

    void Toss()
    {
        foreach (var (i, pancake) in pancakes.Index()) pancake.Toss(1230 - 130 * i, turns: 1 - 2 * i);
    }

    protected override void Advance(float seconds)
    {
        const float lowest = -40, highest = 190;
        height.Aim = Low + Math.Clamp(handle.Pull()?.Y ?? 0, lowest, highest);
        height.Pull(260, 25, seconds);
        pan.Position = pan.Position with { Y = height.Value };
        if (height.Speed > Brisk) Toss();
        foreach (var pancake in pancakes) pancake.Fall(height.Value + Above, seconds);
    }

    /// <summary>Turns over in the air, and is quite flat for a moment when it lands.</summary>
    sealed class Pancake(Thing car, float x) : Thing(car, x, Low + Above, order: 2)
    {
        float speed, flown, whole;
        int turns;
        bool flies;

        public void Toss(float speed, int turns)
        {
            if (flies) return;
            (this.speed, this.turns, flies) = (speed, turns, true);
            (flown, whole) = (0, 2 * speed / Weight);
            Play(Effects.Whee, speed: 1.1f + 0.2f * turns);
        }

        public void Fall(float bottom, float seconds)
        {
            speed -= Weight * seconds;
            flown += seconds;
            var height = flies ? Position.Y + speed * seconds : bottom;
            if (flies && height <= bottom && speed < 0)
            {
                flies = false;
                Play(Effects.ButterPlop);
                Squash(0.4f, 0.5f);
            }
            Position = Position with { Y = MathF.Max(bottom, height) };
            Turn = flies ? 360 * turns * MathF.Min(1, flown / whole) : 0;
        }
    }
}
