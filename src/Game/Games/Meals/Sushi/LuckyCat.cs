namespace Pipkin.Games.Meals.Sushi;

/// <summary>A golden cat that waves, as in every good sushi bar. Nobody sees it move, and yet it is nearer each time to what lies on the panda's ear.</summary>
sealed class LuckyCat : Item
{
    const float Wide = 150, Foot = -75, Near = -125;
    readonly SushiGame game;
    readonly Image paw;
    int leant;

    public LuckyCat(Panel panel, SushiGame game) : base(panel, Pictures.LuckyCat, -30, Foot + Wide * 0.7f, Wide, order: 1)
    {
        (this.game, IsLoose) = (game, false);
        paw = new(this, Pictures.LuckyCatPaw, 62, -12, 40, order: 1) { LetsPressesThrough = true };
    }

    /// <summary>The child pays, and it leans over. The third time it snaps.</summary>
    public async Task Lean()
    {
        game.Play(Effects.Squeak);
        TurnTo(7 * ++leant, 0.3f);
        MoveTo(float.Lerp(-30, Near, leant / 3f), Position.Y, 0.3f);
        if (leant < 3) return;
        await After(0.3f);
        var prey = game.PandaRoll.Toppings[1];
        prey.IsVisible = false;
        game.Play(Effects.BiteCrunchy);
        game.Guest.OpenMouth(1);
        TurnTo(0, 0.3f);
        for (var chew = 0; chew < 5; chew++)
        {
            await Squash(0.07f, 0.22f);
            game.Play(Effects.Chew);
        }
    }

    public async Task RollIn()
    {
        const float from = -1050, to = 790, radius = 75, seconds = 1.4f;
        var roll = new Image(game, Pictures.CatRoll, from, Tabletop.Back + radius, 2 * radius, Layers.Friends + 1);
        roll.TurnTo(-360 * 4, seconds);
        await roll.SlideTo(to, seconds);
        roll.Remove();
        PutOn(game, to, Foot + Wide * 0.7f);
        Order = Layers.Friends + 1;
        game.Play(Effects.Boing);
        MoveTo(870, 285, 0.6f);                      // above both belts
        await Squash(0.2f);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        paw.Turn = -12 + 16 * MathF.Sin(4 * Scene.Clock.Now);
    }
}
