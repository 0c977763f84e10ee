namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Oil, tomato, garlic, salt and pepper hang in the sky, and sail over a crater, which gets angrier with each. The piglet is prepared for it.</summary>
sealed class Cooking : SimmeringTable
{
    static readonly Ware crater = Ware.FryingPan with { Back = Pictures.CraterBack, Front = Pictures.CraterFront, Surface = (0, 0.03f, 0.5f) };
    readonly NachosGame game;

    public Cooking(NachosGame game) : base(game, static stove => new FryingPan(stove, x: 0, ware: crater), Mains.ThickSauce,
        Ingredient.Oil, Ingredient.TomatoPaste, Ingredient.Garlic, Ingredient.Salt, Ingredient.Pepper)
    {
        (this.game, Cook, Stove.Position) = (game, -640, Stove.Position with { X = 0 });         // it stands in the middle, as volcanoes do
        foreach (var portion in Portions) _ = new Glider(this, portion, Pan, 375, 215);
    }

    protected override void Added()
    {
        Stove.Heat += 0.05f;
        Alongside(Pan.Jiggle());
        Alongside(game.Umbrella.Flinch());
    }

    /// <summary>It spits three times. The umbrella is always a moment too late.</summary>
    protected override async Task Thicken()
    {
        var spat = 0;
        await new Mixing(this, MixingTool.Spoon, Pan, 560, -200, Sauce) { Filling = Spit }.Run(5, Voices.StirIt);
        Stove.Heat = 1;

        void Spit(float part)
        {
            if (part < 0.25f * (spat + 1) || spat == 3) return;
            spat++;
            Play(Effects.Burp, speed: 1.4f - 0.2f * spat);
            Alongside(Hit(new(Pan, Interface.OilDrop.Recoloured(Palette.Honey, Palette.Red), Pan.Middle.X, 120, 40 + 25 * spat)));
        }
    }

    async Task Hit(Image blob)
    {
        await game.Guest.Swallow(blob, height: 220);
        await game.Umbrella.Flinch();
    }
}
