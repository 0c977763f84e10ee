namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// Under its towel the batter has to sleep in the warm, in an oven that is half asleep itself. So is the panda, and with each breath of his it rises.
/// Who pulls at his mask and lets it snap back gets an oven to match the new one.
/// </summary>
sealed class Baking(PancakeMakerGame game, Vessel bowl) : Panel<PancakeMakerGame>(game)
{
    static readonly Equipment<Palette> ovens = new("PanCake", "Oven", Oven.Look, Palette.Coral, Palette.Plum, Palette.Leaf) { Presents = 1 };

    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var risen = new Image(bowl.Inside, PancakeMaker.Pictures.RisenBatter, 0, 130, 560, Layers.Falling) { IsVisible = false };
        var towel = new Image(bowl, PancakeMaker.Pictures.TeaTowel, 0, 130, 600, Layers.Above) { Scale = new(1, 0.5f), LetsPressesThrough = true };
        bowl.PutOn(this, -600, -290);
        (bowl.IsVisible, bowl.Scale) = (false, new(0.75f));
        var oven = new Oven(this, 560, -80) { IsVisible = false, Meanwhile = Doze };
        _ = new Image(oven, PancakeMaker.Pictures.OvenEars, 0, 372, 560, order: -3);
        _ = new Image(oven, PancakeMaker.Pictures.OvenEyes, 0, 238, 490, order: 1) { LetsPressesThrough = true };
        Stand(pipkin: -1500, guest: -60);           // so near there is room for one of them
        await bowl.Enter();
        Alongside((await ovens.TryOn(oven, Game.Patches.Snapped, colour =>
        {
            oven.Colour = colour;
            Game.Patches.PutOnMask(colour);
        })).EndsOnce(() => oven.Door.IsOpen));
        await oven.Bakes(bowl, ByHand.Opened | ByHand.TurnedOn | ByHand.TurnedOff);
        oven.Leave();
        risen.IsVisible = true;
        towel.PutOn(this);
        towel.Leave();
        await Until(() => Game.Patches.Slipped == 0);
        await Next(bowl);

        async Task Doze()
        {
            const int breaths = 3;
            Game.Patches.Doze();
            for (var breath = 1f; breath <= breaths; breath++)
            {
                Play(Effects.Snore);
                await towel.ScaleTo(new Vector2(1, 0.5f + 0.6f * breath / breaths), 0.5f);
                await towel.ScaleTo(new Vector2(1, 0.5f + 0.3f * breath / breaths), Machine.Seconds / breaths - 0.5f);
            }
            towel.ScaleTo(1);
            await Game.Patches.Wake();               // ding!
        }
    }
}
