namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Milk, two eggs, salt and oregano go into the bowl, and the child chooses what to beat them with.</summary>
sealed class OmeletteMixing(OmeletteGame game) : Panel<OmeletteGame>(game)
{
    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.BowlGlass, 0, -200, 600, order: 2);
        var milk = new Portion(this, Ingredient.Milk, bowl, 480, -210) { Stays = true };
        var salt = new Portion(this, Ingredient.Salt, bowl, 680, -260) { Stays = true };
        var eggPlate = new Item(this, Vessels.PlateBlue, -640, -330, 400);
        var egg1 = new Portion(eggPlate, Ingredient.Egg, bowl, -65, 75);
        var egg2 = new Portion(eggPlate, Ingredient.Egg, bowl, 65, 65);
        var oregano = new Portion(this, Ingredient.Herbs, bowl, 850, -260) { Stays = true };
        var streaks = bowl.Fill(Pictures.BowlFillEgg, Pictures.StreakyEgg);
        var mixture = bowl.Fill(Pictures.BowlFillEgg, Pictures.BeatenEgg);
        var mixers = new MixerGrid(this, Game);
        ComeLater(bowl, milk, salt, oregano, eggPlate);
        Stand(pipkin: -640, guest: 620);
        Alongside(Game.Guest.Enter());
        await bowl.Enter();
        foreach (var packet in new[] { milk, salt, oregano }) Alongside(Game.Brood.Adopt(packet, bowl));
        await Portion.OneByOne(milk, egg1, egg2, salt, oregano);
        eggPlate.Leave();
        await Next();
        Game.App.ShowInterstitial();
        await mixers.Mix(bowl, Pictures.EggDrop, streaks, mixture);
        Cheer(bowl);
        await Next();
    }
}
