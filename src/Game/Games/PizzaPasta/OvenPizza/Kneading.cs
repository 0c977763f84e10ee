namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Mission control has switched off the gravity. The child steers the bowl, which is a rocket, and it swallows flour, oil, salt, water and something to mix with.</summary>
sealed class Kneading : Panel
{
    const float Lag = 0.15f;
    static readonly Ware capsule = new(Pictures.CapsuleBack, Pictures.CapsuleFront, Vessels.BowlFill);
    static readonly Vector2 ground = new(0, -220), highest = new(230, 130);
    readonly OvenPizzaGame game;
    readonly Vessel Bowl;
    readonly Portion[] Portions;
    readonly Mixing[] Mixers;
    readonly Weightless Weightless;
    readonly Image Flame;
    readonly Particles Exhaust;
    float mixed = -1;                                // when it was last

    public Kneading(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Bowl = new(this, capsule, ground.X, ground.Y, 560, order: 2);
        foreach (var side in (int[])[-1, 1]) _ = new Image(Bowl, Pictures.Fin, side * 225, -120, 150, order: -2) { Scale = new(side, 1) };
        Flame = new(Bowl, Interface.Flame, 0, -300, 170, order: -4) { Turn = 180, LetsPressesThrough = true };
        Exhaust = new(Bowl, OvenPizzaGame.Exhaust, 0, -330, order: -5);
        Portions = [Float(Ingredient.Flour, -380, 150), Float(Ingredient.Oil, -170, 340), Float(Ingredient.Salt, 150, 370), Float(Ingredient.LittleWater, 370, 160)];
        Content[] looks = [Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)];
        Mixers = [.. MixerGrid.Mixers.Select((kind, i) => new Mixing(this, kind, Bowl, 340 * (i - 1), 270, looks) { Splash = Pantry.MilkSplash, Filling = _ => mixed = Game.Clock.Now })];
        foreach (var mixer in Mixers) mixer.Tool.Scale = new(0.62f);
        Weightless = new(Bowl, [.. Portions, .. Mixers.Select(static mixer => mixer.Tool)]);
        Wait([Bowl, .. Portions]);
    }

    Portion Float(Ingredient kind, float x, float y) => new(this, kind, Bowl, x, y, 0.8f * kind.Width, order: 3);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(ComeIn());
        await Enter([Bowl, .. Portions]);
        await Weightless.Catches(Portions, static portion => portion.Kind.Name, Swallow);
        var mixing = await Choose();
        await mixing.Mix(4);
        Alongside(mixing.Tool.Leave());
        Cheer(Bowl);
        await Next();
    }

    async Task ComeIn()
    {
        await Game.Guest.Enter();
        await Game.Guest.SlideTo(x: 690);
    }

    /// <summary>In it goes, whole, and out comes what is left of the packet.</summary>
    async Task Swallow(Portion portion)
    {
        portion.NameAloud();
        if (portion.Visitors.Count == 0) Alongside(Bowl.MoveTo(Vector2.Clamp(portion.Position, -highest, highest), 0.35f));     // touched itself, it called the bowl
        Alongside(game.Count(Portions.Count(static other => other.Parent is Panel), x: 600));
        portion.PutOn(Bowl.Inside);
        portion.Order = 900;
        Alongside(portion.ScaleTo(0.4f, 0.3f));
        await portion.JumpTo(Bowl.Middle, 190, 0.35f);
        portion.IsVisible = false;
        Game.Play(Effects.Gulp);
        Alongside(Bowl.Squash());
        Alongside(portion.Placed.Rise(0.5f));
        Alongside(SpitOut(portion));
    }

    async Task SpitOut(Portion portion)
    {
        await After(0.4f);
        Game.Play(Effects.Pop);
        portion.Picture = portion.Kind.Emptied ?? portion.Picture;
        portion.IsVisible = true;
        Alongside(portion.TurnTo(900, 1.1f));
        await portion.MoveTo(portion.Position + new Vector2(700 * (Game.Loop.Random.NextSingle() - 0.5f), 1100), 1.1f, ease: Ease.Linear);
        portion.IsVisible = false;
    }

    async Task<Mixing> Choose()
    {
        Item[] tools = [.. Mixers.Select(static mixer => mixer.Tool)];
        await Enter(tools);
        var tool = await Any(Bowl.DroppedOn(OneOf(tools)), OneOf(tools).Pressed()).Saying(Voices.ChooseOne);
        foreach (var other in tools) if (other != tool) Alongside(other.Leave());
        var chosen = Array.IndexOf(tools, tool);
        Game.Stored.Set(MixerGrid.Key, chosen);
        return Mixers[chosen];
    }

    // As long as it is mixed it flies after the finger, and what nobody holds lands.
    protected override void Advance(float seconds)
    {
        var isMixing = Game.Clock.Now - mixed < Lag;
        if (isMixing) Fly(Vector2.Clamp(ToLocal(Game.Loop.Pointer.Place), new(-highest.X, -40), highest), 4 * seconds);
        else if (!Game.Loop.Pointer.IsDown) Fly(ground, 6 * seconds);
        var flies = Bowl.Position.Y > ground.Y + 25;
        if (flies && !Exhaust.Flows) Game.Play(Effects.WhooshOut);
        Flame.IsVisible = Exhaust.Flows = flies;
        if (isMixing || !flies) Bowl.IsOnTop = isMixing;
    }

    void Fly(Vector2 to, float way) => Bowl.Position = Vector2.Lerp(Bowl.Position, to, 1 - MathF.Exp(-way));
}
