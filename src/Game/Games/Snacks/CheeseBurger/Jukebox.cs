/*
 * A touch starts the next tune, and the same handler spins the record, throws out notes and rocks
 * both friends.
 */
namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>At a touch it puts on its next record, and everybody sways.</summary>
sealed class Jukebox : Image
{
    static readonly Sound[] tunes = [Music.Beach, Music.Feast, Music.Winter, Music.Fair];
    static readonly Spray tune = Sprays.Hearts with
    {
        Pictures = [Interface.MusicNote, Interface.MusicNote.Recoloured(Palette.Plum, Palette.Pink)], Width = (50, 80), Area = new(190, 160), Direction = 20, Spin = 0,
    };
    readonly CheeseBurgerGame game;
    readonly Particles notes;
    /// <summary>
    /// Counts touches, and its remainder picks the tune: 0 gives Beach, 3 gives Fair, 4 is Beach
    /// again.
    /// </summary>
    int played;

    public Jukebox(CheeseBurgerGame game, Thing wall, Vector2 place) : base(wall, Pictures.Single, place.X, place.Y, 150, order: 1)
    {
        (this.game, WhenTouched) = (game, PutOnNext);
        // Children of the wall, not of the record, which would carry them round as it spins.
        notes = new(wall, tune, place.X, place.Y, Order);
    }

    /// <summary>Its buttons and its door belong to it.</summary>
    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < 180 && local.Y is > -330 and < 210;

    void PutOnNext()
    {
        game.App.PlayMusic(tunes[played++ % tunes.Length]);
        Play(Effects.Lever);
        notes.Burst(8);
        // Three whole turns, so a spin left alone ends at the angle where it began.
        TurnTo(Turn + 1080, 3);
        foreach (var friend in (Character[])[game.Pipkin, game.Guest]) friend.Wobble(12, 2);
    }
}
