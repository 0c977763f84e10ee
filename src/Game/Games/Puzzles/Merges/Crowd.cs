namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Whoever has lost sits down before the ropes, and with each of them the wave is longer.</summary>
sealed class Crowd(Thing ring) : Thing(ring, order: 600)
{
    const float Apart = 172, Wide = 150, Floor = -570;
    const int Seats = 9;
    readonly List<Image> fans = [];

    public async Task Join(MergePiece loser)
    {
        var fan = new Image(this, loser.Picture, loser.Place.X, loser.Place.Y, loser.Width) { LetsPressesThrough = true };
        fans.Add(fan);
        fan.ScaleTo(Wide / fan.Width, 0.4f);
        await fan.JumpTo(new(Apart * (fans.Count - (Seats + 1) / 2f), Floor + Wide / fan.Width * fan.Height / 2), 150, 0.4f, turn: 360);
        Play(Effects.Whee, 0.5f, speed: 1.5f);
        await InARow(fans.ToArray(), 0.05f, static one => one.Hop(90, 0.4f));
    }

    public void Leave()
    {
        foreach (var fan in fans) Alongside(fan.HopOff());
        fans.Clear();
    }
}
