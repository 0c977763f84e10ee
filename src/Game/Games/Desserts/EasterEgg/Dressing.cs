/*
 * Lets the player pick a face for the egg, then lay stickers on its shell, and opens the meadow
 * when both are done.
 */
namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>Down in the rabbit's burrow nobody will find it: there the egg gets a face and stickers.</summary>
sealed class Dressing : Panel<EasterEggGame>
{
    static readonly Picture[] faces = [Pictures.Face1, Pictures.Face2, Pictures.Face3, Pictures.Face4];
    readonly Tabs tabs;

    public Dressing(EasterEggGame game) : base(game, Pictures.Den)
    {
        var egg = Game.Egg;
        var stickers = new Garnish(egg.Shell, 92, (-66, -88), (66, -88), (-44, 190), (-148, 60), (148, 60)) { Lands = egg.Notice, Stands = Egg.BesideFace };
        tabs = new(this, EggBox.Eggs);
        // Pupils are only for the choices: the egg has its own, which follow the finger, so it
        // wears the bare face of the same index.
        Picture[] awake = [.. faces.Select(static face => new Collage(face.Name, face, Pictures.Pupils))];
        tabs.Add(awake[0], awake, choice => egg.Wear(faces[choice.Index]));
        // With nothing dropped the sum stays null.
        tabs.Add(Interface.Heart, [Interface.Heart, Interface.StarYellow, Sweets.SugarFlowerPink, Sweets.SugarFlowerBlue, Vegetables.Carrot, Art.Garden.Butterfly],
            choice => stickers.Lay(choice.At(choice.Dropped + egg.Away)));
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -600);
        Serve(70, -290, scale: 1.08f);
        Alongside(Game.Hide(720));
        await tabs.Decorate(kinds: 2);
        await Next(withCamera: true);
        // Taste and Finale use the meadow made here, so it must come before them.
        Game.OpenMeadow();
    }
}
