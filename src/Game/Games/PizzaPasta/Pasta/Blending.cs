namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Five bowls and some water become a sauce.</summary>
sealed class Blending : Panel
{
    readonly PastaGame game;
    readonly Blender Blender;
    readonly Portion[] Bowls;
    readonly Portion Water;
    readonly Vessel Bowl;
    readonly Content Blended, Sauce;

    public Blending(PastaGame game) : base(game)
    {
        this.game = game;
        Blender = new(this, -260, -65);
        Bowls =
        [
            Lay(Ingredient.InBowl(Vegetables.TomatoChopped, Voices.Tomato), 110, -360), Lay(Ingredient.Chili, 365, -360), Lay(Ingredient.Garlic, 620, -360),
            Lay(Ingredient.Onion, 240, -180), Lay(Ingredient.InBowl(Vegetables.BasilChopped, Voices.Herbs), 490, -180),
        ];
        Water = new(this, Ingredient.Water, Blender.Jug, 480, -290);
        Bowl = new(this, Ware.BowlYellow, 420, -278, 480);
        (Blended, Sauce) = (Blender.Jug.Holds(Palette.Red), Bowl.Holds(Palette.Red));
        Wait([Blender, .. Bowls, Water, Bowl]);
    }

    Portion Lay(Ingredient kind, float x, float y) => new(this, kind, Blender.Jug, x, y, 235, order: y < -300 ? 2 : 1);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 130));
        Alongside(game.Tower.Tempt());
        await Blender.Enter();
        await Enter(Bowls);
        await Portion.GoIn(Bowls);
        await Portion.OneByOne(Water);
        await Blender.Closed();
        await Blender.Blend(Blended);
        await Blender.TurnedOff();
        await Bowl.Enter();
        await Blender.Lid.Pressed().Saying(Voices.OpenIt);
        await Blender.Lid.Leave();
        await Blender.Jug.DroppedOn(Bowl).Saying(Voices.PourItIn);
        await Blender.Jug.PourInto(Bowl, Liquid.Thick(Palette.Red), Sauce);
        await Blender.Jug.GoHome();
        Cheer(Bowl);
        await Next();
    }
}
