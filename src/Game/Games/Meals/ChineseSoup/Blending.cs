namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Tomato and water become a paste, and the jug is emptied into a bowl.</summary>
sealed class Blending : Panel<ChineseSoupGame>
{
    readonly Blender Blender;
    readonly Vessel Tomatoes, Bowl;
    readonly Portion Water;
    readonly Content[] Pieces;
    readonly Content Smooth, Paste;

    public Blending(ChineseSoupGame game) : base(game)
    {
        Blender = new(this, -260, -65);
        Blender.Cover();
        Pieces = [.. Enumerable.Range(0, 6).Select(i => Blender.Jug.Holds(Vegetables.TomatoSlice, 95, new(45 * (i % 3 - 1), 12 * (i % 2))))];
        Water = new(this, Ingredient.Water, Blender.Jug, 810, -270);
        Smooth = Blender.Jug.Holds(Palette.Red);
        Tomatoes = new(this, Ware.SmallBowlWhite, 530, -300, 330);
        Tomatoes.Holds(Cuttable.Tomato.Heap, 0.9f).Stand();
        Bowl = new(this, Ware.SmallBowlTeal, 600, -250, 400);
        Paste = Bowl.Holds(Palette.Red);
        ComeLater(Blender, Tomatoes, Water, Bowl);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 130);
        await Enter(Blender, Tomatoes, Water);
        await Blender.Opened();
        await Each<Thing>([Tomatoes, Water], left => OneOf(left).DroppedOn(Blender.Jug).Saying(left[0] == Water ? Voices.Water : Voices.Tomato),
            thing => thing == Water ? Water.Give() : AddTomatoes());
        await Blender.Closed();
        Game.Bamboo.Snack();
        await Blender.Blend(Smooth);
        await Blender.TurnedOff();
        await Blender.Opened();
        await Bowl.Enter();
        await Blender.Jug.DroppedOn(Bowl).Saying(Voices.PourItIn);
        await Blender.Jug.PourInto(Bowl, Liquid.Thick(Palette.Red), Paste);
        Alongside(Blender.Jug.GoHome());
        Cheer(Bowl);
        await Next();
    }

    async Task AddTomatoes()
    {
        foreach (var piece in Pieces[1..]) Alongside(piece.Rise(1));
        await Tomatoes.TipOnto(Pieces[0], Vegetables.TomatoSlice);
        Alongside(Tomatoes.Leave());
    }
}
