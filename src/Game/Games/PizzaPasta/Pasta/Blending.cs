namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Whoever takes one of them has them all: they jump after each other into the blender.</summary>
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
            Lay(Vegetables.Tomato, Voices.Tomato, 90, -230, 190), Lay(Vegetables.ChiliRed, Voices.Chili, 190, -390, 200),
            Lay(Vegetables.Garlic, Voices.Garlic, 320, -230, 170), Lay(Vegetables.Onion, Voices.Onion, 430, -390, 170),
            Lay(Vegetables.Basil, Voices.Herbs, 560, -230, 210), new(this, Ingredient.Water, Blender.Jug, 740, -330, 250, order: 2),
        ];
        Bowl = new(this, Ware.BowlYellow, 420, -278, 480);
        (Blended, Sauce) = (Blender.Jug.Holds(Palette.Red), Bowl.Holds(Palette.Red));
        Wait([Blender, .. Portions, Bowl]);
    }

    Portion Lay(Picture whole, Sound name, float x, float y, float width) =>
        new(this, new(whole, width, name, new Whole()) { Heap = (whole, 0.5f) }, Blender.Jug, x, y, order: y < -300 ? 2 : 1);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -690));
        Alongside(game.Tower.Tempt());
        await Blender.Enter();
        await Enter(Portions);
        await Portion.InChain(Portions);
        (Blender.Lid.Position, Blender.Lid.IsVisible) = (new(-260, 800), true);
        await Blender.Close();
        Alongside(Bowl.Enter());
        await Blender.Blend(Blended);
        Alongside(Blender.TurnOff());
        Alongside(Blender.Lid.Leave());
        await Blender.Jug.DroppedOn(Bowl).Saying(Voices.PourItIn);
        await Blender.Jug.PourInto(Bowl, Liquid.Thick(Palette.Red), Sauce);
        Alongside(Blender.Jug.GoHome());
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
