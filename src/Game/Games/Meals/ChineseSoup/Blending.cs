/*
 * Turns tomatoes and water into a paste, as a script in Steps that lays out its props and then
 * awaits one action after another. The jug is filled, closed, run, switched off and opened again
 * before it is poured into the bowl, which goes on to the next panel. The flute plays beside the
 * blender, and TidyUp puts it away.
 */
namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Tomato and water become a paste, and the jug is emptied into a bowl.</summary>
sealed class Blending(ChineseSoupGame game) : Panel<ChineseSoupGame>(game)
{
    protected internal override void TidyUp() => Game.Flute.PutAway();

    protected override async Task Steps()
    {
        var blender = new Blender(this, -420, -65) { Colour = Palette.Leaf };
        blender.Cover();
        // Three columns at -45, 0 and 45, with odd slices 12 higher: slices 1 and 4 share the
        // middle column, at heights 12 and 0.
        Content[] pieces = [.. Enumerable.Range(0, 6).Select(i => blender.Jug.Piece(Vegetables.TomatoSlice, 95, new(45 * (i % 3 - 1), 12 * (i % 2))))];
        var water = new Portion(this, Ingredient.Water, blender.Jug, 810, -270);
        var smooth = blender.Jug.Fill(Palette.Red);
        var tomatoes = new Vessel(this, Ware.SmallBowlWhite, 530, -300, 330);
        tomatoes.Heap(Cuttable.Tomato.Heap, 0.9f).Stand();
        var bowl = new Vessel(this, Ware.SmallBowlTeal, 380, -250, 400);
        var paste = bowl.Fill(Palette.Red);
        ComeLater(blender, tomatoes, water, bowl);
        Stand(pipkin: 130);
        await Enter(blender, tomatoes, water);
        await blender.Opened();
        // Either may go in first; the voice names the first one left.
        await Each<Thing>([tomatoes, water], left => OneOf(left).DroppedOn(blender.Jug).Saying(left[0] == water ? Voices.Water : Voices.Tomato),
            thing => thing == water ? water.Give() : AddTomatoes());
        await blender.Closed();
        Alongside(Game.Flute.RunWith(blender));
        await blender.Blend(smooth);
        await blender.TurnedOff();
        await blender.Opened();
        Game.Flute.Blow();
        await bowl.Enter();
        await blender.Jug.DroppedOn(bowl).Saying(Voices.PourItIn);
        Game.Flute.Blow();
        await blender.Jug.PourInto(bowl, Liquid.Thick(Palette.Red), paste);
        Alongside(blender.Jug.ReturnHome());
        await Next(bowl);

        async Task AddTomatoes()
        {
            // Slice 0 is missing here because the bowl is tipped onto it below.
            foreach (var piece in pieces[1..]) Alongside(piece.Rise(1));
            await tomatoes.TipOnto(pieces[0], Vegetables.TomatoSlice);
            tomatoes.Leave();
        }
    }
}
