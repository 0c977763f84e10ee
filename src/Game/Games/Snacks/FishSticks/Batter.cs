namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>
/// Two friends sit in the boat in which the batter is made. Flour, salt, pepper, an egg in a boot and somebody with a whisk are fished out of the harbour, and then it rocks.
/// </summary>
sealed class Batter(FishSticksGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var boat = new Vessel(this, FishSticksGame.Boat, -290, -165, 860, order: 2);
        var fishing = new Fishing(this, Game.Guest, 540);
        var flour = fishing.Hides(new Portion(fishing.Hook, Ingredient.Flour, boat, 0, 0, 220));
        var salt = fishing.Hides(new Portion(fishing.Hook, Ingredient.Salt, boat, 0, 0, 125));
        var pepper = fishing.Hides(new Portion(fishing.Hook, Ingredient.Pepper, boat, 0, 0, 125));
        var egg = fishing.Hides(new Portion(fishing.Hook, Ingredient.Egg, boat, 0, 0, order: 0), deep: 15);
        var boot = fishing.Hides(new Item(fishing.Hook, Pictures.Boot, 0, 0, 230), aside: 35, deep: 70);
        var mixing = new Mixing(this, MixingTool.Whisk, boat, 0, 0, boat.Fill(Vessels.BowlFillHalfMixed), boat.Fill(Vessels.BowlFillBatter))
        {
            Splash = Pantry.FlourPuff, Drive = Rock,
        };
        fishing.Hides(mixing.Tool);
        _ = new Image(mixing.Tool, Pictures.Octopus, 0, 150, 210) { LetsPressesThrough = true };
        ComeLater(boat);
        foreach (var (friend, x) in new[] { (Game.Pipkin, -205f), (Game.Guest, 205) }) friend.Sit(boat, new(x, 226), 0.72f, order: 0);
        await boat.Enter();
        foreach (var portion in (Portion[])[flour, salt, egg, pepper])
        {
            await fishing.Bites(boat, portion.Kind.Name, portion == egg ? [egg, boot] : [portion]);
            if (portion == egg) boot.Leave();
            Alongside(portion.Give());
        }
        await fishing.Bites(boat, Voices.MixIt, mixing.Tool);
        await mixing.Mix();
        Alongside(fishing.TakesBack(mixing.Tool));
        await Next(boat);

        // In a boat it is enough to make waves.
        async Task Rock(Action<float> mix) => await boat.RubbedOn(boat, 1400, part =>
        {
            boat.Turn = 14 * part * MathF.Sin(10 * MathF.PI * part);
            Game.Guest.OpenMouth(0.3f);              // soon she will be seasick
            mix(part);
        }).Saying(Voices.MixIt).ShownAtOnce();
    }

    protected internal override void TidyUp()
    {
        Game.Pipkin.ComeBack(Game, -640);
        Game.Guest.ComeBack(Game, 640);
    }
}
