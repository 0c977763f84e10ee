namespace Pipkin;

/// <summary>Pipkin watches while his bowl fills with what hops into it.</summary>
sealed class Stirring : Thing
{
    const float Between = 0.45f, Rim = 150;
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
    readonly Particles splashes;

    /// <param name="y">Of what Pipkin and his bowl stand on.</param>
    public Stirring(Thing parent, float x, float y) : base(parent, x, y)
    {
        pipkin = new(this, Faces.Pipkin, -260, 290, 420);
        bowl = new(this, Ware.BowlYellow, 230, 215, 540);
        batter = bowl.Holds(Vessels.BowlFillBatterPink);
        spoon = new(bowl.Inside, Vessels.WoodenSpoon, 0, 0, 190, order: 2);
        splashes = new(bowl, drops, y: Rim, order: 3);
    }

    public async Task Fill(float seconds)
    {
        Alongside(batter.Rise(seconds));
        for (var i = Random.Shared.Next(ingredients.Length); ; i++)
        {
            Alongside(Hop(ingredients[i % ingredients.Length]));
            if (i % 4 == 0) pipkin.Cheer();
            await After(Between);
        }
    }

    async Task Hop(Picture picture)
    {
        var width = 180 * MathF.Min(1, picture.Size.X / picture.Size.Y);
        var item = new Image(bowl, picture, 900, -60, width, order: 2);
        Alongside(item.TurnTo(720, 1));
        await item.JumpTo(new(60, 260), 330, 1);
        item.PutOn(bowl.Inside);
        await item.MoveTo(20, -60, 0.2f, ease: Ease.In);
        item.Remove();
        splashes.Burst(10);
        Scene.Speaker.Play(Effects.Splash, 0.4f);
        await bowl.Squash(0.04f);
    }

    protected override void Advance(float seconds)
    {
        var angle = Scene.Clock.Now * 5;
        spoon.Position = new(-60 + 80 * MathF.Cos(angle), 75 + 22 * MathF.Sin(angle));
        spoon.Turn = 12 - 8 * MathF.Cos(angle);
    }
}
