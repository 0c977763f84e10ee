namespace Pipkin;

/// <summary>Pipkin watches while his bowl fills with what hops into it. A child can throw in more, and stir.</summary>
sealed class Stirring : Thing
{
    const float Between = 0.45f, Rim = 150, Slowly = 5, Quickly = 22;
    static readonly Picture[] ingredients =
        [Pantry.Egg, Sweets.Strawberry, Pantry.MilkBottle, Pantry.Butter, Sweets.Banana, Pantry.FlourBag, Sweets.Lemon, Pantry.ChocolateBar, Sweets.Blueberry, Pantry.HoneyJar];
    static readonly Spray drops = new(Interface.JuiceDrop.Recoloured(Palette.Berry, Palette.Pink))
    {
        Width = (34, 20), Life = (0.4f, 0.7f), Speed = (300, 620), Spread = 110, Gravity = 1700, Area = new(90, 10),
    };

    readonly Character pipkin;
    readonly Vessel bowl;
    readonly Content batter;
    readonly Image spoon;
    readonly ShowingHand hand;
    readonly Particles splashes;
    int next = Random.Shared.Next(ingredients.Length);
    float angle, speed = Slowly;

    /// <param name="y">Of what Pipkin and his bowl stand on.</param>
    public Stirring(Thing parent, float x, float y) : base(parent, x, y)
    {
        pipkin = new(this, Faces.Pipkin, -260, 290, 420);
        bowl = new(this, Ware.BowlYellow, 230, 215, 540);
        batter = bowl.Fill(Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Pink));
        spoon = new(bowl.Inside, Vessels.WoodenSpoon, 0, 0, 190, order: 2);
        splashes = new(bowl, drops, y: Rim, order: 3);
        hand = new(this, order: 2) { Opacity = 0, Turn = 50 };
    }

    /// <summary>How full the bowl is.</summary>
    public float Part { set => batter.StandAt(value); }

    public async Task Fill()
    {
        Alongside(Invite());
        for (var i = 0; ; i++)
        {
            Alongside(Hop(new(900, -60), seconds: 1));
            if (i % 4 == 0) pipkin.Cheer();
            await After(Between);
        }
    }

    /// <summary>What the child throws in flies from its finger.</summary>
    public async Task Help(Vector2 finger)
    {
        (speed, hand.IsVisible) = (Quickly, false);
        pipkin.Cheer();
        await Hop(bowl.ToLocal(finger), seconds: 0.45f);
    }

    async Task Invite()
    {
        await After(1);
        await hand.FadeTo(1, 0.3f);
    }

    async Task Hop(Vector2 from, float seconds)
    {
        var picture = ingredients[next++ % ingredients.Length];
        var width = picture.WidthIn(180);
        var item = new Image(bowl, picture, from.X, from.Y, width, order: 2);
        await item.JumpTo(new(60, 260), 330 * seconds, seconds, turn: 720);
        item.PutOn(bowl.Inside);
        await item.MoveTo(20, -60, 0.2f, ease: Ease.In).AndGone();
        splashes.Burst(10);
        Play(Effects.Splash, 0.4f);
        await bowl.Squash(0.04f);
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Slowly, Ease.Follow(1.5f * seconds));
        angle += speed * seconds;
        spoon.Position = new(-60 + 80 * MathF.Cos(angle), 75 + 22 * MathF.Sin(angle));
        spoon.Turn = 12 - 8 * MathF.Cos(angle);
        hand.Position = ToLocal(spoon.ToScene(0, spoon.Extent.Y - 30));
    }
}
