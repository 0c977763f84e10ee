namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Flour, salt, pepper, an egg in a boot and somebody with a whisk are fished out of the harbour. The cat had hoped for something else.</summary>
sealed class Batter : Panel
{
    readonly Vessel Boat;
    readonly Fishing Fishing;
    readonly Portion Flour, Salt, Pepper, Egg;
    readonly Item Boot;
    readonly Mixing Mixing;

    public Batter(FishSticksGame game) : base(game)
    {
        Boat = new(this, FishSticksGame.Boat, -270, -220, 580, order: 2);
        Fishing = new(this, game.Guest, 225);
        Flour = Fishing.Hides(new Portion(Fishing.Hook, Ingredient.Flour, Boat, 0, 0, 220));
        Salt = Fishing.Hides(new Portion(Fishing.Hook, Ingredient.Salt, Boat, 0, 0, 125));
        Pepper = Fishing.Hides(new Portion(Fishing.Hook, Ingredient.Pepper, Boat, 0, 0, 125));
        Egg = Fishing.Hides(new Portion(Fishing.Hook, Ingredient.Egg, Boat, 0, 0, order: 0), aside: -35, deep: 15);
        Boot = Fishing.Hides(new Item(Fishing.Hook, Pictures.Boot, 0, 0, 230), deep: 70);
        Mixing = new(this, MixingTool.Whisk, Boat, 0, 0, Boat.Holds(Vessels.BowlFillHalfMixed), Boat.Holds(Vessels.BowlFillBatter)) { Splash = Pantry.FlourPuff };
        Fishing.Hides(Mixing.Tool);
        _ = new Image(Mixing.Tool, Pictures.Octopus, 0, 150, 210) { LetsPressesThrough = true };
        ComeLater(Boat);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -715);
        Alongside(ComeIn());
        await Boat.Enter();
        await Fishing.Bites(Boat, Voices.Flour, Flour);
        Alongside(Flour.Give());
        await Fishing.Bites(Boat, Voices.Salt, Salt);
        Alongside(Salt.Give());
        await Fishing.Bites(Boat, Voices.Egg, Egg, Boot);
        Boot.Leave();
        Alongside(Egg.Give());
        await Fishing.Bites(Boat, Voices.Pepper, Pepper);
        Alongside(Pepper.Give());
        await Fishing.Bites(Boat, Voices.MixIt, Mixing.Tool);
        await Mixing.Mix(4);
        Alongside(Fishing.TakesBack(Mixing.Tool));
        Cheer(Boat);
        await Next();
    }

    async Task ComeIn()
    {
        await Game.Guest.Enter();
        await Game.Guest.SlideTo(x: 680);
    }
}
