namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>
/// Weather at last! Seen from above, the table is a snowfield. The child wrings four clouds over it: it snows flour, rains water, drips oil and hails salt. A
/// snowball rolls through all that, grows, and is the dough.
/// </summary>
sealed class Kneading : Panel<CheesePizzaGame>
{
    const float Small = 170, Larger = 2.4f, Rolled = 1500;
    static readonly Picture flakes = new Collage("flakes", new(700, 320), (Pictures.Snowball, -290, 90, 40), (Pictures.Snowball, 300, 60, 50), (Pictures.Snowball, 210, -110, 36));
    static readonly Ware ground = new(flakes, flakes, Pantry.WaterPuddle) { Surface = (0, 0, 0.8f) };
    readonly Item field, ball;
    readonly Image dough;
    readonly Vessel fallen;
    readonly Cloud[] clouds;
    readonly Air above;
    readonly Image sledge;

    public Kneading(CheesePizzaGame game) : base(game)
    {
        field = new(this, Pictures.SnowBed, 0, -150, 1250, order: 0) { Scale = new(1, 1.15f), IsLoose = false };
        fallen = new(this, ground, 0, -145, 920) { HasShadow = false };
        above = new(this);
        clouds =
        [
            new(this, Ingredient.Flour, fallen, Palette.White, Pictures.Flake.Recoloured(Palette.Butter, Palette.White), -560, 130),
            new(this, Ingredient.Oil, fallen, Palette.Butter, Interface.OilDrop, 600, 100),
            new(this, Ingredient.Salt, fallen, Palette.Steel, Pictures.Hail, 690, -240),
            new(this, Ingredient.LittleWater, fallen, Palette.Sky, Interface.WaterDrop, -700, -220),
        ];
        ball = new(this, Pictures.Snowball, -600, -330, Small, order: 3);
        dough = new(ball, Mains.DoughBall, width: 1.8f * Small) { Opacity = 0, LetsPressesThrough = true };
        Game.Guest.Right.IsClosed = true;
        sledge = new(Game.Guest.Right.Paw, Pictures.Sledge, 0, 45, 250, order: -1);
        ComeLater([ball, .. clouds]);
    }

    protected internal override View View => View.Over;

    protected override async Task Steps()
    {
        var rabbit = Game.Guest;
        Stand(pipkin: -480, guest: 480);
        Alongside(rabbit.Enter());
        await Enter(clouds);
        Alongside(rabbit.Right.Raise(140, -70));
        rabbit.Cheer(2);
        await Task.WhenAll(clouds.Select((cloud, i) => Empty(cloud, isKnown: i > 0)));
        foreach (var cloud in clouds) cloud.ScaleTo(0, 0.3f);
        await ball.RollIn();
        await Roll();
        Alongside(rabbit.Right.DrawBack());
        sledge.FadeTo(0, 0.3f);
        await ball.MoveTo(0, -110, 0.4f);
        Alongside(ball.CircledByStar(from: 330, to: 250, high: 200));
        await Next(ball);
    }

    /// <summary>What is left of it goes up, and is gone with the wind.</summary>
    async Task Empty(Cloud cloud, bool isKnown)
    {
        await cloud.IsWrungOver(above, isKnown);
        Game.Guest.ShakeHead();
        cloud.ScaleTo(0.5f, 0.5f);
        await cloud.MoveTo(160 * (Array.IndexOf(clouds, cloud) - 1.5f), 440, 0.5f);
    }

    /// <summary>Wherever a finger rubs over the snow, it goes, and takes up what lies there.</summary>
    async Task Roll()
    {
        var (noise, last) = (new Noise(ball, Loops.Roll), ball.Position.X);
        await OneOf<Thing>([ball, field]).RubbedOn(field, Rolled, part =>
        {
            if (Game.Loop.Pointer.Held == field) ball.MoveToPlace(Game.Loop.Pointer.Place, 0.1f);
            (ball.Scale, dough.Opacity, dough.Turn) = (new(1 + (Larger - 1) * part), part * part, dough.Turn - 0.4f * (ball.Position.X - last));
            (last, fallen.Scale) = (ball.Position.X, new(1 - part));
        }, isRolled => noise.IsOn = isRolled).Saying(Voices.MixIt);
        fallen.IsVisible = false;
        Cheer(ball);
    }

    protected internal override void TidyUp() => sledge.Remove();

    /// <summary>All that is above the snow.</summary>
    sealed class Air(Panel panel) : Thing(panel, 0, -20, order: -2)
    {
        protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < 420 + margin && MathF.Abs(local.Y) < 230 + margin;
    }
}
