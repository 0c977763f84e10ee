namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Five bowls and some water become a sauce.</summary>
sealed class Blending : Panel
{
    readonly PastaGame game;
    readonly Blender Blender;
    readonly Portion[] Portions;
    readonly Vessel Bowl;
    readonly Content Blended, Sauce;

    public Blending(PastaGame game) : base(game)
    {
        this.game = game;
        Blender = new(this, -260, -65);
        Portions = [.. new[]
        {
            Ingredient.InBowl(Vegetables.TomatoChopped, Voices.Tomato), Ingredient.Chili, Ingredient.Garlic, Ingredient.Onion,
            Ingredient.InBowl(Vegetables.BasilChopped, Voices.Herbs), Ingredient.Water,
        }.Select(kind => new Portion(this, kind, Blender.Jug, 480, -290))];
        Bowl = new(this, Ware.BowlYellow, 420, -278, 480);
        (Blended, Sauce) = (Blender.Jug.Holds(Palette.Red), Bowl.Holds(Palette.Red));
        Wait([Blender, .. Portions, Bowl]);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 130));
        Alongside(game.Tower.Tempt());
        await Blender.Enter();
        await Portion.OneByOne(Portions);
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
