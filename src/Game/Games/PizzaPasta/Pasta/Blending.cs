namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Whoever takes one of the bowls has them all: they jump after each other into the blender.</summary>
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
        Blender = new(this, -260, -65) { Meanwhile = Rattle };
        Portions =
        [
            Lay(Ingredient.InBowl(Vegetables.TomatoChopped, Voices.Tomato), 110, -180), Lay(Ingredient.Chili, 230, -350), Lay(Ingredient.Garlic, 350, -180),
            Lay(Ingredient.Onion, 470, -350), Lay(Ingredient.InBowl(Vegetables.BasilChopped, Voices.Herbs), 590, -180),
            new(this, Ingredient.Water, Blender.Jug, 770, -300, order: 2),
        ];
        Bowl = new(this, Ware.BowlYellow, 420, -278, 480);
        (Blended, Sauce) = (Blender.Jug.Holds(Palette.Red), Bowl.Holds(Palette.Red));
        Wait([Blender, .. Portions, Bowl]);
    }

    Portion Lay(Ingredient kind, float x, float y) => new(this, kind, Blender.Jug, x, y, 235, order: y < -300 ? 2 : 1);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(game.Tower.Tempt());
        await Blender.Enter();
        await Enter(Portions);
        await Portion.InChain(Portions);
        (Blender.Lid.Position, Blender.Lid.IsVisible) = (new(-260, 800), true);
        await Blender.Close();
        await Blender.Blend(Blended);
        Alongside(Blender.TurnOff());
        await Blender.Lid.Leave();
        await Bowl.Enter();
        await Blender.Jug.DroppedOn(Bowl).Saying(Voices.PourItIn);
        await Blender.Jug.PourInto(Bowl, Liquid.Thick(Palette.Red), Sauce);
        await Blender.Jug.GoHome();
        Cheer(Bowl);
        await Next();
    }

    /// <summary>It shakes the whole pantry, and everybody in it.</summary>
    async Task Rattle()
    {
        Alongside(Game.Pipkin.Shake(9, 2.5f));
        Alongside(game.Tower.Shake(7, 2.5f));
        await Game.Guest.Shake(9, 2.5f);
    }
}
