namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>
/// Two friends sit in the boat in which the batter is made. Flour, salt, an egg in a boot, pepper with its crab and somebody with a whisk are fished out of the
/// harbour, and then it rocks.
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
        var crab = fishing.Hides(new Item(fishing.Hook, Pictures.Crab, 0, 0, 300), deep: 105);
        var mixing = new Mixing(this, MixingTool.Whisk, boat, 0, 0, boat.Fill(Vessels.BowlFillHalfMixed), boat.Fill(Vessels.BowlFillBatter))
        {
            Splash = Pantry.FlourPuff, Drive = Rock,
        };
        fishing.Hides(mixing.Tool);
        _ = new Image(mixing.Tool, Pictures.Octopus, 0, 150, 210) { LetsPressesThrough = true };
        ComeLater(boat);
        Character[] friends = [Game.Pipkin, Game.Guest];
        foreach (var (friend, x) in new[] { (Game.Pipkin, -205f), (Game.Guest, 205) }) friend.Sit(boat, new(x, 226), 0.72f, order: 0);
        await boat.Enter();
        foreach (var portion in (Portion[])[flour, salt, egg, pepper])
        {
            await fishing.Bites(boat, portion.Kind.Name, portion == egg ? [egg, boot] : portion == pepper ? [pepper, crab] : [portion]);
            if (portion == egg) boot.Leave();
            if (portion == pepper) Alongside(fishing.TakesBack(crab));
            Alongside(portion.Give());
            if (portion == flour) Alongside(Powder());
            if (portion == pepper) Alongside(Sneeze());
        }
        await fishing.Bites(boat, Voices.MixIt, mixing.Tool);
        await mixing.Mix();
        Alongside(fishing.TakesBack(mixing.Tool));
        await Next(boat);

        // It gets everywhere, until there is pepper in it, too.
        async Task Powder()
        {
            await After(0.7f);
            foreach (var friend in friends) Alongside(new Image(friend, Pictures.FlourNose, 0, -16, 96, order: 4) { LetsPressesThrough = true }.PopUp());
        }

        async Task Sneeze()
        {
            await After(0.9f);
            foreach (var friend in friends)
            {
                Play(Effects.Sneeze, speed: friend == Game.Guest ? 1.4f : 1);
                friend.OpenMouth(0.5f);
                friend.PuffOut(Pantry.FlourPuff, new(0, -0.05f), 12);
                foreach (var powder in friend.Children.OfType<Image>().Where(static part => part.Picture == Pictures.FlourNose).ToArray()) powder.Remove();
                Alongside(boat.Hop(45, 0.3f));
                await After(0.3f);
            }
        }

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
