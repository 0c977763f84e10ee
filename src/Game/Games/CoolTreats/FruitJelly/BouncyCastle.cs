namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>
/// It is of jelly, too, and what the child has made stands on it. Friends hop round that, each on a ring and in its own time, and sink in up to their noses.
/// </summary>
sealed class BouncyCastle : Thing
{
    const float Middle = -190, Beat = 2.3f;
    readonly List<Hopper> hoppers = [];
    readonly Drawing ring;

    public BouncyCastle(FruitJellyGame game, ClearJelly jelly, Palette colour) : base(game)
    {
        IsFixed = true;
        (Jelly, ring) = (jelly, Pictures.JellyTube.Recoloured(Palette.Sky, colour));
        _ = new Image(this, Pictures.JellyCastle.Recoloured(Palette.Sky, colour), 0, Middle, 1920, order: 4) { IsFixed = true };
        jelly.PutOn(this, 0, 122);
        (jelly.Order, jelly.Scale, jelly.Turn) = (5, new(1.02f), 0);
    }

    ClearJelly Jelly { get; }

    /// <param name="y">How high its middle is when it has sunk in.</param>
    public void Invite(Character friend, float x, float y, float size, float height)
    {
        friend.PutOn(this, x, y);
        (friend.IsVisible, friend.Order, friend.Scale, friend.Turn, friend.IsOnItsFeet) = (true, 0, new(size), 0, false);
        _ = new Raft(friend, ring, -245, 440);
        hoppers.Add(new(friend, new(x, y), height) { Time = 0.8f * hoppers.Count });
    }

    /// <summary>Up there somebody waits for what flies to him.</summary>
    public void Hold(Character friend, float seconds)
    {
        if (hoppers.Find(hopper => hopper.Friend == friend) is { } hopper) hopper.Waits = seconds;
    }

    /// <summary>Somebody gets off.</summary>
    public void Free(Character friend)
    {
        hoppers.RemoveAll(hopper => hopper.Friend == friend);
        friend.GetOff();
    }

    protected override void Advance(float seconds)
    {
        foreach (var hopper in hoppers)
        {
            hopper.Waits -= seconds;
            if (hopper.Waits > 0) continue;
            var before = (int)hopper.Time;
            hopper.Time += seconds * Beat / 2;
            var part = hopper.Time % 1;
            hopper.Friend.Position = hopper.Seat + new Vector2(0, hopper.Height * 4 * part * (1 - part));
            if ((int)hopper.Time == before) continue;
            hopper.Friend.Squash(0.14f, 0.4f);
            Jelly.Quiver(MathF.Sign(-hopper.Seat.X) * 260);
        }
    }

    sealed class Hopper(Character friend, Vector2 seat, float height)
    {
        public Character Friend => friend;
        public Vector2 Seat => seat;
        public float Height => height;
        /// <summary>In hops.</summary>
        public float Time { get; set; }
        public float Waits { get; set; }
    }
}
