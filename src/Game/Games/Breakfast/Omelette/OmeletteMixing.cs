namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Milk, two eggs, salt and oregano go into the bowl, and the child chooses what to beat them with.</summary>
sealed class OmeletteMixing : Panel
{
    readonly Vessel Bowl;
    readonly Item EggPlate;
    readonly Portion Milk, Egg1, Egg2, Salt, Oregano;
    readonly Content Streaks, Mixture;
    readonly MixerGrid Mixers;

    public OmeletteMixing(OmeletteGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlGlass, 0, -200, 600, order: 2);
        Milk = new(this, Ingredient.LittleMilk, Bowl, 480, -210) { Stays = true };
        Salt = new(this, Ingredient.Salt, Bowl, 680, -260) { Stays = true };
        EggPlate = new(this, Vessels.PlateBlue, -640, -330, 400);
        Egg1 = new(EggPlate, Ingredient.Egg, Bowl, -65, 75);
        Egg2 = new(EggPlate, Ingredient.Egg, Bowl, 65, 65);
        Oregano = new(this, Ingredient.Herbs, Bowl, 850, -260) { Stays = true };
        Streaks = Bowl.Holds(Pictures.BowlFillEgg, Pictures.StreakyEgg);
        Mixture = Bowl.Holds(Pictures.BowlFillEgg, Pictures.BeatenEgg);
        Mixers = new(this, game);
        ComeLater(Bowl, Milk, Salt, Oregano, EggPlate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -640);
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        await Portion.OneByOne(Milk, Egg1, Egg2, Salt, Oregano);
        await Leave(Milk, EggPlate, Salt, Oregano);
        await Next();
        Game.App.ShowInterstitial();
        Alongside(Bowl.ScaleTo(1.2f, 0.5f));
        Alongside(Bowl.MoveTo(0, -165));
        await Mixers.Mix(Bowl, Pictures.EggDrop, Streaks, Mixture);
        Cheer(Bowl);
        await Next();
    }
}
