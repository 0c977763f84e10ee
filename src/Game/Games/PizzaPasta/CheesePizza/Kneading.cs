namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Weather at last! The child wrings four clouds over the bowl: it snows flour, rains water, drips oil and hails salt. The whirlwind after that mixes it.</summary>
sealed class Kneading : Panel<CheesePizzaGame>
{
    static readonly MixingTool whirlwind = new(Pictures.Whirlwind, 260, Loops.Whisk, Pictures.WhirlwindTurned) { Lies = 0 };
    readonly Vessel bowl;
    readonly Cloud[] clouds;
    readonly Air above;
    readonly Mixing mixing;
    readonly Image sledge;

    public Kneading(CheesePizzaGame game) : base(game)
    {
        bowl = new(this, Ware.Bowl(Palette.White, Pictures.SnowyTubFront), 0, -270, 500, order: 2);
        above = new(this);
        clouds =
        [
            new(this, Ingredient.Flour, bowl, Palette.White, Pictures.Flake.Recoloured(Palette.Butter, Palette.White), -390, 340),
            new(this, Ingredient.Oil, bowl, Palette.Butter, Interface.OilDrop, 370, 130),
            new(this, Ingredient.Salt, bowl, Palette.Steel, Pictures.Hail, 400, 350),
            new(this, Ingredient.LittleWater, bowl, Palette.Sky, Interface.WaterDrop, -370, 120),
        ];
        mixing = new(this, whirlwind, bowl, 0, 250, bowl.Fill(Vessels.BowlFillDoughLumps), bowl.Fill(Vessels.BowlFillDough)) { Splash = Pantry.MilkSplash };
        Game.Guest.Right.IsClosed = true;
        sledge = new(Game.Guest.Right.Paw, Pictures.Sledge, 0, 45, 250, order: -1);
        ComeLater([bowl, .. clouds]);
    }

    protected override async Task Steps()
    {
        var rabbit = Game.Guest;
        Stand(pipkin: -745, guest: 660);             // clouds need room
        Alongside(rabbit.Enter());
        Alongside(bowl.SlideIn());
        await Enter(clouds);
        Alongside(rabbit.Right.Raise(140, -70));
        rabbit.Cheer(2);
        await Task.WhenAll(clouds.Select((cloud, i) => Empty(cloud, isKnown: i > 0)));
        foreach (var cloud in clouds)
        {
            cloud.MoveTo(mixing.Tool.Position, 0.3f);
            cloud.ScaleTo(0, 0.3f);
        }
        await mixing.Tool.PopUp();
        await mixing.Mix(4);
        mixing.Tool.ScaleTo(0, 0.3f);
        Alongside(rabbit.Right.DrawBack());
        sledge.FadeTo(0, 0.3f);
        Cheer(bowl);
        Alongside(bowl.CircledByStar(from: 330, to: 250, high: 200));
        await Next();
    }

    /// <summary>What is left of it goes up, and will be wind.</summary>
    async Task Empty(Cloud cloud, bool isKnown)
    {
        await cloud.IsWrungOver(above, isKnown);
        Game.Guest.ShakeHead();
        cloud.ScaleTo(0.5f, 0.5f);
        await cloud.MoveTo(60 * (Array.IndexOf(clouds, cloud) - 1.5f), 440, 0.5f);
    }

    protected internal override void TidyUp()
    {
        sledge.Remove();
        Stand(guest: 480);
    }

    /// <summary>All that is above the bowl.</summary>
    sealed class Air(Panel panel) : Thing(panel, 0, 130, order: -2)
    {
        protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < 130 + margin;
    }
}
