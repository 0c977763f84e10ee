namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Mission control has switched off the gravity: flour, oil, salt and water float about, and as long as the mixer runs, the bowl flies.</summary>
sealed class Kneading : Panel
{
    const float Height = 190, Lag = 0.15f;
    static readonly Ware capsule = new(Pictures.CapsuleBack, Pictures.CapsuleFront, Vessels.BowlFill);
    readonly OvenPizzaGame game;
    readonly Vessel Bowl;
    readonly Portion[] Portions;
    readonly Particles Exhaust;
    readonly Vector2 ground;
    float? mixed;                                    // when it was last

    public Kneading(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, capsule, 0, -220, 560, order: 2);
        ground = Bowl.Position;
        foreach (var side in (int[])[-1, 1]) _ = new Image(Bowl, Pictures.Fin, side * 225, -120, 150, order: -2) { Scale = new(side, 1) };
        Exhaust = new(Bowl, OvenPizzaGame.Exhaust, 0, -210, order: -3);
        Portions = [Float(Ingredient.Flour, -360, 240), Float(Ingredient.Oil, -130, 330), Float(Ingredient.Salt, 110, 290), Float(Ingredient.LittleWater, 350, 250)];
        Wait([Bowl, .. Portions]);
    }

    Portion Float(Ingredient kind, float x, float y) => new(this, kind, Bowl, x, y, 0.8f * kind.Width, order: 3);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(ComeIn());
        await Bowl.Enter();
        await Enter(Portions);
        await game.TakeAboard(Portions);
        await new MixerGrid(this, Game, forgets: false) { Filling = _ => mixed = Game.Clock.Now }
            .Mix(Bowl, Pantry.MilkSplash, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough));
        Cheer(Bowl);
        await Next();
    }

    async Task ComeIn()
    {
        await Game.Guest.Enter();
        await Game.Guest.SlideTo(x: 690);
    }

    protected override void Advance(float seconds)
    {
        if (mixed is null) return;
        var flies = Game.Clock.Now - mixed < Lag;
        if (flies && !Exhaust.Flows) Game.Play(Effects.WhooshOut);
        Bowl.IsOnTop = Exhaust.Flows = flies;
        Bowl.Position = Vector2.Lerp(Bowl.Position, ground + new Vector2(0, flies ? Height : 0), 1 - MathF.Exp(-(flies ? 2 : 6) * seconds));
    }
}
