namespace Pipkin.Kit;

/// <summary>Somebody who lives in this room, behind everybody. Touched, it hops, looks the other way, or hides and comes out elsewhere.</summary>
sealed class Dweller : Image
{
    readonly Sound voice;
    readonly Vector2[] places;
    int answers;
    bool isAnswering;

    /// <param name="wall">On which the room is seen.</param>
    /// <param name="places">Where it comes out, one after the other.</param>
    public Dweller(Thing wall, Picture picture, float width, Sound voice, params Vector2[] places) : base(wall, picture, places[0].X, places[0].Y, width)
    {
        (this.voice, this.places) = (voice, places);
        WhenTouched = () => { if (!isAnswering) Alongside(Answer()); };
    }

    async Task Answer()
    {
        var answer = answers++;
        isAnswering = true;
        Play(voice, speed: 0.9f + 0.1f * (answer % 4));
        if (answer % 3 == 0) await Hop(60);
        else if (answer % 3 == 1) await ScaleTo(Scale * new Vector2(-1, 1), 0.4f, ease: Ease.Back);
        else
        {
            await ScaleTo(0, 0.2f, ease: Ease.In);
            (Position, Scale) = (places[(answer / 3 + 1) % places.Length], Vector2.One);
            await After(0.4f);
            Play(Effects.Pop);
            await this.PopUp();
        }
        isAnswering = false;
    }
}
